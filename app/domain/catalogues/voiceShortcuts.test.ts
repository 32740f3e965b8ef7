import { screenShortcuts, shortcutRoutes, voiceShortcut } from './voiceShortcuts';

test('every shortcut that a screen offers leads somewhere, under an identifier of its own', () => {
  expect(Object.keys(screenShortcuts).filter((screen) => !shortcutRoutes[screen])).toEqual([]);
  const names = Object.values(screenShortcuts).map(([name]) => name);
  expect(new Set(names).size).toBe(names.length);
  const shortcut = voiceShortcut('Mood', 'Mood', { id: 31 }, 'Mood', 'How I feel', 'Log it');
  expect(shortcut).toMatchObject({
    activityType: 'com.ravelton.journal.Mood',
    userInfo: { siriData: '{"id":31}', navigate: 'Mood' },
  });
});
