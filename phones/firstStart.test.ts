/*
 * Starts the app once on a phone that already holds a password and a scheduled notification. Each
 * test then checks one trace of that earlier state, so all of it must be set up before startApp
 * runs.
 */
import { AppState, Platform } from 'react-native';
import { startApp } from '@/navigation/startApp';
import { secureStorage } from '@/platform/secureStorage';
import GlobalStore from '@/store/GlobalStore';
import { scheduled } from './shell';

beforeAll(async () => {
  AppState.currentState = 'active';
  await secureStorage.set('passcode', 'of somebody else');
  scheduled.set('2006', { identifier: '2006', content: { title: 'Unfinished check-in' }, trigger: null });
  await startApp();
  // The tests read `scheduled` right away, so the start of the notifications must have finished,
  // too.
  await GlobalStore.notificationsStart;
});

test('deletes passwords of an earlier installation, which iPhones keep', async () => {
  expect(await secureStorage.get('passcode')).toBe(Platform.OS === 'ios' ? null : 'of somebody else');
});

test('cancels the notification about an unfinished check-in, as the user is back', () => {
  expect(scheduled.has('2006')).toBe(false);
});
