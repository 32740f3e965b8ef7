import { reminderTones } from '@/domain/catalogues/reminderTones';
import * as tones from '@/platform/tones';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { ToneChoice } from './ToneChoice';
import { toneText } from './toneInUse';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('@/platform/tones', () => ({
  previewTone: jest.fn(() => new Promise(() => undefined)),
  stopTone: jest.fn(),
  isMuted: async () => true,
}));

const findTone = (title: string) => reminderTones.find((tone) => tone.title === title)!;

beforeAll(() => journal.load());

test('plays a tone when it is selected, and saves it only on "Apply"', async () => {
  const choice = new ToneChoice();
  choice.open();
  await Promise.resolve();
  await Promise.resolve();
  expect(choice.chosen.title).toBe('System Default');
  for (const title of ['Digital', 'System Default', 'Pill Box']) choice.choose(findTone(title));
  expect(jest.mocked(tones.previewTone).mock.calls).toEqual([['reminder_two'], ['pill_box']]);
  expect([
    choice.isMuted,
    choice.describe(findTone('Pill Box')),
    choice.describe(findTone('System Default')),
  ]).toEqual([true, 'Playing', 'In use now']);
  choice.close();
  expect([GlobalStore.notif_tone, GlobalStore.tone]).toEqual(['default', '']);

  choice.open();
  expect(choice.chosen.title).toBe('System Default');
  choice.choose(findTone('Pill Box'));
  await choice.apply();
  expect([choice.isOpen, GlobalStore.notif_tone, GlobalStore.tone]).toEqual([false, 'Pill Box', 'pill_box']);
});

test('says why notifications are silent instead of naming the tone', () => {
  // The phone's permission isn't known yet.
  expect(toneText()).toBe('Pill Box');
  const texts = [[true, true], [false, true], [true, false]].map(([phone, app]) => {
    GlobalStore.changeneNotificationSetting(phone);
    void GlobalStore.changeLocalNotificationFromApp(app);
    return toneText();
  });
  expect(texts).toEqual(['Pill Box', 'Silent: notifications are off', 'Silent: reminders are off']);
}); // prettier-ignore
