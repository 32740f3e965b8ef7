import { apiEndpoints } from '@/config/apiEndpoints';
import { packItems } from './symptomPack';

test('the pack adds what the plan lacks, and its first symptom comes with a reminder every evening', () => {
  const planned = [{ id: 1, name: 'nausea', stack_id: 4, archive: 0 }];
  const stacks = [{ id: 4, user_symptoms: planned }];
  const stored: Record<string, unknown> = { [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: { stacks } };
  const records = { get: (key: string) => stored[key], keys: () => Object.keys(stored) } as any;
  const items = packItems(['Pain', 'Tiredness', 'Nausea'], records, 4, '2024-05-22');
  expect(
    items.map(({ name, tracker_frequency: times }) => [name, times!.map((time) => time.plan_time)]),
  ).toEqual([
    ['Pain', ['19:00:00']],
    ['Tiredness', []],
  ]);
});
