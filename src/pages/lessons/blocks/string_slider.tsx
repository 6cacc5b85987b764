import { useTexts } from '../../../l10n/use_texts';
import { LeftToRight } from '../../../theme/left_to_right';
import { stringName } from '../../../widgets/diagrams/string_name';
import { Slider } from '../../../widgets/gestures/slider';
import styles from './note_slider.module.css';

interface StringSliderProps {
  /** Selected string. 0 is the lowest string that the learner can select. */
  stringIndex: number;
  /** Lowest string that the learner can select. 0 is the low E string. */
  offset: number;
  onChanged: (stringIndex: number) => void;
}

/** Slider that selects a string of the guitar. */
export function StringSlider({ stringIndex, offset, onChanged }: StringSliderProps) {
  const texts = useTexts();
  const position = Math.min(stringIndex + offset, 5);
  const label = stringName(texts, position);
  return (
    <div className={styles.slider}>
      <LeftToRight>
        <Slider
          className={styles.strings}
          value={position}
          max={5}
          valueLabelDisplay="auto"
          valueLabelFormat={` ${label} `}
          getAriaValueText={() => label}
          aria-label={label}
          onChange={(_, string) => {
            if ((string as number) >= offset) onChanged((string as number) - offset);
          }}
        />
      </LeftToRight>
    </div>
  );
}
