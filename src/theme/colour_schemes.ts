/** The two colour schemes. Components read them as CSS variables: see theme.ts for the variables' names. */

export interface ColourScheme {
  readonly primary: string;
  readonly onPrimary: string;
  readonly primaryContainer: string;
  readonly secondary: string;
  readonly onSecondary: string;
  readonly correct: string;
  readonly error: string;
  readonly onError: string;
  readonly surface: string;
  readonly onSurface: string;
  readonly surfaceContainer: string;
  readonly shadow: string;
}

export const lightColorScheme: ColourScheme = {
  primary: '#B17457',
  onPrimary: '#FAF7F0',
  primaryContainer: '#E6DCD0',
  secondary: '#524742',
  onSecondary: '#FAF7F0',
  correct: '#8CB157',
  error: '#B15757',
  onError: '#FAF7F0',
  surface: '#D8D2C2',
  onSurface: '#4A4947',
  surfaceContainer: '#ECE8DD',
  shadow: '#4A494788',
};

export const darkColorScheme: ColourScheme = {
  primary: '#B17457',
  onPrimary: '#FAF7F0',
  primaryContainer: '#3A322F',
  secondary: '#433934',
  onSecondary: '#EAE7E0',
  correct: '#8CB157',
  error: '#B15757',
  onError: '#FAF7F0',
  surface: '#1D1C1B',
  onSurface: '#ECE8DD',
  surfaceContainer: '#2D2B2A',
  shadow: '#13121088',
};
