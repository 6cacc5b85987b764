import { type Shell, shell } from './shell';

let shown = '';

/** Makes the signs in the bars light or dark, whichever is seen on what lies under them. */
export async function chooseSigns(
  header: string,
  page: string,
  plugins: Shell<'SafeArea' | 'SystemBarsStyle' | 'SystemBarsType'> = shell,
  isDark = looksDark,
): Promise<void> {
  const [isTopDark, isBottomDark] = [isDark(page, header), isDark(page)];
  const wanted = `${isTopDark} ${isBottomDark}`;
  if (wanted === shown) return;
  shown = wanted;
  const { SafeArea, SystemBarsStyle, SystemBarsType } = await plugins();
  const style = (dark: boolean) => (dark ? SystemBarsStyle.Dark : SystemBarsStyle.Light);
  // Old web views end at the bars, and the last call colours what is behind both: the upper one needs it more.
  await SafeArea.setSystemBarsStyle({ type: SystemBarsType.NavigationBar, style: style(isBottomDark) });
  await SafeArea.setSystemBarsStyle({ type: SystemBarsType.StatusBar, style: style(isTopDark) });
}

/** How dark colours are, written in any way that CSS knows and painted one over the other. */
function looksDark(...colours: string[]): boolean {
  const canvas = new OffscreenCanvas(1, 1).getContext('2d');
  if (!canvas) return false;
  for (const colour of colours) {
    canvas.fillStyle = colour;
    canvas.fillRect(0, 0, 1, 1);
  }
  const [red = 0, green = 0, blue = 0] = canvas.getImageData(0, 0, 1, 1).data;
  return 0.299 * red + 0.587 * green + 0.114 * blue < 150;
}
