import { languages } from '../languages';
import germanLists from '../gr/lists';
import { addListTexts } from './listTexts';
import {
  englishMeasurement,
  germanMeasurement,
  isSaidInWords,
  isYesOrNo,
  italianMeasurement,
  loadTranslatedData,
  measurementList,
  picturedMeasurements,
} from './measurements';

addListTexts('gr', germanLists);

// prettier-ignore
const units = [
  'mg/dL', '%', 'Yes/No', '/10', 'scale', 'mg/dl', 'mmol/L', 'mmhg', 'breaths/min', 'ml', 'cm', 'kcal', 'ug/l',
  'INR value', 'm', 'L/min', 'bpm', 'ms', 'RPM', 'Celcius', 'Fahrenheit', 'U/l', 'g/dl', 'IU/ml', 'cal', 'T-score',
  'cells/\u00b5L', 'mL/min', 'mmol/mol', '\u00b5g/ml', 'Range', 'mU/l', 'ng/l', '\u00b5mol/l', 'Unit(s)',
  '\u00b5g/l', 'kg',
];
const own = (rows: readonly { name: string }[]) => new Set(rows.map((row) => row.name.toLowerCase())).size;

test('the English list has 74 measurements, 71 of them with a unit, each with an emoji of one code point', () => {
  const english = englishMeasurement();
  expect(own(english)).toBe(74);
  expect(english.filter((row) => row.unit)).toHaveLength(71);
  expect(new Set(english.flatMap((row) => row.unit ?? []))).toEqual(new Set(units));
  for (const row of english) expect(row.icon_unicode).toMatch(/^[0-9A-F]{4,5}$/);
});

test('every translated measurement stands where its English one does, with a unit where that has one', () => {
  const english = englishMeasurement();
  const translated = languages.filter(({ code }) => measurementList(code) !== english);
  expect(translated).not.toHaveLength(0);
  for (const { code } of translated) {
    const list = measurementList(code);
    expect(own(list)).toBe(65);
    const named = english.map(({ name }) => loadTranslatedData({ name }, code));
    const counterparts = named.filter((row) => list.some(({ name }) => name === row.name));
    expect(counterparts.map((row) => row.name)).toEqual(list.map((row) => row.name));
    english.forEach((row, place) => expect([row.name, !!named[place].unit]).toEqual([row.name, !!row.unit]));
  }
});

test('what is answered with yes or no, or in words, is known in every language, whichever the person reads', () => {
  for (const { code } of languages) {
    const unitOf = (name: string) => loadTranslatedData({ name }, code).unit;
    expect([unitOf('Ovulation Test'), unitOf('Swollen Ankles')].map(isYesOrNo)).toEqual([true, true]);
    const unlike = measurementList(code).filter(({ name, unit }) => isSaidInWords(name) !== !unit);
    expect(unlike).toEqual([]);
  }
});

test('translated measurements have the emoji of their English ones', () => {
  const german = picturedMeasurements('gr');
  expect(german.find(({ name }) => name === 'Herzfrequenz')?.icon_unicode).toBe('1F493');
  expect(german.filter(({ icon_unicode }) => !icon_unicode)).toEqual([]);
});

test.each([
  ['gr', 'Blood Glucose', 'Blutzucker', 'mg/dL'],
  ['gr', 'Vitamin D', 'Vitamin D', 'µg/l'],
  ['gr', 'White Blood Cells', 'Leukozyten', 'cells/µL'],
  ['gr', 'Urine Protein', 'Eiweiß im Urin', ''],
  ['gr', 'Weight', 'Weight', 'kg'],
  ['gr', 'Tail length', 'Tail length', ''],
  ['en', 'Blood Glucose', 'Blood Glucose', 'mg/dL'],
  ['xx', 'Blood Glucose', 'Blood Glucose', 'mg/dL'],
])('under %s a suggested "%s" is offered as "%s" in "%s"', (code, suggested, name, unit) => {
  const suggestion = { name: suggested, icon_unicode: '1F9EA', icon_type: 1 };
  expect(loadTranslatedData(suggestion, code)).toEqual({ name, unit, icon_unicode: '1F9EA', icon_type: 1 });
});

test('a language whose rows have not come yet shows the English ones', () => {
  expect(italianMeasurement()).toBe(englishMeasurement());
  expect(germanMeasurement()).not.toBe(englishMeasurement());
  expect(loadTranslatedData({ name: 'Vitamin D' }, 'it')).toMatchObject({ name: 'Vitamin D', unit: 'µg/l' });
});
