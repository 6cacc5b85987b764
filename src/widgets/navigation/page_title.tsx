import { type ComponentProps, use } from 'react';
import { PageIdContext } from './page_handle';

/** Returns the `id` of the heading with the title of a page. */
export const titleIdOf = (page: number | undefined): string | undefined =>
  page === undefined ? undefined : `page-title-${page}`;

/** Heading with the title of the page. Screen readers also read it when the page opens. */
export const PageTitle = (props: ComponentProps<'h1'>) => (
  <h1 id={titleIdOf(use(PageIdContext))} {...props} />
);
