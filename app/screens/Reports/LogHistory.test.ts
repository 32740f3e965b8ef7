import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/dates';
import { journal, sync } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { LogHistory } from './LogHistory';

const today = dayText();
const before = (days: number) => addDays(today, -days);
const days = ({ range: { from, to } }: LogHistory) => [from, to];

let history: LogHistory;
let timesAtTop: number;
beforeEach(async () => {
  await journal.load();
  GlobalStore.StatesReset();
  const plans = [1, 2].map((id) => ({ id, name: `Plan ${id}` }));
  await journal.change('server', (changes) => changes.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  GlobalStore.user_default_plan = 1;
  timesAtTop = 0;
  history = new LogHistory(() => timesAtTop++);
});

test('it opens on the last days, or on those up to the day that it is asked for', () => {
  expect(days(history)).toEqual([before(7), today]);
  history.open({ plan_id: 1, endDate: before(20) });
  expect(days(history)).toEqual([before(27), before(20)]);
  history.showUpToToday();
  expect(days(history)).toEqual([before(27), today]);
});

test('whoever has changed an entry finds the list as they left it', () => {
  history.setRange({ from: before(30), to: before(10) });
  history.leaveToEdit();
  timesAtTop = 0;
  history.open({ plan_id: 1, endDate: before(12), isRatting: false });
  expect([days(history), timesAtTop]).toEqual([[before(30), before(10)], 0]);
  // The next check-in is a new one.
  history.open({ plan_id: 1, endDate: today, isRatting: false });
  expect([days(history), timesAtTop]).toEqual([[before(7), today], 1]);
});

test('all plans hold over the plan that it is opened for, until the person chooses one', () => {
  history.open({ plan_id: 2 });
  expect(history.plan).toBeUndefined();
  GlobalStore.reports_default_plan = false;
  expect(history.plan?.key).toBe(2);
  // Nobody looks at the empty list of a plan that is gone.
  history.open({ plan_id: 9 });
  expect(history.plan).toBeUndefined();
});

test('filters are kept where other screens find them, and set them', () => {
  GlobalStore.updateFiltersReportArray({ id: 'sleep', name: 'sleep' });
  history.filter('stool');
  expect(history.chosenKinds).toEqual(['sleepTracker', 'stool']);
  expect(history.offeredKinds).toEqual(['sleepTracker', 'stool']);
  history.filter('sleepTracker');
  expect(GlobalStore.filtersReportArray.map(({ name }) => name)).toEqual(['stool']);
  history.filter('');
  expect(history.isNarrowed).toBe(false);

  GlobalStore.setFilterValue('Ramipril');
  history.open({ plan_id: 1, endDate: today });
  expect([history.search, GlobalStore.filterValue]).toEqual(['Ramipril', '']);
});

test('only days from before the phone’s first log are fetched', async () => {
  const fetched = jest.spyOn(sync, 'fetchLogs').mockResolvedValue([]);
  Object.assign(GlobalStore, { isConnected: true, leastLogsDate: before(10) });
  history.setRange({ from: before(9), to: today });
  history.setRange({ from: before(20), to: before(5) });
  history.setRange({ from: before(40), to: before(30) });
  GlobalStore.isConnected = false;
  history.setRange({ from: before(50), to: before(40) });
  expect(fetched.mock.calls).toEqual([
    [before(20), before(10), true],
    [before(40), before(30), true],
  ]);
});
