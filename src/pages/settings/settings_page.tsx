import { useTexts } from '../../l10n/use_texts';
import { ConstrainedSingleChildScrollView } from '../../widgets/layout/constrained';
import { ConstraintSize } from '../../widgets/layout/constraint_size';
import { GroupCard } from '../../widgets/layout/group_card';
import { PageBar } from '../../widgets/layout/page_bar';
import { LanguageSetting } from './language_setting';

export function SettingsPage() {
  const texts = useTexts();
  return (
    <>
      <PageBar title={texts.appBarSettings} />
      <ConstrainedSingleChildScrollView size={ConstraintSize.medium} verticalPadding={16}>
        <GroupCard title={texts.pageSettingsGeneral} dividers>
          <LanguageSetting />
        </GroupCard>
      </ConstrainedSingleChildScrollView>
    </>
  );
}
