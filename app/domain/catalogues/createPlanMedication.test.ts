import translations, { loadLanguage } from '@/i18n/translations';
import { amountText, doseOf, doseUnit } from '../basics/doses';
import type { CatalogueMedication } from '../records/catalogueRecords';
import { createPlanMedication, usualDoseIn } from './createPlanMedication';

const row = (fields: Partial<CatalogueMedication>): CatalogueMedication => ({
  id: 7,
  name: 'Zinc',
  ...fields,
});

test.each<[Partial<CatalogueMedication>, string]>([
  [{ dose_q1: '500 mg', pill_dose: '20mg' }, '500 mg'],
  [{ dose_q1: null, pill_dose: '2.5 mg' }, '2.5 mg'],
  [{ pill_dose: '0.125mg' }, '0.125 mg'],
  [{ pill_dose: '100 µg' }, '100 mcg'],
  [{ pill_dose: '100μg' }, '100 mcg'],
  [{ dose_q1: '1000 iu' }, '1000 IU'],
  [{ dose_q1: '2 spray(s)' }, '2 spray(s)'],
  [{ dose_q1: '1 injection' }, '1 injection'],
  // Anything but a plain amount is ignored.
  [{ pill_dose: '20mg/5ml' }, 'unknown'],
  [{ pill_dose: '100mg/25mg' }, 'unknown'],
  [{ dose_q1: '1,000 IU' }, 'unknown'],
  [{ dose_q1: '5 mmol' }, 'unknown'],
  [{ dose_q1: 500 }, 'unknown'],
  [{ dose_q1: '0 mg' }, 'unknown'],
  [{}, 'unknown'],
])('reads the usual dose of %j as %s', (fields, dose) => {
  const { amount, unit } = usualDoseIn(row(fields)) ?? {};
  expect(amount ? `${amount} ${doseUnit(unit)}` : 'unknown').toBe(dose);
});

test.each([
  ['500 mg', 2, '1 tablet'],
  ['1000 iu', 7, '1 drop'],
  ['15 ml', 4, '1 dose'],
  ['13 g', 18, '1 dose'],
  ['0.25 mg', 3, '1 dose'],
  ['1 injection', 3, '1 injection'],
  ['2 spray(s)', 11, '2 sprays'],
])(
  'plans no strength that only the catalogue has: for %s in form %s, one dose is %s',
  (dose_q1, dose_form, text) => {
    const { dose, unit } = doseOf(createPlanMedication(row({ dose_q1, dose_form })));
    expect(amountText(dose, unit, dose_form)).toBe(text);
  },
);

test('keeps drugs and supplements apart, and gives a typed name no id', () => {
  const identity = (kind?: CatalogueMedication['kind']) => {
    const { med_id, med_name, el_id, ele_name } = createPlanMedication(row({ kind }));
    return [med_id, med_name, el_id, ele_name];
  };
  expect(identity('drug')).toEqual([7, 'Zinc', undefined, null]);
  expect(identity('supplement')).toEqual([undefined, undefined, 7, 'Zinc']);
  expect(identity()).toEqual([undefined, undefined, undefined, 'Zinc']);
});

test('takes the form and the colour from the catalogue', () => {
  const look = (fields: Partial<CatalogueMedication>) => {
    const { dose_form, dose_color } = createPlanMedication(row(fields));
    return [dose_form, dose_color];
  };
  expect(look({ dose_form: '2', pill_color: 'Pale Yellow' })).toEqual([2, '#F6CE3C']);
  expect(look({ dose_color: '#D64545', pill_color: 'Yellow' })).toEqual([0, '#D64545']);
  expect(look({})).toEqual([0, '#1F9AFF']);
  // "7 ml" isn't the catalogue's capsule.
  expect(look({ dose_form: 1, typedText: 'amoxicillin 7 ml' })).toEqual([0, '#1F9AFF']);
});

test.each([
  ['en', 'Eye drops', '1 drop'],
  ['en', 'Fluticasone nasal spray', '1 spray'],
  ['en', 'Cough syrup', '1 dose'],
  ['en', 'B12 injection', '1 dose'],
  ['en', 'Amoxicillin 400 mg/5 ml', '1 dose'],
  ['en', 'Rescue inhaler', '1 inhalation'],
  ['en', 'Itch cream', '1 application'],
  ['en', 'Grandma’s tea', '1 pill'],
  ['gr', 'Augentropfen', '1 Tropfen'],
  ['fr', 'Gouttes pour les yeux', '1 goutte'],
])('in %s, counts one dose of “%s” as %s', async (language, name, dose) => {
  await loadLanguage(language);
  translations.setLanguage(language);
  const item = createPlanMedication({ id: 0, name });
  const typed = doseOf(item);
  expect(amountText(typed.dose, typed.unit, item.dose_form)).toBe(dose);
  translations.setLanguage('en');
});
