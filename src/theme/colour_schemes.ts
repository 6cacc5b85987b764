/** Colours of the light and the dark theme. Components read them from the CSS variables that theme.ts lists. */

export interface ColourScheme {
  readonly primary: string;
  /** Text in the primary colour. For contrast, darker than `primary` in the light theme, lighter in the dark theme. */
  readonly primaryText: string;
  /** Background for small text in the colour `onPrimary`. Darker than `primary`, for contrast. */
  readonly primaryStrong: string;
  readonly onPrimary: string;
  readonly primaryContainer: string;
  readonly secondary: string;
  readonly onSecondary: string;
  readonly correct: string;
  readonly error: string;
  readonly errorText: string;
  readonly onError: string;
  readonly surface: string;
  readonly onSurface: string;
  readonly surfaceContainer: string;
  readonly shadow: string;
}

export const lightColorScheme: ColourScheme = {
  primary: '#B17457',
  primaryText: '#784F3B',
  primaryStrong: '#9A644B',
  onPrimary: '#FAF7F0',
  primaryContainer: '#E6DCD0',
  secondary: '#524742',
  onSecondary: '#FAF7F0',
  correct: '#8CB157',
  error: '#B15757',
  errorText: '#8A4444',
  onError: '#FBF8F1',
  surface: '#D8D2C2',
  onSurface: '#4A4947',
  surfaceContainer: '#ECE8DD',
  shadow: '#4A494788',
};

export const darkColorScheme: ColourScheme = {
  primary: '#B17457',
  primaryText: '#C2937C',
  primaryStrong: '#9A644B',
  onPrimary: '#FAF7F0',
  primaryContainer: '#3A322F',
  secondary: '#433934',
  onSecondary: '#EAE7E0',
  correct: '#8CB157',
  error: '#B15757',
  errorText: '#CA8D8D',
  onError: '#FBF8F1',
  surface: '#1D1C1B',
  onSurface: '#ECE8DD',
  surfaceContainer: '#2D2B2A',
  shadow: '#13121088',
};
