// The diary: entries with formatted text and a photo, written offline and synced to another phone.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import type { LogEntry } from '@/domain/records/records';
import {
  checkAccessibility,
  field,
  goOffline,
  fetchAccountData,
  openSignedIn,
  press,
  startService,
  waitUntil,
} from './phone';

const service = startService();

/** Closes the explanation of the diary whenever it covers what a test taps. */
const dismissExplanation = (page: Page): Promise<void> =>
  page.addLocatorHandler(page.getByRole('dialog', { name: 'Your day in your words' }), (sheet) =>
    sheet.getByRole('button', { name: 'Done' }).tap(),
  );

const title = 'Back at the sea';
const text =
  '<p>I feel &lt;3 today.</p><p>Two  blanks, and:</p><ul><li><strong>slept</strong> well</li></ul>'.replace(
    /  /,
    '\u00a0 ',
  );

/** Fetches the diary entries with this title from the service. */
const fetchEntries = async (page: Page, title: string): Promise<LogEntry[]> =>
  (await fetchAccountData(page)).logs.filter(({ diaryTitle }) => diaryTitle === title);

/**
 * Draws a picture that has more than 64 kB when it is compressed: Chrome stores larger values in files of their
 * own. Returns its PNG in base64.
 */
const createPhoto = (page: Page): Promise<string> =>
  page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 400 });
    const pen = canvas.getContext('2d')!;
    for (let place = 0; place < 16_000; place++) {
      pen.fillStyle = `hsl(${(place * 137) % 360} 80% 50%)`;
      pen.fillRect((place * 7) % 640, (place * 13) % 400, 5, 5);
    }
    return canvas.toDataURL('image/png').split(',')[1];
  });

/** Opens this test's entry from the reports, and waits for its photo. */
async function openDiaryEntry(page: Page) {
  await page.getByRole('tab', { name: 'Reports' }).tap();
  await page.getByRole('checkbox', { name: 'Journal' }).tap();
  await page.getByRole('button', { name: new RegExp(title) }).tap();
  await page.getByRole('dialog').getByRole('img', { name: 'Photo' }).waitFor();
}

test('keeps an entry whole offline, across a restart and on another phone, and saves it unchanged', async () => {
  const phone = await openSignedIn(service, { storesOnDisk: true });
  await goOffline(phone);
  await dismissExplanation(phone);
  await press(phone, /^Journal/);
  await checkAccessibility(phone);
  await field(phone, 'What happened today?').fill('I don’t want to live.');
  const help = phone.getByRole('alert').getByText('you can get help right now');
  await help.waitFor();
  await checkAccessibility(phone);
  await field(phone, 'What happened today?').fill('I feel <3 today.');
  await help.waitFor({ state: 'detached' });
  await field(phone, 'Title').fill(title);
  await phone.getByRole('checkbox', { name: 'Format text' }).tap();
  const editor = phone.locator('[contenteditable=true]').last();
  await editor.press('Enter');
  await editor.pressSequentially('Two  blanks, and:');
  await editor.press('Enter');
  await press(phone, 'Bulleted list');
  await press(phone, 'Bold');
  await editor.pressSequentially('slept');
  await press(phone, 'Bold');
  await editor.pressSequentially(' well');
  const chosen = phone.waitForEvent('filechooser');
  await press(phone, 'Choose a photo');
  const buffer = Buffer.from(await createPhoto(phone), 'base64');
  const chooser = await chosen;
  // Otherwise, Safari on iPhones never reports the choice.
  assert(await chooser.element().evaluate((input) => input.isConnected));
  await chooser.setFiles({ name: 'sea.png', mimeType: 'image/png', buffer });
  await field(phone, 'Add a caption').fill('The first wave');
  await phone.getByRole('checkbox', { name: 'Family' }).tap();
  await checkAccessibility(phone);

  // The app stores entries shortly after the last touch. The reload stands for a killed app.
  await phone.waitForTimeout(1500);
  await phone.reload();
  await phone.getByRole('img', { name: 'Photo' }).waitFor();
  await phone.locator('[contenteditable=true]').getByText('slept').waitFor();
  await press(phone, 'Save check-in');
  await phone.getByRole('tab', { name: 'Reports', selected: true }).waitFor();
  await phone.context().setOffline(false);
  await waitUntil('the service has it', async () => (await fetchEntries(phone, title)).length > 0);
  const [log, ...others] = await fetchEntries(phone, title);
  assert.equal(others.length, 0);
  assert.deepEqual(
    [log.msg, log.picture_caption, log.factorsArray?.map(({ name }) => name)],
    [text, 'The first wave', ['Family']],
  );

  const other = await openSignedIn(service);
  await dismissExplanation(other);
  await openDiaryEntry(other);
  await other.getByText('The first wave').waitFor();
  await checkAccessibility(other);
  await press(other, 'Edit entry');
  await other.locator('[contenteditable=true]').getByText('slept').waitFor();
  await press(other, 'Save changes');
  await other.getByRole('tab', { name: 'Reports', selected: true }).waitFor();
  await other.waitForTimeout(1500);
  assert.deepEqual(await fetchEntries(other, title), [log]);
});

test('adds writing prompts to the entry, and creates a prompt offline', async () => {
  const phone = await openSignedIn(service);
  await goOffline(phone);
  await dismissExplanation(phone);
  await press(phone, /^Journal/);
  const entryText = field(phone, 'What happened today?');
  await entryText.fill('A long day.');
  await press(phone, 'Need an idea?');
  await checkAccessibility(phone);
  await press(phone, /^Write your own/);
  await checkAccessibility(phone);
  await press(phone, 'Save prompt');
  await phone.getByText('Give your prompt a title.').waitFor();
  await field(phone, 'Title').fill('Before bed');
  await phone.locator('[contenteditable=true]').last().pressSequentially('What can wait?');
  await press(phone, 'Save prompt');
  await phone.getByRole('button', { name: /^Before bed/ }).tap();
  await phone.waitForFunction(() =>
    Array.from(document.querySelectorAll('textarea')).some(
      ({ value }) => value === 'A long day.\n\nWhat can wait?',
    ),
  );
  assert.equal(await field(phone, 'Title').inputValue(), 'Before bed');

  await press(phone, 'Need an idea?');
  await press(phone, 'Edit Before bed');
  await press(phone, 'Delete');
  await phone.getByRole('dialog').getByRole('button', { name: 'Delete' }).tap();
  await phone.getByRole('button', { name: /^Before bed/ }).waitFor({ state: 'detached' });

  // A random prompt replaces the one that has no answer yet.
  await press(phone, 'Choose one for me');
  await waitUntil('another prompt has replaced the unanswered one', async () =>
    /^A long day\.\n\n(?!What can wait\?)./.test(await entryText.inputValue()),
  );
});
