// The log history: saved entries are found, edited and deleted there, also offline.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  checkAccessibility,
  choose,
  goOffline,
  fetchAccountData,
  openPhone,
  openSignedIn,
  press,
  createAccount,
  signIn,
  startService,
  waitUntil,
} from './phone';

const service = startService();

const entry = (page: Page, name: RegExp) => page.getByRole('button', { name });
const showOnly = (page: Page, kind: string) => page.getByRole('checkbox', { name: kind }).tap();
const openHistory = (page: Page) => page.getByRole('tab', { name: 'Reports' }).tap();

/** Notes that mark this test's entries among the others of the day. */
const stoolNotes = 'after the long train ride';
const moodNotes = 'saw the sea again';

/** Summarizes this test's saved entries as "stool types / number of moods". */
async function fetchSavedSummary(page: Page): Promise<string> {
  const { logs } = await fetchAccountData(page);
  const stools = logs
    .flatMap(({ stool_data }) => stool_data ?? [])
    .filter(({ notes }) => notes === stoolNotes);
  const moods = logs.filter(({ mood }) => mood && mood.moodNotes === moodNotes);
  return `${stools.map(({ s_type }) => s_type - 1)} / ${moods.length}`;
}

test('shows a saved check-in in the log history, and edits and deletes its entries offline', async () => {
  const phone = await openSignedIn(service);
  await press(phone, /^Stool/);
  await choose(phone, /^Type 2/);
  await press(phone, 'Add notes');
  await phone.getByLabel('Notes').last().fill(stoolNotes);
  await press(phone, 'Back');
  await press(phone, /^Mood/);
  await choose(phone, 'Great');
  await phone.getByLabel('Notes').last().fill(moodNotes);
  await press(phone, 'Save check-in');

  // After saving, the check-in opens the log history.
  await phone.getByRole('tab', { name: 'Reports', selected: true }).waitFor();
  const [movement, mood] = [new RegExp(`${stoolNotes}, Type 2$`), new RegExp(`${moodNotes}, 9$`)];
  await showOnly(phone, 'Stool');
  await showOnly(phone, 'Mood');
  await entry(phone, movement).waitFor();
  await entry(phone, mood).waitFor();
  await waitUntil('the service has it', async () => (await fetchSavedSummary(phone)) === '2 / 1');

  await goOffline(phone);
  await checkAccessibility(phone);
  await entry(phone, movement).tap();
  await checkAccessibility(phone);
  await press(phone, 'Edit entry');
  await choose(phone, /^Type 6/);
  await press(phone, 'Save changes');
  const changed = new RegExp(`${stoolNotes}, Type 6$`);
  await entry(phone, changed).waitFor();
  assert.equal(await entry(phone, movement).count(), 0);

  await entry(phone, mood).tap();
  await press(phone, 'Delete entry');
  await press(phone, 'Delete');
  await phone.getByText('Mood deleted').waitFor();
  await entry(phone, mood).waitFor({ state: 'detached' });

  // The app was killed before it sent the changes, and still has them.
  await phone.reload();
  await openHistory(phone);
  await showOnly(phone, 'Stool');
  await entry(phone, changed).waitFor();

  await phone.context().setOffline(false);
  await waitUntil('the service has the same', async () => (await fetchSavedSummary(phone)) === '6 / 0');
  const other = await openSignedIn(service);
  await openHistory(other);
  await showOnly(other, 'Stool');
  await showOnly(other, 'Mood');
  await entry(other, changed).waitFor();
  assert.equal(await entry(other, movement).or(entry(other, mood)).count(), 0);
});

test('finds an entry of weeks ago by its name, and by paging back', async () => {
  const phone = await openPhone(service);
  const faults: string[] = [];
  phone.on('pageerror', ({ message }) => faults.push(message));
  await signIn(phone);
  await openHistory(phone);
  // An empty list shows this button twice.
  const range = phone.getByRole('button', { name: /Time period$/ }).first();
  const initialRange = await range.innerText();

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
  await waitUntil('the list has more days', async () => (await range.innerText()) !== initialRange);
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
  // The shared picture has its days, always with their years.
  const picture = phone.getByRole('dialog', { name: 'Share a picture' });
  await picture
    .getByText(/, \d{4} – .*, \d{4}$/)
    .first()
    .waitFor();
  // Wait until the sheet stands still.
  await picture.getByRole('button', { name: 'Share' }).tap({ trial: true });
  // Beside its cards, the picture has the colour of its caption. On white, the headings of a dark page would vanish.
  const { x, y } = (await picture.locator('img').last().boundingBox())!;
  const [caption, margin] = await Promise.all(
    [y - 4, y + 20].map((top) => phone.screenshot({ clip: { x: x + 4, y: top, width: 1, height: 1 } })),
  );
  assert.deepEqual(margin, caption);
  assert.deepEqual(faults, []);
});

test('changes the time of a saved check-in, and syncs it', async () => {
  const phone = await openSignedIn(service, { locale: 'en-GB' });
  await press(phone, /^Medication/);
  await phone.getByRole('checkbox', { name: /^Probiotic/ }).tap();
  await press(phone, 'Add notes');
  await phone.getByLabel('Notes').last().fill('before the walk');
  await press(phone, 'Save check-in');
  const dose = /^Probiotic.*before the walk/;
  await entry(phone, dose).tap();
  await press(phone, 'Edit entry');
  // Pass the next steps to reach the check-in's own page.
  for (const name of ['Go to Factors', 'Go to Journal', 'Go to Check-in']) await press(phone, name);
  await press(phone, /When was this\?$/);
  const hours = phone.getByLabel('Hours', { exact: true });
  for (const _ of [1, 2]) await hours.press('ArrowDown');
  await press(phone, 'Done');
  const time = /Today, (\d\d:\d\d)/.exec(await phone.getByText(/^Today, \d\d:\d\d$/).innerText())![1];
  await press(phone, 'Save changes');
  const moved = new RegExp(`^Probiotic, ${time}.*before the walk`);
  await entry(phone, moved).waitFor();
  await waitUntil('the service has it', async () => {
    const { logs } = await fetchAccountData(phone);
    return logs.some(({ adherence }) => adherence.some((dose: any) => dose.date_time.includes(` ${time}`)));
  });

  const other = await openSignedIn(service, { locale: 'en-GB' });
  await openHistory(other);
  await entry(other, moved).waitFor();
});

test('shows the son’s reports after a check-in for him, and the user’s own on the next day', async () => {
  const credentials = ['nora@example.com', 'a long secret'] as const;
  const { send } = await createAccount(service, ...credentials);
  await send('api/stacks', { name: 'My heart', randomId: 1_900_000_001 });
  await send('api/stacks', { name: 'Leo', randomId: 1_900_000_002, dependent_id: -1 });
  const phone = await openSignedIn(service, { credentials });
  await phone.clock.install();
  await phone.reload();
  /** Chooses the plan for the check-in. */
  const choosePlan = async (name: string) => {
    await press(phone, /Choose a care plan$/);
    await choose(phone, name);
  };
  const waitForPlan = (name: string) => button(phone, `${name}. Choose a care plan`).waitFor();
  await press(phone, /^Mood/);
  await choose(phone, 'Great');
  await press(phone, 'Back');
  // Choosing another person's plan saves the check-in first.
  await choosePlan('Leo');
  await phone.getByRole('dialog').getByRole('button', { name: 'Save check-in' }).tap();
  await waitForPlan('Leo');
  await press(phone, /^Mood/);
  await choose(phone, 'Terrible');
  await checkAccessibility(phone);
  await press(phone, 'Save check-in');
  await phone.getByRole('heading', { name: 'Reports' }).waitFor();
  await waitForPlan('Leo');
  await entry(phone, /^Mood, .*Terrible/).waitFor();
  await checkAccessibility(phone);
  // Let the app stay open overnight.
  await phone.clock.setSystemTime(Date.now() + 24 * 3_600_000);
  await phone.clock.runFor(60_000);
  await waitForPlan('My heart');
  await entry(phone, /^Mood, .*Great/).waitFor();
});
