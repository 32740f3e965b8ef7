import germanLists from '@/i18n/gr/lists';
import { addListTexts } from '@/i18n/lists/listTexts';
import english from '@/i18n/en/texts';
import german from '@/i18n/gr/texts';
import translations, { addTexts, loadLanguage, type TextKey } from '@/i18n/translations';
import { displayName, nameKey } from '../catalogues/displayName';
import { builtInCategories } from '../catalogues/factors/builtIn';
import { factorGroup } from '../catalogues/factors/catalogue';
import { factorName } from '../catalogues/factors/names';
import { chartKind } from '../charts/chartKinds';
import { readingsIn } from '../charts/readings';
import { logKindOf } from '../logKinds';
import { createEmptyRequest, logFromRequest } from '../logs/logs';
import type { Factor, LogEntry } from '../records/records';
import { freshCheckIn } from './checkIn';
import { checkInFrom, withContent } from './logs';

addListTexts('gr', germanLists);
addTexts('gr', german);
afterEach(() => translations.setLanguage('en'));

const time = '2026-05-20 08:00:00';
const log = {
  ...logFromRequest(createEmptyRequest({ stackId: 1, id: 1, time })),
  log_id: 1,
} as unknown as LogEntry;
const stool = 24;

const chosen = (): Factor => factorGroup({ get: () => undefined }, stool).data[1];

const read = ({ factorsArray: [factor] = [] }: LogEntry) => {
  const { name, details } = logKindOf('factor').words!(factor, log, {} as never)!;
  return [name, details![0].text];
};

test('what played a part is one thing in every language, whichever it was chosen in', () => {
  for (const language of ['gr', 'en']) {
    translations.setLanguage(language);
    const logged = withContent(log, {
      ...freshCheckIn(new Date(time)),
      time,
      entries: { factor: [chosen()] },
    });
    translations.setLanguage('en');
    expect(read(logged)).toEqual(['Blood', 'Stool']);
    translations.setLanguage('gr');
    expect(read(logged)).toEqual(['Blut', 'Stuhlgang']);
    // Opened and saved again without a change, it stays as it was.
    expect(withContent(logged, checkInFrom(logged))).toEqual(logged);
  }
  // What was recorded in German counts with it.
  for (const language of ['gr', 'en']) {
    translations.setLanguage(language);
    expect(nameKey('Blut')).toBe(nameKey('Blood'));
  }
});

test('whatever was logged reads as it is offered, in the log and in charts', async () => {
  await loadLanguage('fr');
  translations.setLanguage('fr');
  for (const [id, , key] of builtInCategories.flatMap(({ factors }) => factors)) {
    const name = english[key];
    expect(factorName({ id, name })).toBe(translations[key]);
    const alike = Object.keys(english).filter((other) => english[other as TextKey] === name) as TextKey[];
    // Charts go by names alone: a symptom of that name may have said it in its own way.
    if (displayName(name) === name) expect(alike.map((other) => translations[other])).toContain(name);
  }
  translations.setLanguage('en');
});

const called = (id: number, name: string) => ({ id, name, category_id: 1 }) as Factor;
const inChart = (factorsArray: Factor[], units = {}) =>
  readingsIn({ ...log, factorsArray }, chartKind(21), units as never);

test('a chart and a summary count a cloudy sky and cloudy urine apart, and say which is which', () => {
  const factors = [called(111, 'Cloudy'), called(1088, 'Cloudy')];
  translations.setLanguage('gr');
  const [sky, urine] = inChart(factors);
  expect([sky.name, urine.name]).toEqual(['Bewölkt (Wetter)', 'Trüb (Urin)']);
  expect(sky.key).not.toBe(urine.key);
  // Colours are found by that.
  expect(nameKey(urine.key)).toBe(urine.key);
  const { words, history } = logKindOf('factor');
  const items = factors.map((one) => words!(one, log, {} as never)!);
  expect(history!.summary!(items, {} as never).map(({ name }) => name)).toEqual([sky.name, urine.name]);
  translations.setLanguage('en');
});

test('a renamed factor goes on in charts', () => {
  const factors = [called(5001, 'Stressful day'), called(5001, 'Hard day')];
  const names = inChart(factors, { factorNames: new Map([[5001, 'Hard day']]) }).map(({ key, name }) => [
    key,
    name,
  ]);
  expect(names).toEqual([
    ['hard day', 'Hard day'],
    ['hard day', 'Hard day'],
  ]);
});
