import { apiEndpoints } from '@/config/apiEndpoints';
import { getItemKeys } from '@/domain/logs/logIndex';
import type { CarePlan, LogDay } from '@/domain/records/records';
import { Account, createEmptyAccountData } from '../account';
import { readOfflineData } from '../views';
import { addHistory } from './history';

const today = new Date(2024, 4, 22, 14, 0);

/** The service's answer for a user with a year of logs. */
function createYearOfLogs() {
  let lastId = 1_000_000;
  const tools = { now: () => today, newId: () => ++lastId, accounts: () => [] };
  const about = { email: '', name: 'anna', passwordHash: null, age: 34, gender: 1, img: 0 };
  const account = new Account(createEmptyAccountData({ userId: 100_001, ...about }, 'history'), tools);
  addHistory(account, { days: 365, seed: 1, today });
  const answer = readOfflineData(account);
  const days: LogDay[] = answer[apiEndpoints.GET_LOG_DATA];
  const { stacks }: { stacks: CarePlan[] } = answer[apiEndpoints.GET_CREATE_LOG_ENDPOINT];
  return { entries: days.flatMap((day) => day.entries), plans: stacks };
}

test('creates the same year of logs each time, with about nine entries a day and all trackers', () => {
  const { entries, plans } = createYearOfLogs();
  expect(entries.length / 365).toBeGreaterThan(8);
  expect(entries.length / 365).toBeLessThan(10);

  const kinds = new Set(entries.flatMap(getItemKeys).map((item) => item.split('|')[0]));
  const logged = ['medication', 'symptom', 'measurement', 'activity', 'nutrition', 'therapy', 'fluid'];
  expect([...kinds].sort()).toEqual(
    [...logged, 'stool', 'weather', 'factor', 'mood', 'sleep', 'cycle', 'diary'].sort(),
  );

  expect(entries[0].date_time.slice(0, 10)).toBe('2024-05-21');
  expect(entries.at(-1)!.date_time.slice(0, 10)).toBe('2023-05-23');

  const lists = [
    'trackers',
    'activities',
    'therapies',
    'nutritions',
    'fluids',
    'user_symptoms',
    'custom_fields',
  ] as const;
  expect(plans).toHaveLength(3);
  expect(plans.flatMap((plan) => lists.filter((list) => !plan[list]?.length))).toEqual([]);
  expect(createYearOfLogs().entries).toEqual(entries);
});
