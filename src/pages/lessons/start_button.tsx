import ArrowForwardRounded from '@mui/icons-material/ArrowForwardRounded';
import { TonalIconButton } from '../../widgets/buttons/filled_icon_button';
import styles from './start_button.module.css';

interface StartButtonProps {
  /** Name of the page that the button opens. */
  label: string;
  /** Background colour of the title page. The button uses it for its icon. */
  color: string;
  /** Text colour of the title page. The button uses it for its background. */
  foregroundColor: string;
  onStart: () => void;
}

/** Button at the bottom of a title page that starts the lesson or quiz. */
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
