import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';

/** The colours of a formula's box and of the text on it. */
export interface BoxColours {
  readonly color: string;
  readonly onColor: string;
}

const themeColour = (name: string) => `var(--mui-palette-${name})`;

export const faded = (colour: string, percent: number) =>
  `color-mix(in srgb, ${colour} ${percent}%, transparent)`;

/** A tone that belongs to what the formula spells. */
export const toneColours: BoxColours = {
  color: themeColour('onSurface'),
  onColor: themeColour('surfaceContainer'),
};

/** A semitone that doesn't. */
export const otherColours: BoxColours = {
  color: themeColour('surfaceContainer'),
  onColor: faded(themeColour('onSurface'), 30),
};

export const rightColours: BoxColours = {
  color: themeColour('correct'),
  onColor: themeColour('secondary-contrastText'),
};

export const wrongColours: BoxColours = {
  color: themeColour('error-main'),
  onColor: themeColour('error-contrastText'),
};

export const primaryColours: BoxColours = {
  color: themeColour('primary-main'),
  onColor: themeColour('primary-contrastText'),
};

/** Roots stand out unless the learner wants none to. */
export const rootColours = (rootHighlight: DiagramRootHighlight) =>
  rootHighlight === DiagramRootHighlight.none ? toneColours : primaryColours;
