import HelpRounded from '@mui/icons-material/HelpRounded';
import SettingsRounded from '@mui/icons-material/SettingsRounded';
import IconButton from '@mui/material/IconButton';
import { useTexts } from '../../l10n/use_texts';
import { type StepKey, useTour } from '../../widgets/alerts/tour/tour';
import { openPage } from '../../widgets/navigation/navigator';
import { LessonQuizSettings } from './lesson_quiz_settings';

/** Buttons for the guided tour and quiz settings, on the title page of a quiz. Without `steps`, there is no tour. */
export function IntroductionActions({ steps }: { steps: readonly StepKey[] }) {
  const texts = useTexts();
  const tour = useTour();
  return (
    <>
      {steps.length > 0 && (
        <IconButton color="inherit" aria-label={texts.showcaseTutorial} onClick={() => tour.start(steps)}>
          <HelpRounded />
        </IconButton>
      )}
      <IconButton
        color="inherit"
        aria-label={texts.pageSettingsQuiz}
        onClick={() => void openPage(<LessonQuizSettings />)}
      >
        <SettingsRounded />
      </IconButton>
    </>
  );
}
