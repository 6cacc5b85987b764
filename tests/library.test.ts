/** Tests of the library pages in the built app. */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { drag, openApp } from './browser';
import { recordPlayedStrings } from './played_strings';

/** Returns the topmost page or dialog. */
const top = (page: Page) => page.locator('[data-page], [role=dialog]').last();
/** Returns a button of the topmost page. Skips the copies of header buttons that appear only after scrolling. */
const button = (page: Page, name: string) =>
  top(page).getByRole('button', { name, exact: true }).and(page.locator(':not([inert] *)')).first();
const headings = (page: Page) => top(page).locator('h2, h3').allInnerTexts();

/** Selects an option with a click event, because dialogs ignore touches for a moment after they open. */
const choose = (option: Locator) => option.dispatchEvent('click');

async function openChords(page: Page) {
  await page.getByRole('button', { name: 'Library', exact: true }).tap();
  await page.getByRole('button', { name: 'Chords', exact: true }).tap();
}

/** Swipes vertically, and waits until the page has stopped scrolling. */
async function swipe(page: Page, distance: number) {
  await top(page).evaluate(element => Promise.all(element.getAnimations().map(motion => motion.finished)));
  const scrolling = await top(page).evaluateHandle(element => ({
    end: new Promise<unknown>(resolve => {
      element.addEventListener('scrollend', resolve, { capture: true, once: true });
    }),
  }));
  const lift = await drag(page, [200, 450], [200, 450 + distance]);
  await lift();
  await scrolling.evaluate(async ({ end }) => void (await end));
}

test('the chord library shows and plays selected chord types, and saves them as a preset', async () => {
  const page = await openApp();
  await openChords(page);
  await button(page, 'Power user toggle').tap();
  await button(page, 'Root: C').tap();
  await choose(top(page).getByText('D♭', { exact: true }));

  await button(page, 'Types').tap();
  await choose(top(page).locator('[aria-expanded]'));
  // The first click on "All" selects all chord types, and the second click deselects them.
  for (const name of ['All', 'All', 'D♭min7'])
    await choose(top(page).getByRole('checkbox', { name, exact: true }));
  await page.goBack();
  await expect.poll(() => headings(page)).toEqual(['Minor', 'D♭min7']);

  await top(page).locator('section [role=button]').first().tap();
  const dots = top(page).locator('button[aria-current]');
  const voicing = () => dots.evaluateAll(all => all.findIndex(dot => dot.ariaCurrent === 'true'));
  await expect.poll(voicing).toBe(0);
  await swipe(page, -300);
  await expect.poll(voicing).toBe(1);
  await swipe(page, 300);
  await expect.poll(voicing).toBe(0);
  await swipe(page, 300);
  await expect.poll(voicing).toBe((await dots.count()) - 1);

  const notes = top(page).locator('circle[role=button]:not([inert] *)');
  const played = await recordPlayedStrings(page);
  await notes.first().tap();
  await expect.poll(played).toHaveLength(1);

  await page.goBack();
  await button(page, 'Save preset').tap();
  await top(page).getByRole('textbox').fill('Minor sevenths');
  await choose(button(page, 'Save preset'));
  await button(page, 'Remove preset').waitFor();

  await page.reload();
  await openChords(page);
  await button(page, 'Presets').tap();
  await choose(top(page).getByText('Minor sevenths'));
  await expect.poll(() => headings(page)).toEqual(['Minor', 'Cmin7']);
});

test('the chord library scrolls back to the first chord when the learner selects other chords', async () => {
  const page = await openApp();
  await openChords(page);
  do await swipe(page, -400);
  while ((await headings(page)).includes('C'));
  await swipe(page, 50);
  await button(page, 'Presets').tap();
  await choose(top(page).getByText('Triads', { exact: true }));
  await expect.poll(async () => (await headings(page))[0]).toBe('C');
});

test('the mouse wheel keeps scrolling the library after the bar under the mouse has disappeared', async () => {
  const page = await openApp();
  await openChords(page);
  const diagram = top(page).locator('section [role=button]').first();
  const place = async () => (await diagram.boundingBox())?.y ?? 0;
  await button(page, 'Presets').hover();
  const start = await place();
  await page.mouse.wheel(0, 60);
  await expect.poll(place).toBe(start - 60);
  await expect.poll(() => button(page, 'Presets').count()).toBe(0);
  await page.mouse.wheel(0, 60);
  await expect.poll(place).toBe(start - 120);
});

test('a narrow window shows at most five diagrams per row, and a wide window the number that was chosen', async () => {
  const page = await openApp({ viewport: { width: 800, height: 700 } });
  await openChords(page);
  await button(page, 'Settings').tap();
  const slider = top(page).getByRole('slider', { name: 'Diagrams per row' });
  await slider.press('End');
  const diagramsPerRow = () =>
    top(page)
      .locator('section [role=button]')
      .first()
      .evaluate(({ clientWidth, parentElement }) =>
        Math.round((parentElement?.clientWidth ?? 0) / clientWidth),
      );
  for (const [width, count] of [
    [412, 5],
    [800, 8],
  ] as const) {
    await page.setViewportSize({ width, height: 700 });
    await top(page).getByText(`${count}`, { exact: true }).waitFor();
    expect(await slider.inputValue()).toBe(`${count}`);
    await page.goBack();
    await expect.poll(diagramsPerRow).toBe(count);
    await button(page, 'Settings').tap();
  }
});

test('a chord stays in view when the browser scrolls because the diagram has changed its size', async () => {
  const page = await openApp();
  await openChords(page);
  await top(page).locator('section [role=button]').first().tap();
  const dot = top(page).locator('button[aria-current=true]');
  await dot.waitFor();
  // Firefox scrolls to another chord when a diagram gets higher. Chromium doesn't, so the test scrolls itself.
  await dot.evaluate(async ({ parentElement }) => {
    const view = parentElement?.previousElementSibling as HTMLElement;
    const scrolled = new Promise(resolve => view.addEventListener('scrollend', resolve, { once: true }));
    view.style.blockSize = `${view.clientHeight + 50}px`;
    view.scrollTop += view.clientHeight;
    await scrolled;
    await new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve)));
  });
  expect(await dot.getAttribute('aria-label')).toMatch(/^1\//);
});

test('the bar at the bottom never covers the diagram that has the keyboard focus', async () => {
  const page = await openApp({ viewport: { width: 412, height: 700 } });
  await openChords(page);
  await button(page, 'Power user toggle').press('Enter');
  await button(page, 'Types').waitFor();
  const focused = top(page).locator('section [role=button]:focus');
  for (let diagram = 0; diagram < 12; diagram++) {
    do await page.keyboard.press('Tab');
    while ((await focused.count()) === 0);
    const isCovered = () =>
      focused.evaluate(element => {
        const { left, bottom } = element.getBoundingClientRect();
        return !element.contains(document.elementFromPoint(left + 20, bottom - 4));
      });
    await expect.poll(isCovered).toBe(false);
  }
});

/** Taps a button twice within a few milliseconds. The second tap hits the menu that the first tap has opened. */
async function doubleTap(page: Page, name: string) {
  await button(page, name).waitFor();
  await top(page).evaluate(page =>
    Promise.allSettled(page.getAnimations({ subtree: true }).map(({ finished }) => finished)),
  );
  const box = await button(page, name).boundingBox();
  if (!box) throw new Error(`The button ${name} isn't visible`);
  const finger = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const session = await page.context().newCDPSession(page);
  const touches = [[finger], [], [finger], []].map(touchPoints =>
    session.send('Input.dispatchTouchEvent', {
      type: touchPoints.length > 0 ? 'touchStart' : 'touchEnd',
      touchPoints,
    }),
  );
  await Promise.all(touches);
}

test('a double tap on a menu button opens the menu without choosing an item', async () => {
  const page = await openApp({ viewport: { width: 360, height: 560 } });
  await openChords(page);
  await button(page, 'Power user toggle').tap();
  for (const menu of ['Presets', 'Filters', 'Group By']) {
    await doubleTap(page, menu);
    await page.getByRole('dialog').waitFor();
    await page.goBack();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    // The double tap must not change the filters or the grouping. Such a change would hide the button "Remove preset".
    await button(page, 'Remove preset').waitFor();
    expect((await headings(page)).slice(0, 2)).toEqual(['Major', 'C']);
  }
});

/**
 * Measures the next animation that moves a diagram to another page. Returns a function that returns by how many pixels
 * the diagram misses its correct position at the end of the animation.
 */
async function measureNextAnimation(page: Page, goal: 'arriving' | 'home'): Promise<() => Promise<number>> {
  const animation = await page.evaluateHandle(goal => {
    const measureError = async () => {
      const copies = () => document.querySelectorAll('body > [aria-hidden] > svg');
      while (copies().length === 0) await new Promise(requestAnimationFrame);
      for (const motion of document.getAnimations()) motion.currentTime = 499.99;
      const place = (element: Element) => element.getBoundingClientRect();
      const hidden = [...document.querySelectorAll<SVGElement>('[data-page] svg')].filter(
        ({ style }) => style.visibility === 'hidden',
      );
      const [home, arriving] = hidden.map(place);
      const target = goal === 'home' ? home : arriving;
      if (!target || hidden.length !== 2) return Number.NaN;
      return Math.max(
        ...[...copies()]
          .map(place)
          .flatMap(copy => [Math.abs(copy.left - target.left), Math.abs(copy.width - target.width)]),
      );
    };
    // The object keeps `evaluateHandle` from waiting for the promise.
    return { error: measureError() };
  }, goal);
  return () => animation.evaluate(({ error }) => error);
}

test('a tapped chord diagram moves smoothly between the chord list and the page of the chord', async () => {
  const page = await openApp();
  await openChords(page);
  const chords = top(page).locator('section [role=button]');
  const openingError = await measureNextAnimation(page, 'arriving');
  await chords.nth(1).tap();
  expect(await openingError()).toBeLessThan(1);
  await button(page, 'Root: C').tap();
  await choose(top(page).getByText('F', { exact: true }));
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  const closingError = await measureNextAnimation(page, 'home');
  await page.goBack();
  expect(await closingError()).toBeLessThan(1);
  // The diagrams on both pages are hidden during the animation, and must be visible afterwards.
  await expect.poll(() => page.locator('svg[style*=visibility]').count()).toBe(0);
});
