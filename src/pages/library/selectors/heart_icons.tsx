import { mdiHeart, mdiHeartMultiple, mdiHeartOutline } from '@mdi/js';
import { createSvgIcon } from '@mui/material/utils';

export const HeartIcon = createSvgIcon(<path d={mdiHeart} />, 'Heart');
export const HeartOutlineIcon = createSvgIcon(<path d={mdiHeartOutline} />, 'HeartOutline');
export const HeartsIcon = createSvgIcon(<path d={mdiHeartMultiple} />, 'Hearts');
