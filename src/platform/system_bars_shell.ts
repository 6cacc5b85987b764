import { type Shell, shell } from './shell';

let shown = '';

/** Makes the icons in Android's bars light or dark, so that they contrast with the colours behind them. */
export async function setBarIcons(
  header: string,
  page: string,
  plugins: Shell<'SafeArea' | 'SystemBarsStyle' | 'SystemBarsType'> = shell,
  isDark = isDarkColour,
): Promise<void> {
  const [isTopDark, isBottomDark] = [isDark(page, header), isDark(page)];
  const wanted = `${isTopDark} ${isBottomDark}`;
  if (wanted === shown) return;
  shown = wanted;
  const { SafeArea, SystemBarsStyle, SystemBarsType } = await plugins();
  const style = (dark: boolean) => (dark ? SystemBarsStyle.Dark : SystemBarsStyle.Light);
  // Sets the navigation bar before the status bar: on old Android versions, the last call colours both bars.
  await SafeArea.setSystemBarsStyle({ type: SystemBarsType.NavigationBar, style: style(isBottomDark) });
  await SafeArea.setSystemBarsStyle({ type: SystemBarsType.StatusBar, style: style(isTopDark) });
}

/** Returns whether CSS colours look dark when painted on top of each other. The colours may be transparent. */
function isDarkColour(...colours: string[]): boolean {
  const canvas = new OffscreenCanvas(1, 1).getContext('2d');
  if (!canvas) return false;
  for (const colour of colours) {
    canvas.fillStyle = colour;
    canvas.fillRect(0, 0, 1, 1);
  }
  const [red = 0, green = 0, blue = 0] = canvas.getImageData(0, 0, 1, 1).data;
  return 0.299 * red + 0.587 * green + 0.114 * blue < 150;
}
