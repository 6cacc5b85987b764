import ButtonBase from '@mui/material/ButtonBase';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { useGuardedPress } from '../../widgets/buttons/guarded_press';
import styles from './choice.module.css';

interface ChoiceProps {
  selected: boolean;
  onChoose: () => void;
  children: ReactNode;
  className?: string | undefined;
  /** Name for screen readers. Needed for buttons that show only an icon. */
  label?: string;
}

/** Button that selects one of several options. */
export function Choice({ selected, onChoose, children, className, label }: ChoiceProps) {
  const choose = useGuardedPress(onChoose, 200);
  return (
    <ButtonBase
      className={clsx(styles.choice, selected && styles.selected, className)}
      aria-pressed={selected}
      aria-label={label}
      onClick={choose}
    >
      {children}
    </ButtonBase>
  );
}
