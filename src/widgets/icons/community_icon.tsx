import SvgIcon, { type SvgIconProps } from '@mui/material/SvgIcon';

/** Draws an icon from the package `@mdi/js`, for example `<CommunityIcon path={mdiFire} />`. */
export const CommunityIcon = ({ path, ...props }: SvgIconProps & { path: string }) => (
  <SvgIcon {...props}>
    <path d={path} />
  </SvgIcon>
);
