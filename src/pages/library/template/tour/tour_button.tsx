import HelpRounded from '@mui/icons-material/HelpRounded';
import IconButton from '@mui/material/IconButton';
import { LocalSettings } from '../../../../backend/settings/local_settings';
import { useTexts } from '../../../../l10n/use_texts';
import { type StepKey, useTour } from '../../../../widgets/alerts/tour/tour';
import { usePage } from '../../../../widgets/navigation/navigator';

/** Starts the guided tour of a page. Power-user mode is turned off before the tour and restored afterwards. */
export function TourButton({ steps }: { steps: readonly StepKey[] }) {
  const texts = useTexts();
  const tour = useTour();
  const page = usePage();
  const start = () => {
    const isPowerUser = LocalSettings.powerUser.value;
    const begin = () => tour.start(steps, () => LocalSettings.powerUser.change(isPowerUser));
    if (!isPowerUser) return begin();
    LocalSettings.powerUser.change(false);
    setTimeout(() => page.isOpen && begin(), 200);
  };
  return (
    <IconButton color="inherit" aria-label={texts.showcaseTutorial} onClick={start}>
      <HelpRounded />
    </IconButton>
  );
}
