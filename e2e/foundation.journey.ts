// The road of every write: signed in, changed without a connection, still there after a restart, on the other phone.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  checkAccess,
  darkMode,
  filesKept,
  openMore,
  openPhone,
  openSettings,
  openSignedIn,
  signIn,
  startService,
  storedRows,
  until,
} from './phone';

const service = startService();

const seePlans = async (page: Page) => {
  await page.getByRole('tab', { name: 'Care plan' }).tap();
  await page.getByText('Digestive health').first().waitFor();
};

test('a change made without the service shows at once, survives a restart and reaches the other phone', async () => {
  const phone = await openSignedIn(service);
  await seePlans(phone);
  await checkAccess(phone);
  const other = await openSignedIn(service);
  await seePlans(other);

  await filesKept(phone);
  await service.stop();
  await openSettings(phone);
  await checkAccess(phone);
  await darkMode(phone, false).tap();
  await darkMode(phone, true).waitFor();

  await phone.clock.install();
  await phone.reload();
  await openSettings(phone);
  await darkMode(phone, true).waitFor();

  await service.start();
  // What waits from earlier is sent a while after the start.
  await phone.clock.fastForward(30_000);
  await until('the service knows', async () => {
    await other.reload();
    await openSettings(other);
    await darkMode(other, true).or(darkMode(other, false)).waitFor();
    // Each start asks for changes, behind the first screen.
    return darkMode(other, true)
      .waitFor({ timeout: 3_000 })
      .then(
        () => true,
        () => false,
      );
  });
});

/** Of what one phone keeps, that which another one doesn't. Texts of notifications vary, and starts are counted. */
function keptAlone(rows: Record<string, string>, others: Record<string, string>): string[] {
  const varies = /^(notification|show_new|upgrade_total)/;
  // The offers are fetched with the first page after the form; a photo's name is made up on the phone.
  const isOwn = /all_store_list$|^photo/;
  const plain = (text = '') => text.replace(/photo:[\w-]+/g, 'photo');
  return Object.keys(rows).filter(
    (name) =>
      !isOwn.test(name) &&
      (varies.test(name) ? !(name in others) : plain(rows[name]) !== plain(others[name])),
  );
}

test('a phone that begins signed in keeps what the form leaves there, and can sign in again by itself', async () => {
  const byForm = await openPhone(service);
  await signIn(byForm);
  await byForm.reload();
  const begun = await openSignedIn(service);
  let alone: string[] = [];
  await until('both keep the same', async () => {
    const [one, other] = await Promise.all([byForm, begun].map(storedRows));
    alone = [...keptAlone(one, other), ...keptAlone(other, one)];
    return alone.length === 0;
  }).catch(() => assert.deepEqual(alone, []));
  await begun.context().clearCookies();
  await begun.reload();
  await until('it has signed in', async () => (await begun.context().cookies()).length > 0);
});

/** A page that is hidden and shown again, as when somebody turns to another app for a while. */
async function leaveFor(page: Page, minutes: number): Promise<void> {
  const turn = (state: string) =>
    page.evaluate((visibility) => {
      Object.defineProperty(document, 'visibilityState', { value: visibility, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await turn('hidden');
  await page.clock.fastForward(minutes * 60_000);
  await turn('visible');
}

test('who comes back to the app after a while sees what another phone did', async () => {
  const phone = await openPhone(service);
  const other = await openPhone(service);
  for (const page of [phone, other]) {
    await page.clock.install();
    await page.reload();
    await signIn(page);
    await openSettings(page);
  }
  const wasDark = await darkMode(phone, true).isVisible();
  await darkMode(other, wasDark).tap();
  await other.clock.fastForward(3_000);
  await until('the service has it', async () => {
    await leaveFor(phone, 16);
    return darkMode(phone, !wasDark).isVisible();
  });
});

test('without window locks, the newest window has the journal, and an older one changes nothing in it', async () => {
  const first = await openPhone(service);
  const context = first.context();
  // As in a page that came over plain http. The older window doesn't hear of the newer one either, as if it slept.
  await context.addInitScript(() => {
    Object.defineProperty(navigator, 'locks', { value: undefined });
    window.addEventListener('storage', (event) => event.stopImmediatePropagation());
  });
  await first.reload();
  await signIn(first);
  await openSettings(first);
  const wasDark = await darkMode(first, true).isVisible();

  const second = await context.newPage();
  await second.goto(service.address);
  await openSettings(second);
  await darkMode(second, wasDark).waitFor();
  await darkMode(first, wasDark).tap();
  await first.getByText('Your journal is open in another window').waitFor();
  await second.reload();
  await openSettings(second);
  await darkMode(second, wasDark).waitFor();
  await first.getByRole('button', { name: 'Use it here' }).tap();
  await openSettings(first);
  await darkMode(first, wasDark).waitFor();
});

test('an address that leads nowhere opens the first tab', async () => {
  const phone = await openSignedIn(service);
  await seePlans(phone);
  await phone.goto(`${service.address}/no-such-screen`);
  await phone.getByRole('tab', { selected: true }).waitFor();
});

test('a form on another site signs nobody in', async () => {
  const headers = { 'content-type': 'text/plain', 'sec-fetch-site': 'cross-site' };
  const body = JSON.stringify({ email: 'demo@example.com', password: 'demo-demo' });
  const answer = await fetch(`${service.address}/api/auth/login`, { method: 'POST', headers, body });
  assert.deepEqual([answer.status, answer.headers.getSetCookie()], [403, []]);
});

test('no other site can frame the app, and its page runs only what came with it', async () => {
  const { headers } = await fetch(service.address);
  const policy = headers.get('content-security-policy') ?? '';
  assert.match(policy, /frame-ancestors 'self'/);
  assert.match(policy, /script-src 'self' 'sha256-[^']+';/);
  const page = await fetch(`${service.address}/pages/visit-doc`);
  assert.match(page.headers.get('content-security-policy') ?? '', /frame-ancestors 'self'/);
  assert.equal(page.headers.get('x-content-type-options'), 'nosniff');
});

test('a page that cannot be fetched leaves the journal to the app around it', async () => {
  const phone = await openSignedIn(service);
  await filesKept(phone);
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

test('the link of a letter never opens the app in place of its page', async () => {
  const phone = await openSignedIn(service);
  await filesKept(phone);
  await phone.reload();
  await phone.getByRole('tablist').waitFor();
  const letter = await phone.context().newPage();
  await service.stop();
  await assert.rejects(letter.goto(`${service.address}/new-password?token=old`));
  await service.start();
  await letter.goto(`${service.address}/new-password?token=old`);
  await letter.getByText('This link has expired').first().waitFor();
});

test('a page that stayed open while the app was updated begins anew at a screen whose code is gone', async () => {
  const page = await openSignedIn(service);
  await openMore(page);
  const former = /\/HelpCentre-/;
  await page.route(former, (request) => request.fulfill({ status: 404 }));
  await page.getByRole('button', { name: /^Help/ }).tap();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  const fetched = page.waitForResponse(former);
  await tryAgain.tap();
  await fetched;
  await tryAgain.waitFor();
  await page.unroute(former);
  const [loaded] = await Promise.all([page.waitForEvent('load'), tryAgain.tap()]);
  await loaded.getByRole('heading', { name: 'Help' }).waitFor();
});
