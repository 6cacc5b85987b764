import SchoolRounded from '@mui/icons-material/SchoolRounded';
import { useTexts } from '../l10n/use_texts';
import { UpcomingPage } from './upcoming_page';

export function LearnPage() {
  return <UpcomingPage title={useTexts().appBarLearn} icon={<SchoolRounded fontSize="inherit" />} />;
}
