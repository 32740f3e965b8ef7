import { render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import { ReportScope } from '@/store/ReportScope';
import { LogHistory } from './LogHistory';
import { ReportView } from './ReportView';
import { SummarySheet } from './SummarySheet';

test('names the plans that the summary counts', async () => {
  await journal.load();
  const plans = [
    { id: 1, name: 'Ben' },
    { id: 2, name: 'Mia' },
  ];
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  const history = new LogHistory(new ReportScope());
  const findShownPlanText = (plan: number | 'all') => {
    history.scope.choosePlan(plan);
    const { unmount } = render(
      <SummarySheet history={history} view={new ReportView()} visible close={() => undefined} />,
    );
    const planText = screen.getByText(/·/).textContent!.split(/\s·\s/)[1];
    unmount();
    return planText;
  };
  expect([findShownPlanText('all'), findShownPlanText(2)]).toEqual(['All plans', 'Mia']);
});
