/** Tests of the app with accounts, on a real account server. */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { updateAppWithAccounts } from '../scripts/accounts/build_app';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { type AccountServer, noAccountServer, startAccountServer } from './accounts/account_server';
import { openBrowser, whenOfflineReady } from './browser';

const top = (page: Page) => page.locator('[data-page]').last();

async function tap(page: Page, name: string) {
  const button = top(page).getByRole('button', { name, exact: true });
  await button.waitFor();
  // Playwright scrolls to buttons outside the view, which would move the page during its opening animation.
  await top(page).evaluate(page => Promise.allSettled(page.getAnimations().map(({ finished }) => finished)));
  await button.tap();
}

/** Confirms a dialog with the keyboard, because dialogs ignore touches in their first moments. */
const agree = (page: Page) => page.getByRole('dialog').getByRole('button', { name: 'Yes' }).press('Enter');

async function enter(page: Page, way: 'Sign in' | 'Sign up', email: string, password = 'long enough') {
  await tap(page, 'Sign in with email');
  await page.getByLabel('Email').fill(email);
  await page.getByLabel('Password').fill(password);
  await tap(page, way);
}

async function openAccount(page: Page) {
  await page.getByRole('button', { name: 'Profile' }).tap();
  await tap(page, 'Account');
}

/** Reads the first chapter of the first lesson, and returns to the learn page. */
async function learn(page: Page) {
  await tapCard(page, 'diagramBasics');
  await lessonCard(page, 'diagramBasics').getByRole('button', { name: 'Lesson', exact: true }).tap();
  const lesson = page.locator('[data-page=swipe]').last();
  await lesson.getByRole('button', { name: 'Lesson', exact: true }).tap();
  await lesson.getByRole('heading', { name: 'Guitar diagrams' }).waitFor();
  await page.goBack();
  await tapCard(page, 'diagramBasics');
}

const hasLearnt = (page: Page, chapters: number) =>
  lessonCard(page, 'diagramBasics').getByText(`${chapters}/8 chapters`).waitFor();

describe.skipIf(noAccountServer)('a learner with an account', () => {
  let server: AccountServer;
  beforeAll(async () => {
    updateAppWithAccounts();
    server = await startAccountServer();
  }, 180_000);
  afterAll(() => server?.stop());

  async function openAsNewcomer(): Promise<Page> {
    const page = await (await openBrowser()).newPage();
    await page.goto(server.address);
    await tap(page, 'Skip');
    return page;
  }

  it('after signing in, the progress appears in another browser', async () => {
    const phone = await openAsNewcomer();
    await enter(phone, 'Sign up', 'ana@example.com');
    await tap(phone, 'Dark');
    await tap(phone, 'Skip');
    await learn(phone);
    await hasLearnt(phone, 1);

    const laptop = await openAsNewcomer();
    await enter(laptop, 'Sign in', 'ana@example.com');
    await hasLearnt(laptop, 1);
    await laptop.locator('[data-theme=dark]').waitFor();
    await expect.poll(() => laptop.locator('[data-page]').count()).toBe(1);
  });

  it('signing up keeps the progress made without an account, and a reset deletes it', async () => {
    const page = await openAsNewcomer();
    for (const step of ['Continue without an account', 'Continue without an account', 'Skip'])
      await tap(page, step);
    await learn(page);
    await openAccount(page);
    await tap(page, 'Login');
    await enter(page, 'Sign up', 'ben@example.com');
    await agree(page);
    await page.getByRole('button', { name: 'Learn' }).tap();
    await hasLearnt(page, 1);

    await openAccount(page);
    await tap(page, 'Reset account');
    await agree(page);
    await enter(page, 'Sign in', 'ben@example.com');
    await tap(page, 'Reset');
    await page.getByRole('button', { name: 'Learn' }).tap();
    await hasLearnt(page, 0);
  });

  it('after a sign-out, the next learner on the same browser starts without progress and settings', async () => {
    const page = await openAsNewcomer();
    const choice = (name: string) => top(page).getByRole('button', { name, exact: true });
    await enter(page, 'Sign up', 'eva@example.com');
    await tap(page, '4/4');
    await tap(page, 'Left-handed');
    await tap(page, 'Skip');
    await tapCard(page, 'majorPentatonic');
    const openedCard = lessonCard(page, 'majorPentatonic').getByText('Lesson', { exact: true });
    await openedCard.waitFor();
    await page.getByRole('button', { name: 'Profile' }).tap();
    await tap(page, 'Logout');

    await enter(page, 'Sign up', 'finn@example.com');
    await tap(page, '4/4');
    await expect.poll(() => choice('Right-handed').getAttribute('aria-pressed')).toBe('true');
    expect(await openedCard.count()).toBe(0);
  });

  it('signing out waits until all changes are sent, and says how many are left', async () => {
    const page = await openAsNewcomer();
    await enter(page, 'Sign up', 'gus@example.com');
    await tap(page, 'Skip');
    await openAccount(page);
    await page.context().setOffline(true);
    await page.getByRole('switch', { name: 'Send error reports' }).tap();
    await tap(page, 'Logout');
    await page.getByRole('dialog').getByText("1 change hasn't been sent").waitFor();
    await page.context().setOffline(false);
    await page.getByRole('button', { name: 'Sign in with email' }).waitFor();
  });

  it('a learner resets a forgotten password by mail, and deletes the account', async () => {
    const page = await openAsNewcomer();
    await enter(page, 'Sign up', 'cleo@example.com');
    await tap(page, 'Skip');
    await page.getByRole('button', { name: 'Profile' }).tap();
    await tap(page, 'Logout');

    await enter(page, 'Sign in', 'cleo@example.com', 'forgotten');
    await page.getByText('Invalid password or email').waitFor();
    await tap(page, 'Forgot password?');
    await tap(page, 'Reset password');
    await page.getByText('Your request has been sent.').waitFor();
    const { links } = await server.mail.mailTo('cleo@example.com', /reset/i);
    const form = await page.context().newPage();
    await form.goto(links[0] ?? '');
    await form.getByLabel('New password', { exact: false }).first().fill('a new password');
    await form.getByLabel('New password confirm').fill('a new password');
    await form.getByRole('button', { name: 'Set new password' }).tap();
    await form.getByText('Successfully').waitFor();
    await form.close();
    await tap(page, 'Done');
    await page.getByLabel('Password').fill('a new password');
    await tap(page, 'Sign in');

    await openAccount(page);
    await tap(page, 'Delete account');
    await agree(page);
    await enter(page, 'Sign in', 'cleo@example.com', 'a new password');
    await tap(page, 'Delete');
    await enter(page, 'Sign in', 'cleo@example.com', 'a new password');
    await page.getByText('Invalid password or email').waitFor();
  });

  it('signing in with Google works, also after an attempt that was cancelled', async () => {
    server.provider.person = { id: '7', email: 'dora@example.com' };
    const page = await openAsNewcomer();
    // Once the service worker is active, it must not answer the redirect from Google back to the account server.
    await whenOfflineReady(page);
    for (const choice of ['Cancel', 'Continue']) {
      const popup = page.waitForEvent('popup');
      await tap(page, 'Sign in with Google');
      await (await popup).getByText(choice).tap();
      if (choice === 'Continue') break;
      await expect.poll(async () => (await popup).isClosed()).toBe(true);
      await page.reload();
    }
    await tap(page, 'Skip');
    await page.getByRole('button', { name: 'Profile' }).tap();
    await page.getByText('dora@example.com').waitFor();
  });
});
