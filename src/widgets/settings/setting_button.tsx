import ChevronRightRounded from '@mui/icons-material/ChevronRightRounded';
import type { CSSProperties, ReactNode } from 'react';
import { GroupCardRow } from '../layout/group_card_row';
import { StyledText } from '../text/styled_text';
import styles from './settings.module.css';

interface SettingButtonProps {
  icon?: ReactNode;
  title: string;
  onTap: () => void;
  /** True if the row ends with an arrow, because a tap opens another page. */
  chevron?: boolean;
  textColor?: string;
  /** Colour of the settings row's icon. Defaults to `textColor`. */
  iconColor?: string;
  background?: string;
}

/** Settings row that performs an action when tapped. */
export const SettingButton = ({
  icon,
  title,
  onTap,
  chevron = false,
  textColor,
  iconColor,
  background,
}: SettingButtonProps) => (
  <div
    className={styles.button}
    style={{ '--row-text': textColor, '--row-icon': iconColor, background } as CSSProperties}
  >
    <GroupCardRow
      icon={icon}
      text={<StyledText>{title}</StyledText>}
      trailing={chevron && <ChevronRightRounded className={styles.chevron} />}
      onTap={onTap}
    />
  </div>
);
