// A day with a pill in the other hand: taken, taken back, answered with a value, with and without a connection.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  allowNotifications,
  checkAccess,
  field,
  filesKept,
  openSignedIn,
  press,
  startService,
  until,
} from './phone';

const service = startService();

async function openToday(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Today' }).tap();
  await page.getByRole('checkbox', { name: /^Omeprazole/ }).waitFor();
}

const row = (page: Page, name: string, checked: boolean) =>
  page.getByRole('checkbox', { name: new RegExp(`^${name}`), checked }).first();

const answer = (page: Page, word: string) => page.getByRole('button', { name: word, exact: true }).tap();

/** Opens what asks for a value; before its time, a question comes first. */
async function openValue(page: Page, name: string): Promise<void> {
  await row(page, name, false).tap();
  const [early, save] = ['Log it now', 'Save'].map((word) =>
    page.getByRole('button', { name: word, exact: true }),
  );
  await early.or(save).waitFor();
  if (await early.isVisible()) await early.tap();
  await save.waitFor();
}

test('a day without a connection stands on the service and on the other phone', async () => {
  const phone = await openSignedIn(service);
  await openToday(phone);
  await filesKept(phone);
  await service.stop();

  // Two quick touches are two marks.
  await phone.evaluate(() => {
    for (const name of ['Omeprazole', 'Riboflavin'])
      document.querySelector<HTMLElement>(`[role=checkbox][aria-label^=${name}]`)!.click();
  });
  await row(phone, 'Omeprazole', true).waitFor();
  await row(phone, 'Riboflavin', true).waitFor();

  await answer(phone, 'Undo');
  await row(phone, 'Riboflavin', false).waitFor();
  await row(phone, 'Riboflavin', false).tap();
  await row(phone, 'Riboflavin', true).waitFor();
  await row(phone, 'Omeprazole', true).tap();
  await answer(phone, 'Uncheck');
  await row(phone, 'Omeprazole', false).waitFor();

  await checkAccess(phone);
  await openValue(phone, 'Waist Circumference');
  await checkAccess(phone);
  const value = phone.getByRole('textbox', { name: 'Waist Circumference' });
  await value.fill('wide');
  await answer(phone, 'Save');
  await phone.getByText('Please enter a number').waitFor();
  await value.fill('78,5');
  await answer(phone, 'Save');
  await phone.getByText('78.5 in · done at').waitFor();

  await openValue(phone, 'Bloating');
  const scale = phone.getByRole('slider');
  await scale.focus();
  for (let step = 0; step < 4; step++) await scale.press('ArrowRight');
  await answer(phone, 'Save');
  await phone.getByText(/^4\s· done at/).waitFor();

  await phone.clock.install();
  await phone.reload();
  await openToday(phone);
  await phone.getByText(/3\sof \d+\sdone/).waitFor();
  await service.start();
  let sent = 0;
  phone.on(
    'response',
    (response) => (sent += Number(response.url().includes('create_log') && response.ok())),
  );
  // What waits from earlier is sent a while after the start.
  await phone.clock.fastForward(30_000);
  await until('all of it is sent', async () => sent === 3);

  const other = await openSignedIn(service);
  await openToday(other);
  for (const name of ['Riboflavin', 'Waist Circumference', 'Bloating'])
    await row(other, name, true).waitFor();
  await other.getByText('78.5 in · done at').waitFor();
  await row(other, 'Omeprazole', false).waitFor();
});

test('in the evening: the morning’s pills at one touch, a reminder put off, a tracker left as it was', async () => {
  const phone = await openSignedIn(service);
  await phone.clock.install({ time: await phone.evaluate(() => new Date().setHours(20, 1)) });
  await phone.reload();
  await openToday(phone);
  const pills = ['Omeprazole', 'Probiotic'];
  const areMarked = (checked: boolean) =>
    Promise.all(pills.map((name) => row(phone, name, checked).waitFor()));
  await phone.getByRole('button', { name: /^Mark all: 0?7:30/ }).tap();
  await areMarked(true);
  await answer(phone, 'Undo');
  await areMarked(false);

  await answer(phone, 'Remind me later: Mood');
  await phone.getByText('10 min', { exact: true }).tap();
  // Nothing can remind yet. Once it may, the reminder is put off after all.
  await allowNotifications(phone);
  await answer(phone, 'Allow');
  await phone.getByText('Mood snoozed.').waitFor();

  await phone.getByRole('checkbox', { name: 'Mood: Done' }).tap();
  await phone.getByRole('heading', { name: 'Mood' }).waitFor();
  await phone.getByTestId('back').last().tap();
  await phone.getByRole('heading', { name: 'Today' }).waitFor();

  // Ticked off first, and told more of afterwards: it was one walk.
  await phone.getByRole('checkbox', { name: 'Walking: Done' }).tap();
  await phone.getByRole('checkbox', { name: 'Walking: Done', checked: true }).waitFor();
  await press(phone, /^Walking,/);
  await phone.getByTestId('back').last().tap();
  await phone.getByRole('heading', { name: 'Today' }).waitFor();
  await press(phone, /^Walking,/);
  await field(phone, 'Steps').fill('4000');
  await press(phone, 'Save changes');
  await phone.getByRole('button', { name: /^Walking, 8:.*4000 steps/ }).waitFor();
  assert.equal(await phone.getByRole('button', { name: /^Walking, 8:/ }).count(), 1);
});

test('yesterday’s dose that is marked today stays yesterday’s', async () => {
  const phone = await openSignedIn(service);
  await openToday(phone);
  const chooseDay = () => phone.getByRole('button', { name: /Choose another day/ }).tap();
  await chooseDay();
  await phone.getByRole('dialog').waitFor();
  // The way back closes what lies above the page, and leaves the page.
  await phone.goBack();
  await phone.getByRole('dialog').waitFor({ state: 'detached' });
  await chooseDay();
  const yesterday = await phone.evaluate(() => {
    const day = new Date();
    day.setDate(day.getDate() - 1);
    return [day.getFullYear(), day.getMonth() + 1, day.getDate()]
      .map((part) => String(part).padStart(2, '0'))
      .join('-');
  });
  await phone.getByTestId(yesterday).tap();
  await phone.getByRole('heading', { name: 'Yesterday' }).waitFor();

  // Whatever was taken then, one dose is open now, and is marked again.
  await row(phone, 'Omeprazole', true).tap();
  await answer(phone, 'Uncheck');
  await row(phone, 'Omeprazole', false).tap();
  // At the time it was due, not at the time of the touch.
  await phone.getByText(/^20\smg\s· taken at 0?7:30/).waitFor();

  await chooseDay();
  await answer(phone, 'Go to today');
  await phone.getByRole('heading', { name: 'Today' }).waitFor();
  await row(phone, 'Omeprazole', false).waitFor();
});
