import { act, fireEvent, render, screen } from '@testing-library/react';
import type { Navigation } from '@/components/pages/navigation';
import { apiEndpoints } from '@/config/apiEndpoints';
import { rangeLength } from '@/domain/basics/dateRange';
import { addDays, dayText } from '@/domain/basics/dates';
import { createLog } from '@/domain/changes/logChanges';
import { logKinds } from '@/domain/logKinds';
import { rangeText } from '@/i18n/dates';
import { journal } from '@/services/data';
import { ownRecords, ReportScope } from '@/store/ReportScope';
import { DayList } from './DayList';
import { LogHistory } from './LogHistory';
import { OpenEntry } from './OpenEntry';
import { ReportView } from './ReportView';

/** Scrolls to the end of a list that is slightly longer than the screen. */
function scrollToEnd(container: HTMLElement) {
  const list = Array.from(container.querySelectorAll<HTMLElement>('div')).find(
    (element) => getComputedStyle(element).overflowY === 'auto',
  )!;
  const sizes = { scrollTop: 40, scrollHeight: 840, clientHeight: 800, offsetHeight: 800 };
  for (const [name, value] of Object.entries(sizes))
    Object.defineProperty(list, name, { configurable: true, value });
  fireEvent.scroll(list);
}

test('extends the range at the end of the list only if there are older logs', async () => {
  await journal.load();
  const time = `${dayText()} 08:00:00`;
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 1, name: 'My plan' }]);
    const water = [{ ...logKinds.fluid.empty(time), name: 'Water', dose_quant: 200 }];
    createLog(tx, { planId: 1, time }, (log) => ({ ...log, fluids_data: water }), new Date());
  });
  const showOlderDays = (hasLogsBefore: boolean) => {
    const source = { ...ownRecords, plans: ownRecords.plans, hasLogsBefore: () => hasLogsBefore };
    const history = new LogHistory(new ReportScope(undefined, source));
    const entry = new OpenEntry(history, {} as Navigation, new ReportView());
    const { container, unmount } = render(
      <DayList history={history} entry={entry} list={null} empty={{ subTitle: '', btnText: '' }} />,
    );
    const isOffered = screen.queryByText('Show earlier days') !== null;
    scrollToEnd(container);
    unmount();
    return [isOffered, rangeLength(history.scope.range)];
  };
  expect([showOlderDays(true), showOlderDays(false)]).toEqual([
    [true, 14],
    [false, 7],
  ]);
});

test.each([10, 100])(
  'says which days a search without results covers, and finds an entry of %i days ago with one button',
  async (daysAgo) => {
    await journal.load();
    await journal.change('server', (tx) => {
      tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 1, name: 'My plan' }]);
      const logDrink = (name: string, day: string) => {
        const time = `${day} 08:00:00`;
        const drink = [{ ...logKinds.fluid.empty(time), name, dose_quant: 200 }];
        createLog(tx, { planId: 1, time }, (log) => ({ ...log, fluids_data: drink }), new Date());
      };
      logDrink('Water', dayText());
      logDrink(`Harbour tea ${daysAgo}`, addDays(dayText(), -daysAgo));
    });
    const history = new LogHistory(new ReportScope());
    const entry = new OpenEntry(history, {} as Navigation, new ReportView());
    render(<DayList history={history} entry={entry} list={null} empty={{ subTitle: '', btnText: '' }} />);
    act(() => history.setSearch(`harbour tea ${daysAgo}`));
    for (let presses = 0; presses < 5 && !screen.queryByText(`Harbour tea ${daysAgo}`); presses++) {
      await screen.findByText(`Only these days were searched: ${rangeText(history.scope.range)}`);
      fireEvent.click(screen.getByRole('button', { name: 'Show earlier days' }));
    }
    await screen.findByText(`Harbour tea ${daysAgo}`);
  },
);
