import ArrowForwardRounded from '@mui/icons-material/ArrowForwardRounded';
import { TonalIconButton } from '../../widgets/buttons/filled_icon_button';
import styles from './start_button.module.css';

interface StartButtonProps {
  /** What it leads to. */
  label: string;
  /** Of the page that it stands on. */
  color: string;
  foregroundColor: string;
  onStart: () => void;
}

/** The way on at the bottom of a title page. */
export const StartButton = ({ label, color, foregroundColor, onStart }: StartButtonProps) => (
  <TonalIconButton
    className={styles.start}
    color={foregroundColor}
    foregroundColor={color}
    aria-label={label}
    onClick={onStart}
  >
    <ArrowForwardRounded />
  </TonalIconButton>
);
