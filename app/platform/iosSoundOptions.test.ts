/*
 * Checks which sound and interruption level a notification gets on iOS, and that the app config
 * adds the entitlement for critical alerts only with the build setting.
 */
import { iosSoundOptions } from './iosSoundOptions';

jest.mock('tsx/cjs', () => ({}));
const { default: appConfig } = jest.requireActual('../../app.config');

test.each([
  [{ sound: 'bell.mp3', isCritical: true }, true, 'bell.mp3', 'critical'],
  [{ sound: 'default.mp3', isCritical: true }, true, 'defaultCritical', 'critical'],
  [{ sound: 'mute.mp3', isCritical: true }, true, false, 'timeSensitive'],
  [{ sound: 'bell.mp3', isCritical: true }, false, 'bell.mp3', 'timeSensitive'],
  [{ sound: 'bell.mp3' }, true, 'bell.mp3', 'timeSensitive'],
])(
  '%o, where the build may ring on a muted phone: %s',
  (notification, canBreak, sound, interruptionLevel) => {
    // All rows are time-sensitive, so whatever isn't critical falls back to that level, never to
    // "active".
    const options = iosSoundOptions({ ...notification, isTimeSensitive: true }, canBreak);
    expect(options).toEqual({ sound, interruptionLevel });
  },
);

test('adds the entitlement for critical alerts only if the build setting is on', () => {
  // A function, so that the config is worked out anew after the setting changes.
  const entitlements = () =>
    appConfig({ config: { ios: { entitlements: { other: true } } } }).ios.entitlements;
  expect(entitlements()).toEqual({ other: true });
  process.env.EXPO_PUBLIC_CRITICAL_ALERTS = '1';
  expect(entitlements()).toEqual({
    other: true,
    'com.apple.developer.usernotifications.critical-alerts': true,
  });
  // Assigning undefined would store the text "undefined", which counts as set.
  delete process.env.EXPO_PUBLIC_CRITICAL_ALERTS;
});
