/*
 * Checks that `createPackItems` leaves out symptoms that the plan already has, and that its items
 * are the same in every language, because names are stored in English and only `displayName`
 * translates them.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import translations, { loadLanguage } from '@/i18n/translations';
import { displayName } from '../catalogues/displayName';
import { createPackItems } from './symptomPack';

test('adds the pack’s missing symptoms, the first one with a daily reminder, in every language', async () => {
  // The lower-case name still counts as one of the pack's nine symptoms, so eight remain: Pain,
  // the six below and Wellbeing.
  const planned = [{ id: 1, name: 'nausea', stack_id: 4, archive: 0 }];
  const stacks = [{ id: 4, user_symptoms: planned }];
  const stored: Record<string, unknown> = { [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: { stacks } };
  const records = { get: (key: string) => stored[key], keys: () => Object.keys(stored) } as any;
  const items = createPackItems(records, 4, '2024-05-22');
  const names = [
    'Tiredness',
    'Drowsiness',
    'Lack of Appetite',
    'Shortness of Breath',
    'Depression',
    'Anxiety',
  ];
  names.push('Wellbeing');
  expect(
    items.map(({ name, tracker_frequency: times }) => [name, times!.map((time) => time.plan_time)]),
  ).toEqual([['Pain', ['19:00:00']], ...names.map((name) => [name, []])]);

  await loadLanguage('fr');
  translations.setLanguage('fr');
  expect(createPackItems(records, 4, '2024-05-22')).toEqual(items);
  // No displayed name may equal an English one in the list, so each of them needs a French text.
  expect(names.map(displayName).filter((name) => names.includes(name))).toEqual([]);
  translations.setLanguage('en');
});
