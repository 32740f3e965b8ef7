import translations, { loadLanguage } from '@/i18n/translations';
import { doseOf, formatDose } from '../basics/doses';
import type { CatalogueMedication } from '../records/catalogueRecords';
import { createPlanMedication } from './createPlanMedication';
import { createSearchIndex, findSuggestions } from './typeahead';

const catalogue: CatalogueMedication[] = [
  { id: 1, name: 'Salbutamol', dose_form: 8, dose_q1: '1 inhalation' },
  { id: 2, name: 'Insulin glargine', dose_form: 3, dose_q1: '1 injection' },
  { id: 3, name: 'Vitamin D', dose_form: 7, dose_q1: '1000 IU' },
  { id: 4, name: 'Amoxicillin', dose_form: 1, dose_q1: '500 mg' },
];

test.each([
  ['gr', 'Salbutamol 2 Hübe', 'Salbutamol: 2 inhalation'],
  ['dn', 'Salbutamol 2 pust', 'Salbutamol: 2 inhalation'],
  ['fr', 'Insuline glargine 12 unités', 'Insulin glargine: 12 Unit(s)'],
  ['rs', 'Витамин D 2000 МЕ', 'Vitamin D: 2000 IU'],
  ['pr', 'Vitamina D 4 gotas', 'Vitamin D: 4 drop(s)'],
  ['gr', 'Vitamin D3 Tropfen', 'new: 1 drop(s)'],
  ['gr', 'Novalgin 20 Trpf.', 'new: 20 drop(s)'],
  ['it', 'Tachipirina 500 mg 2 cpr', 'new: 2 pill(s)'],
  ['jp', 'カロナール ２錠', 'new: 2 pill(s)'],
  ['en', 'Advil 200 mg 1½ tablets', 'new: 1.5 pill(s)'],
  ['en', 'Vitamin B 12 drops', 'new: 1 drop(s)'],
  ['en', 'Insulin glargine 100 units/ml 12 units', 'Insulin glargine: 12 Unit(s)'],
  ['en', 'Amoxicillin 400 mg/5 ml 7 ml', 'Amoxicillin: 7 ml'],
  // Without a dose, the usual one of capsules would be wrong.
  ['en', 'Amoxicillin 400 mg/5 ml 100 ml', 'new: 1 pill(s)'],
])('in %s, takes the dose from “%s”: %s', async (language, text, dose) => {
  await loadLanguage(language);
  translations.setLanguage(language);
  const [found] = findSuggestions(createSearchIndex(catalogue, 'Supplement'), text, 'Supplement');
  const item = createPlanMedication(found ? { ...found, typedText: text } : { id: 0, name: text });
  expect(`${found?.name ?? 'new'}: ${formatDose(doseOf(item))}`).toBe(dose);
  translations.setLanguage('en');
});
