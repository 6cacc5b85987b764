import Slider from '@mui/material/Slider';
import { useStore } from '@nanostores/react';
import type { ReactNode } from 'react';
import type { ValueNotifier } from '../../utils/value_notifier';
import { GroupCardRow } from '../layout/group_card_row';
import styles from './settings.module.css';

interface SettingSliderProps {
  title: string;
  icon: ReactNode;
  setting: ValueNotifier<number>;
  min: number;
  max: number;
}

/** A row for a whole number, which changes with the slider. */
export function SettingSlider({ title, icon, setting, min, max }: SettingSliderProps) {
  const value = useStore(setting);
  return (
    <div>
      <GroupCardRow icon={icon} text={title} trailing={<span className={styles.value}>{value}</span>} />
      <div className={styles.slider}>
        <Slider
          value={Math.min(value, max)}
          min={min}
          max={max}
          aria-label={title}
          onChange={(_, value) => {
            setting.value = Math.round(value as number);
          }}
        />
      </div>
    </div>
  );
}
