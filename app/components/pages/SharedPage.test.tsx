/*
 * Renders a shared page around records whose loader returns whatever `answer` holds at that
 * moment, so changing the variable changes what the next reload brings. The first test fires one
 * trigger after another and looks for a new dose each time, which proves that the trigger itself
 * caused a reload. The second leaves out the page and settles two overlapping requests by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { observer } from 'mobx-react';
import translations from '@/i18n/translations';
import { journal } from '@/services/data';
import type { RequestResult } from '@/services/requestHelpers';
import GlobalStore from '@/store/GlobalStore';
import { SharedRecords } from '@/store/SharedRecords';
import { AppText } from '../look/texts';
import { SharedPage } from './SharedPage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

/**
 * Stores a dependent whose `user_id` 7 equals the page's `userId`. A changed `last_synced` is what
 * counts as new data.
 */
const hear = (last_synced: string) =>
  act(async () => {
    const dependents = [{ id: 1, user_id: 7, user: 'kim', last_synced }];
    GlobalStore.updateCaregiversAndDependents({ caregivers: [], dependents } as never);
  });

test('reloads on retry, touch, new data and each minute', async () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 22, 8, 0) });
  await journal.load();
  await hear('2024-05-22T06:00:00Z');
  let answer: RequestResult = { outcome: 'failed' } as RequestResult;
  const shared = new SharedRecords<string>(
    async () => answer,
    (data) => data,
  );
  // The `Page` element is created only once, in `render`, so it has to observe `shared.data`
  // itself to show later values.
  const Page = observer(() => <AppText type="body">{shared.data}</AppText>);
  render(
    <SharedPage of={shared} userId={7} title={translations.others_plans} subtitle="Heart">
      <Page />
    </SharedPage>,
  );
  await screen.findByText(translations.there_is_something_wrong);
  const sends = (data: string) => (answer = { outcome: 'answered', data });
  const shows = (data: string) => expect(screen.getByText(data)).toBeTruthy();

  sends('5 mg');
  await act(async () => fireEvent.click(screen.getByRole('button', { name: translations.retry })));
  shows('5 mg');

  sends('6 mg');
  // 65 seconds always cross a full minute, wherever the fake clock stands.
  await act(() => jest.advanceTimersByTimeAsync(65_000));
  shows('6 mg');

  sends('7 mg');
  await hear('2024-05-22T06:01:10Z');
  shows('7 mg');

  sends('8 mg');
  await act(async () => fireEvent.mouseDown(screen.getByText('7 mg')));
  shows('8 mg');
  shows('Heart');

  // A refusal has to remove both the loaded dose and the subtitle, which may name a medication.
  answer = { outcome: 'refused' } as RequestResult;
  await act(() => jest.advanceTimersByTimeAsync(65_000));
  for (const theirs of ['8 mg', 'Heart']) expect(screen.queryByText(theirs)).toBeNull();
  jest.useRealTimers();
});

test('ignores data that arrives after the sharing has ended', async () => {
  const waiting: ((answer: RequestResult) => void)[] = [];
  const shared = new SharedRecords<string>(
    () => new Promise((resolve) => waiting.push(resolve)),
    (data) => data,
  );
  // Only the first load is awaited, yet the refusal given to the second request must win.
  const asked = shared.load();
  // The phone hears of it while the service still sends what it knew before.
  void shared.load();
  waiting[0]({ outcome: 'answered', data: '5 mg' });
  await Promise.resolve();
  await Promise.resolve();
  waiting[1]({ outcome: 'refused' } as RequestResult);
  await asked;
  expect([shared.data, shared.outcome, waiting.length]).toEqual([null, 'refused', 2]);
});
