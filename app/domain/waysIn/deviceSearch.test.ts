/*
 * Checks the entries offered to the phone's search: the fixed app areas, one per medication name,
 * and the store's plans. The expectations pin the identifiers as well as the texts, because
 * `findIntentTarget` later receives only the identifier.
 */
import translations, { loadLanguage } from '@/i18n/translations';
import { appSearchItems, medicationSearchItems, storePlanSearchItems } from './deviceSearch';

test("creates search entries for the app's areas, each medication and the store's plans", () => {
  const items = appSearchItems();
  expect(items.filter((item) => !item.title || !item.contentDescription)).toEqual([]);
  expect(items[0]).toEqual({
    uniqueIdentifier: '1',
    domain: 'check-in',
    title: 'Journal',
    contentDescription: 'Write down how your day went',
    thumbnailName: 'Diary',
    keywords: ['journal', 'diary', 'notes', 'photo'],
  });
  const plan = (trackers: object[]) => ({ id: 1, trackers }) as any;
  const medications = medicationSearchItems([
    plan([{ id: 5, med_name: 'Ibuprofen' }]),
    plan([
      { id: 6, med_name: 'Ibuprofen' },
      { id: 7, ele_name: 'Zinc' },
    ]),
  ]);
  // Id 6 repeats the name of id 5 from another plan, so only `med_5` remains. Id 7 has no
  // `med_name` and takes its title from `ele_name`.
  expect(medications.map((item) => [item.uniqueIdentifier, item.title])).toEqual([
    ['med_5', 'Ibuprofen'],
    ['med_7', 'Zinc'],
  ]);
  expect(storePlanSearchItems([{ id: 31, name: 'Gut', desc: '' }])[0]).toMatchObject({
    uniqueIdentifier: 'store_31',
    domain: 'carePlan',
  });
});

test('uses the translated name of a medication', async () => {
  await loadLanguage('kr');
  translations.setLanguage('kr');
  const plans = [{ id: 1, trackers: [{ id: 5, med_name: 'Ibuprofen' }] }] as any;
  expect(medicationSearchItems(plans)[0].title).toBe('이부프로펜');
  // `translations` is shared by the whole module, so English has to be set again.
  translations.setLanguage('en');
});
