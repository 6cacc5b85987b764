import AccountCircleRounded from '@mui/icons-material/AccountCircleRounded';
import { GroupCardRow } from '../layout/group_card_row';

/** A row that only says something of the learner's account. */
export const SettingInfo = ({ text }: { text: string }) => (
  <GroupCardRow icon={<AccountCircleRounded />} text={text} />
);
