import ButtonBase from '@mui/material/ButtonBase';
import type { ReactNode } from 'react';
import styles from './login.module.css';

/** Link inside a sentence. A long link wraps like normal text. */
export const TextLink = ({ text, onClick }: { text: ReactNode; onClick: () => void }) => (
  <ButtonBase component="span" className={styles.link} disableRipple onClick={onClick}>
    {text}
  </ButtonBase>
);
