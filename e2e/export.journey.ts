// Exports: logs as a CSV file, made offline, and deleted with the account.
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { parse } from 'csv-parse/sync';
import type { Page } from 'playwright-core';
import {
  button,
  checkAccessibility,
  goOffline,
  openMore,
  openSettings,
  openSignedIn,
  pressExact as press,
  signInAgain,
  startService,
  waitUntil,
} from './phone';

const service = startService();

test('exports and shares logs with four taps, offline', async () => {
  const phone = await openSignedIn(service, { acceptDownloads: true });
  await phone.getByRole('tab', { name: 'Reports' }).tap();
  await phone.getByRole('checkbox', { name: 'Medication' }).tap();
  await goOffline(phone);

  await button(phone, 'More options').tap();
  await button(phone, 'Export my logs').tap();
  await checkAccessibility(phone);
  await button(phone, 'Export').tap();
  await phone.getByRole('heading', { name: /entries, ready to share/ }).waitFor();
  await checkAccessibility(phone);
  const download = phone.waitForEvent('download');
  await button(phone, 'Share').tap();
  const file = await download;
  assert.match(file.suggestedFilename(), /^\d+-tovalune-export\.csv$/);

  const text = readFileSync(await file.path(), 'utf8');
  // Spreadsheets need the byte order mark to read umlauts.
  assert.ok(text.startsWith('\uFEFF'));
  const [about, , ...rows]: string[][] = parse(text, { bom: true, relax_column_count: true });
  assert.equal(about[1], 'Filters: Medication');
  const doses = rows.filter(([, name]) => name === 'Omeprazole');
  assert.ok(doses.length > 0);
  for (const [type, , value, , , , unit] of doses) {
    assert.deepEqual([type, value, unit], ['Medication', '20', 'mg']);
  }
  assert.ok(rows.every(([type]) => type === 'Medication'));
  const heading = phone.getByRole('heading', { name: new RegExp(`^${rows.length} entries, ready`) });
  await heading.waitFor();

  // A new export is listed first, and an earlier one can be shared again.
  await button(phone, 'New export').tap();
  await button(phone, 'Export').tap();
  const secondDownload = phone.waitForEvent('download');
  await button(phone, /^Today, .* entries/).tap();
  assert.equal(readFileSync(await (await secondDownload).path(), 'utf8'), text);
  await button(phone, /^Back$/).tap();
  await phone.getByRole('heading', { name: 'Reports' }).waitFor();
});

/** Lists the files that the app has stored in this browser. */
const listStoredFiles = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<string[]>((resolve) => {
        const opening = indexedDB.open('journal');
        opening.onsuccess = () => {
          const found = opening.result.transaction('files').objectStore('files').getAllKeys();
          found.onsuccess = () => resolve(found.result.map(String));
          opening.result.close();
        };
      }),
  );

test('deletes shared copies at the sign-out, and exports with the account', async () => {
  const phone = await openSignedIn(service, { acceptDownloads: true });
  await phone.getByRole('tab', { name: 'Reports' }).tap();
  await button(phone, 'More options').tap();
  await button(phone, 'Export my logs').tap();
  await button(phone, 'Export').tap();
  const download = phone.waitForEvent('download');
  await button(phone, 'Share').tap();
  await download;
  assert.equal((await listStoredFiles(phone)).length, 2);
  await button(phone, /^Back$/).tap();

  await openSettings(phone);
  await press(phone, 'Log out');
  await phone.getByText('Welcome back').waitFor();
  assert.match((await listStoredFiles(phone)).join(), /^journal-file:\/\/documents\/export-[\d-]+\.csv$/);

  await signInAgain(phone, 'demo@example.com', 'demo-demo');
  await openMore(phone);
  await press(phone, /^anna/);
  await press(phone, 'Delete account');
  await press(phone, 'Continue');
  await phone.getByRole('radio', { name: 'Something else' }).tap();
  await press(phone, 'Continue');
  await phone.getByLabel(/type “I agree”/).fill('I agree');
  await press(phone, 'Delete account');
  await waitUntil('the exports are gone', async () => (await listStoredFiles(phone)).length === 0);
});
