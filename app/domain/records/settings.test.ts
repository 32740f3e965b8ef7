/*
 * Checks the settings table in both directions: a record or the reset values become store fields,
 * and a changed key becomes store fields and record fields. The cases keep apart a missing field,
 * a stored empty value and a reset.
 */
import { toStoreFields, toSettingsRecord, initialSettings, readSettings } from './settings';

// A field of the store, its value if the record lacks it, and pairs of a stored value and the store's value.
test.each([
  ['showMedicine', false, [[true, true], [0, false], [null, false], ['yes', true]]],
  ['showDiary', true, [[false, false], ['', false]]],
  ['isPlanTab', true, [[null, false]]],
  ['info_pop_stool', false, [[1, true]]],
  ['lbl_cond', true, [[false, false]]],
  ['quote_type', 1, [[0, 1], [6, 6]]],
  ['chart_duration', 7, [[0, 0], [null, 7], ['', 7], [30, 30]]],
  ['sleep_stage', 1, [[0, 0], [null, null]]],
  ['isLog', 0, [[2, 2]]],
  ['user_lang', 'en', [['', 'en'], ['gr', 'gr']]],
  ['user_default_plan', null, [['', null], [12, 12]]],
  ['fitbitSleep', false, [[true, true]]],
] as const)('reads the setting %s', (field, whenAbsent, cases) => {
  // A missing field gets `whenAbsent` without a call of `read`, but a stored null is read:
  // `isPlanTab` is true when absent and false for null.
  expect(readSettings({})[field]).toBe(whenAbsent);
  for (const [stored, value] of cases) expect(readSettings({ [field]: stored })[field]).toBe(value);
}); // prettier-ignore

test('sets store fields of other names and the switches of health sources', () => {
  const fields = readSettings({
    banner_show: true,
    googleActivity: true,
    healthWorkout: '["Run"]',
    healthSleep: 1,
  });
  expect(fields.showBanner).toBe(true);
  // One stored `googleActivity` sets two switches. No setting writes `healthRestingHeartRate` in
  // this group, so its false comes from the start value in `createFields`.
  expect(fields.toggleFit).toMatchObject({
    activity: true,
    walking: true,
    sleep: false,
    healthRestingHeartRate: false,
  });
  expect(fields.toggle).toMatchObject({ sleep: true, workoutArray: '["Run"]', body: false });
});

test('starts with the usual trackers, and with all explanations still to be shown', () => {
  // Reset values differ from those for missing fields: `showMedicine` starts as true here, but is
  // false if a record lacks it.
  const fields = initialSettings();
  const { showMedicine, showTherapy, showBanner, info_pop_goals, isVibrate, fitbitBody, isLog, isDark } =
    fields;
  expect({
    showMedicine,
    showTherapy,
    showBanner,
    info_pop_goals,
    isVibrate,
    fitbitBody,
    isLog,
    isDark,
  }).toEqual({
    showMedicine: true,
    showTherapy: false,
    showBanner: true,
    info_pop_goals: true,
    isVibrate: true,
    fitbitBody: null,
    isLog: 1,
    isDark: false,
  });
});

// A key can change two settings, as "systolic" does. `showMyCareTeam` has a key of its own, so its
// name counts as unknown and changes the exercise library.
test.each([
  ['mood', { showMood: false }, { showMood: false }],
  ['mycareteam', { showMyCareTeam: false }, { showMyCareTeam: false }],
  [
    'systolic',
    { showSystolic: false, showDiSystolic: false },
    { showSystolic: false, showDiSystolic: false },
  ],
  ['showSystolic', { showSystolic: false }, { showSystolic: false }],
  ['banner_show', { showBanner: false }, { banner_show: false }],
  [
    'googleActivity',
    { toggleFit: { activity: false, walking: false, body: true } },
    { googleActivity: false },
  ],
  ['showMyCareTeam', { showExerciseLibrary: false }, { showExerciseLibrary: false }],
  ['anything else', { showExerciseLibrary: false }, { showExerciseLibrary: false }],
])('changes the store and the record for the key %s', (key, fields, record) => {
  const health = {
    toggle: { workoutArray: '' } as never,
    toggleFit: { activity: true, walking: true, body: true },
  };
  // Both groups are in the result even if unchanged. The spread replaces a whole group, so the
  // `googleActivity` row must repeat `body`.
  expect(toStoreFields(key, false, health)).toEqual({ ...health, ...fields });
  expect(toSettingsRecord(key, false)).toEqual(record);
});
