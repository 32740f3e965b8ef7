// The log history: what was posted shows day by day, is changed and deleted there, with and without a connection.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  checkAccess,
  choose,
  goOffline,
  onService,
  openPhone,
  openSignedIn,
  press,
  signedUp,
  signIn,
  startService,
  until,
} from './phone';

const service = startService();

const entry = (page: Page, name: RegExp) => page.getByRole('button', { name });
const showOnly = (page: Page, kind: string) => page.getByRole('checkbox', { name: kind }).tap();
const openHistory = (page: Page) => page.getByRole('tab', { name: 'Reports' }).tap();

/** Tells the entries of this journey from the others of the day. */
const gut = 'after the long train ride';
const day = 'saw the sea again';

/** What the service has of them: forms of movements, then moods. */
async function saved(page: Page): Promise<string> {
  const { logs } = await onService(page);
  const stools = logs.flatMap(({ stool_data }) => stool_data ?? []).filter(({ notes }) => notes === gut);
  const moods = logs.filter(({ mood }) => mood && mood.moodNotes === day);
  return `${stools.map(({ s_type }) => s_type - 1)} / ${moods.length}`;
}

test('a posted check-in is found in the log history, changed and deleted there', async () => {
  const phone = await openSignedIn(service);
  await press(phone, /^Stool/);
  await choose(phone, /^Type 2/);
  await press(phone, 'Add notes');
  await phone.getByLabel('Notes').last().fill(gut);
  await press(phone, 'Back');
  await press(phone, /^Mood/);
  await choose(phone, 'Great');
  await phone.getByLabel('Notes').last().fill(day);
  await press(phone, 'Save check-in');

  // The check-in leads to what was logged.
  await phone.getByRole('tab', { name: 'Reports', selected: true }).waitFor();
  const [movement, mood] = [new RegExp(`${gut}, Type 2$`), new RegExp(`${day}, 9$`)];
  await showOnly(phone, 'Stool');
  await showOnly(phone, 'Mood');
  await entry(phone, movement).waitFor();
  await entry(phone, mood).waitFor();
  await until('the service has it', async () => (await saved(phone)) === '2 / 1');

  await goOffline(phone);
  await checkAccess(phone);
  await entry(phone, movement).tap();
  await checkAccess(phone);
  await press(phone, 'Edit entry');
  await choose(phone, /^Type 6/);
  await press(phone, 'Save changes');
  const changed = new RegExp(`${gut}, Type 6$`);
  await entry(phone, changed).waitFor();
  assert.equal(await entry(phone, movement).count(), 0);

  await entry(phone, mood).tap();
  await press(phone, 'Delete entry');
  await press(phone, 'Delete');
  await phone.getByText('Mood deleted').waitFor();
  await entry(phone, mood).waitFor({ state: 'detached' });

  // Killed before it could send anything, the app still has it all.
  await phone.reload();
  await openHistory(phone);
  await showOnly(phone, 'Stool');
  await entry(phone, changed).waitFor();

  await phone.context().setOffline(false);
  await until('the service has the same', async () => (await saved(phone)) === '6 / 0');
  const other = await openSignedIn(service);
  await openHistory(other);
  await showOnly(other, 'Stool');
  await showOnly(other, 'Mood');
  await entry(other, changed).waitFor();
  assert.equal(await entry(other, movement).or(entry(other, mood)).count(), 0);
});

test('an entry of weeks ago is found by its name, and by going back', async () => {
  const phone = await openPhone(service);
  const faults: string[] = [];
  phone.on('pageerror', ({ message }) => faults.push(message));
  await signIn(phone);
  await openHistory(phone);
  // An empty list offers it once more.
  const range = phone.getByRole('button', { name: /Time period$/ }).first();
  const usual = await range.innerText();

  await press(phone, 'Search');
  for (const text of ['prop', 'prop', 'propranolol']) {
    await phone.getByLabel('Search').last().fill('');
    await phone.getByLabel('Search').last().pressSequentially(text);
  }
  await entry(phone, /^Propranolol/)
    .first()
    .waitFor();
  await entry(phone, /^Magnesium/)
    .first()
    .waitFor({ state: 'detached' });
  await press(phone, 'Show earlier days');
  await until('there are more days', async () => (await range.innerText()) !== usual);
  await press(phone, 'Close');

  await phone.getByRole('button', { name: 'Earlier', exact: true }).tap();
  await press(phone, 'Show up to today');
  await entry(phone, /^Propranolol/)
    .first()
    .tap();
  await press(phone, 'Show earlier entries');
  await phone.getByRole('checkbox', { name: 'Medication', checked: true }).waitFor();
  assert.equal(await phone.getByLabel('Search').last().inputValue(), 'Propranolol');

  await press(phone, 'More options');
  await press(phone, 'Share a picture');
  // Whoever gets it reads whose entries these are.
  const picture = phone.getByRole('dialog', { name: 'Share a picture' });
  await picture.getByText('All plans').first().waitFor();
  assert.deepEqual(faults, []);
});

test('a saved check-in that gets another time of the day keeps it, on the other phone, too', async () => {
  const phone = await openSignedIn(service, { locale: 'en-GB' });
  await press(phone, /^Medication/);
  await phone.getByRole('checkbox', { name: /^Probiotic/ }).tap();
  await press(phone, 'Add notes');
  await phone.getByLabel('Notes').last().fill('before the walk');
  await press(phone, 'Save check-in');
  const dose = /^Probiotic.*before the walk/;
  await entry(phone, dose).tap();
  await press(phone, 'Edit entry');
  // Past its neighbours, to the check-in itself.
  for (const name of ['Go to Factors', 'Go to Journal', 'Go to Check-in']) await press(phone, name);
  await press(phone, /When was this\?$/);
  const hours = phone.getByLabel('Hours', { exact: true });
  for (const _ of [1, 2]) await hours.press('ArrowDown');
  await press(phone, 'Done');
  const time = /Today, (\d\d:\d\d)/.exec(await phone.getByText(/^Today, \d\d:\d\d$/).innerText())![1];
  await press(phone, 'Save changes');
  const moved = new RegExp(`^Probiotic, ${time}.*before the walk`);
  await entry(phone, moved).waitFor();
  await until('the service has it', async () => {
    const { logs } = await onService(phone);
    return logs.some(({ adherence }) => adherence.some((one: any) => one.date_time.includes(` ${time}`)));
  });

  const other = await openSignedIn(service, { locale: 'en-GB' });
  await openHistory(other);
  await entry(other, moved).waitFor();
});

test('after a check-in for her son, her reports are about him, and tomorrow about herself', async () => {
  const person = ['nora@example.com', 'a long secret'] as const;
  const { send } = await signedUp(service, ...person);
  await send('api/stacks', { name: 'My heart', randomId: 1_900_000_001 });
  await send('api/stacks', { name: 'Leo', randomId: 1_900_000_002, dependent_id: -1 });
  const phone = await openSignedIn(service, { person });
  await phone.clock.install();
  await phone.reload();
  const turnTo = async (name: string) => {
    await press(phone, /Choose a care plan$/);
    await choose(phone, name);
  };
  const isAbout = (name: string) => button(phone, `${name}. Choose a care plan`).waitFor();
  await press(phone, /^Mood/);
  await choose(phone, 'Great');
  await press(phone, 'Back');
  // What she has entered for herself is saved on the way.
  await turnTo('Leo');
  await phone.getByRole('dialog').getByRole('button', { name: 'Save check-in' }).tap();
  await isAbout('Leo');
  await press(phone, /^Mood/);
  await choose(phone, 'Terrible');
  await checkAccess(phone);
  await press(phone, 'Save check-in');
  await phone.getByRole('heading', { name: 'Reports' }).waitFor();
  await isAbout('Leo');
  await entry(phone, /^Mood, .*Terrible/).waitFor();
  await checkAccess(phone);
  // The app stays open over night.
  await phone.clock.setSystemTime(Date.now() + 24 * 3_600_000);
  await phone.clock.runFor(60_000);
  await isAbout('My heart');
  await entry(phone, /^Mood, .*Great/).waitFor();
});
