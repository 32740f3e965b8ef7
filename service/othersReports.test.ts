// Anna shares her reports with Ben. He has to see what her own phone shows, and his phone must not store any
// of it.
import { autorun } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { rangeOf, type DateRange } from '@/domain/basics/dateRange';
import { addDays, dayOf, dayText } from '@/domain/basics/dates';
import { chartKinds } from '@/domain/charts/chartKinds';
import { findChartsWithData } from '@/domain/charts/findCharts';
import { createChartData } from '@/domain/charts/createChartData';
import type { Series } from '@/domain/charts/types';
import { createMoodInsight } from '@/domain/insights/moods';
import { filterHistory, collectLoggedDays } from '@/domain/logHistory/history';
import type { Id, LogEntry } from '@/domain/records/records';
import { lastUpdateText, planText, subjectText } from '@/components/pages/reportCaption';
import { createEmptyRequest, logFromRequest } from '@/domain/logs/logs';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { noAccountId } from '@/domain/plans/persons';
import { startStore } from '@/navigation/startApp';
import { storage } from '@/platform/storage';
import { httpClient } from '@/services/httpClient';
import { chartScope } from '@/store/chartScope';
import GlobalStore from '@/store/GlobalStore';
import { othersReports, type OthersReports } from '@/store/othersReports';
import { reportDoses } from '@/store/reportDoses';
import { ownRecords, ReportScope } from '@/store/ReportScope';
import { LogHistory } from '@/screens/Reports/LogHistory';
import { addHistory, factors, factorCategory } from './demo/history';
import { JournalService } from './journalService';
import { Phone } from './testPhone';

// The device counts as online in all tests. Being offline is played by `phone.isConnected`
// instead, where the requests themselves fail.
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => true } }));
jest.mock('@/platform/secureStorage', () => ({
  secureStorage: { get: async () => null, set: async () => undefined, remove: async () => undefined },
}));

const today = dayText();
const photo = `data:image/png;base64,${'her picture '.repeat(300)}`;
const logins = { anna: { email: 'anna@example.com' }, ben: { email: 'ben@example.com' } };

/**
 * The clock is asked anew each time, so the service moves along when a test switches to fake time.
 */
const service = new JournalService({
  now: () => new Date(),
  hashPassword: (text) => text,
  checkPassword: (text, hash) => text === hash,
});
const phone = new Phone(service);
const post = (path: string, body: object) => phone.client.post(path, body);
const accountOf = (who: keyof typeof logins) => service.findAccount(logins[who].email)!;

/**
 * The two people take turns on one store, so whoever is signed in is signed out first. From then
 * on the same store plays the other one's phone.
 */
async function signIn(who: keyof typeof logins, unit: 'kg' | 'lbs') {
  if (GlobalStore.user_id !== '') await GlobalStore.performLogout();
  GlobalStore.mesurementUnit = unit;
  await GlobalStore.signIn({ ...logins[who], password: who });
  await GlobalStore.fetchRecords();
  GlobalStore.updateInternetStatus(true);
}

let invitationId: Id;
beforeAll(async () => {
  // Comes before the store starts, so that the app's shared client already talks to the service in
  // memory.
  Object.assign(httpClient, phone.client);
  await startStore();
  for (const [place, who] of (['anna', 'ben'] as const).entries()) {
    const person = { ...logins[who], name: who, password: who, isEmailProven: true };
    await service.addAccount(person, (account) => {
      // Anna's history is made with seed 3 and Ben's with seed 4, so that his own records can't
      // pass for hers.
      addHistory(account, { days: 100, seed: 3 + place, today: new Date() });
    });
  }
  const [newest] = accountOf('anna').rows('logs').slice(-1);
  // The title and the picture are marks to search for: neither may turn up in what his phone
  // stores.
  accountOf('anna').put('logs', newest.log_id, { ...newest, diaryTitle: 'Her words', picture_url: photo });
  // She has switched to pounds after logging her weight.
  for (const item of accountOf('anna').rows('items')) {
    if (item.name === 'backend_weight') accountOf('anna').put('items', item.id, { ...item, unit: 'lbs' });
  }
  // She has renamed a factor and its category.
  const category_id = factorCategory.id;
  accountOf('anna').put('factors', `${category_id} ${factors[5].id}`, { ...factors[5], name: 'Fresh air' });
  accountOf('anna').put('categories', category_id, { id: category_id, title: 'What it may be' });
  // The reminders of all plans were off for three days.
  const silent_days = [{ from: addDays(today, -5), until: addDays(today, -2) }];
  for (const plan of accountOf('anna').rows('plans'))
    accountOf('anna').put('plans', plan.id, { ...plan, silent_days });
  // The cycle data lies in the logs. Sorted by its start, the last one is the newest, and it is
  // put in as a row of its own.
  const cycles = accountOf('anna')
    .rows('logs')
    .flatMap(({ stack_id, cycle_data }) => (cycle_data ? [{ ...cycle_data, stack_id }] : []));
  accountOf('anna').put('cycles', 1, cycles.sort((a, b) => (a.start_date < b.start_date ? -1 : 1)).at(-1)!);
  await signIn('anna', 'lbs');
  // `allow_adherence` is the right that opens her reports to him, and the last test takes it away
  // again. Anna has to be signed in here, as the invitation goes out in her name.
  const invitation = { username: 'ben', allow_adherence: 1, allow_view: 0 };
  invitationId = (await post(apiEndpoints.CREATE_CAREGIVER_ENDPOINT, invitation)).data.id;
});

const ranges: DateRange[] = [
  rangeOf(7, today),
  rangeOf(7, addDays(today, -7)),
  rangeOf(30, addDays(today, -40)),
];

/**
 * Returns everything that the screens show of the report's days. Goals are left out, as only their owner sees
 * them.
 */
function readReport(report: ReportScope): unknown {
  const { range, units, entries } = report;
  const scope = { ...chartScope(report), goals: {} };
  const doses = reportDoses(report);
  return {
    range,
    days: filterHistory(collectLoggedDays(report, { ...range, missingDays: report.missing, units }), {
      kinds: [],
      search: '',
    }),
    charts: findChartsWithData(report, scope, report.trackerOrder).map(({ id }) => id),
    series: chartKinds.map((kind) => {
      const { series, summarySeries = [], overlays = [] } = createChartData(report, kind, scope);
      // Colours depend on older logs, which he doesn't have.
      const shown = (all: readonly Series[]) =>
        all.map(({ color, ...shownSeries }) => shownSeries).sort(byName);
      // Sorted by name, so that the order makes no difference. Summaries are compared apart from
      // the rest, so a series that slips from one group into the other is noticed.
      return [kind.id, shown([...series, ...overlays]), shown(summarySeries)];
    }),
    moods: createMoodInsight(entries),
    // He gets only the data of a medication that is needed for counting doses.
    doses: [...doses.due(range.from), ...doses.onDemand(range.from)].map(({ medication, ...dose }) => ({
      ...dose,
      id: medication?.id,
    })),
  };
}

const byName = (part: { name: string }, other: { name: string }) => (part.name < other.name ? -1 : 1);

/**
 * Takes the same steps for her own records and for his view of them, so that the results can be
 * compared. One scope goes through all ranges and loads what each lacks. The way through JSON
 * makes a field that is undefined and one that is absent look alike.
 */
async function readAllRanges(source: typeof ownRecords | OthersReports) {
  const shown: unknown[] = [];
  const report = new ReportScope(undefined, source);
  report.setShown(true);
  const stop = report.follow();
  for (const range of ranges) {
    report.setRange(range);
    // A failed load ends the test here; without the check, the loop would go on asking forever.
    while (report.missing) expect(await report.days.fetchMissing()).toBe(true);
    shown.push(readReport(report));
  }
  stop();
  // The `units` of an entry are internal: her phone needs them to find the entry again.
  const seen = JSON.stringify(shown, (key, value) => (key === 'units' ? undefined : value));
  // Pictures are stored under names that differ between phones.
  return JSON.parse(seen.replaceAll(/"picture":"(data|photo):[^"]+"/g, '"picture":""'));
}

/**
 * Settings of his own reports that live in the global store, where a filter on her page could
 * reach them.
 */
const reportSettings = () => ({
  all: GlobalStore.reports_default_plan,
  days: GlobalStore.reports_days_selected,
  filters: GlobalStore.filtersReportArray,
  search: GlobalStore.filterValue,
});

test('shows him what her phone shows, and stores nothing of it on his', async () => {
  // Has to be read first, while Anna is still signed in from `beforeAll`. The tests after this one
  // go on with Ben signed in and with the invitation that he accepts here.
  const hers = await readAllRanges(ownRecords);
  await signIn('ben', 'kg');
  await post('api/caregivers/acceptas_caregiver', { request_id: invitationId });
  await GlobalStore.getUpdatedData();
  const before = reportSettings();

  const source = othersReports(accountOf('anna').userId);
  const leave = source.hold();
  expect(await readAllRanges(source)).toEqual(hers);
  // Ben's phone is set to kilograms, yet her report keeps her pounds.
  expect(source.unitsOf().weight).toBe('lbs');

  // His filters on her page must not change his own reports.
  const history = new LogHistory(new ReportScope(undefined, source));
  history.scope.choosePlan(source.plans[1].key);
  history.scope.moveRange(-1);
  history.toggleKind('symptoms');
  expect(history.chosenKinds).toEqual(['symptoms']);
  expect(history.scope.plans).toHaveLength(1);

  leave();
  expect(source.logs.days()).toEqual([]);
  expect(reportSettings()).toEqual(before);
  const kept = JSON.stringify(await storage.getAll(''));
  // Shows that there is something in the storage. The next line would pass for an empty one, too.
  expect(kept).toContain('ben');
  expect(kept).not.toMatch(/Her words|her picture/);
});

test('adds new logs to an open page, and the new day at midnight', async () => {
  const anna = accountOf('anna');
  const source = othersReports(anna.userId);
  const leave = source.hold();
  const report = new ReportScope(undefined, source);
  report.setShown(true);
  const stop = report.follow();
  while (report.missing) await report.days.fetchMissing();
  const titles: unknown[] = [];
  const days: string[] = [];
  // Notes down what an open page would see. It runs once straight away and again when the log or
  // the day changes, so the last entries are what arrived without the page asking.
  const stopReading = autorun(() => {
    titles.push(report.entriesOn(today)[0]?.diaryTitle);
    days.push(report.today);
  });

  const [newest] = anna.rows('logs').slice(-1);
  // One minute before midnight, as the log has to come first among the day's entries: the page
  // above reads place 0.
  const written = { ...newest, log_id: 'new', date_time: `${today} 23:59:00`, diaryTitle: 'Just now' };
  anna.put('logs', 'new', written);
  // A minute ahead of the present, hence later than a time sent before, which tells his phone that
  // there is something new.
  anna.data.lastSent = new Date(Date.now() + 60_000).toISOString();
  await GlobalStore.getUpdatedData();
  await source.confirm();
  expect(titles.at(-1)).toBe('Just now');

  // Noon of the next day. `advanceTimers` lets the fake time run on with the real one, so that
  // timers on the way to an answer still fire.
  jest.useFakeTimers({ now: new Date(`${addDays(today, 1)}T12:00:00`), advanceTimers: true });
  await source.confirm();
  jest.useRealTimers();
  expect(days.at(-1)).toBe(addDays(today, 1));
  [stopReading, stop, leave].forEach((end) => end());
});

test('adds later logs to a month that stays open for days', async () => {
  const anna = accountOf('anna');
  const [later, end] = [addDays(today, 3), addDays(today, 10)];
  const source = othersReports(anna.userId);
  const leave = source.hold();
  const report = new ReportScope(undefined, source);
  // Reaches ten days ahead, so the coming days are loaded while they are still empty. A log that
  // falls into one of them later must be found all the same.
  report.setRange({ from: today, to: end });
  while (report.missing) await report.days.fetchMissing();

  jest.useFakeTimers({ now: new Date(`${later}T12:00:00`), advanceTimers: true });
  await GlobalStore.reloadReminders();
  const [newest] = anna.rows('logs').slice(-1);
  anna.put('logs', 'later', { ...newest, log_id: 'later', date_time: `${later} 08:00:00` });
  anna.data.lastSent = new Date().toISOString();
  await GlobalStore.getUpdatedData();
  await source.confirm();
  // Noted before the clean-up and compared after it, so that a wrong count leaves neither the log
  // nor the fake time behind for the next test.
  const found = report.entriesOn(later).length;
  anna.remove('logs', 'later');
  jest.useRealTimers();
  await GlobalStore.reloadReminders();
  leave();
  expect(found).toBe(1);
});

test('shows days as neither missed nor empty while her phone may have unsent logs', async () => {
  const anna = accountOf('anna');
  const [yesterday, before] = [addDays(today, -1), addDays(today, -2)];
  // Yesterday and today lose their logs, which makes them the two days in question. Day texts
  // start with the year, so they compare in the order of time.
  for (const { log_id, date_time } of anna.rows<LogEntry>('logs'))
    if (dayOf(date_time) >= yesterday) anna.remove('logs', log_id);
  const source = othersReports(anna.userId);
  const leave = source.hold();
  const report = new ReportScope(undefined, source);
  const history = new LogHistory(report);
  // The page is open during the whole test.
  const stopWatching = autorun(() => void [report.openDay, lastUpdateText(report)]);
  const readDays = async (lastSent: Date) => {
    anna.data.lastSent = lastSent.toISOString();
    const shown = lastUpdateText(report);
    await GlobalStore.getUpdatedData();
    // The page still shows the old data, although newer data is known to exist.
    if (report.plans.length > 0) expect(lastUpdateText(report)).toBe(shown);
    await source.refresh();
    while (report.missing) await report.days.fetchMissing();
    // Yesterday has no logs, so a dose that is no longer open was missed.
    const missed = reportDoses(report)
      .due(yesterday)
      .some(({ isOpen }) => !isOpen);
    // A row with `from` stands for a run of empty days instead of a log.
    return { missed, empty: history.filtered.rows.filter((row) => 'from' in row) };
  };
  expect(await readDays(new Date())).toEqual({ missed: true, empty: [{ from: yesterday, to: today }] });
  // Her phone last sent something at noon two days ago. What she has logged since may still lie on
  // it, so yesterday's doses stay open and the two days aren't called empty.
  expect(await readDays(new Date(`${before}T12:00:00`))).toEqual({ missed: false, empty: [] });
  expect(lastUpdateText(report)).not.toMatch('today');
  expect(await readDays(new Date())).toMatchObject({ missed: true });
  expect(lastUpdateText(report)).toMatch('today');
  [stopWatching, leave].forEach((end) => end());
});

test("shows her baby's plan separately, with its own name, logs and doses", async () => {
  const anna = accountOf('anna');
  const [mia, drops, yesterday] = [900_001, 900_002, addDays(today, -1)];
  anna.put('plans', mia, { id: mia, name: 'Mia', dependent_id: noAccountId, time: yesterday });
  // One dose a day, on all weekdays and from yesterday on, makes exactly one that is due
  // yesterday.
  const times = [{ ...weekdayFlags(() => true), id: 900_003, dose_time: '08:00:00', start_date: yesterday }];
  const vitamin = { id: drops, stack_id: mia, ele_name: 'Vitamin D', dose_q1: 1, tracker_frequency: times };
  anna.put('items', drops, { ...vitamin, kind: 'medication', created_on: `${yesterday} 00:00:00` });
  const asleep = {
    ...createEmptyRequest({ stackId: mia, id: 900_004, time: `${yesterday} 00:01:00` }),
    desc: 'Asleep',
  };
  anna.put('logs', 900_004, {
    ...logFromRequest(asleep),
    log_id: 900_004,
    log_date: `${yesterday} 00:01:00`,
  });
  const source = othersReports(anna.userId);
  const leave = source.hold();
  const report = new ReportScope(undefined, source);
  while (report.missing) await report.days.fetchMissing();
  const shown = () => ({
    plan: planText(report),
    subject: subjectText(report),
    isWritten: report.entriesOn(yesterday).some(({ msg }) => msg === 'Asleep'),
    drops: reportDoses(report)
      .due(yesterday)
      .filter(({ medication }) => medication?.id === drops).length,
  });
  // Before a plan is chosen, the report covers Anna's own plans, and neither the log nor the drops
  // of Mia may slip in.
  expect(shown()).toEqual({ plan: 'anna’s care plans', subject: 'anna', isWritten: false, drops: 0 });
  report.choosePlan(mia);
  expect(shown()).toEqual({ plan: 'Mia', subject: 'Mia', isWritten: true, drops: 1 });
  leave();
  // Taken out again, as the next test works with the same account.
  anna.remove('logs', 900_004);
  anna.remove('items', drops);
  anna.remove('plans', mia);
});

test('shows no days as empty while offline, and removes everything after she ends his access', async () => {
  const source = othersReports(accountOf('anna').userId);
  const leave = source.hold();
  const report = new ReportScope(undefined, source);
  phone.isConnected = false;
  // A service that can't be reached gives false and no exception. The whole range stays missing,
  // which keeps its days from passing for empty ones.
  expect(await report.days.fetchMissing()).toBe(false);
  expect(report.missing).toEqual(report.range);
  phone.isConnected = true;
  expect(await report.days.fetchMissing()).toBe(true);
  expect(report.entries.length).toBeGreaterThan(0);

  await source.confirm();
  expect(source.isRefused).toBe(false);
  accountOf('anna').put('caregivers', invitationId, {
    ...accountOf('anna').get('caregivers', invitationId)!,
    allow_adherence: 0,
  });
  // The source notices the end of his access when it asks again. It is still held at this point,
  // so the days go because of the refusal and not because of `leave`.
  await source.confirm();
  expect(source.isRefused).toBe(true);
  expect(source.logs.days()).toEqual([]);
  leave();
});
