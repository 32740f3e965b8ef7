/*
 * Checks the data of a plan's page in two ways: `createPlanView` gets the page's record, symptoms
 * and measurements directly, while `createPlanViewOf` takes them from cached records that also
 * hold other plans. The first test covers order, filters and totals, the later ones which
 * interactions still apply once medications end, move or belong to another person.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadonlyRecords } from '../records/cachedRecords';
import type { CarePlanInfo, CustomField } from '../records/records';
import { planPageKey } from '../records/storedRecords';
import { noAccountId } from './persons';
import { createPlanView, createPlanViewOf } from './planView';

const times = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));

test('creates the data of a plan’s page without changing the cached records', () => {
  const info: CarePlanInfo = {
    stack_meta: [
      { stack_id: 5, name: 'My\r\nplan', send_reminders: 0, desc: 'Sleep', long_desc: 'Sleep better' },
    ],
    trackers: [
      {
        id: 1,
        ele_name: 'Vitamin D',
        dose_q1: '50',
        dose_u1: 4,
        dose_status: 'Over',
        item_pos: 0,
        tracker_frequency: times(2),
      },
      { id: 2, med_name: 'Mesalazine', dose_status: '', item_pos: 1 },
    ],
    nutrition: [
      { id: 3, type: 3, type_name: 'Soup', item_pos: 1, time_start: '19:00:00', nutri_info: { weight: 3 } },
      {
        id: 4,
        type: 3,
        type_name: 'Porridge',
        item_pos: 1,
        time_start: '20:00:00',
        nutri_info: { weight: 1 },
      },
    ],
    activity: [{ id: 6, type: 1, type_name: 'Walk', tracker_plan_frequency: times(1) }],
    therapy: [],
    trackers_reminders: {},
    is_owner: 1,
    total_reminders: 0,
    all_interactions: [3, 1, 5].map((inter_type) => ({ name1: 'Iron', name2: 'Zinc', inter_type })),
  };
  // The medications and meals are given in another order than the page shows, so sorting the
  // record's lists in place would change this text.
  const before = JSON.stringify(info);
  const fields = [
    { id: 7, name: 'backend_pain', stack_id: 5 },
    { id: 8, name: 'Peak flow', stack_id: 5 },
    { id: 9, name: 'Old', stack_id: 5, is_active: 0 },
  ] as CustomField[];

  const view = createPlanView({ info, symptoms: [], fields, switches: { showPain: false } });
  // The 3 reminders are the two times of the vitamin and the one of the walk, not the record's
  // `total_reminders` of 0. The line break in the name is dropped here, where `planName` would put
  // a space.
  expect(view).toMatchObject({ plan_id: 5, plan_name: 'Myplan', send_reminders: false, totalReminders: 3 });
  expect(view.plan_desc).toBe('Sleep better');
  expect(view.trackerArray.map(({ id }) => id)).toEqual([2, 1]);
  // Both meals have position 1. The porridge with its lower weight comes first, though its time is
  // an hour later.
  expect(view.nutritionArray.map(({ id }) => id)).toEqual([4, 3]);
  // Measurement 7 is hidden by the `showPain` switch, and 9 is inactive.
  expect(view.measurementsArray.map(({ id }) => id)).toEqual([8]);
  expect(view.doseStatusArray).toEqual(['Vitamin D at 50 IU is over the recommended dosage.']);
  // The array holds groups with their rows in `data`: there are 2 groups, but 3 interactions in
  // them.
  expect([view.interactionArray.length, view.interactionLength]).toEqual([2, 3]);
  expect(JSON.stringify(info)).toBe(before);
});

test('hides the interactions of a medication that has ended', () => {
  const trackers = [
    { id: 1, med_name: 'Ramipril' },
    { id: 2, med_name: 'Ibuprofen', end_date: '2024-05-22' },
  ];
  const all_interactions = ['Ibuprofen', 'Tea'].map((name2) => ({ name1: 'Ramipril', name2, inter_type: 1 }));
  const view = createPlanView({ info: { trackers, all_interactions }, symptoms: [], fields: [] });
  // Tea isn't a medication of the plan either, but it stays. An interaction goes because its
  // medication is known to have ended, not because a name is missing from the list.
  expect(view.interactionArray[0].data.map(({ name2 }) => name2)).toEqual(['Tea']);
});

test('warns of a medication of another plan while the same person takes it', () => {
  const trackers = [{ id: 1, med_name: 'Ramipril' }];
  // The row names plan 6, but that alone doesn't decide. In the cases below it counts while a plan
  // of the same person holds the medication, even if that is plan 7.
  const all_interactions = [{ name1: 'Ramipril', name2: 'Ibuprofen', inter_type: 1, other_stack_id: 6 }];
  // Returns the number of interactions on the page of plan 5. The page's record is the same each
  // time, so only the other plans make the difference.
  const countWith = (...others: object[]) => {
    const rows: Record<string, unknown> = {
      [planPageKey(5)]: { trackers, all_interactions },
      [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: { stacks: [{ id: 5, trackers }, ...others] },
    };
    const records = { get: (key: string) => rows[key] } as ReadonlyRecords;
    return createPlanViewOf(records, 5).interactionLength;
  };
  // This name is in `ele_name`, while the plan's own medication has `med_name`: a match must work
  // with either field.
  const ibuprofen = { id: 2, ele_name: 'Ibuprofen' };
  expect(countWith({ id: 6, trackers: [ibuprofen] })).toBe(1);
  expect(countWith({ id: 6, trackers: [{ ...ibuprofen, end_date: '2024-05-22' }] })).toBe(0);
  expect(countWith({ id: 6, trackers: [] })).toBe(0);
  // The medication has moved to a third plan.
  expect(countWith({ id: 6, trackers: [] }, { id: 7, trackers: [ibuprofen] })).toBe(1);
  // The plan was given to a child.
  expect(countWith({ id: 6, dependent_id: noAccountId, trackers: [ibuprofen] })).toBe(0);
});
