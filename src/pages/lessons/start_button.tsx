import ArrowForwardRounded from '@mui/icons-material/ArrowForwardRounded';
import { TonalIconButton } from '../../widgets/buttons/filled_icon_button';
import styles from './start_button.module.css';

interface StartButtonProps {
  /** Name of the page that the button opens. */
  label: string;
  /** Colour of the icon. It is the background colour of the page. */
  color: string;
  /** Background colour of the button. It is the text colour of the page. */
  foregroundColor: string;
  onStart: () => void;
}

/** Button that starts a lesson or quiz from its title page. */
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
