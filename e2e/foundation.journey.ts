// The road of every write: signed in, changed without a connection, still there after a restart, on the other phone.
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { closePhones, openPhone, signIn, TestService, until } from './phone';

const service = new TestService();
before(() => service.start());
after(async () => {
  await closePhones();
  await service.end();
});

const seePlans = async (page: Page) => {
  await page.getByRole('tab', { name: 'Care plan' }).click();
  await page.getByText('Digestive health').first().waitFor();
};
const openMore = (page: Page) => page.getByRole('tab', { name: 'More' }).click();
const darkMode = (page: Page, checked: boolean) => page.getByRole('switch', { name: 'Dark mode', checked });

test('a change made without the service shows at once, survives a restart and reaches the other phone', async () => {
  const phone = await openPhone(service);
  await signIn(phone);
  await seePlans(phone);
  const other = await openPhone(service);
  await signIn(other);
  await seePlans(other);

  await service.stop();
  await openMore(phone);
  await darkMode(phone, false).click();
  await darkMode(phone, true).waitFor();

  await phone.clock.install();
  await phone.reload();
  await openMore(phone);
  await darkMode(phone, true).waitFor();

  await service.start();
  // What waits from earlier is sent a while after the start.
  await phone.clock.fastForward(30_000);
  // A phone asks for changes on every fifth start.
  await until('the other phone is dark', async () => {
    await other.reload();
    await openMore(other);
    await darkMode(other, true).or(darkMode(other, false)).waitFor();
    return darkMode(other, true).isVisible();
  });
});

test('an address that leads nowhere opens the first tab', async () => {
  const phone = await openPhone(service);
  await signIn(phone);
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

test('a page that cannot be fetched leaves the journal to the app around it', async () => {
  const phone = await openPhone(service);
  await signIn(phone);
  await phone.evaluate(() => navigator.serviceWorker.ready);
  await openMore(phone);
  await phone.getByText('demo@example.com').click();
  await service.stop();
  await phone.getByText('Account page').click();
  await phone.getByText(/This page didn’t load/).waitFor();
  await service.start();
  await phone.getByRole('button', { name: 'Try again' }).click();
  await phone
    .frameLocator('iframe')
    .getByRole('button', { name: /new password/ })
    .waitFor();
});
