import CheckRounded from '@mui/icons-material/CheckRounded';
import ChevronRightRounded from '@mui/icons-material/ChevronRightRounded';
import { useStore } from '@nanostores/react';
import type { ReactNode } from 'react';
import type { Setting } from '../../backend/settings/setting';
import { TonalIconButton } from '../buttons/filled_icon_button';
import { GroupCard } from '../layout/group_card';
import { GroupCardRow } from '../layout/group_card_row';
import { openPage } from '../navigation/navigator';
import styles from './settings.module.css';
import { SettingsSinglePage } from './settings_single_page';

/** Text, icon and action of one value that learners can select for a setting. */
export interface SettingSelectValue {
  readonly label: string;
  /** Shorter form of `label` for the settings row, which has less space than the list of values. */
  readonly summary?: string;
  readonly icon?: ReactNode;
  /** Language of the label, such as "de", if it isn't the app's language. Screen readers need it to pronounce the label. */
  readonly lang?: string;
  /** Text before the label, such as the emoji flag of a language. */
  readonly leadingText?: string;
  /** Called when the learner selects this value. Replaces the default action, which changes the setting. */
  readonly onSelect?: () => void;
}

interface SettingValuesProps<T> {
  title: string;
  /** True to show the title "Language", which is translated when the learner selects another language. */
  languageTitle?: boolean;
  setting: Setting<T>;
  /** Values that learners can select, in display order. */
  values: ReadonlyMap<T, SettingSelectValue>;
  /** Value that appears as selected if the setting's current value isn't in `values`. */
  fallback?: T;
  /** Element that replaces the check mark of the selected value, for example while a guitar sound is loading. */
  chosenMark?: ReactNode;
  /** Information about the selected value of the setting. Appears below the value's label. */
  chosenNote?: ReactNode;
  /** Explanation above the list of values. */
  description?: string | undefined;
  /** Content below the list of the setting's values, such as a preview. */
  footer?: ReactNode;
}

interface SettingSelectProps<T> extends SettingValuesProps<T> {
  icon: ReactNode;
  /** Additional information below the title of the setting's row. */
  subtitle?: ReactNode;
  /** True if the setting appears as an icon button instead of a row. */
  compact?: boolean;
}

/** Opens a page with all values of a setting. */
export function openSettingValues<T>(props: SettingValuesProps<T>): void {
  void openPage(
    <SettingsSinglePage title={props.title} languageTitle={props.languageTitle}>
      <SettingValues {...props} />
    </SettingsSinglePage>,
  );
}

/** Settings row that shows the selected value. A tap opens a page with all values. */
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
    if (value !== setting.value) setting.change(value);
  };
  return (
    <>
      {description && <p className={styles.description}>{description}</p>}
      <GroupCard dividers>
        {Array.from(values, ([value, { label, lang, icon, leadingText, onSelect }]) => (
          <GroupCardRow
            key={`${value}`}
            icon={icon}
            leadingText={leadingText}
            text={<span lang={lang}>{label}</span>}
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
