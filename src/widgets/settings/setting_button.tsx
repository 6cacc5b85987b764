import ChevronRightRounded from '@mui/icons-material/ChevronRightRounded';
import type { CSSProperties, ReactNode } from 'react';
import { GroupCardRow } from '../layout/group_card_row';
import styles from './settings.module.css';

interface SettingButtonProps {
  icon?: ReactNode;
  title: string;
  onTap: () => void;
  /** For what leads to another page. */
  chevron?: boolean;
  textColor?: string;
  /** In place of the text's colour. */
  iconColor?: string;
  background?: string;
}

/** A row that does something. */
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
      text={title}
      trailing={chevron && <ChevronRightRounded className={styles.chevron} />}
      onTap={onTap}
    />
  </div>
);
