import LocalLibraryRounded from '@mui/icons-material/LocalLibraryRounded';
import { useTexts } from '../l10n/use_texts';
import { UpcomingPage } from './upcoming_page';

export function LibraryMainPage() {
  return <UpcomingPage title={useTexts().appBarLibrary} icon={<LocalLibraryRounded fontSize="inherit" />} />;
}
