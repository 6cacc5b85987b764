import { useStore } from '@nanostores/react';
import { type ReactNode, useEffect, useState } from 'react';
import type { Setting } from '../../backend/settings/setting';
import { Debouncer } from '../../utils/debouncer';
import { Slider } from '../gestures/slider';
import { GroupCardRow } from '../layout/group_card_row';
import styles from './settings.module.css';

interface SettingSliderProps {
  title: string;
  icon: ReactNode;
  setting: Setting<number>;
  min: number;
  max: number;
  /** True if the value is shown as a percentage of `max`. */
  percent?: boolean;
  /** Called when the learner has stopped moving the slider. */
  onChangeEnd?: () => void;
}

/** Settings row with a slider for an integer. The setting changes while the slider moves. */
export function SettingSlider({
  title,
  icon,
  setting,
  min,
  max,
  percent = false,
  onChangeEnd,
}: SettingSliderProps) {
  const value = Math.min(useStore(setting), max);
  const [rest] = useState(() => new Debouncer(200));
  useEffect(() => () => rest.dispose(), [rest]);
  const format = (value: number) => (percent ? `${Math.round((value / max) * 100)}%` : `${value}`);
  return (
    <div>
      {/* Hidden from screen readers, because the slider has the same name and value. */}
      <div aria-hidden>
        <GroupCardRow
          icon={icon}
          text={title}
          trailing={<span className={styles.value}>{format(value)}</span>}
        />
      </div>
      <div className={styles.slider}>
        <Slider
          value={value}
          min={min}
          max={max}
          aria-label={title}
          getAriaValueText={format}
          onChange={(_, value) => {
            setting.change(Math.round(value as number));
            if (onChangeEnd) rest.run(onChangeEnd);
          }}
        />
      </div>
    </div>
  );
}
