import { useEffect, useLayoutEffect, useRef } from 'react';
import { shownOverlays } from '../alerts/overlays';
import type { StackEntry } from './page_stack';

/** Time after a page or overlay opens or closes in which a tap can still be the second tap of a double tap. */
const DOUBLE_TAP_MS = 450;
/** Maximum time between the two taps of a double tap, including the time that a slow phone needs to open a page. */
const MAX_INTERVAL_MS = 1000;
/** Time after a dialog or overlay opens in which taps were meant for the page below, because nobody reacts so quickly. */
const REACTION_MS = 300;
/** Taps that are less than this distance apart, in pixels, count as taps on the same place. */
const SAME_PLACE = 48;

/** True for a tap on a `BackButton`. Learners tap it several times to go back several pages. */
const isBack = ({ target }: MouseEvent) =>
  target instanceof Element && target.closest('[data-back]') !== null;

/**
 * True for a tap outside a dialog, or beside the buttons of an overlay. After closing the dialog or overlay in this
 * way, learners tap again to press the button that it covered.
 */
const isBesideButtons = ({ target }: MouseEvent) =>
  target instanceof Element &&
  (target.matches('.MuiDialog-container') || target.closest('button, dialog')?.localName === 'dialog');

/**
 * Ignores taps that were meant for the page, dialog or overlay that was on top before: the second tap of a double tap,
 * and taps that began before the learner could see the change. `top` is the topmost page or dialog.
 */
export function useIgnoredLateTaps(top: StackEntry | undefined): void {
  const id = top?.id ?? 0;
  const isDialog = top?.kind === 'dialog';
  const changedAt = useRef(Number.NEGATIVE_INFINITY);
  const seenAt = useRef(Number.NEGATIVE_INFINITY);
  const former = useRef(id);
  useLayoutEffect(() => {
    if (former.current === id) return;
    changedAt.current = performance.now();
    // Later pages and dialogs have higher ids, so a lower id means that the dialog was already open.
    const isNewDialog = isDialog && id > former.current;
    seenAt.current = changedAt.current + (isNewDialog ? REACTION_MS : 0);
    former.current = id;
  }, [id, isDialog]);
  useEffect(
    () =>
      shownOverlays.listen((overlays, former = []) => {
        changedAt.current = performance.now();
        const isNew = overlays.length > former.length;
        seenAt.current = isNew ? changedAt.current + REACTION_MS : 0;
      }),
    [],
  );

  useEffect(() => {
    let last: MouseEvent | undefined;
    let pressedAt: number | undefined;
    const isSecondTap = (event: MouseEvent) =>
      last &&
      last.timeStamp < changedAt.current &&
      event.timeStamp - changedAt.current < DOUBLE_TAP_MS &&
      event.timeStamp - last.timeStamp < MAX_INTERVAL_MS &&
      !(isBack(last) && isBack(event)) &&
      !isBesideButtons(last) &&
      Math.hypot(event.clientX - last.clientX, event.clientY - last.clientY) < SAME_PLACE;

    const press = ({ timeStamp }: PointerEvent) => {
      pressedAt = timeStamp;
    };
    const ignoreLate = (event: MouseEvent) => {
      // Clicks from the keyboard and from screen readers have a `detail` of 0 and are never ignored.
      if (event.detail === 0) return;
      // Some screen readers send clicks without a `pointerdown` event.
      const startedAt = pressedAt ?? event.timeStamp;
      pressedAt = undefined;
      if (startedAt >= seenAt.current && !isSecondTap(event)) {
        last = event;
        return;
      }
      event.preventDefault();
      event.stopPropagation();
    };
    const listening = new AbortController();
    const options = { capture: true, signal: listening.signal };
    addEventListener('pointerdown', press, options);
    addEventListener('click', ignoreLate, options);
    return () => listening.abort();
  }, []);
}
