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
import { Severity } from './Severity';
import { symptomCatalogue, SymptomStep } from './SymptomStep';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
const evening = { id: 77, plan_time: '20:00' };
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
  const user_symptoms = [
    symptom(1, 'Nausea', 0),
    symptom(2, 'Headache', 2, [evening]),
    symptom(3, 'Fatigue', 1),
  ];
  await journal.change('server', (records) => {
    records.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }]);
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [{ id: planId, name: 'Gut', user_symptoms }],
    });
  });
  GlobalStore.checkIn.discard();
});

const line = (step: SymptomStep, name: string, count = 0) =>
  step.lines.filter((one) => one.name === name)[count];
const entered = (step: SymptomStep) => step.entries.map(({ name, scale }) => [name, scale]);

test('a strength is of the moment at which it is said, unless its time was chosen', () => {
  jest.useFakeTimers({ now: new Date('2026-05-01T08:00:00') });
  const step = new SymptomStep();
  for (const name of ['Headache', 'Nausea']) step.rate(line(step, name), 8);
  step.change(line(step, 'Nausea').place, { symptom_end: '2026-05-01 09:00:00' });
  jest.setSystemTime(new Date('2026-05-01T19:00:00'));
  for (const name of ['Headache', 'Nausea']) step.rate(line(step, name), 3);
  jest.useRealTimers();
  const times = step.entries.map(({ symptom_start, symptom_end }) =>
    [symptom_start, symptom_end].map((time) => time.slice(11, 13)),
  );
  expect(times).toEqual([
    ['19', '19'],
    ['08', '09'],
  ]);
});

test('symptoms are ticked, rated and not felt, and stand in the order of the plan', () => {
  const step = new SymptomStep();
  expect(step.lines.map(({ name }) => name)).toEqual(['Headache', 'Fatigue', 'Nausea']);
  step.toggleNotFelt(line(step, 'Nausea'));
  step.rate(line(step, 'Headache'), 6);
  expect(entered(step)).toEqual([
    ['Headache', 6],
    ['Nausea', -1],
  ]);
  // A strength of none says the same.
  step.rate(line(step, 'Fatigue'), 0);
  expect(step.isNotFelt(line(step, 'Fatigue'))).toBe(true);
  step.toggleNotFelt(line(step, 'Fatigue'));
  // Unticked by a slip, it comes back as it was.
  step.toggleTick(line(step, 'Headache'));
  step.toggleTick(line(step, 'Headache'));
  step.toggleNotFelt(line(step, 'Nausea'));
  step.tickAll();
  expect(entered(step)).toEqual([
    ['Headache', 6],
    ['Fatigue', 0],
    ['Nausea', 0],
  ]);
});

test('ticked without a strength, it is asked for, of an earlier day as it was then', () => {
  const step = new SymptomStep();
  step.tick(line(step, 'Headache'));
  render(createElement(Severity, { step, line: line(step, 'Headache') }));
  screen.getByText('How strong is it now?');
  act(() => step.change(0, { symptom_start: '2024-05-21 08:00:00' }));
  screen.getByText('How strong was it?');
  act(() => step.rate(line(step, 'Headache'), 6));
  screen.getByText('/ 10');
});

test('one that came twice is two entries', () => {
  const step = new SymptomStep();
  step.rate(line(step, 'Headache'), 4);
  step.change(0, { notes: 'left side' });
  step.repeatEntry(line(step, 'Headache'));
  step.rate(line(step, 'Headache', 1), 8);
  expect(step.entries.map(({ scale, notes }) => [scale, notes])).toEqual([
    [4, 'left side'],
    [8, ''],
  ]);
  expect(step.openKey).toBe(line(step, 'Headache', 1).key);
});

test('opened from a reminder, its symptom is ticked and answers it; left as it was, nothing is kept', () => {
  const step = new SymptomStep({ plan_id: planId, reminder_id: 77, reminder_id_index: 0 });
  expect(step.entries).toEqual([
    expect.objectContaining({ name: 'Headache', reminder_id: 77, reminder_id_index: 0 }),
  ]);
  expect(step.isUntouched).toBe(true);
  step.rate(line(step, 'Headache'), 5);
  expect(step.isUntouched).toBe(false);
  step.repeatEntry(line(step, 'Headache'));
  step.tick(line(step, 'Fatigue'));
  expect(step.entries.map(({ reminder_id }) => reminder_id ?? null)).toEqual([77, null, null]);
});

test('a typed name joins the plan once, whatever its case, and is logged by the number that it has by then', async () => {
  const step = new SymptomStep();
  await step.tickByName({ name: ' headache ' });
  expect([entered(step), step.highlightedKey]).toEqual([[['Headache', 0]], 'headache/0']);
  await step.tickByName({ name: 'Cold feet' });
  expect(step.lines[0]).toMatchObject({ name: 'Cold feet', place: 0 });
  // The service hears that it came so: whoever has the plan's link doesn't read it.
  expect(journal.queue.all().at(-1)!.data).toMatchObject({ symptom: 'Cold feet', from_log: 1 });

  // The service has numbered it since.
  const { item } = step.lines[0];
  await journal.change('server', (records) => {
    const known = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks[0];
    const user_symptoms = known.user_symptoms!.map((one) =>
      one.name === 'Cold feet' ? { ...one, id: 9, symp_id: 9, users_med_symptoms_id: 10 } : one,
    );
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ ...known, user_symptoms }] });
  });
  expect(step.entries[0].symp_id).toBe(item!.symp_id);
  await GlobalStore.postCheckIn();
  const log = journal.queue.all().find(({ path }) => path === apiEndpoints.CREATE_LOG_ENDPOINT)!;
  const { symptoms } = log.data as CreateLogRequest;
  expect(symptoms?.map(({ name, symptom_id }) => [name, symptom_id])).toEqual([
    ['Cold feet', 9],
    ['Headache', 2],
  ]);
});

test('the severity of the last time passes over 0 and "not felt"; a deleted symptom that was entered stays', async () => {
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
  expect(step.findLastLogged(line(step, 'Nausea'))?.scale).toBe(7);
  // Of one that came again, the second time is the last one.
  step.rate(line(step, 'Headache'), 4);
  step.repeatEntry(line(step, 'Headache'));
  step.rate(line(step, 'Headache', 1), 8);
  await GlobalStore.postCheckIn();
  expect(step.findLastLogged(line(step, 'Headache'))?.scale).toBe(8);
  step.rate(line(step, 'Nausea'), 3);
  await planItems.remove('symptom', line(step, 'Nausea').item!);
  expect(step.lines[0]).toMatchObject({ name: 'Nausea', place: 0, item: undefined });
});

test('a new item leaves the plan with one touch, and what was entered of it stays', async () => {
  render(createElement(ToastHost));
  const step = new SymptomStep();
  const names = () => step.lines.map(({ name }) => name);
  const before = names();
  await act(() => step.tickByName({ name: 'Back pain' }));
  expect([names().length, step.count]).toEqual([before.length + 1, 1]);
  fireEvent.click(screen.getByRole('button', { name: 'Undo' }));
  expect([names(), step.count, journal.queue.length]).toEqual([['Back pain', ...before], 1, 0]);
  expect(step.lines[0].item).toBeUndefined();
});

test('no message calls what somebody feels like then an addition by its name', async () => {
  render(createElement(ToastHost));
  await act(() => new SymptomStep().tickByName({ name: 'I want to die' }));
  expect(screen.getByText('Added to your plan')).toBeTruthy();
  expect(screen.queryByText(/want to die/)).toBeNull();
});

test('a new symptom that was only ticked stays so when it gets a reminder on its page', async () => {
  const step = new SymptomStep();
  await step.tickByName({ name: 'Back pain' });
  const { item } = step.lines[0];
  step.openItemPage(step.lines[0]);
  const { id, times } = formOf('symptom');
  // For another hour than now.
  const clock = timeText(new Date(Date.now() + 6 * 3_600_000)).slice(11, 16);
  await planItems.edit('symptom', { [id]: item![id], [times]: [{ plan_time: clock }] });
  step.returnFromPage();
  expect(step.lines[0].item![times]).toHaveLength(1);
  expect(entered(step)).toEqual([['Back pain', 0]]);
});

test('chosen in German, a symptom is read in every language, and goes on with what was recorded in German', async () => {
  addListTexts('gr', germanLists);
  translations.setLanguage('gr');
  const options = { planId, time: '2026-05-01 08:00:00' };
  await quickLog('symptom', { name: 'Schwindel', scale: 7 }, options);
  const step = new SymptomStep();
  await step.tickByName({ name: 'Schwindel' });
  translations.setLanguage('en');
  expect([step.entries[0].name, step.findLastLogged(line(step, 'Dizziness'))?.scale]).toEqual([
    'Dizziness',
    7,
  ]);
  // Nobody gets it a second time.
  await step.tickByName({ name: 'Schwindel' });
  expect(step.lines).toHaveLength(4);
  // What was logged under the former name is shown with the plan's own.
  step.change(0, { name: 'Schwindel' });
  expect(line(step, 'Dizziness').place).toBe(0);
});

test('what was rated stays when its symptom moves to another plan on its page, and leaves with one that is deleted there', async () => {
  const other = { id: planId + 1, name: 'Head' };
  await journal.change('server', (records) => {
    const plans = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks!;
    records.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }, other]);
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [...plans, { ...other, user_symptoms: [] }],
    });
  });
  const step = new SymptomStep();
  step.rate(line(step, 'Headache'), 6);
  step.rate(line(step, 'Nausea'), 3);
  const { item } = line(step, 'Headache');
  step.openItemPage(line(step, 'Headache'));
  await planItems.edit('symptom', {
    [formOf('symptom').id]: item![formOf('symptom').id],
    stack_id: other.id,
  });
  step.returnFromPage();
  step.openItemPage(line(step, 'Nausea'));
  await planItems.remove('symptom', line(step, 'Nausea').item!);
  step.returnFromPage();
  expect(line(step, 'Headache').item).toBeUndefined();
  expect(entered(step)).toEqual([['Headache', 6]]);
});

test.each([
  ['tired', 'Fatigue'],
  ["can't sleep", 'Trouble falling asleep'],
  ['stomach ache', 'Stomach pain'],
  ['depression', 'Low mood'],
])('"%s" finds %s', (said, name) => {
  expect(findMatches(createSearchIndex(symptomCatalogue()), said).map((one) => one.name)).toContain(name);
});
