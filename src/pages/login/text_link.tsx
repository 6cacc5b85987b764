import ButtonBase from '@mui/material/ButtonBase';
import type { ReactNode } from 'react';
import styles from './login.module.css';

/** A part of a sentence that leads somewhere. Its lines break like those of the sentence. */
export const TextLink = ({ text, onClick }: { text: ReactNode; onClick: () => void }) => (
  <ButtonBase component="span" className={styles.link} disableRipple onClick={onClick}>
    {text}
  </ButtonBase>
);
