import RadioButtonCheckedRounded from '@mui/icons-material/RadioButtonCheckedRounded';
import ButtonBase from '@mui/material/ButtonBase';
import type { ReactNode } from 'react';
import styles from './menu_rows.module.css';

interface MenuOptionRadioProps {
  text: string;
  icon?: ReactNode;
  selected: boolean;
  onTap: () => void;
}

/** Menu row that works as a radio button. */
export const MenuOptionRadio = ({ text, icon, selected, onTap }: MenuOptionRadioProps) => (
  <ButtonBase className={styles.row} role="radio" aria-checked={selected} onClick={onTap}>
    {icon}
    <span className={styles.text}>
      <bdi>{text}</bdi>
    </span>
    {selected && <RadioButtonCheckedRounded className={styles.mark} />}
  </ButtonBase>
);
