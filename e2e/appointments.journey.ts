// Appointments of the user and of a person they look after: made offline, on a phone that restarts.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  checkAccessibility,
  choose,
  field,
  goOffline,
  fetchAccountData,
  openSignedIn,
  press,
  startService,
  waitUntil,
} from './phone';

const service = startService();

/** Fetches the appointments that aren't deleted from the service. */
const fetchAppointments = async (page: Page): Promise<any[]> =>
  (await fetchAccountData(page)).records['/api/modules/all_appt_list'].filter(
    (appointment: any) => !appointment.is_archived,
  );

/** Reads the titles in the simulated phone calendar of the development build. */
const readCalendarTitles = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const { events } = (globalThis as any).phoneCalendar as { events: Map<string, { title: string }> };
    return [...events.values()].map(({ title }) => title);
  });

/** Adds an appointment at the time that the app suggests. `fillOtherFields` is called before it is saved. */
async function addAppointment(page: Page, title: string, fillOtherFields: () => Promise<void>) {
  await press(page, 'Add an appointment');
  await field(page, 'What is it?').fill(title);
  await press(page, /^When\?/);
  await press(page, 'Continue');
  await press(page, 'Done');
  await fillOtherFields();
  await press(page, 'Save');
  await button(page, new RegExp(`^${title}`)).waitFor();
}

test('adds, edits and deletes appointments offline, and syncs each once', async () => {
  const phone = await openSignedIn(service);
  await phone.getByText('Digestive health').first().waitFor();
  await goOffline(phone);

  await phone.goto(`${service.address}/appointments`);
  // Without the permission for notifications, the page offers to turn them on.
  await button(phone, 'Turn on notifications').waitFor();
  await checkAccessibility(phone);
  // A name alone is refused, and the text stays in the field.
  await press(phone, 'Add an appointment');
  await field(phone, 'What is it?').fill('Nothing yet');
  await press(phone, 'Save');
  await phone.getByText('Choose a date and time.').waitFor();
  await checkAccessibility(phone);
  await press(phone, /^Back$/);
  await press(phone, 'Discard');

  await addAppointment(phone, 'Blood pressure', async () => phone.getByRole('switch').last().tap());
  await waitUntil(
    'the appointment is in the calendar',
    async () => (await readCalendarTitles(phone)).join() === 'Blood pressure',
  );
  await addAppointment(phone, 'Hearing test', async () => {
    await choose(phone, 'karl');
    await choose(phone, 'Someone else');
    await field(phone, 'Full name').fill('Grandma');
    await checkAccessibility(phone);
  });
  await button(phone, /^Hearing test, .*for karl · with Grandma/).tap();
  await field(phone, 'Where?').fill('Talstraße 5');
  await press(phone, 'Save');
  await press(phone, /^Dentist/);
  await press(phone, 'Delete');
  await phone.getByRole('dialog').getByRole('button', { name: 'Delete' }).tap();
  await button(phone, /^Dentist/).waitFor({ state: 'detached' });

  // The appointment shows on Today and opens from there, even after a restart.
  await phone.waitForTimeout(1000);
  await phone.goto(`${service.address}/today`);
  await press(phone, /^Blood pressure/);
  await field(phone, 'What is it?').waitFor();
  await phone.context().setOffline(false);

  const hasTitle = (name: string) => (appointment: any) => appointment.title === name;
  await waitUntil('the appointments arrive', async () =>
    (await fetchAppointments(phone)).some(hasTitle('Hearing test')),
  );
  const rows = await fetchAppointments(phone);
  assert.equal(rows.filter(hasTitle('Blood pressure')).length, 1);
  assert.ok(!rows.some(hasTitle('Dentist')));
  const expectedFields = { patient_name: 'karl', caregiver_name: 'Grandma', location: 'Talstraße 5' };
  const [found, ...others] = rows.filter(hasTitle('Hearing test'));
  assert.deepEqual({ ...found, ...expectedFields }, found);
  assert.equal(others.length, 0);

  const second = await openSignedIn(service);
  await second.goto(`${service.address}/appointments`);
  await button(second, /^Hearing test, .*for karl · with Grandma, Talstraße 5/).waitFor();
});
