import type { MouseEvent, ReactNode } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { FilledIconButton, OutlinedIconButton } from '../buttons/filled_icon_button';
import { swallowClick } from '../gestures/drag';
import { usePage } from './navigator';

/** Whoever presses again within this time doesn't mean what has come to light under the finger. */
const QUICK_MS = 500;

export interface PopButtonProps {
  icon: ReactNode;
  /** Read out in place of the icon; without it "yes", "no" or "cancel", by the result. */
  label?: string;
  /** What the page or dialog is closed with. */
  result?: unknown;
  filled?: boolean;
  color?: string;
  /** For the filled button only. */
  foregroundColor?: string;
  onPop?: () => void;
}

/** Closes the page or dialog that it stands in. */
export function PopButton({
  icon,
  label,
  result,
  filled = false,
  color,
  foregroundColor,
  onPop,
}: PopButtonProps) {
  const page = usePage();
  const texts = useTexts();
  const name = label ?? (result === true ? texts.yes : result === false ? texts.no : texts.cancel);
  const pop = (event: MouseEvent) => {
    // The second of two quick presses comes too late.
    if (!page.isOpen) return;
    swallowClick(QUICK_MS, event);
    page.close(result);
    onPop?.();
  };
  return filled ? (
    <FilledIconButton aria-label={name} color={color} foregroundColor={foregroundColor} onClick={pop}>
      {icon}
    </FilledIconButton>
  ) : (
    <OutlinedIconButton aria-label={name} color={color} onClick={pop}>
      {icon}
    </OutlinedIconButton>
  );
}
