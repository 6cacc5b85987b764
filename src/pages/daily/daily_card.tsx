import CheckRounded from '@mui/icons-material/CheckRounded';
import PlayArrowRounded from '@mui/icons-material/PlayArrowRounded';
import { useTexts } from '../../l10n/use_texts';
import { RoundButton } from '../../widgets/buttons/round_button';
import { openRoute } from '../../widgets/navigation/navigator';
import { useDoneToday } from './use_done_today';

/** Button that opens the daily challenge, with a check mark if the learner has already finished it today. */
export function DailyCard() {
  const texts = useTexts();
  const done = useDoneToday();
  return (
    <RoundButton
      text={texts.dailyTitle}
      textStyle={{ font: 'var(--mui-font-titleLarge)', whiteSpace: 'normal' }}
      size={80}
      backgroundColor="var(--mui-palette-surfaceContainer)"
      foregroundColor="var(--mui-palette-onSurface)"
      overlayColor="rgb(var(--mui-palette-primary-mainChannel) / 67%)"
      trailingIcon={
        done ? (
          <CheckRounded titleAccess={texts.done} sx={{ fontSize: 36, color: 'primary.main' }} />
        ) : (
          <PlayArrowRounded sx={{ fontSize: 36 }} />
        )
      }
      onPressed={() => openRoute('dailyIntroduction', {})}
    />
  );
}
