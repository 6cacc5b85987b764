import type { ReactNode } from 'react';
import { ConstrainedSingleChildScrollView } from '../layout/constrained';
import { ConstraintSize } from '../layout/constraint_size';
import { PageBar } from '../layout/page_bar';

interface SettingsSinglePageProps {
  title: string;
  children: ReactNode;
}

/** A page for one setting: its values, and what helps to choose among them. */
export const SettingsSinglePage = ({ title, children }: SettingsSinglePageProps) => (
  <>
    <PageBar title={title} />
    <ConstrainedSingleChildScrollView size={ConstraintSize.medium} verticalPadding={16}>
      {children}
    </ConstrainedSingleChildScrollView>
  </>
);
