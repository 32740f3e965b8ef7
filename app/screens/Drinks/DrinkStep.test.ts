/*
 * Tests the drink step from user actions to the log requests that wait in the journal's queue.
 * Each test starts from a plan with water and coffee, which `beforeEach` writes into the journal
 * as if a server had sent it. The tests then act on a `DrinkStep`, usually save with
 * `GlobalStore.postCheckIn`, and compare the result of `sent` with short texts such as "Coffee 2
 * c". The journal and `GlobalStore` are shared by the tests, so the setup has to put back what a
 * test may have changed.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { createSearchIndex, findSuggestions } from '@/domain/catalogues/typeahead';
import { createTypedItem } from '@/domain/catalogues/typedItem';
import { mergeCheckIns } from '@/domain/checkIn/mergeCheckIns';
import { dayText } from '@/domain/basics/dates';
import type { CreateLogRequest, FluidLogItem, LogEntry } from '@/domain/records/records';
import translations, { loadLanguage } from '@/i18n/translations';
import { health } from '@/platform/health';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { planItems } from '@/services/planItems';
import { quickLog } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { DrinkStep } from './DrinkStep';
import JournalFluid from './JournalFluid';

// Reports that there is no connection. The tests read their requests from the journal's queue, not
// from a server.
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
// Jest moves these mocks above the imports, so the factory creates `read` itself instead of using
// a variable of this file. Tests set its result with `jest.mocked(health.read)`.
jest.mock('@/platform/health', () => ({
  health: { store: 'google', connect: async () => true, read: jest.fn() },
}));

const planId = 1_000_001;
const today = dayText();
/**
 * Water has a planned amount of 300 ml, whereas coffee has none. Tests that need an amount for
 * coffee set it with `planItems.edit` and id 2.
 */
const drinks = [
  { id: 1, type_name: 'backend_water', dose_q1: '300', dose_u1: 'ml' },
  { id: 2, type_name: 'Coffee', dose_q1: '', dose_u1: 'ml' },
].map((drink) => ({ ...drink, type: '6', stack_id: planId, item_pos: 0 }));

beforeEach(async () => {
  await journal.load();
  // Has to come before the plan is written below, which it would otherwise delete, and removes the
  // logs of the test before.
  await journal.clear();
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [{ id: planId, name: 'Gut', fluids: drinks }],
    });
  });
  GlobalStore.checkIn.discard();
  const toggleFit = { ...GlobalStore.toggleFit, fluid: true };
  const healthHere = { 'google water': { firstDay: '2024-01-01' } };
  // Some tests switch to pounds or turn on `isCheckinAdd`. Without these values, their settings
  // would leak into the next test.
  Object.assign(GlobalStore, {
    mesurementUnit: 'kg',
    isGoogleFitActive: true,
    isCheckinAdd: false,
    toggleFit,
    healthHere,
  });
  // By default there are no health readings. `mockResolvedValue` stays in force until it is set
  // again, so readings from an earlier test would otherwise still be returned.
  jest.mocked(health.read).mockResolvedValue([]);
});

const line = (step: DrinkStep, name: string) => step.lines.find((candidate) => candidate.name === name)!;
/**
 * Lists the drinks of all queued log requests in order, as "name amount unit". Logs made with
 * `log` go through another path than the check-in, so tests that call it first look only at the
 * last item.
 */
const sent = () =>
  journal.queue
    .all()
    .filter(({ path }) => path === apiEndpoints.CREATE_LOG_ENDPOINT)
    .flatMap(({ data }) => (data as CreateLogRequest).fluids)
    .map(({ name, dose_quant, unit }) => `${name} ${dose_quant} ${unit}`);
/**
 * Saves a drink outside the check-in, timed one second after midnight so that it counts as an
 * earlier log of today.
 */
const log = (drink: Partial<FluidLogItem>) =>
  quickLog('fluid', drink as FluidLogItem, { planId, time: `${today} 00:00:01` });

test.each([
  ['kg', 'backend_water 355 ml'],
  ['lbs', 'backend_water 12 fl oz'],
])('counts four quarters as a glass, also in a reopened log (%s)', async (mesurementUnit, logged) => {
  Object.assign(GlobalStore, { mesurementUnit });
  const step = new DrinkStep();
  // The first touch adds an entry and the next three raise it: 4 × 88.75 ml = 355 ml. Hence a
  // single drink is sent below, and water has no row among the lines.
  for (let touch = 0; touch < 4; touch++) step.addWater();
  expect([step.water, step.lines.map(({ name }) => name)]).toEqual([355, ['Coffee']]);
  await GlobalStore.postCheckIn();
  expect(sent()).toEqual([logged]);
  GlobalStore.checkIn.edit(logBook.entriesOn(today)[0] as LogEntry);
  const reopened = new DrinkStep({ inCheckIn: true });
  expect(reopened.water).toBe(355);
  reopened.removeQuarterGlass();
  expect(reopened.water).toBe(266.25);
  // One touch more than needed: 266.25 ml is used up after three, which removes the entry. The
  // fourth finds no water and must not go below 0.
  for (let touch = 0; touch < 4; touch++) reopened.removeQuarterGlass();
  expect([reopened.water, reopened.entries]).toEqual([0, []]);
});

test('sums up the water of two merged check-ins, and subtracts a quarter of a glass', () => {
  // Each step gets its own check-in state with one water entry, so that the merged check-in has
  // two.
  const [first, second] = [200, 30].map((dose_quant) => {
    const step = new DrinkStep({ plan_id: planId });
    step.addWaterEntry(dose_quant);
    return step.checkIn.state;
  });
  GlobalStore.checkIn.mergeEntries(mergeCheckIns(first, second));
  const step = new DrinkStep({ inCheckIn: true });
  expect([step.water, step.entries.length]).toEqual([230, 2]);
  // A quarter is 88.75 ml, more than the 30 ml entry holds. If that entry is last, it is removed
  // and the remaining 58.75 ml come off the other one: 200 − 58.75 = 141.25.
  step.removeQuarterGlass();
  expect(step.water).toBe(141.25);
});

test("includes the water of earlier logs in the day's water, and counts a reopened log once", async () => {
  await log({ name: 'backend_water', dose_quant: 178, dose_unit: 'ml' });
  const step = new DrinkStep();
  step.addWaterEntry(100);
  expect([step.water, step.waterOfDay]).toEqual([100, 278]);
  GlobalStore.checkIn.edit(logBook.entriesOn(today)[0] as LogEntry);
  const opened = new DrinkStep({ inCheckIn: true });
  opened.addWater();
  // The reopened log holds 178 ml, and a quarter makes 266.75 ml. `waterOfDay` leaves out the
  // saved log with the same id, or the 178 ml would count twice.
  expect([opened.water, opened.waterOfDay]).toEqual([266.75, 266.75]);
});

describe('water from health data', () => {
  const readings = [250, 500].map((value) => ({ from: new Date(), to: new Date(), value }));
  // Starts the import and runs `meanwhile` before awaiting it, so a test can act while the
  // readings are still on their way.
  const open = async (meanwhile?: (step: DrinkStep) => void) => {
    jest.mocked(health.read).mockResolvedValue(readings);
    const step = new DrinkStep({ plan_id: planId });
    const opened = step.healthImport.importAutomatically();
    meanwhile?.(step);
    await opened;
    return step;
  };

  test("fills in the water of the whole day, which doesn't count as entered by the user", async () => {
    const step = await open();
    expect([step.water, step.hasManualEntry, step.isUntouched]).toEqual([750, false, true]);
    step.addWater();
    expect([step.water, step.hasManualEntry]).toEqual([838.75, true]);
    // `logged_as` tells later imports which part of the amount they already know.
    expect(step.entries).toMatchObject([{ logged_as: '750' }]);
  });

  test("is ignored after the user has entered or cleared water, or if the day's logs have some", async () => {
    // Adding and clearing both happen during the import, and the 750 ml that arrive afterwards
    // must not replace the user's choice, even if that is 0.
    expect((await open((step) => step.addWater())).water).toBe(88.75);
    expect((await open((step) => step.clear())).water).toBe(0);
    await log({ name: 'backend_water', dose_quant: 250, dose_unit: 'ml' });
    const step = await open();
    expect([step.water, step.healthImport.canImport]).toEqual([0, false]);
  });
});

test('copies the last amount with its unit', async () => {
  await log({ name: 'Coffee', dose_quant: 2, dose_unit: 'c', calories: '40' });
  const step = new DrinkStep();
  step.tick(line(step, 'Coffee'));
  // The row is looked up again after the tick, because the copy is written to the entry at the
  // row's `place`.
  step.copyLastEntry(line(step, 'Coffee'));
  await GlobalStore.postCheckIn();
  expect(sent().at(-1)).toBe('Coffee 2 c');
});

test('adds a new drink with the amount of a cup', async () => {
  const step = new DrinkStep();
  await step.tickByName({ name: 'Kefir' });
  await GlobalStore.postCheckIn();
  expect(sent().at(-1)).toBe('Kefir 250 ml');
});

// A number with a unit is an amount, while a bare small number counts servings. So "tea 2" is 2 ×
// 250 = 500 ml, but "tea 300" is 300 ml. For water, a bare count means glasses of 355 ml: "water
// 8" gives 8 × 355 = 2840 ml, while "2 glasses of water" gives 500 ml. Numbers that belong to a
// drink's name aren't counted.
test.each([
  [{ name: 'Milk', typedText: 'milk 200 ml' }, 'Milk 200 ml'],
  [{ name: 'Coffee', typedText: 'coffee 12 oz' }, 'Coffee 12 fl oz'],
  [{ name: 'Tea', typedText: 'tea 2 cups' }, 'Tea 500 ml'],
  [{ name: 'Beer', typedText: 'half a pint of beer' }, 'Beer 0.5 pt'],
  [{ name: 'Lemon water', typedText: 'water 0.5 l' }, 'Lemon water 0.5 l'],
  [{ name: 'water 500 ml' }, 'backend_water 500 ml'],
  [createTypedItem('fluid', 'Elderflower 330 ml'), 'Elderflower 330 ml'],
  [createTypedItem('fluid', 'water 500 ml'), 'backend_water 500 ml'],
  [{ name: 'Tea', typedText: 'tea 2' }, 'Tea 500 ml'],
  [{ name: 'Tea', typedText: 'tea 300' }, 'Tea 300 ml'],
  [{ name: 'Tea', typedText: 'half a cup of tea' }, 'Tea 125 ml'],
  [createTypedItem('fluid', 'half and half'), 'half and half 250 ml'],
  [createTypedItem('fluid', 'Half & Half'), 'Half & Half 250 ml'],
  [{ name: 'Two shot latte', typedText: 'two shot' }, 'Two shot latte 250 ml'],
  [{ name: 'Cola', typedText: 'cola 0,33' }, 'Cola 0.33 l'],
  [{ name: 'Vitamin drink 8', typedText: 'vitamin drink 8' }, 'Vitamin drink 8 250 ml'],
  [createTypedItem('fluid', '2 Elderflower'), 'Elderflower 500 ml'],
  [createTypedItem('fluid', '2 glasses of water'), 'backend_water 500 ml'],
  [createTypedItem('fluid', '1.5 liters of water'), 'backend_water 1500 ml'],
  [createTypedItem('fluid', '7 Up'), '7 Up 250 ml'],
  [createTypedItem('fluid', '5 hour energy'), '5 hour energy 250 ml'],
  [{ name: 'Milk', typedText: '2 percent milk' }, 'Milk 250 ml'],
  [createTypedItem('fluid', 'water 8'), 'backend_water 2840 ml'],
])('logs the amount that was typed in the search: %j', async (chosen, logged) => {
  await new DrinkStep().tickByName(chosen);
  await GlobalStore.postCheckIn();
  expect(sent()).toEqual([logged]);
});

test('logs a cup if the typed amount is unclear', async () => {
  await loadLanguage('hn');
  translations.setLanguage('hn');
  // A litre and a quarter.
  await new DrinkStep().tickByName(createTypedItem('fluid', 'सवा लीटर Elderflower'));
  // The language is shared by the whole file, so it is set back as soon as the text has been read.
  translations.setLanguage('en');
  await GlobalStore.postCheckIn();
  expect(sent()).toEqual(['Elderflower 250 ml']);
});

// Counts and words such as "glasses" must not push the drink itself down the list of suggestions.
test.each([
  ['water', 'Water'],
  ['water 2', 'Water'],
  ['2 glasses of water', 'Water'],
  ['2 glasses of wine', 'Red wine'],
])('finds for “%s” first %s', (typed, name) => {
  const index = createSearchIndex(new DrinkStep().search.names, 'Fluid');
  expect(findSuggestions(index, typed, 'Fluid')[0].name).toBe(name);
});

test.each([
  ['Kefir', ['kefir 2', 'kefir 2'], 'Kefir 500 ml', false],
  ['Kefir', ['2 cups of kefir', 'kefir 2'], 'Kefir 500 ml', false],
  ['Coffee', ['coffee 3', 'coffee 3'], 'Coffee 3 c', false],
  ['Kefir', ['kefir 2', 'kefir 2'], 'Kefir 500 ml', true],
])('logs as much %s for %s on the next day: %s (asks before adding: %s)', async (name, texts, logged, asks) => {
  GlobalStore.isCheckinAdd = asks;
  // Plans two cups of coffee. "coffee 3" still means 3 c and not 3 × 2, because a plan in cups
  // counts as one cup each.
  await planItems.edit('fluid', { id: 2, dose_q1: '2', dose_u1: 'cups (c)' });
  // The second round uses the plan that the first one left behind. If that had stored 500 ml for
  // "kefir 2", the second log would be 1000 ml.
  for (const typedText of texts) {
    const step = new DrinkStep();
    await step.tickByName({ name, typedText });
    step.search.addUnplannedToPlan();
    await GlobalStore.postCheckIn();
  }
  expect(sent()).toEqual([logged, logged]);
});

test('logs half a cup again on the next day', async () => {
  await new DrinkStep().tickByName({ name: 'Chicken broth', typedText: 'half a cup of broth' });
  await GlobalStore.postCheckIn();
  const step = new DrinkStep();
  // Ticked without any typed text, so the 125 ml can only come from the plan. Only for a count
  // does the plan keep a single cup instead.
  step.tick(step.lines.find(({ name }) => name === 'Chicken broth')!);
  await GlobalStore.postCheckIn();
  expect(sent()).toEqual(['Chicken broth 125 ml', 'Chicken broth 125 ml']);
});

test('logs a second cup that was typed in the search', async () => {
  const step = new DrinkStep();
  // Both go into the same check-in: the second text adds an entry and doesn't overwrite the 250 ml
  // of the first.
  for (const typedText of ['coffee 250 ml', 'coffee 200 ml'])
    await step.tickByName({ name: 'Coffee', typedText });
  await GlobalStore.postCheckIn();
  expect(sent()).toEqual(['Coffee 250 ml', 'Coffee 200 ml']);
});

test('counts water that was found by its name, and fills in the planned amount when opened from a reminder', async () => {
  const step = new DrinkStep();
  await step.tickByName({ name: ' water ' });
  expect([step.water, step.lines.length]).toEqual([355, 1]);
  // Opening from the water's reminder takes the planned 300 ml instead of a glass of 355 ml. This
  // prefilled entry becomes the initial state, so the step still counts as untouched.
  const reminded = new DrinkStep({ plan_id: planId, item_id: 1 });
  expect([reminded.water, reminded.isUntouched]).toEqual([300, true]);
});

test.each([
  // Entries with the planned amount, or with none, follow the plan.
  ['250 ml', {}, { dose_q1: '500' }, '500 ml'],
  ['250 ml', {}, { dose_q1: '33', dose_u1: 'cl' }, '33 cl'],
  ['250 ml', { dose_quant: 0 }, { dose_q1: '500' }, '500 ml'],
  // The user has entered another amount than planned.
  ['250 ml', { dose_quant: 330 }, { dose_q1: '500' }, '330 ml'],
  ['250 ml', { dose_quant: 2, dose_unit: 'c' }, { dose_q1: '50', dose_u1: 'cl' }, '2 c'],
  // The amount was typed when the plan had the wrong unit.
  ['250 ml', { dose_quant: 2 }, { dose_u1: 'c' }, '2 c'],
  ['250 ml', { dose_quant: 33 }, { dose_u1: 'cl' }, '33 cl'],
  ['250 ml', { dose_quant: 180 }, { dose_u1: 'cl' }, '18 cl'],
])(
  'with %s planned and %j entered, changing the plan to %j logs %s',
  async (planned, entered, pageChanges, expected) => {
    const [dose_q1, dose_u1] = planned.split(' ');
    await planItems.edit('fluid', { id: 2, dose_q1, dose_u1, calories: '20' });
    const step = new DrinkStep();
    step.tick(line(step, 'Coffee'), entered);
    // The visit has to start before the plan is edited, so that the old values are known when it
    // finishes. For example, 180 ml differs from the old 250 ml, so it is kept and becomes 18 cl.
    // The calories were never edited and follow the page from 20 to 40.
    step.startPageVisit(line(step, 'Coffee'));
    await planItems.edit('fluid', { id: 2, calories: '40', ...pageChanges });
    step.finishPageVisit();
    const [{ dose_quant, dose_unit, calories }] = step.entries;
    expect([`${dose_quant} ${dose_unit}`, calories]).toEqual([expected, '40']);
  },
);

test.each([
  [{ dose_q1: '500' }, '500'],
  // Without an amount on its page, the plan takes the one that was typed.
  [{ icon_unicode: '1f95b' }, '330'],
])('logs 330 ml of a new drink, even if its page is changed to %j', async (pageChanges, planned) => {
  const step = new DrinkStep();
  await step.tickByName({ name: 'Kefir' });
  step.change(line(step, 'Kefir').place, { dose_quant: 330 });
  const { item } = line(step, 'Kefir');
  step.startPageVisit(line(step, 'Kefir'));
  await planItems.edit('fluid', { id: item!.id, ...pageChanges });
  step.finishPageVisit();
  await GlobalStore.postCheckIn();
  // A new step reads the plan as it is after saving, to check the planned amount separately from
  // the logged one.
  expect([sent().at(-1), line(new DrinkStep(), 'Kefir').item!.dose_q1]).toEqual(['Kefir 330 ml', planned]);
});

test("doesn't change a saved log when the drink's page changes", async () => {
  await planItems.edit('fluid', { id: 2, dose_q1: '250' });
  await log({ name: 'Coffee', dose_quant: 250, dose_unit: 'ml' });
  GlobalStore.checkIn.edit(logBook.entriesOn(today)[0] as LogEntry);
  const step = new DrinkStep({ inCheckIn: true });
  step.startPageVisit(line(step, 'Coffee'));
  await planItems.edit('fluid', { id: 2, dose_q1: '500' });
  step.finishPageVisit();
  // The logged 250 ml equals the old plan, which in a new check-in would make the entry follow to
  // 500 ml. A reopened log has to keep its amount and show no unsaved change.
  expect([step.entries[0].dose_quant, GlobalStore.checkIn.isChanged]).toEqual([250, false]);
});

test('shows what a tick logs, and then the last amount', () => {
  const item = { type_name: 'Tea', dose_q1: 250, dose_u1: 'ml' };
  const { look } = new JournalFluid({ route: {} } as never);
  const text = look.describeLast({ dose_quant: 500, dose_unit: 'ml' }, { item } as ItemLine);
  // The text contains non-breaking spaces, which are replaced so that the expected text can be
  // written with plain ones.
  expect(text.replaceAll('\u00a0', ' ')).toBe('250 ml · last time 500 ml');
});
