import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { doseOf, doseUnitCode, formatDose } from '@/domain/basics/doses';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import type { PlanMedication } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { removeFromPlan } from '@/store/removeItem';
import AddSupplement from './AddSupplement';
import AdheranceMenu from './AdheranceMenu';
import { MedicationStep } from './MedicationStep';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({
    goBack: () => undefined,
    canGoBack: () => true,
    addListener: () => () => undefined,
    getState: () => ({ routeNames: [] }),
  }),
  useIsFocused: () => true,
  useFocusEffect: () => undefined,
  usePreventRemove: () => undefined,
}));
jest.mock('./medicationCatalogue', () => ({
  ...jest.requireActual('./medicationCatalogue'),
  searchMedications: async () => [],
}));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
const catalogue: CatalogueMedication[] = [
  { id: 1, kind: 'drug', name: 'Prednisone', dose_form: 2, dose_q1: '5 mg' },
  { id: 2, kind: 'drug', name: 'Levothyroxine', dose_form: 2, pill_dose: '50µg' },
  { id: 3, kind: 'drug', name: 'Metformin', dose_form: 2, dose_q1: '500 mg' },
  { id: 4, kind: 'drug', name: 'Ibuprofen', dose_form: 2 },
  { id: 5, kind: 'supplement', name: 'Lactulose', dose_form: 4, dose_q1: '15 ml' },
  { id: 8, kind: 'supplement', name: 'Ergocalciferol', dose_form: 1 },
  { id: 6, kind: 'drug', name: 'Insulin glargine', dose_form: 3, dose_q1: '1 injection' },
  { id: 7, kind: 'drug', name: 'Albuterol', dose_form: 8, dose_q1: '1 inhalation' },
  { id: 10, kind: 'drug', name: 'Metformin ER', dose_form: 2 },
];
const planned = { id: 9, stack_id: planId, med_id: 3, med_name: 'Metformin', dose_q1: 500, dose_u1: 1 };

async function fillJournal(trackers: PlanMedication[]) {
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: planId, name: 'Gut', trackers }] });
    tx.set(planPageKey(planId), { trackers });
    tx.set(apiEndpoints.GET_ALL_MEDICINE, catalogue);
  });
  GlobalStore.resetCheckIn();
}

/** Types the text in the page's search, and chooses the first result. */
async function choose(text: string) {
  fireEvent.change(screen.getByRole('combobox'), { target: { value: text } });
  const [first] = await screen.findAllByRole('option');
  await act(async () => void fireEvent.click(first));
}

/** Chooses a medication in the check-in, whose plan has metformin. Returns what is logged. */
async function chooseInCheckIn(text: string): Promise<string> {
  await fillJournal([planned]);
  return chooseAgain(text);
}

/** Types a number into the field for the dose. */
const typeDose = (number: string) =>
  act(
    async () =>
      void fireEvent.change(screen.getByRole('textbox', { name: /^Dose(: |$)/ }), {
        target: { value: number },
      }),
  );

/** Chooses a medication in a new check-in, and types a number for its dose. Returns what is logged. */
async function chooseAgain(text: string, number?: string): Promise<string> {
  render(<AdheranceMenu route={{}} />);
  await choose(text);
  if (number) await typeDose(number);
  const [{ name, dose, unit, typed }] = GlobalStore.checkIn.state.entries.medication!;
  return typed ? `${name}: Which unit?` : `${name}: ${formatDose({ dose, unit })}`;
}

/** Chooses a medication on the page that adds it to the plan. */
async function chooseForPlan(text: string) {
  const route = { key: '', name: 'AddSupplement', params: { plan_id: planId } };
  render(<AddSupplement {...({ route } as any)} />);
  await choose(text);
}

/** Adds a medication on the plan's page, and types a number for its dose. Returns what the plan has then. */
async function addToPlan(text: string, number?: string): Promise<string> {
  await fillJournal([]);
  await chooseForPlan(text);
  if (number) await typeDose(number);
  await act(async () => void fireEvent.click(screen.getAllByRole('button', { name: 'Save' }).at(-1)!));
  const [item] = listedItems(records, 'medication', planId);
  if (item) return `${recordName(item)}: ${formatDose(doseOf(item))}`;
  return `${text.split(' ')[0]}: ${(await screen.findByRole('dialog')).getAttribute('aria-label')}`;
}

test.each([
  ['prednisone 40 mg', 'Prednisone: 40 mg'],
  ['levothyroxine 0.075 MG', 'Levothyroxine: 0.075 mg'],
  ['levothyroxine 100', 'Levothyroxine: 100 mcg'],
  ['levothyroxine 88', 'Levothyroxine: 88 mcg'],
  ['levothyroxine 12,5', 'Levothyroxine: 12.5 mcg'],
  ['Metformin 1,000 mg', 'Metformin: 1000 mg'],
  ['lactulose 10 ml', 'Lactulose: 10 ml'],
  ['Ergocalciferol 50,000 units', 'Ergocalciferol: 50000 IU'],
  ['insulin glargine 12 units', 'Insulin glargine: 12 Unit(s)'],
  ['Albuterol 90 mcg 2 puffs', 'Albuterol: 2 inhalation'],
  ['2 tablets advil 200 mg', 'advil 200 mg: 2 pill(s)'],
  ['advil 200 mg 1/2 tablet', 'advil 200 mg: 0.5 pill(s)'],
  ['prednisone 5 mg 4 tablets', 'Prednisone: 20 mg'],
  ['Follitropin 225 units', 'Follitropin: 225 Unit(s)'],
  ['Prednisone', 'Prednisone: 1 pill(s)'],
  ['Ibuprofen 400', 'Ibuprofen: Which unit?'],
  ['Prednisone 2', 'Prednisone: Which unit?'],
])('takes the typed dose when “%s” finds %s', async (text, dose) => {
  expect(await chooseInCheckIn(text)).toBe(dose);
  cleanup();
  expect(await addToPlan(text)).toBe(dose);
});

// The catalogue has 500 mg of metformin, 50 µg of levothyroxine, 5 mg of prednisone, and 15 ml of lactulose.
test.each([
  ['Metformin', '850', '850 mg'],
  ['Metformin', '2', '2 pill(s)'],
  ['Levothyroxine', '100', '100 mcg'],
  ['Lactulose', '10', '10 ml'],
  ['Prednisone', '2', 'Which unit?'],
])('takes the unit of a dose from what is usual: for %s, %s means %s', async (name, number, dose) => {
  await fillJournal([]);
  expect(await chooseAgain(name, number)).toBe(`${name}: ${dose}`);
  cleanup();
  expect(await addToPlan(name, number)).toBe(`${name}: ${dose}`);
});

test.each([
  ['Follitropin 225 units', 'Follitropin 300 units', 'Follitropin: 300 Unit(s)'],
  ['Advil 200 mg', 'Advil 200 mg', 'Advil 200 mg: 1 pill(s)'],
  ['Advil 200 mg', 'Advil 200 mg 2 tablets', 'Advil 200 mg: 2 pill(s)'],
  ['Prednisone 5 mg 4 tablets', 'Prednisone 5 mg 3 tablets', 'Prednisone: 15 mg'],
])('finds the medication of “%s” again by “%s”', async (first, again, dose) => {
  await chooseInCheckIn(first);
  cleanup();
  GlobalStore.resetCheckIn();
  expect(await chooseAgain(again)).toBe(dose);
  expect(listedItems(records, 'medication', planId)).toHaveLength(2);
});

test('finds a planned medication by another dose, not the one whose name contains it', async () => {
  await fillJournal([planned]);
  await chooseForPlan('metformin 850 mg');
  expect(screen.getByRole('alert').textContent).toBe('You already have Metformin in your plan.');
});

test('logs the usual dose if the typed number belongs to the name', async () => {
  const mixtard = { med_name: 'Human Mixtard 30', dose_q1: 12, dose_u1: doseUnitCode('Unit(s)') };
  await fillJournal([{ ...planned, ...mixtard }]);
  expect(await chooseAgain('mixtard 30')).toBe('Human Mixtard 30: 12 Unit(s)');
  cleanup();
  GlobalStore.resetCheckIn();
  expect(await chooseAgain('mixtard 14')).toBe('Human Mixtard 30: 14 Unit(s)');
});

test('logs a typed dose for a medication whose name has another one', async () => {
  await fillJournal([{ ...planned, med_name: 'Follitropin 225 units', dose_q1: 1, dose_u1: 6 }]);
  render(<AdheranceMenu route={{}} />);
  fireEvent.change(screen.getByRole('combobox'), { target: { value: 'Follitropin 300 units' } });
  await act(
    async () =>
      void fireEvent.click(await screen.findByRole('option', { name: 'Add “Follitropin”, 300 units' })),
  );
  const [{ name, dose, unit }] = GlobalStore.checkIn.state.entries.medication!;
  expect([name, formatDose({ dose, unit })]).toEqual(['Follitropin 225 units', '300 Unit(s)']);
  expect(listedItems(records, 'medication', planId)).toHaveLength(1);
});

test.each([
  [
    ['Prednisone 5 mg', 'Prednisone 1 mg'],
    ['5 mg', '1 mg'],
  ],
  [
    ['Prednisone 5 mg', 'Prednisone 1 mg', 'Prednisone 1 mg'],
    ['5 mg', '1 mg'],
  ],
  // The typed strength may be that of the same tablet.
  [['Prednisone 1 tablet', 'Prednisone 5 mg'], ['5 mg']],
  // The app has asked for the unit.
  [['Ibuprofen 400', 'Ibuprofen 400 mg'], ['400 mg']],
  [
    ['Prednisone 5 mg', 'Prednisone 1', 'Prednisone 1 mg'],
    ['5 mg', '1 mg'],
  ],
])('logs %s as %s', async ([first, ...others], doses) => {
  await chooseInCheckIn(first);
  for (const text of others) await choose(text);
  expect(GlobalStore.checkIn.state.entries.medication!.map(formatDose)).toEqual(doses);
});

test('keeps a saved dose if another one is typed in the search of its log', async () => {
  await fillJournal([planned]);
  const step = new MedicationStep();
  step.tickAll();
  await GlobalStore.postCheckIn();
  GlobalStore.editLog(logBook.entriesOn(dayText())[0].log_id);
  await new MedicationStep().tickByName({ name: 'Metformin', typedText: 'Metformin 850 mg' });
  expect(GlobalStore.checkIn.state.entries.medication!.map(formatDose)).toEqual(['500 mg', '850 mg']);
  await GlobalStore.postCheckIn();
  expect(listedItems(records, 'medication', planId).map((item) => item.dose_q1)).toEqual([500]);
});

test.each([
  ['prednisone 40 mg', 'Prednisone, 40 mg'],
  ['Ibuprofen 400', 'Ibuprofen, 400 · Which unit?'],
  ['metformin half a tablet', 'Metformin, 0.5 pills'],
  ['half a metformin', 'Metformin, 0.5 pills'],
  ['two metformin', 'Metformin, 2 pills'],
  ['one prednisone', 'Prednisone, 1 tablet'],
  ['one tablet and a half metformin', 'Metformin, 1.5 pills'],
  ['metformin one tablet', 'Metformin, 1 pill'],
  ['Brenzal 2 tablets', 'Add “Brenzal”, 2 pills'],
  ['Brenzal', 'Add “Brenzal”'],
])('shows what a touch will log for “%s”: %s', async (text, label) => {
  await chooseInCheckIn('Lactulose 10 ml');
  fireEvent.change(screen.getByRole('combobox'), { target: { value: text } });
  const [option] = await screen.findAllByRole('option');
  expect(option.getAttribute('aria-label')).toBe(label);
});

test.each<[what: string, prepare: (step: MedicationStep) => void, text: string, doses: string[]]>([
  ['a ticked medication', () => undefined, 'Metformin for 2 weeks', ['850 mg']],
  ['one that is ticked again', (step) => step.toggleTick(step.lines[0]), 'Metformin for 2 weeks', ['850 mg']],
  [
    'a dose whose medication has left the plan',
    (step) => void removeFromPlan('medication', step.lines[0].item!),
    'Metformin 500 mg',
    ['850 mg', '500 mg'],
  ],
])('shows in the search what a touch will log for %s', async (_, prepare, text, doses) => {
  await fillJournal([planned]);
  const step = new MedicationStep();
  await step.tickByName({ name: 'Metformin', typedText: 'Metformin 850 mg' });
  prepare(step);
  const shown = step.previewByName({ name: 'Metformin', typedText: text })!;
  await step.tickByName({ name: 'Metformin', typedText: text });
  expect(step.entries.map(formatDose)).toEqual(doses);
  expect(formatDose(shown)).toBe(doses.at(-1));
});

test('ticks the strength that was typed if the plan has a medication in two', async () => {
  await fillJournal([planned, { ...planned, id: 10, dose_q1: 850 }]);
  const step = new MedicationStep();
  for (const dose of ['850 mg', '500 mg', '850 mg'])
    await step.tickByName({ name: 'Metformin', typedText: `Metformin ${dose}` });
  const doses = step.entries.map((entry) => [entry.item_id, formatDose(entry)]);
  expect(doses.sort()).toEqual([
    [10, '850 mg'],
    [planned.id, '500 mg'],
  ]);
});

test('logs the typed dose of another plan’s medication only when its row is ticked', async () => {
  await fillJournal([]);
  const otherPlan = { id: planId + 1, name: 'Knee' };
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }, otherPlan]);
    tx.set(planPageKey(otherPlan.id), { trackers: [{ ...planned, stack_id: otherPlan.id }] });
  });
  const step = new MedicationStep();
  const chosen = { name: 'Metformin', typedText: 'Metformin 850 mg' };
  expect(step.previewByName(chosen)).toBeUndefined();
  await step.tickByName(chosen);
  expect(step.entries).toEqual([]);
  step.toggleTick(step.lines[0]);
  expect(step.entries.map(formatDose)).toEqual(['850 mg']);
});

test('logs the typed dose if a medication of another plan is added to this one', async () => {
  await fillJournal([]);
  const otherPlan = { id: planId + 1, name: 'Knee' };
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }, otherPlan]);
    tx.set(planPageKey(otherPlan.id), { trackers: [{ ...planned, stack_id: otherPlan.id }] });
  });
  render(<AdheranceMenu route={{}} />);
  await choose('Metformin 2');
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Add' })));
  expect(GlobalStore.checkIn.state.entries.medication!).toMatchObject([{ dose: 2, unit: 'pill(s)' }]);
});

test('keeps the counted units of insulin if further ones are typed in the search', async () => {
  const name = 'Insulin glargine';
  await fillJournal([
    { ...planned, med_name: name, dose_form: 3, dose_q1: 12, dose_u1: doseUnitCode('Unit(s)') },
  ]);
  const step = new MedicationStep();
  await step.tickByName({ name });
  step.adjustAmount(step.findLineNamed(name)!, 1);
  await step.tickByName({ name, typedText: `${name} 6 units` });
  expect(step.entries.map(formatDose)).toEqual(['13 Unit(s)', '6 Unit(s)']);
});

test.each([[['Prednisone 40 mg']], [['Prednisone 5 mg', 'Prednisone 1 mg']], [['Prednisone', 'Prednisone']]])(
  'logs no dose if “Undo” takes back a medication that was found by %s',
  async ([first, ...others]) => {
    await chooseInCheckIn(first);
    for (const text of others) await choose(text);
    fireEvent.click(screen.getByRole('button', { name: 'Undo' }));
    expect(GlobalStore.checkIn.hasEntries).toBe(false);
  },
);

test('logs no dose if “Undo” takes back a medication after the unit of its dose was chosen', async () => {
  await chooseInCheckIn('Ibuprofen 2');
  fireEvent.click(screen.getByRole('button', { name: '2 tablets' }));
  fireEvent.click(screen.getByRole('button', { name: 'Undo' }));
  expect(GlobalStore.checkIn.hasEntries).toBe(false);
});
