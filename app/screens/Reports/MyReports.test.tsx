import { act, render, screen } from '@testing-library/react';
import { dayText } from '@/domain/basics/dates';
import { logKindOf } from '@/domain/logKinds';
import { createEmptyRequest, logFromRequest } from '@/domain/logs/logs';
import { journal } from '@/services/data';
import { httpClient } from '@/services/httpClient';
import { fetchSharedData } from '@/services/othersRecords';
import GlobalStore from '@/store/GlobalStore';
import MyReports from './MyReports';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/services/othersRecords', () => ({ fetchSharedData: jest.fn() }));

/** Creates the service's answer about a person with one drink today. */
function createAnswer(what: string) {
  const time = `${dayText()} 00:00:00`;
  const log = logFromRequest(createEmptyRequest({ stackId: 1, id: 1_500_000, time }));
  const drink = { ...logKindOf('fluid').empty(time), name: 'Cocoa' };
  const answers: Record<string, unknown> = {
    careplans: [{ id: 1, name: 'Winter' }],
    reminders: { supp_reminders: [], plan_reminders: [], stack_reminders: [] },
    log_data: [{ entries: [logKindOf('fluid').add(log, drink)] }],
  };
  return { outcome: 'answered', data: answers[what] };
}

test('fetches nothing when another person’s reports are closed', async () => {
  const fetchData = jest.mocked(fetchSharedData);
  fetchData.mockImplementation(async (what) => createAnswer(what) as never);
  jest.spyOn(httpClient, 'get').mockRejectedValue(new Error('Network Error'));
  await journal.load();
  const dependents = [{ id: 1, user_id: 7, user: 'kim', accepted: 2, allow_adherence: 1, allow_view: 1 }];
  GlobalStore.updateCaregiversAndDependents({ caregivers: [], dependents } as never);
  GlobalStore.updateInternetStatus(true);
  const { unmount } = render(
    <MyReports navigation={{} as never} route={{ params: { user_id: 7 } } as never} />,
  );
  await screen.findByText('Cocoa');
  fetchData.mockClear();
  unmount();
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(fetchData).not.toHaveBeenCalled();
});
