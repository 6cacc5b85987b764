import Switch from '@mui/material/Switch';
import { useStore } from '@nanostores/react';
import type { ReactNode } from 'react';
import type { Setting } from '../../backend/settings/setting';
import { GroupCardRow } from '../layout/group_card_row';

interface SettingSwitchProps {
  title: string;
  icon: ReactNode;
  setting: Setting<boolean>;
}

/** Settings row with an on/off switch. A tap anywhere on the row changes the setting. */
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
      onTap={() => setting.change(!value)}
    />
  );
}
