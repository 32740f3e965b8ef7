import { englishCondition } from '@/i18n/lists/conditions';
import translations, { loadLanguage } from '@/i18n/translations';
import { createSafeItemFilter, findInteraction } from './contraindications';

const idOf = (name: string) => englishCondition().find(({ condition }) => condition.includes(name))!.id;

test.each([
  ['Gestational diabetes', 'Ibuprofen', 'Paracetamol'],
  ['Stomach ulcer', 'Diclofenac', 'Paracetamol'],
  ['Stroke', 'Ibuprofen', 'Paracetamol'],
  ['Multiple myeloma', 'Ibuprofen', 'Paracetamol'],
  ['Medication overuse', 'Paracetamol', 'Magnesium'],
  ['Iron overload', 'Iron', 'Folic acid'],
  ['Kidney failure', 'Magnesium', 'Vitamin D'],
  ['Atrial fibrillation', 'Omega-3', 'Magnesium'],
  ['Heart failure', 'Omega-3', 'Magnesium'],
  ['Chronic constipation', 'Loperamide', 'Psyllium'],
  ['Gestational diabetes', 'Red wine', 'Chamomile tea'],
  ['Gestational diabetes', 'Fruit juice', 'Sparkling water'],
  ['Asthma', 'Ibuprofen', 'Paracetamol'],
  ['Epilepsy', 'Warm bath', 'Walking'],
])("for %s, doesn't suggest %s, but %s", (condition, harmful, harmless) => {
  const isSafe = createSafeItemFilter([9], [idOf(condition)]);
  expect([harmless, harmful].filter(isSafe)).toEqual([harmless]);
});

test('suggests everything for insomnia, but not with a blood thinner', () => {
  const all = ['Red wine', 'Ibuprofen', 'Cranberry'];
  expect(all.filter(createSafeItemFilter([9], [idOf('Insomnia')]))).toEqual(all);
  for (const name of ['Warfarin', 'Phenprocoumon'])
    expect(all.filter(createSafeItemFilter([5], [], [name]))).toEqual(['Red wine']);
});

test.each([
  ['Naproxen', 'Ibuprofen', 'Paracetamol'],
  ['Lisinopril', 'Ibuprofen', 'Paracetamol'],
  ['Edoxaban', 'Ibuprofen', 'Paracetamol'],
  ['Hydrocodone and acetaminophen', 'Paracetamol', 'Magnesium'],
])("with %s, doesn't suggest %s, but %s", (taken, harmful, harmless) => {
  expect([harmless, harmful].filter(createSafeItemFilter([5], [], [taken]))).toEqual([harmless]);
});

test("doesn't suggest ibuprofen with aspirin, in any language", async () => {
  for (const language of ['en', 'gr']) {
    await loadLanguage(language);
    translations.setLanguage(language);
    const isSafe = createSafeItemFilter([5], [], ['Acetylsalicylic acid']);
    expect(['Ibuprofen', 'Paracetamol'].filter(isSafe)).toEqual(['Paracetamol']);
  }
  translations.setLanguage('en');
});

test.each([
  ['Warfarin', 'Acetylsalicylic acid', 'bleeding'],
  ['Paracetamol and codeine', 'Oxycodone and acetaminophen', 'same ingredient'],
  ['Warfarin', 'Paracetamol', undefined],
])('knows whether %s and %s may be taken together', (a, b, reason) => {
  expect([findInteraction(a, b), findInteraction(b, a)]).toEqual([reason, reason]);
});
