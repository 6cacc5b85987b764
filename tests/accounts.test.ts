/** Browser tests that sign up, sign in and delete accounts on a real account server. */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { updateAppWithAccounts } from '../scripts/accounts/build_app';
import { lessonCard, tapCard } from '../scripts/browser/lesson_card';
import { type AccountServer, noAccountServer, startAccountServer } from './accounts/account_server';
import { openBrowser, whenOfflineReady } from './browser';

/**
 * The page that was opened last. Locators are resolved again at each use, so this follows the app
 * as pages open and close.
 */
const top = (page: Page) => page.locator('[data-page]').last();

async function tap(page: Page, name: string) {
  const button = top(page).getByRole('button', { name, exact: true });
  // The button must exist first, so that the animations below are read from the page that contains
  // it. `allSettled` also accepts animations that are cancelled, whose `finished` promise rejects.
  await button.waitFor();
  // Waits for the end of the opening animation. Before that, Playwright would scroll the page to reach the button.
  await top(page).evaluate(page => Promise.allSettled(page.getAnimations().map(({ finished }) => finished)));
  await button.tap();
}

/** Presses "Yes" with the keyboard, because dialogs ignore touches for a moment after they open. */
const confirm = (page: Page) => page.getByRole('dialog').getByRole('button', { name: 'Yes' }).press('Enter');

/**
 * Must start on the page with the sign-in choices. Sign-up and sign-in share the default password,
 * so a test passes one only if it needs a wrong or changed password.
 */
async function submitLogin(
  page: Page,
  action: 'Sign in' | 'Sign up',
  email: string,
  password = 'long enough',
) {
  await tap(page, 'Sign in with email');
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await tap(page, action);
}

/** Uses the keyboard, because the app ignores a quick second tap on the place where the button "Skip" was. */
const openProfile = (page: Page) => page.getByRole('button', { name: 'Profile' }).press('Enter');

async function openAccount(page: Page) {
  await openProfile(page);
  await tap(page, 'Account');
}

/** Reads the first chapter of the first lesson, and returns to the learn page. */
async function readFirstChapter(page: Page) {
  await tapCard(page, 'diagramBasics');
  await lessonCard(page, 'diagramBasics').getByRole('button', { name: 'Lesson', exact: true }).tap();
  const lesson = page.locator('[data-page=swipe]').last();
  await lesson.getByRole('button', { name: 'Lesson', exact: true }).tap();
  // Going back before the heading appears could leave the lesson before its chapter was shown.
  await lesson.getByRole('heading', { name: 'Guitar diagrams' }).waitFor();
  await page.goBack();
  await tapCard(page, 'diagramBasics');
}

/**
 * The total is part of the text that is searched, so it must match the number of chapters in this
 * lesson.
 */
const waitForReadChapters = (page: Page, chapters: number) =>
  lessonCard(page, 'diagramBasics').getByText(`${chapters}/8 chapters`).waitFor();

describe.skipIf(noAccountServer)('a learner with an account', () => {
  // All tests share this server and its accounts. Each test therefore signs up with an email
  // address of its own.
  let server: AccountServer;
  beforeAll(async () => {
    // The server serves the built app, so the app is brought up to date before the server starts.
    updateAppWithAccounts();
    server = await startAccountServer();
  }, 180_000);
  // `server` is still undefined if the setup failed, and the original error should stay the
  // visible one.
  afterAll(() => server?.stop());

  // Ends on the sign-in choices, where the tests continue with email, with Google or without an
  // account.
  async function openAsNewcomer(): Promise<Page> {
    const page = await (await openBrowser()).newPage();
    await page.goto(server.address);
    await tap(page, 'Skip');
    return page;
  }

  it('after signing in on a second device, learners see the progress and theme of the first device', async () => {
    const phone = await openAsNewcomer();
    await submitLogin(phone, 'Sign up', 'ana@example.com');
    await tap(phone, 'Dark');
    await tap(phone, 'Skip');
    await readFirstChapter(phone);
    await waitForReadChapters(phone, 1);

    const laptop = await openAsNewcomer();
    await submitLogin(laptop, 'Sign in', 'ana@example.com');
    // Nothing was read on the laptop, so a count of 1 can only come from the account.
    await waitForReadChapters(laptop, 1);
    await laptop.locator('[data-theme=dark]').waitFor();
    // The pages for signing in must have closed by themselves, leaving one page. The count is
    // polled because they may still be closing when the theme arrives.
    await expect.poll(() => laptop.locator('[data-page]').count()).toBe(1);
  });

  it('signing up keeps earlier progress, and resetting the account deletes all progress', async () => {
    const page = await openAsNewcomer();
    // Declines the account twice, so that the chapter is read before any account exists.
    for (const step of ['Continue without an account', 'Continue without an account', 'Skip'])
      await tap(page, step);
    await readFirstChapter(page);
    await openAccount(page);
    await tap(page, 'Login');
    await submitLogin(page, 'Sign up', 'ben@example.com');
    // Signing up with existing progress opens a dialog. The test answers "Yes" and then expects
    // the chapter to be still counted.
    await confirm(page);
    await page.getByRole('button', { name: 'Learn' }).tap();
    await waitForReadChapters(page, 1);

    await openAccount(page);
    await tap(page, 'Reset account');
    await confirm(page);
    // Resetting asks for another sign-in after the confirmation, before the button "Reset"
    // appears.
    await submitLogin(page, 'Sign in', 'ben@example.com');
    await tap(page, 'Reset');
    await page.getByRole('button', { name: 'Learn' }).tap();
    await waitForReadChapters(page, 0);
  });

  it('after a sign-out, the next learner on the same browser starts without progress and settings', async () => {
    const page = await openAsNewcomer();
    const choice = (name: string) => top(page).getByRole('button', { name, exact: true });
    await submitLogin(page, 'Sign up', 'eva@example.com');
    await tap(page, '4/4');
    await tap(page, 'Left-handed');
    await tap(page, 'Skip');
    await tapCard(page, 'majorPentatonic');
    // Waiting for the opened card here gives the count of 0 at the end its meaning: the same
    // locator did find the card for the first learner.
    const openedCard = lessonCard(page, 'majorPentatonic').getByText('Lesson', { exact: true });
    await openedCard.waitFor();
    await openProfile(page);
    await tap(page, 'Logout');

    await submitLogin(page, 'Sign up', 'finn@example.com');
    await tap(page, '4/4');
    // The second learner hasn't chosen a hand yet. If the first learner's settings had remained,
    // "Left-handed" would be pressed instead.
    await expect.poll(() => choice('Right-handed').getAttribute('aria-pressed')).toBe('true');
    expect(await openedCard.count()).toBe(0);
  });

  it('signing out waits until all changes are sent', async () => {
    const page = await openAsNewcomer();
    await submitLogin(page, 'Sign up', 'gus@example.com');
    await tap(page, 'Skip');
    await openAccount(page);
    // Going offline before the switch is tapped keeps the change unsent, so the sign-out has
    // exactly one change to wait for.
    await page.context().setOffline(true);
    await page.getByRole('switch', { name: 'Send error reports' }).tap();
    await tap(page, 'Logout');
    await page.getByRole('dialog').getByText("1 change hasn't been sent").waitFor();
    // No further tap follows: once the connection is back, the sign-out must finish without help
    // from the learner.
    await page.context().setOffline(false);
    await page.getByRole('button', { name: 'Sign in with email' }).waitFor();
  });

  it('learners can reset a forgotten password by mail, and delete their account', async () => {
    const page = await openAsNewcomer();
    await submitLogin(page, 'Sign up', 'cleo@example.com');
    await tap(page, 'Skip');
    await openProfile(page);
    await tap(page, 'Logout');

    // The account was created with the default password, so this one is rejected.
    await submitLogin(page, 'Sign in', 'cleo@example.com', 'forgotten');
    await page.getByText('Invalid password or email').waitFor();
    await tap(page, 'Forgot password?');
    await tap(page, 'Reset password');
    await page.getByText('Your request has been sent.').waitFor();
    // The subject pattern skips other mails to the same address, such as one sent after signing
    // up.
    const { links } = await server.mail.mailTo('cleo@example.com', /reset/i);
    // The form opens in a second tab, so the app keeps its place in the reset dialogue and can
    // continue with "Done".
    const form = await page.context().newPage();
    await form.goto(links[0] ?? '');
    // The inexact label also matches "New password confirm", so the first match is taken.
    await form.getByLabel('New password', { exact: false }).first().fill('a new password');
    await form.getByLabel('New password confirm').fill('a new password');
    await form.getByRole('button', { name: 'Set new password' }).tap();
    await form.getByText('Successfully').waitFor();
    await form.close();
    await tap(page, 'Done');
    // Only the password is filled in, so the form must still contain the email address from the
    // failed attempt.
    await page.getByLabel('Password', { exact: true }).fill('a new password');
    await tap(page, 'Sign in');

    await openAccount(page);
    await tap(page, 'Delete account');
    await confirm(page);
    await submitLogin(page, 'Sign in', 'cleo@example.com', 'a new password');
    await tap(page, 'Delete');
    // The password is the one that worked a moment ago, so its rejection shows that the account is
    // gone.
    await submitLogin(page, 'Sign in', 'cleo@example.com', 'a new password');
    await page.getByText('Invalid password or email').waitFor();
  });

  it('signing in with Google works, even after a cancelled attempt', async () => {
    server.provider.person = { id: '7', email: 'dora@example.com' };
    const page = await openAsNewcomer();
    // Waits for the service worker, because the test checks that it doesn't intercept the redirect from Google.
    await whenOfflineReady(page);
    for (const choice of ['Cancel', 'Continue']) {
      // Starts listening before the tap, or the popup could open unnoticed. Awaiting it here would
      // block, because the tap that opens it comes next.
      const popup = page.waitForEvent('popup');
      await tap(page, 'Sign in with Google');
      await (await popup).getByText(choice).tap();
      if (choice === 'Continue') break;
      // The cancelled popup must be closed before the page reloads and the second attempt starts.
      await expect.poll(async () => (await popup).isClosed()).toBe(true);
      await page.reload();
    }
    await tap(page, 'Skip');
    await openProfile(page);
    await page.getByText('dora@example.com').waitFor();
  });
});
