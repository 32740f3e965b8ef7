/*
 * Checks which tab and chart a `ReportView` ends up with, depending on the user's setting, the
 * filter in the global store and the route's params.
 */
import GlobalStore from '@/store/GlobalStore';
import { ReportView } from './ReportView';

// The store is shared between the tests, so both values are put back after each one.
afterEach(() => {
  GlobalStore.isLog = 1;
  GlobalStore.setFilterValue('');
});

/**
 * The setting must be in place before the view is created, because the view reads it for its first
 * tab.
 */
const openReports = (isLog: number, params: Parameters<ReportView['applyParams']>[0], filter = '') => {
  GlobalStore.isLog = isLog;
  GlobalStore.setFilterValue(filter);
  const view = new ReportView();
  view.applyParams(params);
  return [view.tab, view.chart];
};

// Each row holds a title, the setting, the params, the filter and the expected tab and chart. With
// setting 0 and the filter "Ramipril", the filter wins over the setting and opens the timeline.
test.each<[string, number, Parameters<ReportView['applyParams']>[0], string, [string, number | null]]>([
  ['the charts, as set', 0, {}, '', ['charts', null]],
  ['the timeline, as set', 1, {}, '', ['timeline', null]],
  ['the timeline, after a check-in that stays', 2, { plan_id: 1 }, '', ['timeline', null]],
  ['the entries of a plan', 0, { plan_id: 1, isLog: true }, '', ['timeline', null]],
  ['what was logged under a name', 0, { plan_id: 1, endDate: '2024-05-01' }, 'Ramipril', ['timeline', null]],
  ['a chart', 1, { plan_id: 1, chart: 4 }, '', ['charts', 4]],
  ['the charts of a lesson', 1, { plan_id: 1, isChart: true }, '', ['charts', null]],
])('opens %s', (_, isLog, params, filter, expected) => {
  expect(openReports(isLog, params, filter)).toEqual(expected);
});

// The charts are opened by hand first, so the result can't come from the initial tab.
test("returns to the tab of the user's setting after a check-in", () => {
  GlobalStore.isLog = 1;
  const view = new ReportView();
  view.showTab('charts');
  view.applyParams({ plan_id: 1, endDate: '2024-05-01' });
  expect(view.tab).toBe('timeline');
});
