// What was logged goes out as a file, without a connection, and another program reads it.
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { parse } from 'csv-parse/sync';
import { button, checkAccess, goOffline, openPhone, signIn, startService } from './phone';

const service = startService();

test('three touches lead from the list to its file, offline too', async () => {
  const phone = await openPhone(service, { acceptDownloads: true });
  await signIn(phone);
  await phone.getByRole('tab', { name: 'Reports' }).click();
  await phone.getByRole('checkbox', { name: 'Medication' }).click();
  await goOffline(phone);

  await button(phone, 'More options').click();
  await button(phone, 'Export my logs').click();
  await checkAccess(phone);
  const download = phone.waitForEvent('download');
  await button(phone, 'Export').click();
  const file = await download;
  assert.equal(file.suggestedFilename(), 'wenlock-export.csv');

  const text = readFileSync(await file.path(), 'utf8');
  const [about, , ...rows]: string[][] = parse(text, { bom: true, relax_column_count: true });
  assert.equal(about[1], 'Filters: Medication');
  const doses = rows.filter(([, name]) => name === 'Omeprazole');
  assert.ok(doses.length > 0);
  for (const [type, , value, , , , unit] of doses) {
    assert.deepEqual([type, value, unit], ['Medication', '20', 'mg']);
  }
  assert.ok(rows.every(([type]) => type === 'Medication'));
});
