import germanLists from '@/i18n/gr/lists';
import { addListTexts } from '@/i18n/lists/listTexts';
import english from '@/i18n/en/texts';
import german from '@/i18n/gr/texts';
import translations, { addTexts, loadLanguage, type TextKey } from '@/i18n/translations';
import { displayName, nameKey } from '../catalogues/displayName';
import { builtInCategories } from '../catalogues/factors/builtIn';
import { factorGroup } from '../catalogues/factors/catalogue';
import { factorName } from '../catalogues/factors/names';
import { getChartKind } from '../charts/chartKinds';
import { findChartValues } from '../charts/chartValues';
import { logKindOf } from '../logKinds';
import { createEmptyRequest, logFromRequest } from '../logs/logs';
import type { Factor, LogEntry } from '../records/records';
import { freshCheckIn } from './checkIn';
import { checkInFromLog, withCheckIn } from './logs';

addListTexts('gr', germanLists);
addTexts('gr', german);
afterEach(() => translations.setLanguage('en'));

const time = '2026-05-20 08:00:00';
const log = {
  ...logFromRequest(createEmptyRequest({ stackId: 1, id: 1, time })),
  log_id: 1,
} as unknown as LogEntry;
const stool = 24;

const chooseFactor = (): Factor => factorGroup({ get: () => undefined }, stool).data[1];

const read = ({ factorsArray: [factor] = [] }: LogEntry) => {
  const { name, details } = logKindOf('factor').describe!(factor, log, {} as never)!;
  return [name, details![0].text];
};

test('shows a factor in the current language, whichever it was chosen in', () => {
  for (const language of ['gr', 'en']) {
    translations.setLanguage(language);
    const logged = withCheckIn(log, {
      ...freshCheckIn(new Date(time)),
      time,
      entries: { factor: [chooseFactor()] },
    });
    translations.setLanguage('en');
    expect(read(logged)).toEqual(['Blood', 'Stool']);
    translations.setLanguage('gr');
    expect(read(logged)).toEqual(['Blut', 'Stuhlgang']);
    // Opening and saving the log without a change leaves it as it was.
    expect(withCheckIn(logged, checkInFromLog(logged))).toEqual(logged);
  }
  // Factors that were logged in German are counted with the English ones.
  for (const language of ['gr', 'en']) {
    translations.setLanguage(language);
    expect(nameKey('Blut')).toBe(nameKey('Blood'));
  }
});

test('shows logged factors by the same names as in the list to choose from, also in charts', async () => {
  await loadLanguage('fr');
  translations.setLanguage('fr');
  for (const [id, , key] of builtInCategories.flatMap(({ factors }) => factors)) {
    const name = english[key];
    expect(factorName({ id, name })).toBe(translations[key]);
    const alike = Object.keys(english).filter((other) => english[other as TextKey] === name) as TextKey[];
    // Charts only know the names, and a symptom of the same name may have another translation.
    if (displayName(name) === name) expect(alike.map((other) => translations[other])).toContain(name);
  }
  translations.setLanguage('en');
});

const createFactor = (id: number, name: string) => ({ id, name, category_id: 1 }) as Factor;
const findInChart = (factorsArray: Factor[], units = {}) =>
  findChartValues({ ...log, factorsArray }, getChartKind(21), units as never);

test('tells a cloudy sky from cloudy urine in charts and summaries', () => {
  const factors = [createFactor(111, 'Cloudy'), createFactor(1088, 'Cloudy')];
  translations.setLanguage('gr');
  const [sky, urine] = findInChart(factors);
  expect([sky.name, urine.name]).toEqual(['Bewölkt (Wetter)', 'Trüb (Urin)']);
  expect(sky.key).not.toBe(urine.key);
  // The key also finds the colour.
  expect(nameKey(urine.key)).toBe(urine.key);
  const { describe, history } = logKindOf('factor');
  const items = factors.map((factor) => describe!(factor, log, {} as never)!);
  expect(history!.summary!(items, {} as never).map(({ name }) => name)).toEqual([sky.name, urine.name]);
  translations.setLanguage('en');
});

test('keeps a renamed factor as one line in charts', () => {
  const factors = [createFactor(5001, 'Stressful day'), createFactor(5001, 'Hard day')];
  const names = findInChart(factors, { factorNames: new Map([[5001, 'Hard day']]) }).map(({ key, name }) => [
    key,
    name,
  ]);
  expect(names).toEqual([
    ['hard day', 'Hard day'],
    ['hard day', 'Hard day'],
  ]);
});
