import { useTexts } from '../../l10n/use_texts';
import { PageBar } from '../../widgets/layout/page_bar';

export const SettingsPage = () => <PageBar title={useTexts().appBarSettings} />;
