import AccountCircleRounded from '@mui/icons-material/AccountCircleRounded';
import Link from '@mui/material/Link';
import { useTexts } from '../l10n/use_texts';
import { UpcomingPage } from './upcoming_page';

export function ProfilePage() {
  const texts = useTexts();
  return (
    <UpcomingPage title={texts.appBarProfile} icon={<AccountCircleRounded fontSize="inherit" />}>
      <Link href="licences.txt" target="_blank" variant="bodySmall" color="inherit">
        {texts.pageSettingsOpenSourceLicenses}
      </Link>
    </UpcomingPage>
  );
}
