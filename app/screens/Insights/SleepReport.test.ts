/*
 * Checks whose health data a SleepReport reads, and how it recovers from a failed read. Each test
 * mocks `health.read`, builds a report through `createReport`, starts `follow` and waits for its
 * loading. The journal and GlobalStore are shared between tests, so `createReport` sets up their
 * state again each time.
 */
import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { health } from '@/platform/health';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { othersReports } from '@/store/othersReports';
import { ownRecords, ReportScope } from '@/store/ReportScope';
import { SleepReport } from './SleepReport';

const [ownPlan, sonsPlan] = [1, 2];

/** Creates a report on a phone whose owner allows the app to read their sleep. */
async function createReport(source: ReportScope['source'], plan?: number): Promise<SleepReport> {
  await journal.load();
  GlobalStore.StatesReset();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: ownPlan, name: 'Rest' },
      { id: sonsPlan, name: 'Leo', dependent_id: 7 },
    ]),
  );
  jest.spyOn(health, 'store', 'get').mockReturnValue('apple');
  GlobalStore.healthHere = { 'apple sleep': { firstDay: '2024-01-01' } };
  GlobalStore.changeSettings({ isAppleHealthActive: true, healthSleep: true });
  const report = new ReportScope(undefined, source);
  if (plan) report.preferPlan(plan);
  // `follow` loads nothing while a report is hidden.
  report.setShown(true);
  return new SleepReport(report);
}

/**
 * The wait is longer than the 100 ms by which `follow` delays its reaction to changes, and lets
 * mocked reads settle.
 */
const waitForReadings = () => new Promise((resolve) => setTimeout(resolve, 150));

test.each([
  ['the user’s own plan', ownRecords, ownPlan, ['sleep']],
  ['a child’s plan', ownRecords, sonsPlan, []],
  ['another user’s journal', othersReports(7), undefined, []],
])('reads the phone’s health data only for its owner: %s', async (_, source, plan, kinds) => {
  const read = jest.spyOn(health, 'read').mockReset().mockResolvedValue([]);
  const stop = (await createReport(source, plan)).follow();
  await waitForReadings();
  stop();
  expect(read.mock.calls.map(([kind]) => kind)).toEqual(kinds);
});

test('reports missing readings, and loads them when the phone is online again', async () => {
  // Only the first read fails. Going online must then cause the second one, which gives the two
  // calls expected at the end.
  const read = jest.spyOn(health, 'read').mockReset().mockRejectedValueOnce(new Error('gone'));
  const sleep = await createReport(ownRecords, ownPlan);
  GlobalStore.isConnected = false;
  const stop = sleep.follow();
  await waitForReadings();
  expect([sleep.isReadingMissing, sleep.isLoadingReadings]).toEqual([true, false]);
  read.mockResolvedValue([]);
  runInAction(() => (GlobalStore.isConnected = true));
  await waitForReadings();
  stop();
  expect([sleep.isReadingMissing, read.mock.calls.length]).toEqual([false, 2]);
});
