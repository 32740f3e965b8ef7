import { render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import { ReportScope } from '@/store/ReportScope';
import { LogHistory } from './LogHistory';
import { ReportView } from './ReportView';
import { SummarySheet } from './SummarySheet';

test('two children’s doses are no one’s own: the summary says of which plans it is', async () => {
  await journal.load();
  const plans = [
    { id: 1, name: 'Ben' },
    { id: 2, name: 'Mia' },
  ];
  await journal.change('server', (changes) => changes.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  const history = new LogHistory(new ReportScope());
  const saidOf = (plan: number | 'all') => {
    history.scope.choosePlan(plan);
    const { unmount } = render(
      <SummarySheet history={history} view={new ReportView()} visible close={() => undefined} />,
    );
    const said = screen.getByText(/·/).textContent!.split(/\s·\s/)[1];
    unmount();
    return said;
  };
  expect([saidOf('all'), saidOf(2)]).toEqual(['All plans', 'Mia']);
});
