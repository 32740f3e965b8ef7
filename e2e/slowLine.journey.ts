// A first visit with a slow phone and a poor connection.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CDPSession } from 'playwright-core';
import { checkAccess, openPhone, signIn, startService } from './phone';

/** With a year on its way, a sign-in takes longer than any other answer may. */
const service = startService({ DEMO_DAYS: '365' });

/** What the first screen needs, in bytes: little more than two seconds of a fast 3G connection. */
const mostBytes = 440_000;

async function slowDown(browser: CDPSession, bytesASecond: number): Promise<void> {
  await browser.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  await browser.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: bytesASecond,
    uploadThroughput: bytesASecond,
  });
}

test('the code of the first screen is small on its way', async () => {
  const page = await (await fetch(service.address)).text();
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => address);
  assert.ok(scripts.length > 0);
  const headers = { 'accept-encoding': 'gzip, br' };
  const answers = scripts.map((address) => fetch(service.address + address, { headers }));
  const sizes = (await Promise.all(answers)).map((answer) => Number(answer.headers.get('content-length')));
  assert.ok(sizes.every((size) => size > 0));
  const total = sizes.reduce((sum, size) => sum + size);
  assert.ok(total < mostBytes, `${total} bytes`);
});

test('the first screen waits for no font, and signing in takes as long as it has to', async () => {
  const phone = await openPhone(service);
  await phone.route(/\.woff2$/, () => undefined);
  const browser = await phone.context().newCDPSession(phone);
  await slowDown(browser, 200_000);
  await phone.reload();
  await phone.getByRole('button', { name: 'Sign in' }).waitFor();
  // All of the journal comes now.
  await slowDown(browser, 16_000);
  phone.context().setDefaultTimeout(90_000);
  await signIn(phone);
  await checkAccess(phone);
});
