import { autorun } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { palettes } from '@/config/palette';
import { timeText } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import { createEmptyRequest } from '@/domain/logs/logs';
import { noAccountId } from '@/domain/plans/persons';
import type { CarePlan, CarePlanSummary, CreateLogRequest } from '@/domain/records/records';
import { chosenLanguage } from '@/i18n/translations';
import { locale } from '@/platform/locale';
import { CacheManager } from '@/services/CacheManager';
import { journal } from '@/services/data';
import { fitbitLogin } from '@/services/fitbit/FitbitLogin';
import { createStore, type GlobalStore } from './GlobalStore';
import { readStored, writeStored } from './stored';

jest.mock('@/platform/secureStorage', () => {
  const secrets = new Map<string, string>();
  return {
    secureStorage: {
      get: async (key: string) => secrets.get(key) ?? null,
      set: async (key: string, text: string) => void secrets.set(key, text),
      remove: async (key: string) => void secrets.delete(key),
    },
  };
});
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const settingsKey = apiEndpoints.GET_USER_SETTINGS;
const waiting = () => CacheManager.getFromPostCache('api/user/settings').map(({ data }) => data);

let store: GlobalStore;
beforeEach(async () => {
  await journal.load();
  await journal.clear();
  store = createStore();
  journal.onChange((keys, source) => void store.followRecords(keys, source));
});

const updatePlans = async (plans: CarePlanSummary[]) => {
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  await store.updatePlanList();
};

test('applies a changed setting at once, caches it and queues it', async () => {
  await journal.change('server', (tx) => tx.set(settingsKey, [{ showPain: true, isPlanTab: true }]));
  await store.updateEnableModule('systolic', false);
  await store.updateEnableModule('isPlanTab', false);
  expect([store.showSystolic, store.showDiSystolic, store.showPain, store.refreshTab]).toEqual([
    false,
    false,
    true,
    true,
  ]);
  expect(CacheManager.getFromCache(settingsKey)[0]).toEqual({
    showPain: true,
    isPlanTab: false,
    showSystolic: false,
    showDiSystolic: false,
  });
  expect(waiting()).toEqual([{ showSystolic: false, showDiSystolic: false }, { isPlanTab: false }]);
});

test('does not create a settings record from a single change', async () => {
  await store.updateEnableModule('isDark', true);
  expect(CacheManager.getFromCache(settingsKey)).toEqual([]);
  expect(waiting()).toEqual([{ isDark: true }]);
});

test('takes over theme, language, order and range from the settings record, and moves out the Fitbit token', async () => {
  store.setReportsDuration(30, true);
  const record = {
    isDark: 1 as const,
    user_lang: 'fr',
    arrangeOrder: [{ id: 15, position: -1 }],
    isFitbitActive: 1 as const,
    fitbit_token: 'secret',
  };
  await journal.change('server', (tx) => tx.set(settingsKey, [record]));
  expect(store.APP_COLORS).toEqual(palettes.dark);
  expect(chosenLanguage()).toBe('fr');
  expect(store.trackersArray[0].id).toBe(15);
  await new Promise((resolve) => setTimeout(resolve));
  expect(fitbitLogin.token?.access_token).toBe('secret');
  expect(CacheManager.getFromCache(settingsKey)[0].fitbit_token).toBeUndefined();
  expect(store.quotesIndex).not.toBeNull();

  // A refresh with the same settings keeps the range that was chosen in Reports.
  expect(store.reports_days_selected).toBe(30);
  store.updateUserSettings({ ...record, chart_duration: 14 });
  expect(store.reports_days_selected).toBe(14);
  store.updateUserSettings({ ...record, chart_duration: 0 });
  expect([store.chart_duration, store.reports_days_selected]).toEqual([0, 14]);
});

test('shows the month first on a phone from the United States, until the user chooses another date format', () => {
  const country = jest.spyOn(locale, 'country').mockReturnValue('US');
  const store = createStore();
  const isMonthFirst = (record: object) => {
    store.updateUserSettings(record);
    return store.isUSDate;
  };
  expect([store.isUSDate, isMonthFirst({}), isMonthFirst({ isUSDate: false })]).toEqual([true, true, false]);
  country.mockReturnValue('DE');
  expect([createStore().isUSDate, isMonthFirst({}), isMonthFirst({ isUSDate: 1 })]).toEqual([
    false,
    false,
    true,
  ]);
  country.mockRestore();
});

test('shows "Acetaminophen" on a phone from the United States', async () => {
  const country = jest.spyOn(locale, 'country').mockReturnValue('US');
  await createStore().getCountry();
  expect(displayName('Paracetamol')).toBe('Acetaminophen');
  country.mockReturnValue('DE');
  await createStore().getCountry();
  expect(displayName('Paracetamol')).toBe('Paracetamol');
  country.mockRestore();
});

test('resets only the user’s state at sign-out', () => {
  // Stop the clock, as some fields start with the current time.
  jest.useFakeTimers();
  const fresh = createStore();
  store.updateUserId('7');
  store.changeDarkModeStatus(true);
  store.updateUserSettings({
    isGenericNotification: true,
    isDark: true,
    arrangeOrder: [{ id: 15, position: -1 }],
  });
  store.updateCaregiversAndDependents({
    caregivers: [{ id: 1, user_id: 100211, user: 'eva' }],
    dependents: [],
  });
  store.updateInternetStatus(true);
  store.StatesReset();
  jest.useRealTimers();
  const kept = [
    'isGenericNotification',
    'APP_COLORS',
    'isConnected',
    'calendarDate',
    'weekStartDate',
    'weekEndDate',
  ];
  for (const field of Object.keys(fresh).filter((key) => !kept.includes(key)) as (keyof GlobalStore)[]) {
    if (typeof fresh[field] !== 'function') expect([field, store[field]]).toEqual([field, fresh[field]]);
  }
  expect([store.isGenericNotification, store.isConnected]).toEqual([true, true]);
  expect(store.APP_COLORS).toEqual(palettes.dark);
});

test('makes the first plan the default one, and replaces a deleted default plan', async () => {
  store.updateUserId(7);
  const plans = [
    { id: 1_000_001, name: 'Gut' },
    { id: 1_000_002, name: 'Sleep' },
  ];
  await updatePlans(plans);
  expect([store.user_default_plan, store.selectedPlan]).toMatchObject([1_000_001, { name: 'Gut' }]);
  await updatePlans([{ ...plans[0], is_deleted: 1 }, plans[1]]);
  expect([store.user_default_plan, store.selectedPlan]).toMatchObject([1_000_002, { name: 'Sleep' }]);
  expect(store.existing_plans).toEqual(['1000002']);
  // Logs without a plan go to the user's own one.
  const [his, hers] = [
    { id: 1_000_004, name: 'Leo', dependent_id: 7 },
    { id: 1_000_003, name: 'Me' },
  ];
  await updatePlans([his, hers]);
  expect(store.user_default_plan).toBe(hers.id);
  await updatePlans([{ ...plans[1] }]);
  await updatePlans([]);
  expect([store.responses.planlist, store.user_default_plan]).toEqual([[], 1_000_002]);
});

test('keeps the plan for health imports until it is deleted', async () => {
  store.updateUserId(7);
  const [madeOffline, saved] = [1_900_000_001, 12];
  const seen: string[] = [];
  const see = async (...ids: number[]) => {
    await updatePlans(ids.map((id) => ({ id, name: `Plan ${id}` })));
    seen.push((store.selectedPlan as { name: string }).name);
  };
  await see(1);
  await see(2, 1);
  await see(madeOffline, 2);
  await see(3, madeOffline, 2);
  await journal.change('server', ({ queue }) => queue.noteIds(new Map([[madeOffline, saved]])));
  await see(4, 3, saved, 2);
  // The next start only knows the saved id.
  await journal.clear();
  await see(5, 4, 3, saved, 2);
  // Never chooses a plan for another person.
  await updatePlans([
    { id: 6, name: 'Leo', dependent_id: 7 },
    { id: 5, name: 'Plan 5' },
  ]);
  expect(store.selectedPlan).toMatchObject({ name: 'Plan 5' });
  await updatePlans([{ id: 6, name: 'Leo', dependent_id: 7 }]);
  expect([store.selectedPlan, store.lacksHealthPlan]).toEqual(['', true]);
  expect(seen).toEqual([1, 1, madeOffline, madeOffline, saved, saved].map((id) => `Plan ${id}`));
});

test('finds the recently logged kinds of the plans in Reports', async () => {
  const [today, longAgo] = [timeText(), '2020-05-22 09:41:00'];
  const log = (id: number, stackId: number, time: string, lists: Partial<CreateLogRequest>) => ({
    path: apiEndpoints.CREATE_LOG_ENDPOINT,
    data: { ...createEmptyRequest({ stackId, id, time }), ...lists },
  });
  const fluids = [{ name: 'Tea', dose_quant: 200, unit: 'ml', start_time: today }];
  const symptoms = [{ symptom_id: 1, name: 'Nausea', symptom_value: 3, symptom_start_date: today }];
  store.updateUserId(7);
  await updatePlans([{ id: 1, name: 'Gut' }]);
  await journal.change('local', (tx) => {
    tx.write(log(5, 1, today, { fluids } as object));
    tx.write(log(6, 2, today, { symptoms } as object));
    tx.write(log(7, 1, longAgo, { symptoms } as object));
  });
  expect(store.logsDataExist).toMatchObject({ fluid: true, symptom: false, medication: false });
  await store.findDataExistence(new Date(2020, 4, 22), new Date(2020, 4, 22));
  expect(store.logsDataExist).toMatchObject({ fluid: false, symptom: true });
});

test('renders once per operation', () => {
  let draws = 0;
  const stop = autorun(() => {
    draws += 1;
    return [store.showPain, store.showMood, store.trackersArray];
  });
  store.updateUserSettings({ showPain: false, showMood: false });
  stop();
  expect(draws).toBe(2);
});

const water = { id: 1, type_name: 'backend_water' };
const walking = { id: 2, type_name: 'Walking' };
/** Stores plans with these items, by plan id. */
const fillPlans = (plans: Record<number, object>) =>
  journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: Object.entries(plans).map(([id, lists]) => ({ id: Number(id), ...lists }) as CarePlan),
    }),
  );

test.each([
  ['offers it when another phone has started a new plan', 5, 9, { id: 5, replacedBy: 9, isOwn: true }],
  ['not after a return to an older plan', 9, 5, undefined],
  ['not without a former plan', null, 9, undefined],
  ['not for an empty plan', 4, 9, undefined],
])('the way back to the former plan: %s', async (_, before, after, former) => {
  const fetched = (user_default_plan: number | null) =>
    journal.change('server', (tx) => tx.set(settingsKey, [{ user_default_plan }]));
  await fillPlans({ 4: { fluids: [water] }, 5: { activities: [walking] }, 9: { activities: [walking] } });
  await fetched(before);
  await writeStored('formerPlan', null);
  await fetched(after);
  expect(store.user_default_plan).toBe(after);
  expect((await readStored('formerPlan')) ?? undefined).toEqual(former);
});

test('uses a new plan for another person for the next check-in, and as the default plan only if there is none', async () => {
  store.updateUserId(7);
  const [hers, mia, ben] = [11, 12, 13];
  const children = [mia, ben].map((id) => ({ id, name: `Child ${id}`, dependent_id: noAccountId }));
  const start = async (planId: number) => {
    await store.turnToNewPlan(planId);
    return [store.user_default_plan, store.planOfCheckIn(store.checkIn)?.key];
  };
  await updatePlans([{ id: hers, name: 'Me' }, ...children]);
  await store.setDefaultPlan(hers);
  expect(await start(mia)).toEqual([hers, mia]);
  expect(await start(ben)).toEqual([hers, ben]);
  store.resetCheckIn();
  expect(store.planOfCheckIn(store.checkIn)?.key).toBe(hers);
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, children));
  expect(await start(mia)).toEqual([mia, mia]);
  expect(await start(ben)).toEqual([mia, ben]);
});

test('switches on the trackers of a new plan’s items', async () => {
  await journal.change('server', (tx) => tx.set(settingsKey, [{ showMedicine: true }]));
  const energy = { id: 3, name: 'backend_energy', weekly_plan_time: [{ time: '15:30:00' }] };
  const weight = { id: 4, name: 'backend_weight' };
  const therapies = [{ id: 5, type_name: 'Box breathing' }];
  await fillPlans({ 9: { fluids: [water], custom_fields: [energy, weight], therapies } });
  await store.turnToNewPlan(9);
  const { showTherapy, showMeasurement, showEnergy, showWeight, showFluidTracker, showMedicine } = store;
  expect({ showTherapy, showMeasurement, showEnergy, showWeight, showFluidTracker, showMedicine }).toEqual({
    showTherapy: true,
    showMeasurement: true,
    showEnergy: true,
    showWeight: false,
    showFluidTracker: false,
    showMedicine: true,
  });
});
