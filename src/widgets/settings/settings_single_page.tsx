import type { ReactNode } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { ConstrainedSingleChildScrollView } from '../layout/constrained';
import { ConstraintSize } from '../layout/constraint_size';
import { PageBar } from '../layout/page_bar';

interface SettingsSinglePageProps {
  title: string;
  /** True if the title is the word "Language", translated into the language that the learner has just selected. */
  languageTitle?: boolean | undefined;
  children: ReactNode;
}

/** Page for a single setting. */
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
