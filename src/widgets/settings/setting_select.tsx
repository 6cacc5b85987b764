import CheckRounded from '@mui/icons-material/CheckRounded';
import ChevronRightRounded from '@mui/icons-material/ChevronRightRounded';
import { useStore } from '@nanostores/react';
import type { ReactNode } from 'react';
import { settingsNotifier } from '../../backend/state/notifiers';
import type { ValueNotifier } from '../../utils/value_notifier';
import { TonalIconButton } from '../buttons/filled_icon_button';
import { GroupCard } from '../layout/group_card';
import { GroupCardRow } from '../layout/group_card_row';
import { openPage } from '../navigation/navigator';
import styles from './settings.module.css';
import { SettingsSinglePage } from './settings_single_page';

/** One value that a setting can take. */
export interface SettingSelectValue {
  readonly label: string;
  /** What the setting's row says in place of the label. */
  readonly summary?: string;
  readonly icon?: ReactNode;
  /** A flag, for instance, in place of the icon; the setting's row shows it too. */
  readonly leadingText?: string;
  /** What choosing it does, in place of changing the setting. */
  readonly onSelect?: () => void;
}

interface SettingValuesProps<T> {
  title: string;
  /** For the setting that changes the language, and with it the title of its own page. */
  languageTitle?: boolean;
  setting: ValueNotifier<T>;
  /** In the order shown. */
  values: ReadonlyMap<T, SettingSelectValue>;
  /** The one that holds while the setting has none of them. */
  fallback?: T;
  /** In place of the check mark of the value that holds, while it takes no effect yet. */
  chosenMark?: ReactNode;
  /** What is to be known of the value that holds, under its name. */
  chosenNote?: ReactNode;
  /** What helps to choose, over the list of values. */
  description?: string | undefined;
  /** What belongs to the setting, or shows its effect, under the list of values. */
  footer?: ReactNode;
}

interface SettingSelectProps<T> extends SettingValuesProps<T> {
  icon: ReactNode;
  /** What is to be known before the setting is opened, under its title. */
  subtitle?: ReactNode;
  /** Only a button with the icon. */
  compact?: boolean;
}

/** Opens the page that lists the values. */
export function openSettingValues<T>(props: SettingValuesProps<T>): void {
  void openPage(
    <SettingsSinglePage title={props.title} languageTitle={props.languageTitle}>
      <SettingValues {...props} />
    </SettingsSinglePage>,
  );
}

/** A row for a setting with a few values; a tap opens the page that lists them. */
export function SettingSelect<T>({ icon, subtitle, compact = false, ...setting }: SettingSelectProps<T>) {
  const { title, values } = setting;
  const shown = values.get(useChoice(setting)) ?? [...values.values()][0];
  const open = () => openSettingValues(setting);
  if (compact) {
    return (
      <TonalIconButton aria-label={title} onClick={open}>
        {icon}
      </TonalIconButton>
    );
  }
  return (
    <GroupCardRow
      icon={icon}
      text={title}
      subtitle={subtitle}
      trailing={
        <span className={styles.value}>
          <span>
            {shown?.leadingText ? `${shown.leadingText}  ${shown.label}` : (shown?.summary ?? shown?.label)}
          </span>
          <ChevronRightRounded className={styles.chevron} />
        </span>
      }
      onTap={open}
    />
  );
}

function useChoice<T>({ setting, values, fallback }: SettingValuesProps<T>): T {
  const value = useStore(setting);
  return fallback === undefined || values.has(value) ? value : fallback;
}

function SettingValues<T>(props: SettingValuesProps<T>) {
  const { setting, values, description, footer, chosenMark = <CheckRounded />, chosenNote } = props;
  const current = useChoice(props);
  const select = (value: T) => {
    if (value !== setting.value) settingsNotifier.change(setting, value);
  };
  return (
    <>
      {description && <p className={styles.description}>{description}</p>}
      <GroupCard dividers>
        {Array.from(values, ([value, { label, icon, leadingText, onSelect }]) => (
          <GroupCardRow
            key={`${value}`}
            icon={icon}
            leadingText={leadingText}
            text={label}
            subtitle={value === current && chosenNote}
            trailing={value === current && chosenMark}
            chosen={value === current}
            onTap={onSelect ?? (() => select(value))}
          />
        ))}
      </GroupCard>
      {footer && <div className={styles.footer}>{footer}</div>}
    </>
  );
}
