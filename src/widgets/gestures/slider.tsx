import MuiSlider, { type SliderProps } from '@mui/material/Slider';
import { preventScrolling } from './drag';

/** Slider of Material UI. The tap after a quick drag counts, although Chromium takes such a drag for scrolling. */
export const Slider = (props: SliderProps) => <MuiSlider ref={preventScrolling} {...props} />;
