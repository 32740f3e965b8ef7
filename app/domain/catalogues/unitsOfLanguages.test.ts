/*
 * Checks that amounts and units read naturally in several languages, and that units typed in those
 * languages are stored in English. All tests work on one shared state, the current language in
 * `translations`: `speak` switches it, and the hook after each test puts it back. They cover both
 * directions, from a recorded unit to the shown one and from a typed unit to the stored one.
 */
import { languages } from '@/i18n/languages';
import { removeUnit } from '@/i18n/numbers';
import translations, { loadLanguage, loadRecordedLanguages } from '@/i18n/translations';
import { displayUnit, storedUnit } from '@/i18n/units';
import { amountText } from '../basics/doses';
import { pickerDistanceUnit_metric, pickerFluidUnit_metric, pickerUnit } from '../basics/sharedConstants';
import { convertValue } from './measurementUnits';
import { valueText } from './measurementValues';

/**
 * Loading alone leaves the current language as it is, so both steps are needed, in this order.
 */
const speak = async (code: string) => {
  await loadLanguage(code);
  translations.setLanguage(code);
};
beforeAll(loadRecordedLanguages);
// Runs after a failed test too, so that its language can't leak into the next one.
afterEach(() => translations.setLanguage('en'));

test.each([
  ['en', '1000 IU, 0.5 mcg, 2 g, 72.5 kg, 5.5 mmol/L, 60 bpm, 7 cells/µl, 36.6 °C'],
  ['gr', '1000 IE, 0,5 µg, 2 g, 72,5 kg, 5,5 mmol/L, 60 bpm, 7 Zellen/µl, 36,6 °C'],
  ['fr', '1000 UI, 0,5 µg, 2 g, 72,5 kg, 5,5 mmol/L, 60 bpm, 7 cellules/µl, 36,6 °C'],
  ['sp', '1000 UI, 0,5 mcg, 2 g, 72,5 kg, 5,5 mmol/L, 60 lpm, 7 células/µl, 36,6 °C'],
  ['rs', '1000 МЕ, 0,5 мкг, 2 г, 72,5 кг, 5,5 ммоль/л, 60 уд/мин, 7 клеток/мкл, 36,6 °C'],
  ['hn', '1000 IU, 0.5 mcg, 2 g, 72.5 kg, 5.5 mmol/L, 60 bpm, 7 कोशिकाएँ/µL, 36.6 °C'],
  ['ch', '1000 国际单位, 0.5 微克, 2 g, 72.5 kg, 5.5 mmol/L, 60 次/分, 7 个/µl, 36.6 °C'],
  ['dn', '1000 IE, 0,5 mikrogram, 2 g, 72,5 kg, 5,5 mmol/L, 60 bpm, 7 celler/µl, 36,6 °C'],
])('in %s, shows amounts as %s', async (code, text) => {
  await speak(code);
  // The amounts come as numbers and as typed text. The decimal comma of "0,5" must turn into a
  // point in English.
  const doses = [amountText(1000, 'iu'), amountText('0,5', 'mcg'), amountText(2, 'g')];
  // Units that were recorded in German are translated, too.
  const measured = [
    ...[valueText('72.5', 'kg'), valueText('5.5', 'mmol/L'), valueText('60', 'bpm')],
    ...[valueText('7', 'Zellen/µl'), valueText('36.6', 'Celcius')],
  ];
  expect([...doses, ...measured].join(', ')).toBe(text);
});

test('stores a translated unit in English, and shows it as it was typed', async () => {
  const units = [...pickerUnit, ...pickerFluidUnit_metric, ...pickerDistanceUnit_metric, 'mg/dL', 'Yes/No'];
  for (const { code } of languages) {
    await speak(code);
    for (const unit of units) {
      // The round trip compares shown texts, not stored ones, because the stored spelling may
      // differ from the list: "мг/дл" is stored as "mg/dl", while the list has "mg/dL".
      const shown = displayUnit(unit);
      // The language code is on both sides only so that a failure names it.
      expect([code, displayUnit(storedUnit(shown))]).toEqual([code, shown]);
    }
    // Latin letters and unknown words stay.
    expect(['kg', 'Löffel'].map(storedUnit)).toEqual(['kg', 'Löffel']);
  }
  await speak('rs');
  expect(['мг/дл', 'кг', 'мкг/л', 'Да/Нет'].map(storedUnit)).toEqual(['mg/dl', 'kg', 'mcg/l', 'Yes/No']);
});

test('reads a number with its unit in any alphabet, and converts it', async () => {
  await speak('rs');
  // The unit may be in Cyrillic, in Latin letters or absent. The number keeps its comma, since
  // only the unit is removed here.
  expect(['2,5 мг', '2,5 mg', '2,5'].map((typed) => removeUnit(typed, 'mg').trim())).toEqual(
    Array(3).fill('2,5'),
  );
  // 70 / 0.45359237 is 154.32, and pounds have one decimal.
  const pounds = convertValue({ name: 'backend_weight', value: '70', unit: 'кг' }, { weight: 'kg' }, 'lbs');
  expect(pounds).toMatchObject({ value: '154.3', unit: 'lbs' });
});
