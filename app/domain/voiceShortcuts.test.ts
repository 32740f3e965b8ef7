import { appSearchItems, medicationSearchItems, storePlanSearchItems } from './deviceSearch';
import {
  offeredAtFirst,
  openAtFirst,
  screenShortcuts,
  shortcutRoutes,
  voiceShortcut,
  withOffered,
  withOpen,
} from './voiceShortcuts';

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

test.each([
  ['JournalFluid', ['fluidScreen'], ['fluidScreen']],
  ['Fluid', ['fluidScreen'], null],
  ['Reminders', ['remindersScreen'], ['remindersScreen']],
  ['Goals', ['goalsScreen'], null],
  ['Nowhere', null, null],
])('the button of %s', (screen, offered, open) => {
  const off = (flags: object | null) =>
    flags && Object.entries(flags).flatMap(([flag, isOn]) => (isOn ? [] : [flag]));
  expect(off(withOffered(offeredAtFirst(), screen, false))).toEqual(offered);
  expect(off(withOpen(openAtFirst(), screen, false))).toEqual(open);
});

test('the phone’s search gets the app’s areas, the medications once each, and plans of the store', () => {
  const items = appSearchItems();
  expect(items).toHaveLength(25);
  expect(items.filter((item) => !item.title || !item.contentDescription)).toEqual([]);
  expect(items[0]).toEqual({
    uniqueIdentifier: '1',
    domain: 'check-in',
    title: 'Journal',
    contentDescription: 'Write down how your day went',
    thumbnailName: 'Diary',
    keywords: ['journal', 'diary', 'notes', 'photo'],
  });
  const plan = (trackers: object[]) => ({ id: 1, trackers }) as any;
  const medications = medicationSearchItems([
    plan([{ id: 5, med_name: 'Ibuprofen' }]),
    plan([
      { id: 6, med_name: 'Ibuprofen' },
      { id: 7, ele_name: 'Zinc' },
    ]),
  ]);
  expect(medications.map((item) => [item.uniqueIdentifier, item.title])).toEqual([
    ['med_5', 'Ibuprofen'],
    ['med_7', 'Zinc'],
  ]);
  expect(storePlanSearchItems([{ id: 31, name: 'Gut', desc: '' }])[0]).toMatchObject({
    uniqueIdentifier: 'store_31',
    domain: 'carePlan',
  });
});
