import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { Slider } from '../../widgets/gestures/slider';
import styles from './sections.module.css';

const counts = [10, 20, 30, 40, 50];
const marks = counts.map((count, value) => ({ value, label: count }));
const countAt = (position: number) => counts[Math.round(position)] ?? 0;

/** Slider for the number of questions in the daily challenge. */
export function CountSection() {
  const title = useTexts().pageSettingsQuizQuestionCount;
  const count = useStore(LocalSettings.dailyQuestionCount);
  return (
    <section className={styles.section}>
      <h2>{title}</h2>
      <Slider
        className={styles.slider}
        aria-label={title}
        value={Math.max(counts.indexOf(count), 0)}
        max={counts.length - 1}
        marks={marks}
        valueLabelDisplay="auto"
        valueLabelFormat={countAt}
        getAriaValueText={value => `${countAt(value)}`}
        onChange={(_, position) => LocalSettings.dailyQuestionCount.change(countAt(position as number))}
      />
    </section>
  );
}
