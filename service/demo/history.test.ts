import { apiEndpoints } from '@/config/apiEndpoints';
import { timeText } from '@/domain/dates';
import { itemsIn } from '@/domain/logIndex';
import type { CarePlan } from '@/domain/records';
import { makeHistory } from './history';

const today = new Date(2024, 4, 22, 14, 0);

test('a year of every tracker, about nine entries a day, the same each time', () => {
  const { entries, plan, data } = makeHistory({ days: 365, seed: 1, today });
  expect(entries.length / 365).toBeGreaterThan(8);
  expect(entries.length / 365).toBeLessThan(10);

  const kinds = new Set(entries.flatMap(itemsIn).map((item) => item.split('|')[0]));
  const logged = ['medication', 'symptom', 'measurement', 'activity', 'nutrition', 'therapy', 'fluid'];
  expect([...kinds].sort()).toEqual(
    [...logged, 'stool', 'weather', 'factor', 'mood', 'sleep', 'cycle', 'diary'].sort(),
  );

  // Today has begun and is not over.
  expect(entries[0].date_time.slice(0, 10)).toBe('2024-05-22');
  expect(entries[0].date_time <= timeText(today)).toBe(true);
  expect(entries.at(-1)!.date_time.slice(0, 10)).toBe('2023-05-24');

  const { stacks } = data[apiEndpoints.GET_CREATE_LOG_ENDPOINT] as { stacks: CarePlan[] };
  expect(stacks[0]).toEqual(plan);
  const lists = [
    'trackers',
    'activities',
    'therapies',
    'nutritions',
    'fluids',
    'user_symptoms',
    'custom_fields',
  ] as const;
  expect(stacks.flatMap((one) => lists.filter((list) => !one[list]?.length))).toEqual([]);
  expect(makeHistory({ days: 365, seed: 1, today }).entries).toEqual(entries);
});
