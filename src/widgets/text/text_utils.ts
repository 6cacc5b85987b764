import type { AppLocalizations } from '../../l10n/app_localizations';
import type { TextStyleName } from '../../theme/text_theme';
import { tags } from './styled_text';

const casing = (localeName: string) => localeName.replace('_', '-');

/** The text with its first letter in upper case. A tag that it starts with stays as it is. */
export function capitalize(text: string, localeName = 'en'): string {
  const start = text.startsWith('<') ? text.indexOf('>') + 1 : 0;
  if (text.startsWith('<') && start === 0) return text;
  const [first = ''] = text.slice(start);
  return (
    text.slice(0, start) + first.toLocaleUpperCase(casing(localeName)) + text.slice(start + first.length)
  );
}

/** A title written small with a capital first letter. German keeps its capitals, as its nouns need them. */
export function lowerThenCap(text: string, { localeName }: Pick<AppLocalizations, 'localeName'>): string {
  const lower = localeName === 'de' ? text : text.toLocaleLowerCase(casing(localeName));
  return capitalize(lower, localeName);
}

let ruler: HTMLElement | undefined;

export interface TextSize {
  readonly width: number;
  readonly height: number;
}

/** The room that a text takes in a style. It makes the browser lay out the page: don't ask in every frame. */
function textSize(
  text: string,
  style: TextStyleName,
  { maxLines = 1, maxWidth = Number.POSITIVE_INFINITY }: { maxLines?: number; maxWidth?: number } = {},
): TextSize {
  if (!ruler) {
    ruler = document.createElement('div');
    ruler.ariaHidden = 'true';
    document.body.append(ruler);
  }
  ruler.style.cssText = `position: fixed; visibility: hidden; width: max-content; overflow-wrap: anywhere;
    font: var(--mui-font-${style}); letter-spacing: var(--mui-letterSpacing-${style});
    max-width: ${Number.isFinite(maxWidth) ? `${maxWidth}px` : 'none'}`;
  ruler.textContent = text;
  const line = Number.parseFloat(getComputedStyle(ruler).lineHeight);
  const range = document.createRange();
  range.selectNodeContents(ruler);
  return {
    width: range.getBoundingClientRect().width,
    height: Math.min(ruler.getBoundingClientRect().height, line * maxLines),
  };
}

export const TextUtils = { tags, textSize };
