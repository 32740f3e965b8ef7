/*
 * Renders the summary sheet with real histories and checks the texts that tell whose logs and
 * which plans it covers, and the labels of its rows. The journal and the global store are shared,
 * so each test first puts in the data that it needs.
 */
import { render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { othersReports } from '@/store/othersReports';
import { ReportScope } from '@/store/ReportScope';
import { LogHistory } from './LogHistory';
import { ReportView } from './ReportView';
import { SummarySheet } from './SummarySheet';

// The journal is loaded before the plans are written to it, and the scope is created after that.
test('names the plans that the summary counts', async () => {
  await journal.load();
  const plans = [
    { id: 1, name: 'Ben' },
    { id: 2, name: 'Mia' },
  ];
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  const history = new LogHistory(new ReportScope());
  // Chooses a plan, renders the sheet and reads the plan from the line "range · plan". Splitting
  // at the dot puts the plan at index 1. Unmounting keeps the second call from finding two such
  // lines.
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

test('names the person whose journal it sums up', () => {
  // The user id 7 is what `othersReports(7)` refers to; the record's own id is 1.
  const dependents = [{ id: 1, user_id: 7, user: 'kim', accepted: 2 }];
  GlobalStore.updateCaregiversAndDependents({ caregivers: [], dependents } as never);
  const history = new LogHistory(new ReportScope(undefined, othersReports(7)));
  render(<SummarySheet history={history} view={new ReportView()} visible close={() => undefined} />);
  expect(screen.getByRole('dialog', { name: /kim/ })).toBeTruthy();
});

test('shows an average before its row is opened', async () => {
  await journal.load();
  const summaries = [
    { kind: 'bp', count: 2, rows: [{ name: 'Average', value: '120/76 mmHg' }] },
    { kind: 'adherence', count: 3, rows: [{ name: 'Ramipril', value: '3×' }] },
  ];
  // Places a fixed `filtered` in front of the real one, so no logs have to be written. Everything
  // else is still taken from the history behind it.
  const history = Object.create(new LogHistory(new ReportScope()), { filtered: { value: { summaries } } });
  render(<SummarySheet history={history} view={new ReportView()} visible close={() => undefined} />);
  // Asking for collapsed buttons picks the rows and leaves out buttons that have no expanded
  // state, such as the one for sharing.
  const labels = screen
    .getAllByRole('button', { expanded: false })
    .map((row) => row.getAttribute('aria-label'));
  // Only the row named "Average" adds its value to the label. The medication's row is named
  // "Ramipril", so its "3×" stays hidden until it is opened.
  expect(labels).toEqual(['Blood Pressure, 2 entries, 120/76 mmHg', 'Medication, 3 entries']);
});
