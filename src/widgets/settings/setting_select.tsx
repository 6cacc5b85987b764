import CheckRounded from '@mui/icons-material/CheckRounded';
import ChevronRightRounded from '@mui/icons-material/ChevronRightRounded';
import { useStore } from '@nanostores/react';
import type { ReactNode } from 'react';
import { settingsNotifier } from '../../backend/state/notifiers';
import type { ValueNotifier } from '../../utils/value_notifier';
import { GroupCard } from '../layout/group_card';
import { GroupCardRow } from '../layout/group_card_row';
import { openPage } from '../navigation/navigator';
import styles from './settings.module.css';
import { SettingsSinglePage } from './settings_single_page';

/** One value that a setting can take. */
export interface SettingSelectValue {
  readonly label: string;
  readonly icon?: ReactNode;
}

interface SettingSelectProps<T> {
  icon: ReactNode;
  title: string;
  setting: ValueNotifier<T>;
  /** In the order shown. */
  values: ReadonlyMap<T, SettingSelectValue>;
  /** The one that holds while the setting has none of them. */
  fallback?: T;
  /** What helps to choose, over the list of values. */
  description?: string | undefined;
}

/** Opens the page that lists the values. */
export function openSettingValues<T>(props: Omit<SettingSelectProps<T>, 'icon'>): void {
  void openPage(
    <SettingsSinglePage title={props.title}>
      <SettingValues {...props} />
    </SettingsSinglePage>,
  );
}

/** A row for a setting with a few values; a tap opens the page that lists them. */
export function SettingSelect<T>(props: SettingSelectProps<T>) {
  const { icon, title, values } = props;
  const shown = values.get(useChoice(props)) ?? [...values.values()][0];
  return (
    <GroupCardRow
      icon={icon}
      text={title}
      trailing={
        <span className={styles.value}>
          <span>{shown?.label}</span>
          <ChevronRightRounded className={styles.chevron} />
        </span>
      }
      onTap={() => openSettingValues(props)}
    />
  );
}

function useChoice<T>({ setting, values, fallback }: Omit<SettingSelectProps<T>, 'icon'>): T {
  const value = useStore(setting);
  return fallback === undefined || values.has(value) ? value : fallback;
}

function SettingValues<T>(props: Omit<SettingSelectProps<T>, 'icon'>) {
  const { setting, values, description } = props;
  const current = useChoice(props);
  const select = (value: T) => {
    if (value !== setting.value) settingsNotifier.change(setting, value);
  };
  return (
    <>
      {description && <p className={styles.description}>{description}</p>}
      <GroupCard dividers>
        {Array.from(values, ([value, { label, icon }]) => (
          <GroupCardRow
            key={`${value}`}
            icon={icon}
            text={label}
            trailing={value === current && <CheckRounded />}
            onTap={() => select(value)}
          />
        ))}
      </GroupCard>
    </>
  );
}
