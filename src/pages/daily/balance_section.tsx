import ToggleButton from '@mui/material/ToggleButton';
import ToggleButtonGroup from '@mui/material/ToggleButtonGroup';
import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { DailyBalance } from '../../quizzes/daily_balance';
import styles from './sections.module.css';

/** Lets the learner choose easier or harder questions for the daily challenge. */
export function BalanceSection() {
  const texts = useTexts();
  const balance = useStore(LocalSettings.dailyBalance);
  const title = texts.pageSettingsQuizDifficulty;
  return (
    <section className={styles.section}>
      <h2>{title}</h2>
      <ToggleButtonGroup
        className={styles.segments}
        exclusive
        aria-label={title}
        value={balance}
        onChange={(_, chosen: DailyBalance | null) => {
          // `chosen` is null after a tap on the button that is already selected.
          if (chosen) LocalSettings.dailyBalance.change(chosen);
        }}
      >
        {DailyBalance.values.map(value => (
          <ToggleButton key={value.memberName} value={value}>
            {value.str(texts)}
          </ToggleButton>
        ))}
      </ToggleButtonGroup>
    </section>
  );
}
