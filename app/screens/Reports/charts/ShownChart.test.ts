import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { nutrition } from '@/domain/logKinds/nutrition';
import { journal } from '@/services/data';
import { quickLog } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { ReportScope } from '@/store/ReportScope';
import { ReportView } from '../ReportView';
import { ShownChart } from './ShownChart';

const time = `${dayText()} 00:01:00`;

test.each([
  ['', true],
  ['12', false],
])('with 300 kcal and fat “%s”, an empty macronutrient view is %s', async (fat, isEmpty) => {
  await journal.load();
  GlobalStore.StatesReset();
  const soup = { ...nutrition.empty(time), food: 'Soup', quantity: '1', calories: '300', fat };
  await journal.clear();
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 1, name: 'Gut' }]));
  await quickLog('nutrition', soup, { planId: 1, time });
  const view = new ReportView();
  const shown = new ShownChart(new ReportScope(), view);
  expect([shown.chart, shown.isViewEmpty]).toEqual([15, false]);
  view.chooseView(15, 15);
  expect(shown.isViewEmpty).toBe(isEmpty);
});
