import SvgIcon, { type SvgIconProps } from '@mui/material/SvgIcon';

/** Icon from the Material Design Icons community set: `<CommunityIcon path={mdiFire} />`, with a path from `@mdi/js`. */
export const CommunityIcon = ({ path, ...props }: SvgIconProps & { path: string }) => (
  <SvgIcon {...props}>
    <path d={path} />
  </SvgIcon>
);
