/** Finds controls that learners can't use on the open page. Runs in the browser, called by controls.test.ts. */

/** Height in pixels below which a line of text is too small to read. */
const READABLE = 12;

/**
 * Returns the enabled controls that a finger can't reach by scrolling, that another element covers, or whose text is cut
 * off or too small to read.
 */
export async function findFaults(): Promise<string[]> {
  const faults: string[] = [];
  // The buttons in a header stay in view while the page scrolls.
  for (const top of [240, 0]) {
    for (const list of document.querySelectorAll('*')) if (scrolls(list)) list.scrollTop = top;
    await nextFrame();
    faults.push(...enabledControls().filter(isInHeader).flatMap(faultsOf));
  }
  for (const control of enabledControls()) {
    if (isInHeader(control)) continue;
    scrollTo(control);
    faults.push(...faultsOf(control));
  }
  return [...new Set(faults)];
}

/** Waits until the page is drawn again, with all changes that scrolling or a new window size causes. */
async function nextFrame(): Promise<void> {
  await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
}

const scrolls = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY);

const isInHeader = (control: Element) => control.closest('header') !== null;

const enabledControls = () =>
  Array.from(document.querySelectorAll<HTMLElement>('button, a[href], input, [role=button]')).filter(
    control =>
      control.checkVisibility({ visibilityProperty: true }) &&
      !control.closest('svg, :disabled, [inert], [aria-hidden=true]'),
  );

/** Scrolls to a control, but only as far as a finger can scroll. */
function scrollTo(control: HTMLElement): void {
  control.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
  for (let box = control.parentElement; box; box = box.parentElement) {
    if (getComputedStyle(box).overflowY === 'hidden') box.scrollTop = 0;
  }
}

function faultsOf(control: HTMLElement): string[] {
  const texts = textsIn(control);
  const faults = [
    !isOnTop(control) && 'covered or outside the screen',
    texts.some(text => lineOf(text).height < READABLE) && 'too small',
    texts.some(text => isCut(text, control)) && 'cut off',
  ];
  return faults.filter(fault => fault !== false).map(fault => `${nameOf(control)}: ${fault}`);
}

const nameOf = (control: HTMLElement) => control.ariaLabel ?? control.textContent;

function isOnTop(control: HTMLElement): boolean {
  // Uses only the first rectangle, because a link can continue on a second line.
  const box = control.getClientRects()[0] ?? control.getBoundingClientRect();
  const hit = document.elementFromPoint(box.x + box.width / 2, box.y + box.height / 2);
  // The input elements of switches and sliders are inside the elements that react to touches.
  return control.contains(hit) || (control instanceof HTMLInputElement && hit?.contains(control) === true);
}

/** Returns the visible texts in a control, without the letters in drawings. */
function textsIn(control: HTMLElement): Text[] {
  const texts: Text[] = [];
  const walker = document.createTreeWalker(control, NodeFilter.SHOW_TEXT);
  for (let text = walker.nextNode(); text; text = walker.nextNode()) {
    if (text.parentElement?.checkVisibility() && !text.parentElement.closest('svg')) texts.push(text as Text);
  }
  return texts;
}

function lineOf(text: Text): DOMRect {
  const range = document.createRange();
  range.selectNodeContents(text);
  return range.getBoundingClientRect();
}

/** Returns true if a text is partly outside its control, or shortened with an ellipsis. */
function isCut(text: Text, control: HTMLElement): boolean {
  const line = lineOf(text);
  const room = control.getBoundingClientRect();
  const tolerance = 2;
  return (
    line.left < room.left - tolerance ||
    line.right > room.right + tolerance ||
    line.top < room.top - tolerance ||
    line.bottom > room.bottom + tolerance ||
    (text.parentElement !== null &&
      text.parentElement.scrollWidth > text.parentElement.clientWidth + tolerance)
  );
}
