import { apiEndpoints } from '@/config/apiEndpoints';
import { settingsMistakes, settingsOf, settingsRequest } from './planSettings';

const recordsWith = (meta: object) => {
  const records: Record<string, unknown> = {
    [apiEndpoints.GET_PLAN_LIST_STACK]: [{ id: 7, name: 'My\r\nback' }],
    [`${apiEndpoints.GET_STACK_ALL_INFO}7`]: { stack_meta: [meta] },
  };
  return { get: <T>(key: string) => records[key] as T, keys: () => Object.keys(records) };
};
const dates = { start_date: '2026-12-01', end_date: '0000-00-00' };
const before = settingsOf(recordsWith({ ...dates, long_desc: '', desc: 'No pain', is_public: 1 }), '7')!;

test('a request says what the person changed in the settings, and nothing else', () => {
  expect(before).toEqual({
    name: 'My back',
    description: 'No pain',
    start: '2026-12-01',
    end: '',
    isPublic: true,
    dependentId: null,
  });
  expect(settingsRequest(before, { ...before, name: ' My back ' })).toEqual({});
  expect(settingsRequest(before, { ...before, name: 'Neck', end: '2027-01-31' })).toEqual({
    new_name: 'Neck',
    end_date: '2027-01-31',
  });
  expect(settingsRequest(before, { ...before, isPublic: false })).toEqual({ is_public: false });
  expect(settingsRequest(before, { ...before, dependentId: 3 })).toEqual({ dependent_id: 3 });
});

test('a description can be taken away, though the goal of the first day stays stored', () => {
  const { desc } = settingsRequest(before, { ...before, description: '' });
  expect(settingsOf(recordsWith({ ...dates, long_desc: desc, desc: 'No pain' }), 7)?.description).toBe('');
});

test.each([
  [{ name: ' ' }, { name: 'plan_cant_empty' }],
  [{ end: '2026-11-30' }, { dates: 'symptoms_message' }],
  [{ end: '2026-12-01' }, {}],
])('%o is refused beside its field: %o', (edits, mistakes) => {
  expect(settingsMistakes({ ...before, ...edits })).toEqual(mistakes);
});
