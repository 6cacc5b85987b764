import ToggleButton from '@mui/material/ToggleButton';
import ToggleButtonGroup from '@mui/material/ToggleButtonGroup';
import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { DailyBalance } from '../../quizzes/daily_balance';
import styles from './sections.module.css';

/** Whether the questions are as hard as the scores suggest. */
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
          // A tap on the chosen segment would choose none.
          if (chosen) LocalSettings.dailyBalance.value = chosen;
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
