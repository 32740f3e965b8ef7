import { apiEndpoints } from '@/config/apiEndpoints';
import { health } from '@/platform/health';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { othersRecords } from '@/store/othersReports';
import { ownRecords, ReportScope } from '@/store/ReportScope';
import { SleepReport } from './SleepReport';

const [own, sons] = [1, 2];

test.each([
  ['one’s own nights', ownRecords, own, ['sleep']],
  ['those of a son, in a plan that his mother keeps', ownRecords, sons, []],
  ['those of somebody who shares their reports', othersRecords(7), undefined, []],
])('the phone tells of its owner alone: %s', async (_, source, plan, kinds) => {
  await journal.load();
  GlobalStore.StatesReset();
  await journal.change('server', (changes) =>
    changes.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: own, name: 'Rest' },
      { id: sons, name: 'Leo', dependent_id: 7 },
    ]),
  );
  jest.spyOn(health, 'store', 'get').mockReturnValue('apple');
  const read = jest.spyOn(health, 'read').mockReset().mockResolvedValue([]);
  GlobalStore.healthHere = { 'apple sleep': { firstDay: '2024-01-01' } };
  GlobalStore.changeSettings({ isAppleHealthActive: true, healthSleep: true });
  const report = new ReportScope(undefined, source);
  if (plan) report.preferPlan(plan);
  report.setShown(true);
  const stop = new SleepReport(report).follow();
  await new Promise((resolve) => setTimeout(resolve, 150));
  stop();
  expect(read.mock.calls.map(([kind]) => kind)).toEqual(kinds);
});
