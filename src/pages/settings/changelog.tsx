import { useTexts } from '../../l10n/use_texts';
import { PageBar } from '../../widgets/layout/page_bar';

export const Changelog = () => <PageBar title={useTexts().pageSettingsChangelog} />;
