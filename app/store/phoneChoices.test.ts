import { apiEndpoints } from '@/config/apiEndpoints';
import { findChartGoals } from '@/domain/plans/goals';
import { convertValue } from '@/domain/catalogues/measurementUnits';
import type { MeasurementValue } from '@/domain/records/records';
import { notifications } from '@/platform/notifications';
import { storage } from '@/platform/storage';
import { appHooks, journal } from '@/services/data';
import { quickLog } from '@/services/quickLog';
import GlobalStore, { createStore } from './GlobalStore';
import { records } from './records';
import { unitsOf } from './units';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const weight = (id: number, stack_id: number, unit: string, goal_value = 0) => ({
  id,
  name: 'backend_weight',
  unit,
  stack_id,
  goal_value,
  is_active: 1 as const,
  weekly_plan_time: [],
});

test('asks for pounds with a converted goal after a change of the unit, and keeps logged weights', async () => {
  await journal.load();
  GlobalStore.updateUserId(7);
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [
        { id: 5, name: 'Heart', custom_fields: [weight(1, 5, 'kg', 64)] },
        { id: 6, name: 'Diet', custom_fields: [weight(2, 6, '')] },
      ],
    });
    const goal = { id: 1, name: 'backend_weight', stack_id: 5, unit: 'kg', metric_value: 64 };
    tx.set(apiEndpoints.GET_GOALS, { custom_var: [[goal]] });
  });
  /** Reads a weight without a unit, as old logs have it, and one with a unit. */
  const read = () =>
    [{ unit: '' }, { unit: 'kg' }].map((said) => {
      const { value, unit } = convertValue({ name: 'backend_weight', value: '65', ...said }, unitsOf([5]));
      return `${value} ${unit}`;
    });
  const fields = () =>
    records
      .get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!
      .stacks!.flatMap((plan) => plan.custom_fields!.map(({ unit, goal_value }) => [unit, goal_value]));

  await GlobalStore.updateMeasurementUnit('lbs');
  expect(read()).toEqual(['143.3 lbs', '143.3 lbs']);
  expect(fields()).toEqual([['lbs', 141.1], ['lbs', 0]]); // prettier-ignore
  expect(findChartGoals(records, unitsOf([5]), [5]).weight).toBeCloseTo(141.1);

  // The former unit is stored, too, so that the next start reads old weights the same way.
  const next = createStore();
  next.updateUserId(7);
  await next.getReminderStatus();
  expect([next.mesurementUnit, next.unnamedWeightUnit]).toEqual(['lbs', 'kg']);

  // Another phone gets the new unit with the settings, and its weights are already converted.
  const sent = journal.queue.all().find(({ path }) => path === 'api/user/settings')!.data;
  const other = createStore();
  other.updateUserSettings(sent);
  expect([other.mesurementUnit, other.unnamedWeightUnit]).toEqual(['lbs', 'kg']);

  await GlobalStore.updateMeasurementUnit('kg');
  expect(read()).toEqual(['65 kg', '65 kg']);
  expect(fields()[0]).toEqual(['kg', 64]);
});

test('converts a copied plan from pounds to kilograms, and no other plan', async () => {
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [
        { id: 5, name: 'Heart', custom_fields: [weight(1, 5, 'lbs')] },
        { id: 6, name: 'Hers', custom_fields: [weight(2, 6, 'lbs', 150)] },
      ],
    }),
  );
  GlobalStore.mesurementUnit = 'kg';
  await GlobalStore.turnToNewPlan(6);
  const { stacks } = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!;
  expect(stacks!.map(({ custom_fields }) => custom_fields![0])).toMatchObject([
    { unit: 'lbs' },
    { unit: 'kg', goal_value: 68 },
  ]);
});

test('converts a copied plan from centimetres to inches, with its goal', async () => {
  const measured = (id: number, stack_id: number, name: string, goal_value = 0, unit = 'cm') => ({
    ...weight(id, stack_id, unit, goal_value),
    name,
  });
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [
        // The unit was chosen for this measurement, although the user weighs in pounds.
        { id: 5, name: 'Heart', custom_fields: [measured(1, 5, 'Waist Circumference')] },
        {
          id: 6,
          name: 'His',
          custom_fields: [
            measured(2, 6, 'Waist Circumference', 90),
            measured(3, 6, 'From the knee to the floor', 40),
            measured(4, 6, 'Body Temperature', 37, 'Celcius'),
          ],
        },
      ],
    }),
  );
  const read = async (unit: 'kg' | 'lbs') => {
    GlobalStore.mesurementUnit = unit;
    await GlobalStore.turnToNewPlan(6);
    const { stacks } = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!;
    const fields = stacks!.flatMap((plan) => plan.custom_fields!);
    return fields.map((field) => `${field.goal_value} ${field.unit}`);
  };
  expect(await read('lbs')).toEqual(['0 cm', '35.4 in', '40 cm', '98.6 Fahrenheit']);
  // A plan in American units is converted to metric ones.
  expect(await read('kg')).toEqual(['0 cm', '89.9 cm', '40 cm', '37 Celcius']);

  // A plan that is already in use keeps its units.
  await quickLog('measurement', { name: 'Waist Circumference', value: '90', unit: 'cm' }, { planId: 6 });
  expect(await read('lbs')).toEqual(['0 cm', '89.9 cm', '40 cm', '37 Celcius']);
});

test('gives a typed weight the newly chosen unit without converting it, until a weight was logged', async () => {
  await journal.clear();
  const time = '2026-05-01 08:00:00';
  const typed = (value: string, others: object = {}) =>
    ({
      name: 'backend_weight',
      value,
      unit: 'lbs',
      start_time: time,
      notes: '',
      ...others,
    }) as MeasurementValue;
  const entered = () =>
    GlobalStore.checkIn.entriesOf('measurement').map(({ value, unit }) => `${String(value)} ${unit}`);
  GlobalStore.checkIn.onSelect('measurement', [
    typed('68'),
    typed('150', { byItself: true }),
    // Too heavy for kilograms.
    typed('700'),
    typed('68', { name: 'Luggage' }),
  ]);
  await GlobalStore.updateMeasurementUnit('kg');
  expect(entered()).toEqual(['68 kg', '150 lbs', '700 lbs', '68 lbs']);

  // It waits while a saved log is open, which keeps its own.
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 5, name: 'Heart' }]),
  );
  const logId = await quickLog('measurement', typed('20', { name: 'Push-ups' }), { planId: 5, time });
  GlobalStore.editLog(logId);
  GlobalStore.checkIn.onSelect('measurement', [typed('150')]);
  await GlobalStore.updateMeasurementUnit('lbs');
  expect(entered()).toEqual(['150 lbs']);
  GlobalStore.checkIn.discard();
  expect(entered()[0]).toBe('68 lbs');

  await quickLog('measurement', typed('150'), { planId: 5, time });
  await GlobalStore.updateMeasurementUnit('kg');
  expect(entered()[0]).toBe('68 lbs');
  GlobalStore.checkIn.discard();
});

test('restores the phone’s settings after a restart, and resets the lock at sign-out', async () => {
  await GlobalStore.changeLocalNotificationFromApp(false);
  await GlobalStore.updatePersistReminder(true);
  await GlobalStore.updateUsePassword(true);
  const next = createStore();
  const chosen = () => [next.isLocalNotificationAllowFromWeb, next.isPersistNotification, next.usePassword];
  await next.getReminderStatus();
  expect(chosen()).toEqual([false, true, true]);
  next.StatesReset();
  expect(chosen()).toEqual([false, true, false]);
  expect(await storage.get('allowNotification')).toBe('false');
});

test('knows before the first screen whether to show that notifications are off', async () => {
  GlobalStore.closeSilentHint();
  const next = createStore();
  await next.start();
  expect([next.isSilent, next.isSilentHintClosed]).toEqual([true, true]);
  next.StatesReset();
  expect([next.isSilent, next.isSilentHintClosed]).toEqual([true, false]);
});

test('tells again that notifications are off if they have been on since the hint was dismissed', async () => {
  const permission = jest.spyOn(notifications, 'permission').mockResolvedValue('denied');
  GlobalStore.closeSilentHint();
  await GlobalStore.readNotificationPermission();
  expect([GlobalStore.isSilent, GlobalStore.isSilentHintClosed]).toEqual([true, true]);
  await GlobalStore.changeLocalNotificationFromApp(true);
  for (const status of ['granted', 'denied'] as const) {
    permission.mockResolvedValue(status);
    await GlobalStore.readNotificationPermission();
  }
  expect([GlobalStore.isSilent, GlobalStore.isSilentHintClosed]).toEqual([true, false]);
});

test('keeps a choice until the app ends if storage is full, but leaves the lock as stored', async () => {
  const warn = jest.spyOn(appHooks, 'storageFailed');
  const { usePassword } = GlobalStore;
  jest.spyOn(storage, 'setMany').mockRejectedValue(new Error('full'));
  await GlobalStore.updatePersistReminder(true);
  await expect(GlobalStore.updateUsePassword(!usePassword)).rejects.toThrow('full');
  await new Promise((resolve) => setTimeout(resolve));
  expect(warn).toHaveBeenCalledTimes(1);
  expect([GlobalStore.isPersistNotification, GlobalStore.usePassword]).toEqual([true, usePassword]);
});
