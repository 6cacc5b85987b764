import type { ReactNode } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { ConstrainedSingleChildScrollView } from '../layout/constrained';
import { ConstraintSize } from '../layout/constraint_size';
import { PageBar } from '../layout/page_bar';

interface SettingsSinglePageProps {
  title: string;
  /** The title is the word for "language", in the one that is being chosen. */
  languageTitle?: boolean | undefined;
  children: ReactNode;
}

/** A page for one setting: its values, and what helps to choose among them. */
export function SettingsSinglePage({ title, languageTitle, children }: SettingsSinglePageProps) {
  const texts = useTexts();
  return (
    <>
      <PageBar title={languageTitle ? texts.pageSettingsLanguage : title} />
      <ConstrainedSingleChildScrollView size={ConstraintSize.medium} verticalPadding={16}>
        {children}
      </ConstrainedSingleChildScrollView>
    </>
  );
}
