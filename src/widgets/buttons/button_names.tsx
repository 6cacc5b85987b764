import { useEffect, useState } from 'react';
import { lazyView, Optional } from '../navigation/lazy_view';

const ButtonNameView = lazyView(() => import('./button_name_view').then(it => it.ButtonNameView));

/** How long a mouse or a finger stays on a button until it says its name. */
const WAIT_MS = 500;
/** How long the name can be read after the finger has left. */
const READING_MS = 1500;

/** Names the button that a mouse or a finger stays on, if it shows nothing but an icon. */
export function ButtonNames() {
  const [button, setButton] = useState<Element>();
  useEffect(() => listenForLingering(setButton), []);
  if (!button) return null;
  return (
    <Optional attempt={button}>
      <ButtonNameView button={button} />
    </Optional>
  );
}

function listenForLingering(show: (button: Element | undefined) => void): () => void {
  let shown: Element | undefined;
  let isHeld = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const change = (button: Element | undefined, delay: number, byTouch = false) => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      shown = button;
      isHeld = byTouch;
      show(button);
    }, delay);
  };

  const listening = new AbortController();
  const early = { capture: true, signal: listening.signal };
  window.addEventListener(
    'pointerover',
    ({ target, pointerType }) => {
      const button = iconButtonAt(target);
      change(button, button && button !== shown ? WAIT_MS : 0, pointerType === 'touch');
    },
    early,
  );
  window.addEventListener('pointerout', () => change(undefined, isHeld ? READING_MS : 0, isHeld), early);
  window.addEventListener(
    'click',
    event => {
      // A finger that stayed to read the name doesn't mean to press.
      if (isHeld && shown?.contains(event.target as Node)) event.stopPropagation();
      else change(undefined, 0);
    },
    early,
  );
  return () => {
    clearTimeout(timer);
    listening.abort();
  };
}

function iconButtonAt(target: EventTarget | null): Element | undefined {
  const button = (target as Element).closest('button[aria-label]');
  return button?.textContent === '' ? button : undefined;
}
