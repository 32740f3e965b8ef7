import { readFileSync } from 'node:fs';
import { apiEndpoints } from '@/config/apiEndpoints';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { reminderName } from '@/domain/reminders/reminderTexts';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { createInitialSettings } from './initialSettings';
import { views } from './views';
import { writes } from './writes';

/** Requests that the app doesn't send. */
const unused = ['end_referral', 'guide_lesson_by_id'];

test('docs/requests.md has each request and each record', () => {
  const page = readFileSync('docs/requests.md', 'utf8');
  const names = Object.keys({ ...writes, ...views }).map((path) =>
    path.replace(/\/$/, '').split('/').at(-1)!,
  );
  expect(names.filter((name) => !page.includes(name))).toEqual(unused);
});

test('docs/journal.json has the settings of a new account, and a day of reminders', () => {
  const answer = JSON.parse(readFileSync('docs/journal.json', 'utf8'));
  const { user_default_plan, ...settings } = answer[apiEndpoints.GET_USER_SETTINGS][0];
  expect(settings).toEqual(createInitialSettings());

  const reminders = collectReminders(answer[apiEndpoints.GET_ALL_REMINDERS_ENDPOINT], {
    get: (key: string) => answer[key],
  });
  const taken = createTakenIndex(() => answer[apiEndpoints.GET_LOG_DATA][0].entries);
  const rows = occurrencesOn('2027-01-02', { reminders, taken }).map(
    (reminder) =>
      `${reminder.time.slice(11, 16)} ${reminderName(reminder)}${reminder.last_taken ? ' ✓' : ''}`,
  );
  expect(rows.sort()).toEqual([
    '08:00 Ramipril ✓',
    '12:00 Well-being',
    '18:00 Walking',
    '20:00 Headache',
    '20:00 Ramipril',
    '21:00 Mood ✓',
  ]);
});
