import SvgIcon, { type SvgIconProps } from '@mui/material/SvgIcon';

/** An icon of the community's set: `<CommunityIcon path={mdiFire} />`, the path from `@mdi/js`. */
export const CommunityIcon = ({ path, ...props }: SvgIconProps & { path: string }) => (
  <SvgIcon {...props}>
    <path d={path} />
  </SvgIcon>
);
