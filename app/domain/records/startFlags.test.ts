/*
 * Checks how the flags stored on the phone become the store's fields at a start, and which values
 * are to be stored again. The cases spread their differences over `firstFlags` and `start`.
 * Neither function stores anything itself, so the caller has to merge `remembered` before the next
 * start.
 */
import { countStart, firstFlags, restoreFlags } from './startFlags';

const start = { userId: 7, country: 'DE', caregivers: [], today: '2024-05-22' };

test('offers to add a caregiver on the first three starts after signing in', () => {
  let stored = firstFlags;
  const offers: [boolean, number][] = [];
  for (let count = 0; count < 5; count++) {
    const { fields, remembered } = countStart(stored, start.userId);
    // Without this merge, every round would count from 0 and offer again.
    stored = { ...stored, ...remembered };
    offers.push([fields.caregiverAddShow, remembered.caregiverCount]);
  }
  // The count stops at 4, one past the last offer: on the fifth start, min(4 + 1, 4) is 4.
  expect(offers).toEqual([
    [true, 1],
    [true, 2],
    [true, 3],
    [false, 4],
    [false, 4],
  ]);
});

// A stored unit wins over the country, and an unknown country gets kilograms.
test.each([
  ['US', undefined, 'lbs'],
  ['DE', undefined, 'kg'],
  ['', undefined, 'kg'],
  ['US', 'kg', 'kg'],
] as const)('in the country "%s", with the setting %s, uses %s', (country, measurementUnit, unit) => {
  const { fields, remembered } = restoreFlags({ ...firstFlags, measurementUnit }, { ...start, country });
  expect([fields.mesurementUnit, remembered.measurementUnit]).toEqual([unit, unit]);
});

const caregiver = { id: 1, user_id: 100211, user: 'eva', accepted: 2, email: 'eva@example.com' };
test.each([
  ['asked two days ago', '2024-05-20', caregiver, true],
  ['asked three days ago', '2024-05-19', caregiver, false],
  ['not approved', '2024-05-22', { ...caregiver, accepted: 1 }, false],
  ['made-up address', '2024-05-22', { ...caregiver, email: 'noreply1@example.com' }, false],
])(
  'sends data by itself only for two days after an approved caregiver has asked: %s',
  (_name, date, who, isAllowed) => {
    // The id is once a number and once a text, and must match 7 either way. User 8's fresh request
    // must not count for user 7.
    const flagDate = [
      { user_id: 8, date: '2024-05-22' },
      { user_id: '7', date },
    ];
    const { fields } = restoreFlags({ ...firstFlags, flagDate }, { ...start, caregivers: [who] });
    expect(fields.allowAsyncForCaregiver).toBe(isAllowed);
  },
);

test('counts only the starts of the signed-in user', () => {
  const upgrade_user_app_opens = [
    { user_id: 7, count: 4 },
    { user_id: 8, count: 1 },
  ];
  const { fields, remembered } = countStart({ ...firstFlags, upgrade_user_app_opens }, start.userId);
  expect(fields.upgradeUserAppOpens).toBe(5);
  expect(remembered.upgrade_user_app_opens).toEqual([
    { user_id: 7, count: 5 },
    { user_id: 8, count: 1 },
  ]);
});
