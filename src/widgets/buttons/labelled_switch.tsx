import Switch from '@mui/material/Switch';
import type { ReactNode } from 'react';
import styles from './labelled_switch.module.css';

interface LabelledSwitchProps {
  value: boolean;
  onChanged: (value: boolean) => void;
  enabled?: boolean;
  offLabel: ReactNode;
  onLabel: ReactNode;
}

/** Switch with a caption on each side. A tap on a caption moves the switch to that side. */
export function LabelledSwitch({ value, onChanged, enabled = true, offLabel, onLabel }: LabelledSwitchProps) {
  const caption = (side: boolean, label: ReactNode) => (
    <button
      type="button"
      className={side ? styles.on : styles.off}
      disabled={!enabled}
      aria-pressed={value === side}
      onClick={() => onChanged(side)}
    >
      {label}
    </button>
  );
  return (
    <div className={styles.row}>
      {caption(false, offLabel)}
      <span className={styles.switch}>
        <Switch
          checked={value}
          disabled={!enabled}
          onChange={(_, checked) => onChanged(checked)}
          slotProps={{ input: { 'aria-label': typeof onLabel === 'string' ? onLabel : undefined } }}
        />
      </span>
      {caption(true, onLabel)}
    </div>
  );
}
