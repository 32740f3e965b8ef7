/*
 * Renders the charts tab over a real journal with one mood entry and checks that its chip is
 * there, although there is nothing else to choose.
 */
import { render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { mood } from '@/domain/logKinds/mood';
import { journal } from '@/services/data';
import { quickLog } from '@/services/quickLog';
import { ReportScope } from '@/store/ReportScope';
import { ReportView } from '../ReportView';
import { ChartsView } from './ChartsView';

test('shows the name of a single chart', async () => {
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 1, name: 'My plan' }]),
  );
  // One minute past midnight today, so the entry is in the past at nearly any hour the test runs.
  const time = `${dayText()} 00:01:00`;
  await quickLog('mood', { ...mood.empty(time), value: 3 }, { planId: 1, time });
  const { unmount } = render(
    <ChartsView
      scope={new ReportScope()}
      view={new ReportView()}
      empty={{ btnText: '' }}
      onShowEntries={() => undefined}
      navigation={{ navigate: () => undefined }}
    />,
  );
  // The chip is found as a checked radio button, so this also proves that the chart is selected.
  expect(screen.queryByRole('radio', { name: 'Mood', checked: true })).not.toBeNull();
  unmount();
});
