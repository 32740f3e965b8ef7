// The diary: words, formats and a photo survive a killed app without a connection, and come to the other phone whole.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import type { LogEntry } from '@/domain/records/records';
import { checkAccess, field, goOffline, onService, openSignedIn, press, startService, until } from './phone';

const service = startService();

/** Puts away what explains the diary at the first visit, whenever it comes. */
const passExplanation = (page: Page): Promise<void> =>
  page.addLocatorHandler(page.getByRole('dialog', { name: 'Your day in your words' }), (sheet) =>
    sheet.getByRole('button', { name: 'Done' }).tap(),
  );

const title = 'Back at the sea';
const text =
  '<p>I feel &lt;3 today.</p><p>Two  blanks, and:</p><ul><li><strong>slept</strong> well</li></ul>'.replace(
    /  /,
    '\u00a0 ',
  );

/** The logs of this journey, as the service has them. */
const saved = async (page: Page, named: string): Promise<LogEntry[]> =>
  (await onService(page)).logs.filter(({ diaryTitle }) => diaryTitle === named);

/** A picture that no compression makes small. */
const photo = (page: Page): Promise<string> =>
  page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 320, height: 200 });
    const pen = canvas.getContext('2d')!;
    for (let place = 0; place < 4000; place++) {
      pen.fillStyle = `hsl(${(place * 137) % 360} 80% 50%)`;
      pen.fillRect((place * 7) % 320, (place * 13) % 200, 5, 5);
    }
    return canvas.toDataURL('image/png').split(',')[1];
  });

async function openEntry(page: Page) {
  await page.getByRole('tab', { name: 'Reports' }).tap();
  await page.getByRole('checkbox', { name: 'Journal' }).tap();
  await page.getByRole('button', { name: new RegExp(title) }).tap();
  await page.getByRole('dialog').getByRole('img', { name: 'Photo' }).waitFor();
}

test('an entry written offline, in a killed app, is whole on the other phone and the same when posted again', async () => {
  const phone = await openSignedIn(service);
  await goOffline(phone);
  await passExplanation(phone);
  await press(phone, /^Journal/);
  await checkAccess(phone);
  await field(phone, 'What happened today?').fill('I don’t want to live.');
  const help = phone.getByRole('alert').getByText('you can get help right now');
  await help.waitFor();
  await checkAccess(phone);
  await field(phone, 'What happened today?').fill('I feel <3 today.');
  await help.waitFor({ state: 'detached' });
  await field(phone, 'Title').fill(title);
  await phone.getByRole('checkbox', { name: 'Format text' }).tap();
  const words = phone.locator('[contenteditable=true]').last();
  await words.press('Control+End');
  await words.press('Enter');
  await words.pressSequentially('Two  blanks, and:');
  await words.press('Enter');
  await press(phone, 'Bulleted list');
  await press(phone, 'Bold');
  await words.pressSequentially('slept');
  await press(phone, 'Bold');
  await words.pressSequentially(' well');
  const chosen = phone.waitForEvent('filechooser');
  await press(phone, 'Choose a photo');
  const buffer = Buffer.from(await photo(phone), 'base64');
  await (await chosen).setFiles({ name: 'sea.png', mimeType: 'image/png', buffer });
  await field(phone, 'Add a caption').fill('The first wave');
  await phone.getByRole('checkbox', { name: 'Family' }).tap();
  await checkAccess(phone);

  // Stored a moment after the last touch; then the app is killed.
  await phone.waitForTimeout(1500);
  await phone.reload();
  await phone.getByRole('img', { name: 'Photo' }).waitFor();
  await phone.locator('[contenteditable=true]').getByText('slept').waitFor();
  await press(phone, 'Save check-in');
  await phone.getByRole('tab', { name: 'Reports', selected: true }).waitFor();
  await phone.context().setOffline(false);
  await until('the service has it', async () => (await saved(phone, title)).length > 0);
  const [log, ...others] = await saved(phone, title);
  assert.equal(others.length, 0);
  assert.deepEqual(
    [log.msg, log.picture_caption, log.factorsArray?.map(({ name }) => name)],
    [text, 'The first wave', ['Family']],
  );

  const other = await openSignedIn(service);
  await passExplanation(other);
  await openEntry(other);
  await other.getByText('The first wave').waitFor();
  await checkAccess(other);
  await press(other, 'Edit entry');
  await other.locator('[contenteditable=true]').getByText('slept').waitFor();
  await press(other, 'Save changes');
  await other.getByRole('tab', { name: 'Reports', selected: true }).waitFor();
  await other.waitForTimeout(1500);
  assert.deepEqual(await saved(other, title), [log]);
});

test('“Need an idea?” leads to the prompts and back into the entry; one’s own are written without a connection', async () => {
  const phone = await openSignedIn(service);
  await goOffline(phone);
  await passExplanation(phone);
  await press(phone, /^Journal/);
  const words = field(phone, 'What happened today?');
  await words.fill('A long day.');
  await press(phone, 'Need an idea?');
  await checkAccess(phone);
  await press(phone, /^Write your own/);
  await checkAccess(phone);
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

  // Whoever can't decide gets one of them.
  await press(phone, 'Choose one for me');
  await until('another prompt stands in place of the one that nobody answered', async () =>
    /^A long day\.\n\n(?!What can wait\?)./.test(await words.inputValue()),
  );
});
