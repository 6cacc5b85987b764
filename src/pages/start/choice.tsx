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
  /** What it is called where no words stand on it. */
  label?: string;
}

/** One of a few things of which the learner picks one. */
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
