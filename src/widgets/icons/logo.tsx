import SvgIcon, { type SvgIconProps } from '@mui/material/SvgIcon';

/** The app's logo, a guitar pick with a fretboard, as an icon in one colour. */
export const Logo = (props: SvgIconProps) => (
  <SvgIcon viewBox="96 96 320 340" {...props}>
    <path d="M256 424c-30 0-58-30-90-82-30-49-56-109-56-153 0-58 58-93 146-93s146 35 146 93c0 44-26 104-56 153-32 52-60 82-90 82z" />
    <g fill="none" stroke="var(--mui-palette-surfaceContainer)" strokeWidth={10} strokeLinecap="round">
      <path d="M186 168h140" strokeWidth={18} />
      <path d="M190 168v118M235 168v160M279 168v160M322 168v118M190 226h132M190 284h132" />
    </g>
  </SvgIcon>
);
