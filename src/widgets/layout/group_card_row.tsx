import ButtonBase from '@mui/material/ButtonBase';
import type { ReactNode } from 'react';
import { useGuardedPress } from '../buttons/guarded_press';
import styles from './group_card_row.module.css';

interface GroupCardRowProps {
  text: ReactNode;
  subtitle?: ReactNode;
  icon?: ReactNode;
  /** Short text that replaces the row's icon, such as an emoji flag. */
  leadingText?: string;
  trailing?: ReactNode;
  /** State of a row that works as an on/off switch. Undefined for other rows. */
  checked?: boolean;
  /** True if this row is the selected option in a list of options. */
  chosen?: boolean;
  onTap?: () => void;
}

/** Row of a `GroupCard`. A second tap within 200 ms is ignored. */
export function GroupCardRow({
  text,
  subtitle,
  icon,
  leadingText,
  trailing,
  checked,
  chosen = false,
  onTap,
}: GroupCardRowProps) {
  const tap = useGuardedPress(onTap, 200);
  const content = (
    <>
      <span className={icon || leadingText ? styles.leading : styles.noLeading}>
        {icon ?? <span aria-hidden>{leadingText}</span>}
      </span>
      <span className={styles.texts}>
        <span className={styles.text}>{text}</span>
        {subtitle && <span className={styles.subtitle}>{subtitle}</span>}
      </span>
      {trailing && <span className={styles.trailing}>{trailing}</span>}
    </>
  );
  if (!onTap) return <div className={styles.row}>{content}</div>;
  return (
    <ButtonBase
      component="div"
      className={styles.row}
      role={checked === undefined ? 'button' : 'switch'}
      aria-checked={checked}
      aria-current={chosen || undefined}
      onClick={tap}
    >
      {content}
    </ButtonBase>
  );
}
