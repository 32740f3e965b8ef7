/*
 * Follows the settings of plan 7 from the cached records to the fields that are sent, and checks
 * which edits are refused. `before` is read once and shared by the tests, so they spread it into
 * new objects instead of changing it.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { findSettingsMistakes, planSettingsOf, pickChangedSettings } from './planSettings';

const recordsWith = (meta: object) => {
  const records: Record<string, unknown> = {
    [apiEndpoints.GET_PLAN_LIST_STACK]: [{ id: 7, name: 'My\r\nback' }],
    [`${apiEndpoints.GET_STACK_ALL_INFO}7`]: { stack_meta: [meta] },
  };
  return { get: <T>(key: string) => records[key] as T, keys: () => Object.keys(records) };
};
const dates = { start_date: '2026-12-01', end_date: '0000-00-00' };
const before = planSettingsOf(recordsWith({ ...dates, long_desc: '', desc: 'No pain', is_public: 1 }), '7')!;

test('sends only the settings that the user has changed', () => {
  // The line break in the name has become a space, the empty `long_desc` gives way to `desc`, and
  // the zero end date reads as none.
  expect(before).toEqual({
    name: 'My back',
    description: 'No pain',
    start: '2026-12-01',
    end: '',
    isPublic: true,
    dependentId: null,
  });
  expect(pickChangedSettings(before, { ...before, name: ' My back ' })).toEqual({});
  expect(pickChangedSettings(before, { ...before, name: 'Neck', end: '2027-01-31' })).toEqual({
    new_name: 'Neck',
    end_date: '2027-01-31',
  });
  expect(pickChangedSettings(before, { ...before, isPublic: false })).toEqual({ is_public: false });
  expect(pickChangedSettings(before, { ...before, dependentId: 3 })).toEqual({ dependent_id: 3 });
});

test('can delete the description, though the first one stays stored', () => {
  // `desc` is a single space here. Stored as `long_desc` it is truthy and wins over 'No pain', and
  // trimming then makes it ''.
  const { desc } = pickChangedSettings(before, { ...before, description: '' });
  expect(planSettingsOf(recordsWith({ ...dates, long_desc: desc, desc: 'No pain' }), 7)?.description).toBe(
    '',
  );
});

test.each([
  [{ name: ' ' }, { name: 'plan_cant_empty' }],
  [{ end: '2026-11-30' }, { dates: 'symptoms_message' }],
  [{ end: '2026-12-01' }, {}],
])('refuses %o with the errors %o', (edits, mistakes) => {
  // An end on the day of the start is accepted; only an earlier one is an error.
  expect(findSettingsMistakes({ ...before, ...edits })).toEqual(mistakes);
});
