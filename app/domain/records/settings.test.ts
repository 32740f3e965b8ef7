import { changedInStore, changedRecord, settingsAtReset, settingsFrom } from './settings';

// A field of the store: its value when the record lacks the field, then what a record's value becomes.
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
] as const)('%s', (field, whenAbsent, cases) => {
  expect(settingsFrom({})[field]).toBe(whenAbsent);
  for (const [stored, value] of cases) expect(settingsFrom({ [field]: stored })[field]).toBe(value);
}); // prettier-ignore

test('a record drives fields of other names and the switches of the health sources', () => {
  const fields = settingsFrom({
    banner_show: true,
    googleActivity: true,
    healthWorkout: '["Run"]',
    healthSleep: 1,
  });
  expect(fields.showBanner).toBe(true);
  expect(fields.toggleFit).toMatchObject({
    activity: true,
    walking: true,
    sleep: false,
    healthRestingHeartRate: false,
  });
  expect(fields.toggle).toMatchObject({ sleep: true, workoutArray: '["Run"]', body: false });
});

test('a new person starts with the usual trackers, and sees every explanation once', () => {
  const fields = settingsAtReset();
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
])('the key %s changes the store and the record alike', (key, fields, record) => {
  const health = {
    toggle: { workoutArray: '' } as never,
    toggleFit: { activity: true, walking: true, body: true },
  };
  expect(changedInStore(key, false, health)).toEqual({ ...health, ...fields });
  expect(changedRecord(key, false)).toEqual(record);
});
