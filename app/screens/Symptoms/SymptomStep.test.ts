/*
 * Tests the symptom step together with the journal, the store and the services, while connectivity
 * is mocked as offline. Each test starts from one plan with three symptoms, written to the journal
 * as data of the server, and then reads the result from the step's lines and entries or from the
 * journal's queue. Lines are looked up by name again after each action, because `place` is the
 * index of a line's entry and shifts as entries come and go.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { ToastHost } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { timeText } from '@/domain/basics/dates';
import { findMatches, createSearchIndex } from '@/domain/catalogues/typeahead';
import { formOf } from '@/domain/planItems/itemForms';
import type { CreateLogRequest, UserSymptom } from '@/domain/records/records';
import germanLists from '@/i18n/gr/lists';
import { addListTexts } from '@/i18n/lists/listTexts';
import translations from '@/i18n/translations';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import { quickLog } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { SeverityInput } from './SeverityInput';
import { symptomCatalogue, SymptomStep } from './SymptomStep';

// Jest hoists this call above the imports, so the modules under test get the mock as soon as they
// load.
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
/**
 * Belongs to Headache in the setup; the test of the reminder refers to its id 77.
 */
const evening = { id: 77, plan_time: '20:00' };
/**
 * Keeps the two kinds of id apart, so that a mix-up is noticed: Headache has 2 as `symp_id`, but
 * 102 as `users_med_symptoms_id`.
 */
const symptom = (
  id: number,
  name: string,
  item_pos: number,
  tracker_frequency: object[] = [],
): UserSymptom => ({
  id,
  symp_id: id,
  users_med_symptoms_id: id + 100,
  name,
  stack_id: planId,
  item_pos,
  archive: 0,
  tracker_frequency,
});

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  // The positions differ from the order of the array on purpose. The highest comes first in the
  // step, which gives Headache (2), Fatigue (1), Nausea (0).
  const user_symptoms = [
    symptom(1, 'Nausea', 0),
    symptom(2, 'Headache', 2, [evening]),
    symptom(3, 'Fatigue', 1),
  ];
  // Changes made as `server` don't enter the queue, which the test of "Undo" expects to be empty.
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [{ id: planId, name: 'Gut', user_symptoms }],
    });
  });
  // The check-in lives in the global store, so entries would otherwise carry over from one test to
  // the next.
  GlobalStore.checkIn.discard();
});

/**
 * `count` picks among lines of the same name: 0 is the first, 1 the line of a repeated entry.
 * Gives undefined if there is no such line.
 */
const findLine = (step: SymptomStep, name: string, count = 0) =>
  step.lines.filter((line) => line.name === name)[count];
const ratingsOf = (step: SymptomStep) => step.entries.map(({ name, scale }) => [name, scale]);

test('uses the time of rating, unless the user has chosen another one', () => {
  jest.useFakeTimers({ now: new Date('2026-05-01T08:00:00') });
  const step = new SymptomStep();
  for (const name of ['Headache', 'Nausea']) step.rate(findLine(step, name), 8);
  // Counts as a time chosen by the user, so the second rating must leave Nausea at 08 to 09, while
  // Headache moves to 19.
  step.change(findLine(step, 'Nausea').place, { symptom_end: '2026-05-01 09:00:00' });
  jest.setSystemTime(new Date('2026-05-01T19:00:00'));
  for (const name of ['Headache', 'Nausea']) step.rate(findLine(step, name), 3);
  // Restored before the expectation, so that a failure doesn't leave the fake clock to later
  // tests.
  jest.useRealTimers();
  // Characters 11 and 12 are the hour: "2026-05-01 09:00:00" gives "09".
  const times = step.entries.map(({ symptom_start, symptom_end }) =>
    [symptom_start, symptom_end].map((time) => time.slice(11, 13)),
  );
  expect(times).toEqual([
    ['19', '19'],
    ['08', '09'],
  ]);
});

test('keeps the end of the time for the next entries when a ticked symptom is rated', () => {
  const step = new SymptomStep();
  const [symptom_start, symptom_end] = ['2026-05-01 20:00:00', '2026-05-02 07:00:00'];
  step.setTimeOfNewEntries({ start: symptom_start, end: symptom_end });
  step.toggleTick(findLine(step, 'Nausea'));
  // Rating a ticked line refreshes its time first, so the chosen period, which runs past midnight,
  // has to survive this twice. The 9 replaces the 8 in the same entry.
  for (const scale of [8, 9]) step.rate(findLine(step, 'Nausea'), scale);
  expect(step.entries).toMatchObject([{ symptom_start, symptom_end, scale: 9 }]);
});

test('ticks, rates and marks symptoms, in the order of the plan', () => {
  const step = new SymptomStep();
  expect(step.lines.map(({ name }) => name)).toEqual(['Headache', 'Fatigue', 'Nausea']);
  // Nausea is marked before Headache is rated, but the entries still follow the plan. The -1 is
  // the stored value of `notFelt`.
  step.toggleNotFelt(findLine(step, 'Nausea'));
  step.rate(findLine(step, 'Headache'), 6);
  expect(ratingsOf(step)).toEqual([
    ['Headache', 6],
    ['Nausea', -1],
  ]);
  // A severity of 0 means "Not felt", too.
  step.rate(findLine(step, 'Fatigue'), 0);
  expect(step.isNotFelt(findLine(step, 'Fatigue'))).toBe(true);
  // Fatigue counts as marked by now, so this removes its entry instead of adding one.
  step.toggleNotFelt(findLine(step, 'Fatigue'));
  // Ticking again restores the severity.
  step.toggleTick(findLine(step, 'Headache'));
  step.toggleTick(findLine(step, 'Headache'));
  // Removes the mark. Unlike a severity, it isn't restored by ticking: `tickAll` gives Nausea a 0,
  // while Headache keeps its 6.
  step.toggleNotFelt(findLine(step, 'Nausea'));
  step.tickAll();
  expect(ratingsOf(step)).toEqual([
    ['Headache', 6],
    ['Fatigue', 0],
    ['Nausea', 0],
  ]);
});

test('asks for the severity of a ticked symptom, in the past tense for an earlier day', () => {
  const step = new SymptomStep();
  step.tick(findLine(step, 'Headache'));
  render(createElement(SeverityInput, { step, line: findLine(step, 'Headache') }));
  // `getByText` throws if nothing matches, so these calls are the assertions.
  screen.getByText('How strong is it now?');
  // Place 0 is the entry of Headache, the only one. `act` makes the rendered input update before
  // the next text is looked up.
  act(() => step.change(0, { symptom_start: '2024-05-21 08:00:00' }));
  screen.getByText('How strong was it?');
  act(() => step.rate(findLine(step, 'Headache'), 6));
  screen.getByText('/ 10');
});

test('logs a repeated symptom as two entries', () => {
  const step = new SymptomStep();
  step.rate(findLine(step, 'Headache'), 4);
  step.change(0, { notes: 'left side' });
  step.repeatEntry(findLine(step, 'Headache'));
  // Index 1 is the repeated entry. The 8 has to land there and leave the first entry's 4 and its
  // note alone.
  step.rate(findLine(step, 'Headache', 1), 8);
  expect(step.entries.map(({ scale, notes }) => [scale, notes])).toEqual([
    [4, 'left side'],
    [8, ''],
  ]);
  expect(step.openKey).toBe(findLine(step, 'Headache', 1).key);
});

test('ticks the symptom of the reminder, and saves nothing if it stays as it is', () => {
  // Reminder 77 is the one of Headache, so that symptom is ticked from the start.
  const step = new SymptomStep({ plan_id: planId, reminder_id: 77, reminder_id_index: 0 });
  expect(step.entries).toEqual([
    expect.objectContaining({ name: 'Headache', reminder_id: 77, reminder_id_index: 0 }),
  ]);
  expect(step.isUntouched).toBe(true);
  step.rate(findLine(step, 'Headache'), 5);
  expect(step.isUntouched).toBe(false);
  step.repeatEntry(findLine(step, 'Headache'));
  step.tick(findLine(step, 'Fatigue'));
  // Only the entry made by the reminder carries its id, not the repetition or another symptom. `??
  // null` makes a missing id equal to null, which `toEqual` tells apart.
  expect(step.entries.map(({ reminder_id }) => reminder_id ?? null)).toEqual([77, null, null]);
});

test('adds a typed name to the plan once, and logs it with the id that the service has assigned', async () => {
  const step = new SymptomStep();
  // Spaces and capitals don't matter: this ticks the existing Headache instead of adding a
  // symptom.
  await step.tickByName({ name: ' headache ' });
  expect([ratingsOf(step), step.highlightedKey]).toEqual([[['Headache', 0]], 'headache/0']);
  await step.tickByName({ name: 'Cold feet' });
  expect(step.lines[0]).toMatchObject({ name: 'Cold feet', place: 0 });
  // `from_log` tells the service not to share the symptom by the plan's link.
  expect(journal.queue.all().at(-1)!.data).toMatchObject({ symptom: 'Cold feet', from_log: 1 });

  // The service assigns an id.
  const { item } = step.lines[0];
  // Plays the answer of the service by replacing the ids of the new symptom in the plan, while its
  // entry is still open.
  await journal.change('server', (tx) => {
    const plan = tx.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks[0];
    const user_symptoms = plan.user_symptoms!.map((symptom) =>
      symptom.name === 'Cold feet' ? { ...symptom, id: 9, symp_id: 9, users_med_symptoms_id: 10 } : symptom,
    );
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ ...plan, user_symptoms }] });
  });
  // The open entry keeps the id it was ticked with. The assigned 9 appears only in the posted log
  // below.
  expect(step.entries[0].symp_id).toBe(item!.symp_id);
  await GlobalStore.postCheckIn();
  const log = journal.queue.all().find(({ path }) => path === apiEndpoints.CREATE_LOG_ENDPOINT)!;
  const { symptoms } = log.data as CreateLogRequest;
  expect(symptoms?.map(({ name, symptom_id }) => [name, symptom_id])).toEqual([
    ['Cold feet', 9],
    ['Headache', 2],
  ]);
});

test('skips 0 and "Not felt" as last severities, and keeps entries of deleted symptoms', async () => {
  // The newest entries are the ones to skip, so the 7 is found only by going back past -1 and 0.
  for (const [day, scale] of [
    ['01', 7],
    ['02', 0],
    ['03', -1],
  ] as const) {
    const time = `2026-05-${day} 10:00:00`;
    const entry = { symp_id: 1, name: 'Nausea', scale, symptom_start: time, symptom_end: time };
    await quickLog('symptom', entry, { planId, time });
  }
  const step = new SymptomStep();
  expect(step.findLastLogged(findLine(step, 'Nausea'))?.scale).toBe(7);
  // The last severity of a repeated symptom is that of its second entry.
  step.rate(findLine(step, 'Headache'), 4);
  step.repeatEntry(findLine(step, 'Headache'));
  step.rate(findLine(step, 'Headache', 1), 8);
  await GlobalStore.postCheckIn();
  expect(step.findLastLogged(findLine(step, 'Headache'))?.scale).toBe(8);
  step.rate(findLine(step, 'Nausea'), 3);
  // Only the plan's item is removed. The entry still needs a line, which now comes first and has
  // no `item`.
  await planItems.remove('symptom', findLine(step, 'Nausea').item!);
  expect(step.lines[0]).toMatchObject({ name: 'Nausea', place: 0, item: undefined });
});

test('removes a new symptom and its entry with "Undo", unless it was rated', async () => {
  // The "Undo" button is part of the message, so the host has to be rendered for the button to be
  // found.
  render(createElement(ToastHost));
  const step = new SymptomStep();
  const names = () => step.lines.map(({ name }) => name);
  const before = names();
  // Adds the symptom, rates it if a severity is given, and presses "Undo". The line stays in both
  // cases but loses its plan item, and the empty queue shows that the addition isn't left waiting
  // to be sent.
  const addAndUndo = async (severity?: number) => {
    await act(() => step.tickByName({ name: 'Back pain' }));
    expect([names().length, step.count]).toEqual([before.length + 1, 1]);
    if (severity) act(() => step.rate(findLine(step, 'Back pain'), severity));
    fireEvent.click(screen.getByRole('button', { name: 'Undo' }));
    expect([names(), journal.queue.length]).toEqual([['Back pain', ...before], 0]);
    expect(findLine(step, 'Back pain').item).toBeUndefined();
  };
  await addAndUndo();
  expect(step.count).toBe(0);
  // Without being in the plan, it can still be logged.
  step.toggleTick(findLine(step, 'Back pain'));
  expect(step.entries).toMatchObject([{ name: 'Back pain' }]);
  step.toggleTick(findLine(step, 'Back pain'));
  // The leftover line is reused, so there is again just one more than before. This time the rating
  // protects the entry.
  await addAndUndo(7);
  expect(step.entries[0].scale).toBe(7);
});

test('does not repeat the names of symptoms about self-harm in messages', async () => {
  render(createElement(ToastHost));
  await act(() => new SymptomStep().tickByName({ name: 'I want to die' }));
  expect(screen.getByText('Added to your plan')).toBeTruthy();
  // `queryByText` gives null instead of throwing. The expectation above proves that a message is
  // shown at all, without which null would mean nothing.
  expect(screen.queryByText(/want to die/)).toBeNull();
});

test('keeps the tick of a new symptom that gets a reminder on its page', async () => {
  const step = new SymptomStep();
  await step.tickByName({ name: 'Back pain' });
  const { item } = step.lines[0];
  step.startPageVisit(step.lines[0]);
  // Both are names of fields, used below as computed keys.
  const { id, times } = formOf('symptom');
  // At another hour than now.
  const clock = timeText(new Date(Date.now() + 6 * 3_600_000)).slice(11, 16);
  await planItems.edit('symptom', { [id]: item![id], [times]: [{ plan_time: clock }] });
  step.finishPageVisit();
  expect(step.lines[0].item![times]).toHaveLength(1);
  expect(ratingsOf(step)).toEqual([['Back pain', 0]]);
});

test('translates a symptom that was chosen in German, and finds its older German entries', async () => {
  addListTexts('gr', germanLists);
  translations.setLanguage('gr');
  const options = { planId, time: '2026-05-01 08:00:00' };
  await quickLog('symptom', { name: 'Schwindel', scale: 7 }, options);
  const step = new SymptomStep();
  await step.tickByName({ name: 'Schwindel' });
  // The entry chosen as "Schwindel" now has to read "Dizziness", and the older German one with 7
  // has to be found under that name. This also leaves English set for the tests that follow.
  translations.setLanguage('en');
  expect([step.entries[0].name, step.findLastLogged(findLine(step, 'Dizziness'))?.scale]).toEqual([
    'Dizziness',
    7,
  ]);
  // It isn't added a second time.
  await step.tickByName({ name: 'Schwindel' });
  // Three symptoms from the setup, and Dizziness.
  expect(step.lines).toHaveLength(4);
  // Entries under the older name appear in the plan's row.
  step.change(0, { name: 'Schwindel' });
  expect(findLine(step, 'Dizziness').place).toBe(0);
});

test('keeps the rating if the symptom moves to another plan, and removes it if the symptom is deleted', async () => {
  const other = { id: planId + 1, name: 'Head' };
  await journal.change('server', (tx) => {
    const plans = tx.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks!;
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }, other]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [...plans, { ...other, user_symptoms: [] }],
    });
  });
  const step = new SymptomStep();
  step.rate(findLine(step, 'Headache'), 6);
  step.rate(findLine(step, 'Nausea'), 3);
  // Kept from before the move, as the line has no `item` afterwards.
  const { item } = findLine(step, 'Headache');
  step.startPageVisit(findLine(step, 'Headache'));
  await planItems.edit('symptom', {
    [formOf('symptom').id]: item![formOf('symptom').id],
    stack_id: other.id,
  });
  step.finishPageVisit();
  // Deleting during a page visit also removes the entry, whereas a symptom deleted without a
  // visit, as in an earlier test, keeps it.
  step.startPageVisit(findLine(step, 'Nausea'));
  await planItems.remove('symptom', findLine(step, 'Nausea').item!);
  step.finishPageVisit();
  expect(findLine(step, 'Headache').item).toBeUndefined();
  expect(ratingsOf(step)).toEqual([['Headache', 6]]);
});

// Each pair is a typed text and a name that has to be among the matches, at whatever position.
test.each([
  ['tired', 'Fatigue'],
  ["can't sleep", 'Trouble falling asleep'],
  ['stomach ache', 'Stomach pain'],
  ['depression', 'Low mood'],
])('"%s" finds %s', (typed, name) => {
  expect(findMatches(createSearchIndex(symptomCatalogue()), typed).map((match) => match.name)).toContain(
    name,
  );
});
