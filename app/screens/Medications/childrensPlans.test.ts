// A mother’s own plan, and those of two children without an account: all three take paracetamol.
import { render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { ItemCard } from '@/components/checkIn/ItemCard';
import { showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { doseUnitCode } from '@/domain/basics/doses';
import { doseName } from '@/domain/checkIn/doseFor';
import { recordName } from '@/domain/planItems/listedItems';
import type { CreateLogRequest } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { MedicationStep } from './MedicationStep';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('@/components/sheets/Toast', () => ({ showToast: jest.fn() }));
const toast = jest.mocked(showToast);

const [own, mia, ben] = [1_000_001, 1_000_002, 1_000_003];

const addParacetamol = (planId: number, dose: number, unit: string) =>
  planItems.add('medication', [
    { stack_id: planId, med_id: 11, med_name: 'Paracetamol', dose_q1: dose, dose_u1: doseUnitCode(unit) },
  ]);

/** Both children have it, with the numbers that the phone has given. */
beforeEach(async () => {
  toast.mockClear();
  await journal.load();
  await journal.clear();
  const plans = [
    { id: ben, name: 'Ben' },
    { id: own, name: 'Joints' },
    { id: mia, name: 'Mia' },
  ];
  await journal.change('server', (records) => {
    records.set(apiEndpoints.GET_PLAN_LIST_STACK, plans);
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: plans.map((plan) => ({ ...plan, trackers: [] })),
    });
    for (const { id } of plans) records.set(planPageKey(id), { trackers: [] });
    records.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
      plan_reminders: [],
      stack_reminders: [],
      supp_reminders: [],
    });
    const paracetamol = { id: 11, name: 'Paracetamol', kind: 'drug', dose_q1: '500 mg' } as const;
    records.set(apiEndpoints.GET_ALL_MEDICINE, [paracetamol]);
  });
  await addParacetamol(ben, 3, 'ml');
  await addParacetamol(mia, 5, 'ml');
  await GlobalStore.reloadReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT));
  GlobalStore.forgetCheckIn();
});

const rowOf = (step: MedicationStep, planId: number) =>
  step.lines.find(({ item }) => item?.stack_id === planId)!;
/** Each row with what is ticked in it. */
const rows = (step: MedicationStep) =>
  step.lines.map(({ item, place }) => {
    const { dose, unit } = step.entries[place] ?? {};
    return [item?.stack_id, place < 0 ? '' : `${dose} ${unit}`];
  });

test('each child has a row, and what is ticked there is saved as that child’s', async () => {
  const step = new MedicationStep({ plan_id: ben });
  step.tickAll();
  expect(rows(step)).toEqual([
    [ben, '3 ml'],
    [mia, ''],
  ]);
  step.toggle(rowOf(step, ben));
  step.tick(rowOf(step, mia));
  expect(rows(step)).toEqual([
    [ben, ''],
    [mia, '5 ml'],
  ]);
  const { id } = rowOf(step, mia).item!;
  await GlobalStore.postCheckIn(step.checkIn);
  const [{ adherence }] = journal.queue
    .all()
    .map(({ data }) => data as CreateLogRequest)
    .filter((data) => data.adherence);
  expect(adherence).toMatchObject([{ item_id: id, dose: 5 }]);
  const next = new MedicationStep({ plan_id: ben });
  expect([ben, mia].map((planId) => next.lastOf(rowOf(next, planId))?.dose)).toEqual([undefined, 5]);
});

test('the step says its plan, unless the name stands above its rows', () => {
  expect([ben, own].map((plan_id) => new MedicationStep({ plan_id }).planLabel)).toEqual([
    undefined,
    'Joints',
  ]);
});

test('whoever is asked about a dose reads whose it is', () => {
  const step = new MedicationStep({ plan_id: ben });
  for (const { key } of step.lines) step.tick(step.lineOf(key)!);
  const known = GlobalStore.knownDoses();
  const names = step.entries.map((dose) => doseName(dose, step.planId, known));
  expect(names).toEqual(['Paracetamol (Ben)', 'Paracetamol (Mia)']);
});

test('whoever is asked about a dose of a child reads whose it is, also where nobody else takes that', async () => {
  const plans = [
    { id: own, name: 'Joints' },
    { id: mia, name: 'Mia', dependent_id: 7 },
  ];
  await journal.change('server', (records) => records.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  const named = async (plan_id: number, name: string) => {
    const step = new MedicationStep({ plan_id });
    await planItems.add('medication', [{ stack_id: plan_id, med_name: name }]);
    await GlobalStore.reloadReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT));
    step.tick(step.lineNamed(name)!);
    return doseName(step.entries[0], step.planId, GlobalStore.knownDoses());
  };
  expect([await named(own, 'Ramipril'), await named(mia, 'Zinc')]).toEqual(['Ramipril', 'Zinc (Mia)']);
});

test('whoever means their own is led to the child’s row, and asked; theirs is what the catalogue says', async () => {
  const step = new MedicationStep({ plan_id: own });
  // What was typed for the child and taken back stays the child’s.
  step.tick(rowOf(step, ben));
  step.typeDose(rowOf(step, ben), '4');
  step.toggle(rowOf(step, ben));
  await step.choose(step.search.names.find(({ name }) => name === 'Paracetamol')!);
  expect([step.litKey, step.entries]).toEqual([rowOf(step, ben).key, []]);
  const [[text, { action } = {}]] = toast.mock.calls;
  expect([text, action!.text]).toEqual([
    'Would you like to keep Paracetamol (Joints) in your care plan too?',
    'Add',
  ]);
  action!.onPress();
  await new Promise(process.nextTick);
  expect(rows(step)).toEqual([
    [own, '500 mg'],
    [ben, ''],
    [mia, ''],
  ]);
  expect(toast).toHaveBeenCalledTimes(1);
});

test('a child’s medication that is deleted on its page leaves no dose with its mother’s', async () => {
  await addParacetamol(own, 500, 'mg');
  const step = new MedicationStep({ plan_id: own });
  step.tick(rowOf(step, ben));
  step.leaveFor(rowOf(step, ben), true);
  await planItems.remove('medication', rowOf(step, ben).item!);
  step.comeBack();
  expect(rows(step)).toEqual([
    [own, ''],
    [mia, ''],
  ]);
});

test('whoever listens hears whose it is', () => {
  const step = new MedicationStep({ plan_id: ben });
  const look = { say: () => '', sayLast: () => '', fields: () => null, notes: '', again: '' };
  for (const line of step.lines) render(createElement(ItemCard<'medication'>, { step, line, look }));
  for (const name of ['Paracetamol (Ben): logged', 'Paracetamol (Mia): logged'])
    expect(screen.getByLabelText(name)).toBeTruthy();
});

test('whoever adds their own tablet reads in whose plan it is now, and takes it back with its tick', async () => {
  const step = new MedicationStep({ plan_id: ben });
  const isPlanned = () => step.items.some((item) => recordName(item) === 'Ibuprofen');
  const row = () => step.lineNamed('Ibuprofen')!;
  /** Touches "+ Ibuprofen", and then "Undo" in the message. */
  const addAndUndo = async (meanwhile?: () => void) => {
    await step.choose({ name: 'Ibuprofen' });
    expect(isPlanned()).toBe(true);
    // Also after one was taken back: its dose is of the one that the plan has now.
    expect(step.entries).toMatchObject([{ item_id: row().item!.id }]);
    const [text, { action } = {}] = toast.mock.lastCall!;
    expect(text).toBe('Ibuprofen (Ben) is in your plan now');
    meanwhile?.();
    action!.onPress();
    expect(isPlanned()).toBe(false);
  };
  await addAndUndo();
  expect([step.entries, row().item]).toEqual([[], undefined]);
  // What was entered of it was taken.
  await addAndUndo(() => step.typeDose(row(), 400, 'mg'));
  expect(step.entries).toMatchObject([{ name: 'Ibuprofen', dose: 400 }]);
});
