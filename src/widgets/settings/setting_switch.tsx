import Switch from '@mui/material/Switch';
import { useStore } from '@nanostores/react';
import type { ReactNode } from 'react';
import { settingsNotifier } from '../../backend/state/notifiers';
import type { ValueNotifier } from '../../utils/value_notifier';
import { GroupCardRow } from '../layout/group_card_row';

interface SettingSwitchProps {
  title: string;
  icon: ReactNode;
  setting: ValueNotifier<boolean>;
}

/** A row for a setting that is on or off; a tap anywhere on it changes it. */
export function SettingSwitch({ title, icon, setting }: SettingSwitchProps) {
  const value = useStore(setting);
  return (
    <GroupCardRow
      icon={icon}
      text={title}
      trailing={
        <span inert>
          <Switch checked={value} />
        </span>
      }
      checked={value}
      onTap={() => settingsNotifier.change(setting, !value)}
    />
  );
}
