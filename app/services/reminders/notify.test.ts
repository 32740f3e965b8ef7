/*
 * Checks how the user's tone setting becomes the channel and sound that expo-notifications
 * receives. Only the system modules and the journal are replaced, so a notice passes through
 * notify and the real phone layer before the mocks record it. Each test sets the platform itself,
 * as nothing resets it.
 */
import * as system from 'expo-notifications';
import { Platform } from 'react-native';
import { notifications } from '@/platform/notifications';
import { notify } from './notify';

jest.mock('expo-notifications', () => ({
  AndroidImportance: { HIGH: 6 },
  AndroidNotificationPriority: { HIGH: 'high' },
  SchedulableTriggerInputTypes: { DATE: 'date' },
  setNotificationChannelAsync: jest.fn(async () => null),
  scheduleNotificationAsync: jest.fn(async () => ''),
}));
jest.mock('expo-task-manager', () => ({}));
jest.mock('expo-file-system', () => ({}));
// Test the version for phones.
jest.mock('@/platform/notifications', () => jest.requireActual('../../platform/notifications.ts'));
/**
 * Jest hoists the mock factories above this line, and lets them use outer variables only if their
 * names start with "mock".
 */
const mockSettings: { notif_tone?: string }[] = [];
// Gives the same array for any key and at each call, so a test changes the tone by setting the
// first item.
jest.mock('../data', () => ({ journal: { get: () => mockSettings } }));

const notice = { id: '7', title: 'Reminder', body: 'Ramipril', at: 5, data: { type: 'schedule' } };

test.each([
  ['Bell', 'ravelton-notifications-bell', 'bell.mp3'],
  ['Digital', 'ravelton-notifications-reminder_two', 'reminder_two.mp3'],
  ['pill_box', 'ravelton-notifications-pill_box', 'pill_box.mp3'],
  ['Mute', 'ravelton-notifications-mute', null],
  ['System Default', 'ravelton-notifications', 'default'],
  ['A tone of another app', 'ravelton-notifications', 'default'],
  [undefined, 'ravelton-notifications', 'default'],
])('plays the tone %s through the channel %s', async (tone, channel, sound) => {
  Platform.OS = 'android' as never;
  mockSettings[0] = { notif_tone: tone };
  await notify(notice);
  // Mute has null in the table, which must arrive as false in the content.
  expect(system.scheduleNotificationAsync).toHaveBeenLastCalledWith(
    expect.objectContaining({
      identifier: '7',
      content: expect.objectContaining({ sound: sound ?? false, interruptionLevel: 'timeSensitive' }),
      trigger: { type: 'date', date: 5, channelId: channel },
    }),
  );
  // A channel without a sound uses the phone's default.
  const made = jest.mocked(system.setNotificationChannelAsync).mock.calls.find(([id]) => id === channel)!;
  // "default" turns into undefined here, while null for Mute and a name such as bell.mp3 stay as
  // they are.
  expect(made[1]!.sound).toBe(sound === 'default' ? undefined : sound);
});

test('names the sound in Android’s settings as in the app', async () => {
  Platform.OS = 'android' as never;
  await notifications.createChannel('bell', 'Glocke');
  expect(system.setNotificationChannelAsync).toHaveBeenLastCalledWith(
    'ravelton-notifications-bell',
    expect.objectContaining({ name: 'Ravelton (Glocke)', sound: 'bell.mp3' }),
  );
});

test('uses a sound format that iOS notifications can play', async () => {
  Platform.OS = 'ios' as never;
  mockSettings[0] = { notif_tone: 'Bell' };
  await notify(notice);
  const [{ content }] = jest.mocked(system.scheduleNotificationAsync).mock.lastCall!;
  // notify passes on bell.mp3 on iOS too; the phone layer changes the ending.
  expect(content.sound).toBe('bell.wav');
});
