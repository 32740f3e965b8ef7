// Syncing, sessions and security headers: what all screens rely on.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  checkAccessibility,
  darkModeSwitch,
  waitForOfflineFiles,
  openMore,
  openPhone,
  openSettings,
  openSignedIn,
  signIn,
  startService,
  readPendingNotifications,
  readStoredRows,
  waitUntil,
} from './phone';
import { storeSignIn } from './storeSignIn';

const service = startService();

/** Opens the tab with the current plan. */
const openPlans = async (page: Page) => {
  await page.getByRole('tab', { name: 'Care plan' }).tap();
  await page.getByText('Digestive health').first().waitFor();
};

test('shows an offline change at once, keeps it across a restart and syncs it to another phone', async () => {
  const phone = await openSignedIn(service);
  await openPlans(phone);
  await checkAccessibility(phone);
  const other = await openSignedIn(service);
  await openPlans(other);

  await waitForOfflineFiles(phone);
  await service.stop();
  await openSettings(phone);
  await checkAccessibility(phone);
  await darkModeSwitch(phone, false).tap();
  await darkModeSwitch(phone, true).waitFor();

  await phone.clock.install();
  await phone.reload();
  await openSettings(phone);
  await darkModeSwitch(phone, true).waitFor();

  await service.start();
  // Earlier changes are sent some seconds after the start.
  await phone.clock.fastForward(30_000);
  await waitUntil('the service knows', async () => {
    await other.reload();
    await openSettings(other);
    await darkModeSwitch(other, true).or(darkModeSwitch(other, false)).waitFor();
    // Each start fetches changes in the background.
    return darkModeSwitch(other, true)
      .waitFor({ timeout: 3_000 })
      .then(
        () => true,
        () => false,
      );
  });
});

/**
 * Finds rows that differ between two phones. Notification texts and counters always do, so only their
 * presence is compared.
 */
function findDifferingRows(rows: Record<string, string>, others: Record<string, string>): string[] {
  const hasVaryingText = /^(notification|show_new|upgrade_total)/;
  // The plan store is fetched only after the sign-in form, and photo ids are created on the phone.
  const isIgnored = /all_store_list$|^photo/;
  const withoutPhotoId = (text = '') => text.replace(/photo:[\w-]+/g, 'photo');
  return Object.keys(rows).filter(
    (name) =>
      !isIgnored.test(name) &&
      (hasVaryingText.test(name)
        ? !(name in others)
        : withoutPhotoId(rows[name]) !== withoutPhotoId(others[name])),
  );
}

test('prepares signed-in phones with the same data that the sign-in form stores', async () => {
  const formPhone = await openPhone(service);
  await signIn(formPhone);
  await formPhone.reload();
  const preparedPhone = await openSignedIn(service);
  let differingRows: string[] = [];
  await waitUntil('both phones have stored the same', async () => {
    const [formRows, preparedRows] = await Promise.all([formPhone, preparedPhone].map(readStoredRows));
    differingRows = [
      ...findDifferingRows(formRows, preparedRows),
      ...findDifferingRows(preparedRows, formRows),
    ];
    return differingRows.length === 0;
  }).catch(() => assert.deepEqual(differingRows, []));
  await preparedPhone.context().clearCookies();
  await preparedPhone.reload();
  await waitUntil(
    'the phone has signed in again',
    async () => (await preparedPhone.context().cookies()).length > 0,
  );
});

/** True if the dark mode is on. Waits until the settings show it. */
async function isDark(page: Page): Promise<boolean> {
  await darkModeSwitch(page, true).or(darkModeSwitch(page, false)).waitFor();
  return darkModeSwitch(page, true).isVisible();
}

/**
 * Hides the page and shows it again after some minutes, as when the user switches apps. Needs the fake clock
 * (`page.clock.install`), and doesn't really wait.
 */
async function leaveAppFor(page: Page, minutes: number): Promise<void> {
  /** Makes the page "hidden" or "visible", and tells it. */
  const setVisibility = (state: string) =>
    page.evaluate((visibility) => {
      Object.defineProperty(document, 'visibilityState', { value: visibility, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await setVisibility('hidden');
  await page.clock.fastForward(minutes * 60_000);
  await setVisibility('visible');
}

test('fetches another phone’s changes when the user returns to the app', async () => {
  const phone = await openPhone(service);
  const other = await openPhone(service);
  for (const page of [phone, other]) {
    await page.clock.install();
    await page.reload();
    await signIn(page);
    await openSettings(page);
  }
  const wasDark = await isDark(phone);
  await darkModeSwitch(other, wasDark).tap();
  await other.clock.fastForward(3_000);
  await waitUntil('the service has it', async () => {
    await leaveAppFor(phone, 16);
    return darkModeSwitch(phone, !wasDark).isVisible();
  });
});

test('lets only the newest window write, if the browser has no window locks', async () => {
  const first = await openPhone(service);
  const context = first.context();
  // Pages over plain http have no locks. Blocked storage events keep the older window from noticing the
  // newer one, as if it slept.
  await context.addInitScript(() => {
    Object.defineProperty(navigator, 'locks', { value: undefined });
    window.addEventListener('storage', (event) => event.stopImmediatePropagation());
  });
  await first.reload();
  await signIn(first);
  await openSettings(first);
  const wasDark = await isDark(first);

  const second = await context.newPage();
  await second.goto(service.address);
  await openSettings(second);
  await darkModeSwitch(second, wasDark).waitFor();
  // The older window may notice it before the tap, when it saves something by itself.
  const notice = first.getByText('Your journal is open in another window');
  await darkModeSwitch(first, wasDark).or(notice).tap();
  await notice.waitFor();
  await second.reload();
  await openSettings(second);
  await darkModeSwitch(second, wasDark).waitFor();
  await first.getByRole('button', { name: 'Use it here' }).tap();
  await openSettings(first);
  await darkModeSwitch(first, wasDark).waitFor();
});

test('reloads a page that the browser has kept in memory', async () => {
  const phone = await openPhone(service);
  // Chromium keeps no page with a window lock. Safari does.
  const reloaded = phone.waitForEvent('load');
  await phone.evaluate(() => dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })));
  await reloaded;
});

test('schedules refill warnings although the code of later screens arrives late', async () => {
  const phone = await openPhone(service);
  await phone.route(/__common/, (route) => void setTimeout(() => void route.continue(), 1500));
  await storeSignIn(phone, service.address, ['demo@example.com', 'demo-demo']);
  await phone.goto(service.address);
  await waitUntil('the refill warnings are scheduled', async () =>
    (await readPendingNotifications(phone)).includes('Time for a refill'),
  );
});

test('opens the first tab for an unknown address', async () => {
  const phone = await openSignedIn(service);
  await openPlans(phone);
  await phone.goto(`${service.address}/no-such-screen`);
  await phone.getByRole('tab', { selected: true }).waitFor();
});

test('refuses a sign-in from another site', async () => {
  const headers = { 'content-type': 'text/plain', 'sec-fetch-site': 'cross-site' };
  const body = JSON.stringify({ email: 'demo@example.com', password: 'demo-demo' });
  const answer = await fetch(`${service.address}/api/auth/login`, { method: 'POST', headers, body });
  assert.deepEqual([answer.status, answer.headers.getSetCookie()], [403, []]);
});

test('does not sign out by a link', async () => {
  const phone = await openPhone(service);
  const answer = await phone.goto(`${service.address}/api/auth/logout`);
  assert.equal(answer?.status(), 403);
});

test('sends headers that forbid framing and foreign scripts', async () => {
  const { headers } = await fetch(service.address);
  const policy = headers.get('content-security-policy') ?? '';
  assert.match(policy, /frame-ancestors 'self'/);
  assert.match(policy, /script-src 'self'( 'sha256-[^']+')+;/);
  const page = await fetch(`${service.address}/pages/visit-doc`);
  assert.match(page.headers.get('content-security-policy') ?? '', /frame-ancestors 'self'/);
  assert.equal(page.headers.get('x-content-type-options'), 'nosniff');
});

test('lets a page in the app call an emergency number', async () => {
  const phone = await openSignedIn(service);
  await phone.goto(`${service.address}/providers`);
  await phone.getByText('Speak with a doctor').tap();
  const number = phone.frameLocator('iframe').getByRole('link', { name: '112' });
  await number.tap();
  // The browser replaces the page a moment after a call that the Content Security Policy forbids.
  await phone.waitForTimeout(500);
  assert.equal(await number.count(), 1);
});

test('shows "Try again" in the app for a web page that did not load', async () => {
  const phone = await openSignedIn(service);
  await waitForOfflineFiles(phone);
  await openMore(phone);
  await phone.getByRole('button', { name: /^anna/ }).tap();
  await service.stop();
  await phone.getByText('Account page').tap();
  await phone.getByText(/This page didn’t load/).waitFor();
  await service.start();
  await phone.getByRole('button', { name: 'Try again' }).tap();
  await phone
    .frameLocator('iframe')
    .getByRole('button', { name: /new password/ })
    .waitFor();
});

test('opens an email’s link as a web page, not in the app, also after a failed attempt', async () => {
  const phone = await openSignedIn(service);
  await waitForOfflineFiles(phone);
  await phone.reload();
  await phone.getByRole('tablist').waitFor();
  const letter = await phone.context().newPage();
  await service.stop();
  await assert.rejects(letter.goto(`${service.address}/new-password?token=old`));
  await service.start();
  await letter.goto(`${service.address}/new-password?token=old`);
  await letter.getByText('This link has expired').first().waitFor();
});

test('reloads the page if a screen’s code is gone after an update', async () => {
  const page = await openSignedIn(service);
  await openMore(page);
  const screenScript = /\/HelpCentre-/;
  await page.route(screenScript, (request) => request.fulfill({ status: 404 }));
  await page.getByRole('button', { name: /^Help/ }).tap();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  const fetched = page.waitForResponse(screenScript);
  await tryAgain.tap();
  await fetched;
  await tryAgain.waitFor();
  await page.unroute(screenScript);
  const [loaded] = await Promise.all([page.waitForEvent('load'), tryAgain.tap()]);
  await loaded.getByRole('heading', { name: 'Help' }).waitFor();
});

test('says in an old browser that it needs a newer one', async () => {
  const page = await openPhone(service);
  await page.addInitScript(() => Reflect.deleteProperty(Array.prototype, 'findLast'));
  await page.reload();
  await page.getByText('This journal needs a newer browser').waitFor();
});
