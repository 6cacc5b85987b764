/*
 * Measures texts by laying them out in one hidden element, which is created on the first call and
 * reused afterwards.
 */
import type { TextStyleName } from '../../theme/text_theme';
import { tags } from './styled_text';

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
  // Replaces the whole inline style, so no font or width limit of an earlier call remains.
  ruler.style.cssText = `position: fixed; visibility: hidden; width: max-content; overflow-wrap: anywhere;
    font: var(--mui-font-${style}); letter-spacing: var(--mui-letterSpacing-${style});
    max-width: ${Number.isFinite(maxWidth) ? `${maxWidth}px` : 'none'}`;
  ruler.textContent = text;
  const line = Number.parseFloat(getComputedStyle(ruler).lineHeight);
  // When text wraps, the element can be wider than its lines; the range measures the text itself.
  // With 24px lines and `maxLines` 2, three lines give a height of 48, not 72.
  const range = document.createRange();
  range.selectNodeContents(ruler);
  return {
    width: range.getBoundingClientRect().width,
    height: Math.min(ruler.getBoundingClientRect().height, line * maxLines),
  };
}

export const TextUtils = { tags, textSize };
