/*
 * Checks that the tables of shortcuts and routes fit together, and what a created shortcut
 * contains.
 */
import { screenShortcuts, shortcutRoutes, createVoiceShortcut } from './voiceShortcuts';

test('opens a screen with every shortcut, and gives each a different identifier', () => {
  // Comparing with an empty list makes a failure name the screens without a route.
  expect(Object.keys(screenShortcuts).filter((screen) => !shortcutRoutes[screen])).toEqual([]);
  const names = Object.values(screenShortcuts).map(([name]) => name);
  expect(new Set(names).size).toBe(names.length);
  const shortcut = createVoiceShortcut('Mood', 'Mood', { id: 31 }, 'Mood', 'How I feel', 'Log it');
  expect(shortcut).toMatchObject({
    activityType: 'com.ravelton.journal.Mood',
    userInfo: { siriData: '{"id":31}', navigate: 'Mood' },
  });
});
