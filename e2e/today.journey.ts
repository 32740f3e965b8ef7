// Today: reminders are ticked, undone and answered with values, also offline.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  allowNotifications,
  checkAccessibility,
  field,
  waitForOfflineFiles,
  openSignedIn,
  press,
  startService,
  waitUntil,
} from './phone';

const service = startService();

/** Opens the tab Today, and waits for the day's reminders. */
async function openToday(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Today' }).tap();
  await page.getByRole('checkbox', { name: /^Omeprazole/ }).waitFor();
}

/** Finds the reminder whose name begins with this text, if it is ticked (`checked`) or if it isn't. */
const row = (page: Page, name: string, checked: boolean) =>
  page.getByRole('checkbox', { name: new RegExp(`^${name}`), checked }).first();

const pressButton = (page: Page, word: string) => page.getByRole('button', { name: word, exact: true }).tap();

/**
 * Taps an open reminder that asks for a value, and waits for its form. If the reminder is not due yet,
 * confirms that first.
 */
async function openValueForm(page: Page, name: string): Promise<void> {
  await row(page, name, false).tap();
  const [logEarly, save] = ['Log it now', 'Save'].map((word) =>
    page.getByRole('button', { name: word, exact: true }),
  );
  await logEarly.or(save).waitFor();
  if (await logEarly.isVisible()) await logEarly.tap();
  await save.waitFor();
}

test('syncs a day’s answers that were given without the service', async () => {
  const phone = await openSignedIn(service);
  await openToday(phone);
  await waitForOfflineFiles(phone);
  await service.stop();

  // Two quick taps tick both reminders.
  await phone.evaluate(() => {
    for (const name of ['Omeprazole', 'Riboflavin'])
      document.querySelector<HTMLElement>(`[role=checkbox][aria-label^=${name}]`)!.click();
  });
  await row(phone, 'Omeprazole', true).waitFor();
  await row(phone, 'Riboflavin', true).waitFor();

  await pressButton(phone, 'Undo');
  await row(phone, 'Riboflavin', false).waitFor();
  await row(phone, 'Riboflavin', false).tap();
  await row(phone, 'Riboflavin', true).waitFor();
  await row(phone, 'Omeprazole', true).tap();
  await pressButton(phone, 'Uncheck');
  await row(phone, 'Omeprazole', false).waitFor();

  await checkAccessibility(phone);
  await openValueForm(phone, 'Waist Circumference');
  await checkAccessibility(phone);
  const value = phone.getByRole('textbox', { name: 'Waist Circumference' });
  await value.fill('wide');
  await pressButton(phone, 'Save');
  await phone.getByText('Please enter a number').waitFor();
  await value.fill('31,5');
  await pressButton(phone, 'Save');
  await phone.getByText('31.5 in · done at').waitFor();

  await openValueForm(phone, 'Bloating');
  const scale = phone.getByRole('slider');
  await scale.focus();
  for (let step = 0; step < 4; step++) await scale.press('ArrowRight');
  await pressButton(phone, 'Save');
  await phone.getByText(/^4\s· done at/).waitFor();

  await phone.clock.install();
  await phone.reload();
  await openToday(phone);
  await phone.getByText(/3\sof\s\d+\sdone/).waitFor();
  await service.start();
  let sent = 0;
  phone.on(
    'response',
    (response) => (sent += Number(response.url().includes('create_log') && response.ok())),
  );
  // Earlier changes are sent some seconds after the start.
  await phone.clock.fastForward(30_000);
  await waitUntil('all three logs are sent', async () => sent === 3);

  const other = await openSignedIn(service);
  await openToday(other);
  for (const name of ['Riboflavin', 'Waist Circumference', 'Bloating'])
    await row(other, name, true).waitFor();
  await other.getByText('31.5 in · done at').waitFor();
  await row(other, 'Omeprazole', false).waitFor();
});

test('ticks all morning doses at once, snoozes a reminder, and opens a tracker without changes', async () => {
  const phone = await openSignedIn(service);
  await phone.clock.install({ time: await phone.evaluate(() => new Date().setHours(20, 1)) });
  await phone.reload();
  await openToday(phone);
  const pills = ['Omeprazole', 'Probiotic'];
  /** Waits until both pills are ticked, or until both are not. */
  const waitForPills = (checked: boolean) =>
    Promise.all(pills.map((name) => row(phone, name, checked).waitFor()));
  await phone.getByRole('button', { name: /^Mark all: 0?7:30/ }).tap();
  await waitForPills(true);
  await pressButton(phone, 'Undo');
  await waitForPills(false);

  await pressButton(phone, 'Remind me later: Mood');
  await phone.getByText('10 min', { exact: true }).tap();
  // The app asks for the permission for notifications first, then snoozes the reminder.
  await allowNotifications(phone);
  await pressButton(phone, 'Allow');
  await phone.getByText('Mood snoozed.').waitFor();

  await phone.getByRole('checkbox', { name: 'Mood: Done' }).tap();
  await phone.getByRole('heading', { name: 'Mood' }).waitFor();
  await phone.getByTestId('back').last().tap();
  await phone.getByRole('heading', { name: 'Today' }).waitFor();

  // Ticking a walk and adding its steps later makes one entry.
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

test('saves yesterday’s dose on yesterday, if it is ticked today', async () => {
  const phone = await openSignedIn(service);
  await openToday(phone);
  const openCalendar = () => phone.getByRole('button', { name: /Choose another day/ }).tap();
  await openCalendar();
  await phone.getByRole('dialog').waitFor();
  // Going back closes the calendar and keeps the page.
  await phone.goBack();
  await phone.getByRole('dialog').waitFor({ state: 'detached' });
  await openCalendar();
  const yesterday = await phone.evaluate(() => {
    const day = new Date();
    day.setDate(day.getDate() - 1);
    return [day.getFullYear(), day.getMonth() + 1, day.getDate()]
      .map((part) => String(part).padStart(2, '0'))
      .join('-');
  });
  // On Sunday the 1st, the calendar begins with today.
  if (new Date().getDate() === 1) await pressButton(phone, 'Previous month');
  await phone.getByTestId(yesterday).tap();
  await phone.getByRole('heading', { name: 'Yesterday' }).waitFor();

  // Untick the dose in case it was taken, then tick it again.
  await row(phone, 'Omeprazole', true).tap();
  await pressButton(phone, 'Uncheck');
  await row(phone, 'Omeprazole', false).tap();
  // The dose is saved at its due time, not at the current one.
  await phone.getByText(/^20\smg\s· taken at 0?7:30/).waitFor();

  await openCalendar();
  await pressButton(phone, 'Go to today');
  await phone.getByRole('heading', { name: 'Today' }).waitFor();
  await row(phone, 'Omeprazole', false).waitFor();
});
