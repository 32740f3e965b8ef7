/*
 * Checks how typed text such as "Advil 200 mg 2 tablets" is split into a name and a dose, in many
 * languages. The first test takes the whole path: the text finds a medication of the small
 * catalogue, a plan medication is made from it, and its dose is compared. The second calls
 * `splitTypedName` alone, without a catalogue. The third writes amounts as the app does and reads
 * them back with `findTypedDose`. The tests share one `translations` object, so each sets the
 * language before it reads anything and returns to English at its end.
 */
import { languages } from '@/i18n/languages';
import translations, { loadLanguage } from '@/i18n/translations';
import { amountText, doseOf, doseUnitCode, formatDose } from '../basics/doses';
import type { CatalogueMedication } from '../records/catalogueRecords';
import { createPlanMedication } from './createPlanMedication';
import { findTypedDose, splitTypedName } from './findStrength';
import { createSearchIndex, findSuggestions } from './typeahead';

/**
 * The usual doses differ in unit because the same typed number means different things beside them.
 * Salbutamol is counted in inhalations, so "2 Salbutamol" is 2 inhalations and not 2 pills.
 * Insulin has "1 injection", so 300 units are taken for the package, and the usual dose stays.
 * Changing a `dose_q1` here can change the expected dose of several rows below.
 */
const catalogue: CatalogueMedication[] = [
  { id: 1, name: 'Salbutamol', dose_form: 8, dose_q1: '1 inhalation' },
  { id: 2, name: 'Insulin glargine', dose_form: 3, dose_q1: '1 injection' },
  { id: 3, name: 'Vitamin D', dose_form: 7, dose_q1: '1000 IU' },
  { id: 4, name: 'Amoxicillin', dose_form: 1, dose_q1: '500 mg' },
  { id: 5, name: 'Alendronic acid', dose_form: 2, dose_q1: '70 mg' },
  { id: 6, name: 'Colchicine', dose_form: 2, dose_q1: '0.5 mg' },
  { id: 7, name: 'Diclofenac gel', dose_form: 14, dose_q1: '1 ointment' },
];

// Each row has the language, the typed text, and the found name with its dose, or "new" if nothing
// is found. For "Amoxicillin 4 x 250 mg", 4 pieces of 250 mg each add up to 1000 mg. In
// "Amoxicillin 250 mg 2", the sum of 500 mg equals the usual dose, so it counts as clear. In
// "Amoxicillin 250 mg 30", 30 is not below the limit of 10 tablets, so only the strength remains:
// 250 mg.
test.each([
  ['gr', 'Salbutamol 2 Hübe', 'Salbutamol: 2 inhalation'],
  ['gr', 'Salbutamol 100 µg 2 Sprühstöße', 'Salbutamol: 2 inhalation'],
  ['gr', 'Vitamin D 20.000 I.E.', 'Vitamin D: 20000 IU'],
  ['en', 'Vitamin D ۱٬۲۰۰ IU', 'Vitamin D: 1200 IU'],
  ['dn', 'Salbutamol 2 pust', 'Salbutamol: 2 inhalation'],
  ['fr', 'Insuline glargine 12 unités', 'Insulin glargine: 12 Unit(s)'],
  ['rs', 'Витамин D 2000 МЕ', 'Vitamin D: 2000 IU'],
  ['pr', 'Vitamina D 4 gotas', 'Vitamin D: 4 drop(s)'],
  ['gr', 'Vitamin D3 Tropfen', 'new: 1 drop(s)'],
  ['gr', 'Novalgin 20 Trpf.', 'new: 20 drop(s)'],
  // "Goutte" is also gout.
  ['fr', 'Gouttes bébé 5 gouttes', 'new: 5 drop(s)'],
  ['it', 'Tachipirina 500 mg 2 cpr', 'new: 2 pill(s)'],
  ['jp', 'カロナール ２錠', 'new: 2 pill(s)'],
  ['en', 'Advil 200 mg 1½ tablets', 'new: 1.5 pill(s)'],
  ['en', 'Vitamin B 12 drops', 'new: 1 drop(s)'],
  ['en', 'Insulin glargine 100 units/ml 12 units', 'Insulin glargine: 12 Unit(s)'],
  ['en', 'Amoxicillin 400 mg/5 ml 7 ml', 'Amoxicillin: 7 ml'],
  ['en', 'Amoxicillin 400 mg per 5 ml, 7 ml', 'Amoxicillin: 7 ml'],
  ['en', 'Amoxicillin 500 mg 2 capsules', 'Amoxicillin: 1000 mg'],
  ['en', 'Amoxicillin 250 mg 1 capsule', 'Amoxicillin: 250 mg'],
  ['en', 'Amoxicillin 4 x 250 mg', 'Amoxicillin: 1000 mg'],
  ['en', 'Amoxicillin 2x50 mg', 'Amoxicillin: 100 mg'],
  ['en', '2 tablets of Amoxicillin 250 mg', 'Amoxicillin: 500 mg'],
  // One capsule may have 250 or 1000 mg.
  ['en', 'Amoxicillin 1,000 mg 4 capsules', 'Amoxicillin: 4 pill(s)'],
  ['en', 'Amoxicillin ½ tablet', 'Amoxicillin: 0.5 pill(s)'],
  ['en', 'Amoxicillin .5 tablet', 'Amoxicillin: 0.5 pill(s)'],
  ['gr', 'Amoxicillin 1000 mg 1/2', 'Amoxicillin: 500 mg'],
  ['gr', 'eine halbe Amoxicillin', 'Amoxicillin: 0.5 pill(s)'],
  ['sp', 'un cuarto de pastilla de Amoxicillin', 'Amoxicillin: 0.25 pill(s)'],
  ['fr', 'Amoxicillin 1 comprimé et demi', 'Amoxicillin: 1.5 pill(s)'],
  ['fr', 'Amoxicillin 1 gélule ½', 'Amoxicillin: 1.5 pill(s)'],
  ['gr', 'ein Hub Salbutamol', 'Salbutamol: 1 inhalation'],
  ['rs', 'Amoxicillin одну таблетку', 'Amoxicillin: 1 pill(s)'],
  ['en', 'Amoxicillin 500 mg,2 capsules', 'Amoxicillin: 1000 mg'],
  ['en', 'Amoxicillin 250 mg 2', 'Amoxicillin: 500 mg'],
  ['en', 'Amoxicillin 250 mg 30', 'Amoxicillin: 250 mg'],
  ['en', 'Vitamin D 25 micrograms', 'Vitamin D: 25 mcg'],
  ['en', '2 mcg Vitamin D', 'Vitamin D: 2 mcg'],
  // One tablet a week is taken, and a package has four.
  ['en', 'Alendronic acid 70 mg 4 tablets', 'Alendronic acid: 70 mg'],
  ['en', '2 Salbutamol', 'Salbutamol: 2 inhalation'],
  ['en', 'Salbutamol 2.5 mg/3 ml 3 ml', 'Salbutamol: 3 ml'],
  ['en', 'Insulin glargine 300 units', 'Insulin glargine: 1 injection'],
  ['en', 'Diclofenac gel 100 g', 'Diclofenac gel: 1 ointment'],
  // An unclear number of capsules is asked for: none of these is 250 mg.
  ['en', 'Amoxicillin 250 mg 2 to 3 capsules', 'Amoxicillin: 1 pill(s)'],
  ['en', 'Amoxicillin half 250 mg', 'Amoxicillin: 1 pill(s)'],
  ['en', 'Amoxicillin 250 mg + 500 mg', 'Amoxicillin: 1 pill(s)'],
  ['en', 'Amoxicillin 5 hundred mg', 'Amoxicillin: 1 pill(s)'],
  // Without a dose, the usual one of capsules would be wrong.
  ['en', 'Amoxicillin 400 mg/5 ml 100 ml', 'new: 1 pill(s)'],
])('in %s, takes the dose from “%s”: %s', async (language, text, dose) => {
  // The functions below take no language as an argument, so it has to be loaded and set before the
  // index is built and the text is read.
  await loadLanguage(language);
  translations.setLanguage(language);
  // Only the first suggestion counts. If the list is empty, `found` is undefined and the row
  // expects "new".
  const [found] = findSuggestions(createSearchIndex(catalogue, 'Supplement'), text, 'Supplement');
  // A found medication gets the whole text, because its dose can only be judged beside the usual
  // one. A new one has no usual dose, so `splitTypedName` has already separated it: "Novalgin 20
  // Trpf." gives the name "Novalgin" and the dose "20 drop(s)".
  const item = createPlanMedication(
    found ? { ...found, typedText: text } : { id: 0, ...splitTypedName(text) },
  );
  // Name and dose are compared as one string, so the right dose on the wrong medication fails,
  // too. The units are the English ones of records in every language: "2 Hübe" becomes "2
  // inhalation".
  expect(`${found?.name ?? 'new'}: ${formatDose(doseOf(item))}`).toBe(dose);
  translations.setLanguage('en');
});

// The last two columns are the remaining name and the dose; undefined means that the whole text
// stays the name. Many rows sit close to a limit. "Doliprane 1000 mg 8 comprimés" would be 8000
// mg, above the 5000 mg for one dose, so it is a package. "Infant drops 1.25 ml" is a dose, but
// "Tear drops 10 ml" is a bottle, as it exceeds 2 ml. "Fiasp 100 units" stays because exactly 100
// is read as a concentration, whereas 225 units of Follitropin are taken.
test.each([
  ['en', 'Follitropin 225 units', 'Follitropin', '225 Unit(s)'],
  ['en', '2 puffs of Clenil 100 mcg', 'Clenil 100 mcg', '2 inhalation'],
  ['en', 'Oramorph 10 mg/5 ml, 2.5 ml', 'Oramorph 10 mg/5 ml', '2.5 ml'],
  ['en', 'Advil (200 mg, 2 tablets)', 'Advil (200 mg)', '2 pill(s)'],
  ['en', 'Advil 4 tablets of 200 mg', 'Advil 200 mg', '4 pill(s)'],
  ['en', 'Advil 5 mg 2 tablets', 'Advil 5 mg', '2 pill(s)'],
  ['en', 'Advil 2x200 mg', 'Advil 200 mg', '2 pill(s)'],
  ['en', '2 Advil 200 mg', 'Advil 200 mg', '2 pill(s)'],
  ['en', '2 ASA 81', 'ASA 81', '2 pill(s)'],
  ['en', 'Klor-Con 20 mEq 2 tablets', 'Klor-Con 20 mEq', '2 pill(s)'],
  ['en', 'Advil 200 mg 2 caplets', 'Advil 200 mg', '2 pill(s)'],
  ['en', 'Infant drops 1.25 ml', 'Infant drops', '1.25 ml'],
  ['en', 'Advil 200 mg half a tablet', 'Advil 200 mg', '0.5 pill(s)'],
  ['en', 'Advil 200 mg half', 'Advil 200 mg', '0.5 pill(s)'],
  ['en', 'Advil 200 mg 2', 'Advil 200 mg', '2 pill(s)'],
  ['kr', '타이레놀 두 알', '타이레놀', '2 pill(s)'],
  ['gr', 'Nurofen 100 mg / 5 ml 7,5 ml', 'Nurofen 100 mg / 5 ml', '7.5 ml'],
  ['gr', '½ Tablette Hustenlöser 20 mg', 'Hustenlöser 20 mg', '0.5 pill(s)'],
  ['fr', '2 comprimés d’Advil 200 mg', 'Advil 200 mg', '2 pill(s)'],
  ['rs', 'Нурофен 2 таблетки по утрам', 'Нурофен по утрам', '2 pill(s)'],
  ['fr', 'Toplexil 1 cuillère à soupe', 'Toplexil', '1 tbsp'],
  ['rs', 'Микстура 2 ст.л.', 'Микстура', '2 tbsp'],
  ['jp', 'カロナール200 ２錠', 'カロナール200', '2 pill(s)'],
  ['jp', 'カロナール半錠', 'カロナール', '0.5 pill(s)'],
  ['ch', '布洛芬半片', '布洛芬', '0.5 pill(s)'],
  ['ch', '布洛芬两片', '布洛芬', '2 pill(s)'],
  ['hn', 'क्रोसिन डेढ़ गोली', 'क्रोसिन', '1.5 pill(s)'],
  ['hn', 'बेनाड्रिल ५ एमएल', 'बेनाड्रिल', '5 ml'],
  // The strength, the size of the package, and what may be taken several times a day stay in the name.
  ['en', 'Advil 200 mg', 'Advil 200 mg', undefined],
  ['en', 'Tylenol 3', 'Tylenol 3', undefined],
  ['en', '0.5 mcg Alfacalcidol', '0.5 mcg Alfacalcidol', undefined],
  ['en', 'Advil 200 mg 30 tablets', 'Advil 200 mg 30 tablets', undefined],
  ['en', 'Fosamax 70 mg 4 tablets', 'Fosamax 70 mg 4 tablets', undefined],
  ['fr', 'Doliprane 1000 mg 8 comprimés', 'Doliprane 1000 mg 8 comprimés', undefined],
  ['en', 'Fiasp 100 units', 'Fiasp 100 units', undefined],
  ['gr', 'Fiasp 100 E/ml 3 ml', 'Fiasp 100 E/ml 3 ml', undefined],
  ['en', 'Mixtard 40 IU/ml 10 ml', 'Mixtard 40 IU/ml 10 ml', undefined],
  ['en', 'Drisdol 50,000 IU 4 capsules', 'Drisdol 50,000 IU 4 capsules', undefined],
  ['en', 'Vigantol 1,000 IU', 'Vigantol 1,000 IU', undefined],
  ['en', 'Cough syrup 100 ml', 'Cough syrup 100 ml', undefined],
  ['en', 'Tear drops 10 ml', 'Tear drops 10 ml', undefined],
  ['en', 'Advil 1 to 2 tablets', 'Advil 1 to 2 tablets', undefined],
  ['en', 'Advil 1-2 tablets, max 8 tablets', 'Advil 1-2 tablets, max 8 tablets', undefined],
  ['en', 'Advil 200 mg at 8', 'Advil 200 mg at 8', undefined],
  ['en', 'Coumadin 7 1/2', 'Coumadin 7 1/2', undefined],
  ['en', 'Fiasp 5+2 units', 'Fiasp 5+2 units', undefined],
  ['en', 'Advil one and a half tablets', 'Advil', '1.5 pill(s)'],
  ['en', 'Fiasp twenty one units', 'Fiasp twenty one units', undefined],
  ['en', 'Fiasp sixty two units', 'Fiasp sixty two units', undefined],
  ['en', 'Fiasp zero point five units', 'Fiasp zero point five units', undefined],
  ['en', 'Advil 3 tablets/day', 'Advil 3 tablets/day', undefined],
  ['jp', 'カロナール 1日3錠', 'カロナール 1日3錠', undefined],
  ['jp', 'カロナール 1回1～2錠', 'カロナール 1回1～2錠', undefined],
  ['jp', 'カロナール 2、3錠', 'カロナール 2、3錠', undefined],
  ['jp', 'カロナール2、3錠', 'カロナール2、3錠', undefined],
  ['jp', 'カロナール1または2錠', 'カロナール1または2錠', undefined],
  ['jp', 'カロナール1日3錠', 'カロナール1日3錠', undefined],
  ['jp', 'カロナール1錠と半錠', 'カロナール1錠と半錠', undefined],
  ['ch', '布洛芬一两片', '布洛芬一两片', undefined],
  ['ch', '布洛芬一到两片', '布洛芬一到两片', undefined],
  ['ch', '布洛芬一片或两片', '布洛芬一片或两片', undefined],
  // 2 or 2½, and 3½ tablets
  ['hn', 'क्रोसिन दो ढाई गोली', 'क्रोसिन दो ढाई गोली', undefined],
  ['hn', 'क्रोसिन साढ़े तीन गोली', 'क्रोसिन साढ़े तीन गोली', undefined],
  // A herb: not seven tablets.
  ['ch', '三七片', '三七片', undefined],
  ['ch', '芬必得 每次1-2片', '芬必得 每次1-2片', undefined],
  ['en', 'Immunity two capsules', 'Immunity', '2 pill(s)'],
  ['en', 'Advil one tablet or two', 'Advil one tablet or two', undefined],
  ['en', 'Advil 3 x 1 tablet', 'Advil 3 x 1 tablet', undefined],
  ['en', 'Omega 3 capsules', 'Omega 3 capsules', undefined],
  ['en', 'Vitamin B 6 tablets', 'Vitamin B 6 tablets', undefined],
  ['gr', 'Dolormin 3 x 400 mg', 'Dolormin 3 x 400 mg', undefined],
])('in %s, names the medication of “%s” %s, with a dose of %s', async (language, text, name, typedText) => {
  await loadLanguage(language);
  translations.setLanguage(language);
  // `toEqual` ignores properties that are undefined, so a result with only a name matches the rows
  // without a dose. The name is also tidied where the dose was cut out: "Advil (200 mg, 2
  // tablets)" loses the comma and the space before the bracket.
  expect(splitTypedName(text)).toEqual({ name, typedText });
  translations.setLanguage('en');
});

// No usual dose is passed, so nothing can be rejected as the content of a package, and the unit
// isn't replaced by a similar one.
test('reads an amount as the app writes it, in every language', async () => {
  // An amount of 2 is small enough to be taken at once in the units that are counted or measured.
  // For mg and mcg it comes back as the strength instead, which is the dose when nothing else is
  // taken.
  const units = [
    'mg',
    'mcg',
    'ml',
    'pill(s)',
    'Unit(s)',
    'drop(s)',
    'tsp',
    'patch(es)',
    'spray(s)',
    'inhalation',
  ];
  // 1.5 adds a number that isn't whole, which languages may write differently.
  const doses = [...units.map((unit) => ({ amount: 2, unit })), { amount: 1.5, unit: 'pill(s)' }];
  for (const { code } of languages) {
    await loadLanguage(code);
    translations.setLanguage(code);
    // 20,000 IU is tested apart from the others: at 1000 or more, units are no longer an amount
    // taken at once, so this one is read as a strength. It also has a thousands separator in many
    // languages.
    for (const { amount, unit } of [...doses, { amount: 20_000, unit: 'IU' }]) {
      // The text is part of the compared pair so that a failure shows what the language wrote. The
      // made-up name puts a word before the amount, as in typed text.
      const text = amountText(amount, unit);
      // Japanese and Korean have some units before the number.
      if (/^\d/.test(text))
        expect([text, findTypedDose(`Hustol ${text}`)]).toEqual([text, { amount, unit: doseUnitCode(unit) }]);
    }
  }
  translations.setLanguage('en');
});
