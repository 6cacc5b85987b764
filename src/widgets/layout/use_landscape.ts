import useMediaQuery from '@mui/material/useMediaQuery';

/** True if the window is wider than high. Every page has a separate layout for this case. */
export const useLandscape = () => useMediaQuery('(orientation: landscape)', { noSsr: true });
