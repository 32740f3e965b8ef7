// The first visit on a slow phone with a slow connection.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CDPSession } from 'playwright-core';
import { checkAccessibility, openPhone, signIn, startService } from './phone';

/** A year of logs makes the sign-in slower than the timeout of other requests. */
const service = startService({ DEMO_DAYS: '365' });

/** In bytes, compressed. A fast 3G connection loads this in little more than two seconds. */
const maxFirstScreenBytes = 460_000;

/** Makes the page's processor six times slower, and limits its connection to this many bytes a second. */
async function slowDown(browser: CDPSession, bytesASecond: number): Promise<void> {
  await browser.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  await browser.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: bytesASecond,
    uploadThroughput: bytesASecond,
  });
}

test('keeps the code of the first screen small', async () => {
  const page = await (await fetch(service.address)).text();
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => address);
  assert.ok(scripts.length > 0);
  const headers = { 'accept-encoding': 'gzip, br' };
  const answers = scripts.map((address) => fetch(service.address + address, { headers }));
  const sizes = (await Promise.all(answers)).map((answer) => Number(answer.headers.get('content-length')));
  assert.ok(sizes.every((size) => size > 0));
  const total = sizes.reduce((sum, size) => sum + size);
  assert.ok(total < maxFirstScreenBytes, `${total} bytes`);
});

test('shows the first screen before its fonts, and lets a slow sign-in finish', async () => {
  const phone = await openPhone(service);
  await phone.route(/\.woff2$/, () => undefined);
  const browser = await phone.context().newCDPSession(phone);
  await slowDown(browser, 200_000);
  await phone.reload();
  await phone.getByRole('button', { name: 'Sign in' }).waitFor();
  // The sign-in downloads the whole journal.
  await slowDown(browser, 16_000);
  phone.context().setDefaultTimeout(90_000);
  await signIn(phone);
  await checkAccessibility(phone);
});
