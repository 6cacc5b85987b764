import useMediaQuery from '@mui/material/useMediaQuery';

/** True if the window is wider than high. Pages use another layout then. */
export const useLandscape = () => useMediaQuery('(orientation: landscape)', { noSsr: true });
