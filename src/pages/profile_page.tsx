import AccountCircleRounded from '@mui/icons-material/AccountCircleRounded';
import { useTexts } from '../l10n/use_texts';
import { UpcomingPage } from './upcoming_page';

export function ProfilePage() {
  return <UpcomingPage title={useTexts().appBarProfile} icon={<AccountCircleRounded fontSize="inherit" />} />;
}
