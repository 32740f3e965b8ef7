// A mother has a plan of her own and one for each of two children without an account. All three take paracetamol.
import { render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { ItemCard } from '@/components/checkIn/ItemCard';
import { showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { doseUnitCode } from '@/domain/basics/doses';
import { doseName } from '@/domain/checkIn/assignDoses';
import { recordName } from '@/domain/planItems/listedItems';
import type { CreateLogRequest } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { MedicationStep } from './MedicationStep';

// Whoever asks is told that there is no connection. What a check-in would send can then be read
// from the journal's queue.
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('@/components/sheets/Toast', () => ({ showToast: jest.fn() }));
const toast = jest.mocked(showToast);

const [own, mia, ben] = [1_000_001, 1_000_002, 1_000_003];

/**
 * The med_id is the same for each plan, so only stack_id tells whose paracetamol a row is.
 */
const addParacetamol = (planId: number, dose: number, unit: string) =>
  planItems.add('medication', [
    { stack_id: planId, med_id: 11, med_name: 'Paracetamol', dose_q1: dose, dose_u1: doseUnitCode(unit) },
  ]);

/** Both children have paracetamol, with local ids that the service hasn't replaced yet. */
beforeEach(async () => {
  // Mocked calls outlive a test, and some tests read the first toast or count them.
  toast.mockClear();
  await journal.load();
  await journal.clear();
  const plans = [
    { id: ben, name: 'Ben' },
    { id: own, name: 'Joints' },
    { id: mia, name: 'Mia' },
  ];
  // Stands in for the service's answers: three plans without any medication. The plans must be
  // known before paracetamol is added to two of them.
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: plans.map((plan) => ({ ...plan, trackers: [] })),
    });
    for (const { id } of plans) tx.set(planPageKey(id), { trackers: [] });
    tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
      plan_reminders: [],
      stack_reminders: [],
      supp_reminders: [],
    });
    const paracetamol = { id: 11, name: 'Paracetamol', kind: 'drug', dose_q1: '500 mg' } as const;
    tx.set(apiEndpoints.GET_ALL_MEDICINE, [paracetamol]);
  });
  // The mother's own plan gets none here. Tests that need hers add it themselves.
  await addParacetamol(ben, 3, 'ml');
  await addParacetamol(mia, 5, 'ml');
  // The store reads the reminders after both additions. The check-in is reset last, so that no
  // test starts with the ticks of the one before.
  await GlobalStore.reloadReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT));
  GlobalStore.resetCheckIn();
});

/**
 * The plan must have a row with an item, or the result is undefined despite the "!". Tests call
 * this anew before each step, because a row's place changes when doses are ticked or unticked.
 */
const rowOf = (step: MedicationStep, planId: number) =>
  step.lines.find(({ item }) => item?.stack_id === planId)!;
/** The plan of each row, and its ticked dose. */
const rows = (step: MedicationStep) =>
  step.lines.map(({ item, place }) => {
    // A row without a ticked dose has a negative place, for which entries has nothing.
    const { dose, unit } = step.entries[place] ?? {};
    return [item?.stack_id, place < 0 ? '' : `${dose} ${unit}`];
  });

test('lists a row for each child, and saves its dose for that child', async () => {
  const step = new MedicationStep({ plan_id: ben });
  // Ticks only the rows of the step's own plan: Mia's is listed too, but stays empty.
  step.tickAll();
  expect(rows(step)).toEqual([
    [ben, '3 ml'],
    [mia, ''],
  ]);
  step.toggleTick(rowOf(step, ben));
  step.tick(rowOf(step, mia));
  expect(rows(step)).toEqual([
    [ben, ''],
    [mia, '5 ml'],
  ]);
  const { id } = rowOf(step, mia).item!;
  await GlobalStore.postCheckIn(step.checkIn);
  // Requests without adherence are skipped. toMatchObject also compares the length of the array,
  // so Ben's unticked dose would fail the test if it were sent.
  const [{ adherence }] = journal.queue
    .all()
    .map(({ data }) => data as CreateLogRequest)
    .filter((data) => data.adherence);
  expect(adherence).toMatchObject([{ item_id: id, dose: 5 }]);
  // A new step finds the 5 ml for Mia's row and nothing for Ben's, though both rows have the same
  // medication.
  const next = new MedicationStep({ plan_id: ben });
  expect([ben, mia].map((planId) => next.findLastLogged(rowOf(next, planId))?.dose)).toEqual([undefined, 5]);
});

test('names its plan unless the plan is the heading of the rows', () => {
  // Ben's plan has a row of its own at this point, and the mother's has none.
  expect([ben, own].map((plan_id) => new MedicationStep({ plan_id }).planLabel)).toEqual([
    undefined,
    'Joints',
  ]);
});

test('names the plan in questions about a dose if two plans have the medication', () => {
  const step = new MedicationStep({ plan_id: ben });
  // Ticking changes the lines, so each one is found again by its key instead of using the object
  // from the loop.
  for (const { key } of step.lines) step.tick(step.findLine(key)!);
  const known = GlobalStore.knownDoses();
  const names = step.entries.map((dose) => doseName(dose, step.planId, known));
  expect(names).toEqual(['Paracetamol (Ben)', 'Paracetamol (Mia)']);
});

test('names the child in questions about its dose, even if no other plan has the medication', async () => {
  // Only Mia's plan has a dependent_id. That is what puts her name after "Zinc", while "Ramipril"
  // in the mother's plan stays bare.
  const plans = [
    { id: own, name: 'Joints' },
    { id: mia, name: 'Mia', dependent_id: 7 },
  ];
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  const named = async (plan_id: number, name: string) => {
    const step = new MedicationStep({ plan_id });
    await planItems.add('medication', [{ stack_id: plan_id, med_name: name }]);
    await GlobalStore.reloadReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT));
    step.tick(step.findLineNamed(name)!);
    return doseName(step.entries[0], step.planId, GlobalStore.knownDoses());
  };
  // The second call starts only when the first is done, so the two additions don't overlap.
  expect([await named(own, 'Ramipril'), await named(mia, 'Zinc')]).toEqual(['Ramipril', 'Zinc (Mia)']);
});

test('highlights the child’s row for a chosen name, and offers to add the medication to the user’s own plan', async () => {
  const step = new MedicationStep({ plan_id: own });
  // An amount that was typed for the child and unticked must not be used for the mother.
  step.tick(rowOf(step, ben));
  step.setAmount(rowOf(step, ben), '4');
  step.toggleTick(rowOf(step, ben));
  await step.tickByName(step.search.names.find(({ name }) => name === 'Paracetamol')!);
  // The name alone ticks nothing: Ben's row is highlighted, and the entries stay empty until the
  // toast is answered.
  expect([step.highlightedKey, step.entries]).toEqual([rowOf(step, ben).key, []]);
  const [[text, { action } = {}]] = toast.mock.calls;
  expect([text, action!.text]).toEqual([
    'Would you like to keep Paracetamol (Joints) in your care plan too?',
    'Add',
  ]);
  action!.onPress();
  // The addition goes on after onPress returns, and the test has no promise of it to await.
  await new Promise(process.nextTick);
  // The mother's new row has neither the 4 that was typed for Ben nor the catalogue's 500 mg.
  expect(rows(step)).toEqual([
    [own, '1 pill(s)'],
    [ben, ''],
    [mia, ''],
  ]);
  // Accepting the offer shows no second toast.
  expect(toast).toHaveBeenCalledTimes(1);
});

test('removes the ticked dose of a deleted medication without assigning it to another plan', async () => {
  // Gives the step's own plan a paracetamol too, to which Ben's dose could wrongly pass when his
  // is deleted.
  await addParacetamol(own, 500, 'mg');
  const step = new MedicationStep({ plan_id: own });
  step.tick(rowOf(step, ben));
  // The deletion happens between the start and the finish of a page visit, as if on the
  // medication's own page. Finishing the visit is what the check of the rows waits for.
  step.startPageVisit(rowOf(step, ben), true);
  await planItems.remove('medication', rowOf(step, ben).item!);
  step.finishPageVisit();
  expect(rows(step)).toEqual([
    [own, ''],
    [mia, ''],
  ]);
});

test('names the plan in the labels for screen readers', () => {
  const step = new MedicationStep({ plan_id: ben });
  const look = {
    describe: () => '',
    describeLast: () => '',
    renderFields: () => null,
    notesHint: '',
    repeatText: '',
  };
  // The file is plain TypeScript, without JSX, hence createElement. Each render adds to the same
  // document, so both cards are there when the labels are looked up.
  for (const line of step.lines) render(createElement(ItemCard<'medication'>, { step, line, look }));
  for (const name of ['Paracetamol (Ben): logged', 'Paracetamol (Mia): logged'])
    expect(screen.getByLabelText(name)).toBeTruthy();
});

test('tells which plan gets an added medication, and "Undo" removes it with its dose', async () => {
  const step = new MedicationStep({ plan_id: ben });
  const isPlanned = () => step.items.some((item) => recordName(item) === 'Ibuprofen');
  // Found anew each time: after "Undo" there is still a row with this name, but without an item.
  const row = () => step.findLineNamed('Ibuprofen')!;
  /** Presses "+ Ibuprofen", and then "Undo" in the toast. */
  const addAndUndo = async (meanwhile?: () => void) => {
    await step.tickByName({ name: 'Ibuprofen' });
    expect(isPlanned()).toBe(true);
    // The second time, the dose belongs to the newly added item.
    expect(step.entries).toMatchObject([{ item_id: row().item!.id }]);
    // The helper runs twice in one test, so the last toast is the one to read.
    const [text, { action } = {}] = toast.mock.lastCall!;
    expect(text).toBe('Ibuprofen (Ben) is in your plan now');
    meanwhile?.();
    action!.onPress();
    expect(isPlanned()).toBe(false);
  };
  await addAndUndo();
  // Nothing was changed in between, so the dose goes together with the item.
  expect([step.entries, row().item]).toEqual([[], undefined]);
  // A dose with a typed amount stays after "Undo".
  await addAndUndo(() => step.setAmount(row(), 400, 'mg'));
  // The item is gone here as well, but the 400 that was typed before "Undo" keeps the entry.
  expect(step.entries).toMatchObject([{ name: 'Ibuprofen', dose: 400 }]);
});
