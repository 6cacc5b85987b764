import useMediaQuery from '@mui/material/useMediaQuery';

/** Returns the maximum number of diagrams per row. It depends on the width of the window. */
export const useMaxRowSize = () => (useMediaQuery('(min-width: 600.02px)', { noSsr: true }) ? 8 : 5);
