import CheckRounded from '@mui/icons-material/CheckRounded';
import Chip from '@mui/material/Chip';
import clsx from 'clsx';
import type { ReactElement } from 'react';
import type { NamedEnumeration } from '../../l10n/named_enumeration';
import { useTexts } from '../../l10n/use_texts';
import { GrowFadeSwitcher } from '../../widgets/animation/grow_fade_switcher';
import styles from './sections.module.css';

interface ChipSectionProps<T> {
  title: string;
  values: readonly T[];
  /** Values that the learner can select. Other values are hidden. */
  eligible: readonly T[];
  selected: ReadonlySet<T>;
  /** Returns the icon of a value's chip. By default, chips have no icon, and selected chips have a check mark. */
  icon?: (value: T) => ReactElement;
  onSelected: (value: T, selected: boolean) => void;
}

/** Section with a title and selectable chips. The learner can select any number of chips. */
export function ChipSection<T extends NamedEnumeration>({
  title,
  values,
  eligible,
  selected,
  icon,
  onSelected,
}: ChipSectionProps<T>) {
  const texts = useTexts();
  return (
    <section className={styles.section}>
      <h2>{title}</h2>
      <div className={styles.chips}>
        {values.map(value => (
          <GrowFadeSwitcher key={value.memberName}>
            {eligible.includes(value) && (
              <Chip
                className={clsx(styles.chip, !icon && styles.checked)}
                icon={icon?.(value) ?? <CheckRounded />}
                label={value.str(texts)}
                aria-pressed={selected.has(value)}
                onClick={() => onSelected(value, !selected.has(value))}
              />
            )}
          </GrowFadeSwitcher>
        ))}
      </div>
    </section>
  );
}
