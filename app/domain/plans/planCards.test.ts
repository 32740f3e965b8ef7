/*
 * Builds plan cards from four cached records and checks which rows count for a plan. The records
 * overlap: the same symptom is in the plan's contents, among the plan reminders and in the
 * symptoms' own record, yet it must count once.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { createPlanCards } from './planCards';

test('counts each plan’s items and reminders once, without archived, hidden and past ones', () => {
  const times = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));
  const symptom = { name: 'Cough', stack_id: 5, tracker_frequency: times(1) };
  const records: Record<string, unknown> = {
    [apiEndpoints.GET_PLAN_LIST_STACK]: [
      { id: 5, name: 'Lungs' },
      { id: 6, name: 'Gone', is_deleted: 1 },
      { id: 7, name: 'Knee', time: '0000-00-00 00:00:00', send_reminders: 1 },
    ],
    [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: {
      stacks: [
        {
          id: 5,
          trackers: [{}],
          user_symptoms: [symptom, { archive: 1 }],
          custom_fields: [
            { name: 'Pulse', weekly_plan_time: times(2) },
            { name: 'Size', is_active: 0, weekly_plan_time: times(9) },
            { name: 'backend_energy', weekly_plan_time: times(9) },
          ],
        },
      ],
    },
    [apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]: {
      supp_reminders: [
        { stack_id: '5', tracker_frequency: [...times(2), { id: 2, end_date: '2024-05-14' }] },
      ],
      plan_reminders: [
        { stack_id: 7, tracker_frequency: times(3) },
        { ...symptom, isSymptom: true },
      ],
    },
    [apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT]: [
      symptom,
      { ...symptom, archive: 1, tracker_frequency: times(9) },
    ],
  };
  const get = <T>(key: string) => records[key] as T;
  const cards = createPlanCards({ get, keys: () => Object.keys(records) }, { showEnergy: false })!;
  // Plan 7 comes first, as the higher id counts as newer. Plan 5 has a medication, a symptom and
  // the pulse, so 3 items. Its 5 times are 2 from `supp_reminders`, 2 of the pulse and 1 of the
  // symptom; the time that ended in 2024 is left out.
  expect(cards.map(({ id, items, reminders, since }) => [id, items, reminders, since])).toEqual([
    [7, 0, 3, undefined],
    [5, 3, 5, undefined],
  ]);
  expect(cards.map(({ isSilent }) => isSilent)).toEqual([true, false]);
  expect(cards[1].kinds).toEqual(['medication', 'symptom', 'measurement']);
});
