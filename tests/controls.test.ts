/** Tests that a finger can use all controls, on small screens and with large text. */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { drag, openSource } from './browser';

const sizes = [
  { width: 412, height: 915, textPercent: 150 },
  { width: 640, height: 360, textPercent: 150 },
  { width: 640, height: 280, textPercent: 100 },
  { width: 320, height: 256, textPercent: 100 },
];

const openAnyPage = () => openSource('tests/pages/any_page.html#en/account', { reducedMotion: 'reduce' });

interface Place {
  /** Part after the `#` in the address of tests/pages/any_page.html. It tells the test page what to open. */
  readonly address: string;
  /** Tab of the home page to select, such as "Library". */
  readonly tab?: string;
  /** Name of a button that appears as soon as the page is ready. */
  readonly shows: string;
}

/** Opens a page of the app. Returns the button that the page is known to show. */
async function goTo(page: Page, { address, tab, shows }: Place): Promise<Locator> {
  await page.evaluate(address => {
    location.hash = address;
  }, address);
  if (tab) await page.getByRole('button', { name: tab }).tap();
  const button = page.getByRole('button', { name: shows }).last();
  await button.waitFor();
  return button;
}

const findFaults = (page: Page) =>
  page.evaluate<string[]>(`import('/tests/pages/control_faults.ts').then(it => it.findFaults())`);

test('all controls can be reached, touched and read, on phones in both orientations and with large text', async () => {
  const pages: Place[] = [
    { address: 'en/learn', shows: 'Tutorial' },
    { address: 'en/learn', tab: 'Library', shows: 'Progressions' },
    { address: 'en/chords', shows: 'Upright diagrams' },
    { address: 'en/settings', shows: 'Language' },
    { address: 'de/email', shows: 'Registrieren' },
    { address: 'en/minorPentatonic/visual/hard/1', shows: '♭7' },
  ];
  const page = await openAnyPage();
  for (const place of pages) {
    await goTo(page, place);
    for (const { width, height, textPercent } of sizes) {
      await page.setViewportSize({ width, height });
      await page.evaluate(percent => {
        document.documentElement.style.fontSize = `${percent}%`;
      }, textPercent);
      const message = `${place.address} at ${width} x ${height} pixels`;
      await expect.poll(() => findFaults(page), { message }).toEqual([]);
    }
  }
});

test('a sideways swipe does not go back to the previous page of the browser', async () => {
  const pages: Place[] = [
    { address: 'en/settings', shows: 'Language' },
    { address: 'en/profile', shows: 'Daily challenge' },
    { address: 'en/chords', shows: 'Upright diagrams' },
  ];
  const page = await openAnyPage();
  for (const place of pages) {
    const button = await goTo(page, place);
    const lift = await drag(page, [40, 200], [380, 200]);
    await lift();
    await button.tap();
    expect(page.url()).toContain(place.address);
  }
});
