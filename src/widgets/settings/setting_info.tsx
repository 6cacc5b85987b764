import AccountCircleRounded from '@mui/icons-material/AccountCircleRounded';
import type { ReactNode } from 'react';
import { GroupCardRow } from '../layout/group_card_row';

/** A row that only says something of the learner's account. */
export const SettingInfo = ({
  icon = <AccountCircleRounded />,
  text,
}: {
  icon?: ReactNode;
  text: ReactNode;
}) => <GroupCardRow icon={icon} text={text} />;
