/*
 * Checks that a care team's push message refreshes data when it arrives, but opens a screen only
 * once pressed.
 */
import { pushMessages } from '@/platform/pushMessages';
import { session, sync } from '@/services/data';
import { openTarget } from './intents';
import { listenToStartSources } from './sources';

jest.mock('./intents', () => ({ openTarget: jest.fn(), routeIntent: jest.fn() }));

test('opens a screen for a care team’s message only when it is pressed', async () => {
  const [onMessage, onOpened] = [jest.spyOn(pushMessages, 'onMessage'), jest.spyOn(pushMessages, 'onOpened')];
  jest.spyOn(session, 'renew').mockResolvedValue(true);
  const refresh = jest.spyOn(sync, 'refresh').mockResolvedValue(undefined as never);
  await listenToStartSources();
  const message = (subtype: string) => ({ id: '', title: '', body: '', data: { subtype } });
  // The handler compares the whole subtype, so 'caregiver/checkIn' starts nothing and the two
  // messages give one refresh.
  for (const subtype of ['caregiver', 'caregiver/checkIn']) onMessage.mock.calls[0][0](message(subtype));
  // The message handler returns no promise to await, so a timer lets its pending work run before
  // the calls are counted.
  await new Promise((resolve) => setTimeout(resolve));
  expect([refresh.mock.calls.length, jest.mocked(openTarget).mock.calls.length]).toEqual([1, 0]);
  await onOpened.mock.calls[0][0](message('caregiver'));
  expect(openTarget).toHaveBeenCalledWith({ act: 'showCareTeam' });
});
