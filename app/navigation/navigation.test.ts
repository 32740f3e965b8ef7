/*
 * Checks the two ways to reach an unknown screen name: a call from code is ignored, while a
 * navigation action that no navigator handled ends at the first tab.
 */
import { CommonActions } from '@react-navigation/native';
import type { ScreenName } from '@/domain/catalogues/route';
import { navigationRef, openScreen, openUnhandled } from './navigation';

const dispatch = jest.fn();
const navigate = jest.fn();
beforeAll(() => {
  // Without a ready container, `openScreen` returns before it looks the name up.
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  Object.assign(navigationRef, { dispatch, navigate });
});

test('opens the first tab for an unknown screen only after a tap', () => {
  openScreen('StillToCome' as ScreenName);
  expect([dispatch, navigate].flatMap(({ mock }) => mock.calls)).toEqual([]);
  openUnhandled(CommonActions.navigate('StillToCome'));
  expect(dispatch.mock.calls[0][0].payload).toMatchObject({ params: { screen: 'Reminders' } });
});
