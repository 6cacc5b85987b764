import ArrowForwardRounded from '@mui/icons-material/ArrowForwardRounded';
import { TonalIconButton } from '../../widgets/buttons/filled_icon_button';
import styles from './start_button.module.css';

interface StartButtonProps {
  /** Name of the page that the button opens. */
  label: string;
  iconColor: string;
  buttonColor: string;
  onStart: () => void;
}

/** Button that starts a lesson or quiz from its title page. */
export const StartButton = ({ label, iconColor, buttonColor, onStart }: StartButtonProps) => (
  <TonalIconButton
    className={styles.start}
    color={buttonColor}
    foregroundColor={iconColor}
    aria-label={label}
    onClick={onStart}
  >
    <ArrowForwardRounded />
  </TonalIconButton>
);
