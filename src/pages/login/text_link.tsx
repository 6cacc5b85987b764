import ButtonBase from '@mui/material/ButtonBase';
import styles from './login.module.css';

/** A part of a sentence that leads somewhere. */
export const TextLink = ({ text, onClick }: { text: string; onClick: () => void }) => (
  <ButtonBase className={styles.link} disableRipple onClick={onClick}>
    {text}
  </ButtonBase>
);
