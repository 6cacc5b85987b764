import useMediaQuery from '@mui/material/useMediaQuery';

/** Whether the window is wider than high, which decides the layout of every page. */
export const useLandscape = () => useMediaQuery('(orientation: landscape)', { noSsr: true });
