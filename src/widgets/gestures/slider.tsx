import MuiSlider, { type SliderProps } from '@mui/material/Slider';
import { preventScrolling } from './drag';

/** Slider of Material UI. Prevents Chromium from ignoring a tap that follows a quick drag. */
export const Slider = (props: SliderProps) => <MuiSlider ref={preventScrolling} {...props} />;
