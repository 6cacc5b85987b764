/**
 * Every shared component in one place, to look at while developing: `npm run dev`, then /gallery.html. The address
 * says what is shown: ?section=buttons&theme=dark&language=ar. Each file in sections/ is a section; its default
 * export is a component.
 */

import { type ComponentType, StrictMode, Suspense, use } from 'react';
import { createRoot } from 'react-dom/client';
import { TextsProvider } from '../../l10n/use_texts';
import { AppTheme } from '../../theme/app_theme';
import { Navigator } from '../../widgets/navigation/navigator';
import { routes } from '../routes';
import styles from './gallery.module.css';

/**
 * Maps the name of each section to a function that imports it, so only the section that is shown
 * gets loaded. The pattern removes the folders and the extension: './sections/buttons.tsx' becomes
 * 'buttons'.
 */
const sections = Object.fromEntries(
  Object.entries(import.meta.glob<ComponentType>('./sections/*.tsx', { import: 'default' })).map(
    ([path, load]) => [path.replace(/^.*\/|\.tsx$/g, ''), load],
  ),
);
const query = new URLSearchParams(location.search);
/**
 * Read once, when the module loads. Any theme other than 'dark' counts as light.
 */
const choice = {
  section: query.get('section') ?? Object.keys(sections)[0] ?? '',
  theme: query.get('theme') === 'dark' ? 'dark' : 'light',
  language: query.get('language') ?? 'en',
} as const;
/**
 * The import starts here and not in `Section`, because `use` needs the same promise in every
 * render. An unknown name gives undefined.
 */
const section = sections[choice.section]?.();

/**
 * Keeps the other choices: a link that changes the theme stays in the same section and language.
 */
const linkTo = (change: Partial<Record<keyof typeof choice, string>>) =>
  `?${new URLSearchParams({ ...choice, ...change })}`;

/**
 * Unlike other hooks, `use` can be called conditionally, so an unknown section needs no separate
 * component.
 */
function Section() {
  const Content = section && use(section);
  return Content ? <Content /> : 'No such section';
}

/**
 * `Suspense` encloses only the section, so the links stay visible while it loads.
 */
function Gallery() {
  return (
    <main className={styles.gallery}>
      <nav className={styles.links}>
        {Object.keys(sections).map(name => (
          <a key={name} href={linkTo({ section: name })} aria-current={name === choice.section}>
            {name.replaceAll('_', ' ')}
          </a>
        ))}
        <a href={linkTo({ theme: choice.theme === 'dark' ? 'light' : 'dark' })}>{choice.theme}</a>
        <a href={linkTo({ language: choice.language === 'ar' ? 'en' : 'ar' })}>{choice.language}</a>
      </nav>
      <Suspense>
        <Section />
      </Suspense>
    </main>
  );
}

const container = document.getElementById('root');
if (container) {
  createRoot(container).render(
    <StrictMode>
      <AppTheme mode={choice.theme} language={choice.language}>
        <TextsProvider language={choice.language}>
          <Navigator home={<Gallery />} routes={routes} />
        </TextsProvider>
      </AppTheme>
    </StrictMode>,
  );
}
