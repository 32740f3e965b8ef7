// Appointments for oneself and for somebody one looks after, without a connection, on a phone that loses the app.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  checkAccess,
  choose,
  field,
  goOffline,
  onService,
  openSignedIn,
  press,
  startService,
  until,
} from './phone';

const service = startService();

const saved = async (page: Page): Promise<any[]> =>
  (await onService(page)).records['/api/modules/all_appt_list'].filter((one: any) => !one.is_archived);

/** What stands in the calendar that a browser plays in development. */
const inCalendar = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const { events } = (globalThis as any).phoneCalendar as { events: Map<string, { title: string }> };
    return [...events.values()].map(({ title }) => title);
  });

async function add(page: Page, title: string, andMore: () => Promise<void>) {
  await press(page, 'Add an appointment');
  await field(page, 'What is it?').fill(title);
  await press(page, /^When\?/);
  await press(page, 'Continue');
  await press(page, 'Done');
  await andMore();
  await press(page, 'Save');
  await button(page, new RegExp(`^${title}`)).waitFor();
}

test('offline, appointments are made, changed and deleted; another phone has the same, once', async () => {
  const phone = await openSignedIn(service);
  await phone.getByText('Digestive health').first().waitFor();
  await goOffline(phone);

  await phone.goto(`${service.address}/appointments`);
  // Nobody has allowed notifications: the page promises none.
  await button(phone, 'Turn on notifications').waitFor();
  await checkAccess(phone);
  // Nothing but a name is not enough, and what was typed stays.
  await press(phone, 'Add an appointment');
  await field(phone, 'What is it?').fill('Nothing yet');
  await press(phone, 'Save');
  await phone.getByText('Choose a date and time.').waitFor();
  await checkAccess(phone);
  await press(phone, /^Back$/);
  await press(phone, 'Discard');

  await add(phone, 'Blood pressure', async () => phone.getByRole('switch').last().tap());
  await until('it is in the calendar', async () => (await inCalendar(phone)).join() === 'Blood pressure');
  await add(phone, 'Hearing test', async () => {
    await choose(phone, 'karl');
    await choose(phone, 'Someone else');
    await field(phone, 'Full name').fill('Grandma');
    await checkAccess(phone);
  });
  await button(phone, /^Hearing test, .*for karl · with Grandma/).tap();
  await field(phone, 'Where?').fill('Talstraße 5');
  await press(phone, 'Save');
  await press(phone, /^Dentist/);
  await press(phone, 'Delete');
  await phone.getByRole('dialog').getByRole('button', { name: 'Delete' }).tap();
  await button(phone, /^Dentist/).waitFor({ state: 'detached' });

  // It stands on Today, asks for no measurement, and opens from there, also after the app was killed.
  await phone.waitForTimeout(1000);
  await phone.goto(`${service.address}/today`);
  await press(phone, /^Blood pressure/);
  await field(phone, 'What is it?').waitFor();
  await phone.context().setOffline(false);

  const isOf = (name: string) => (one: any) => one.title === name;
  await until('the appointments arrive', async () => (await saved(phone)).some(isOf('Hearing test')));
  const rows = await saved(phone);
  assert.equal(rows.filter(isOf('Blood pressure')).length, 1);
  assert.ok(!rows.some(isOf('Dentist')));
  const forKarl = { patient_name: 'karl', caregiver_name: 'Grandma', location: 'Talstraße 5' };
  const [found, ...others] = rows.filter(isOf('Hearing test'));
  assert.deepEqual({ ...found, ...forKarl }, found);
  assert.equal(others.length, 0);

  const second = await openSignedIn(service);
  await second.goto(`${service.address}/appointments`);
  await button(second, /^Hearing test, .*for karl · with Grandma, Talstraße 5/).waitFor();
});
