import AccountCircleRounded from '@mui/icons-material/AccountCircleRounded';
import type { ReactNode } from 'react';
import { GroupCardRow } from '../layout/group_card_row';

/** Settings row that shows information, such as the account's e-mail address. */
export const SettingInfo = ({
  icon = <AccountCircleRounded />,
  text,
}: {
  icon?: ReactNode;
  text: ReactNode;
}) => <GroupCardRow icon={icon} text={text} />;
