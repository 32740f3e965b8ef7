/*
 * Checks whether the phone counts as muted, and that previews of tones don't overlap. The volume
 * manager and the audio player are mocked: one returns prepared answers in order, the other
 * records which players are running.
 */
import { createAudioPlayer } from 'expo-audio';
import { Platform } from 'react-native';
import { VolumeManager } from 'react-native-volume-manager';
import { isMuted, previewTone } from '@/platform/tones';

jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn(), setAudioModeAsync: async () => undefined }));
jest.mock('react-native-volume-manager', () => ({ VolumeManager: { getVolume: jest.fn() } }));

const phones = [
  ['iPhone that reports volume 0 at first', 'ios', [{ volume: 0 }, { volume: 0.5 }], false],
  ['silent iPhone', 'ios', [{ volume: 0 }, { volume: 0 }], true],
  ['Android phone that plays only music', 'android', [{ volume: 0.5, notification: 0 }], true],
] as const;

// Runs only the phones of the current platform, as the app's code also goes by it.
test.each(phones.filter(([, system]) => system === Platform.OS))(
  'tells whether the phone is muted: %s',
  async (_phone, _system, answers, muted) => {
    const getVolume = jest.mocked(VolumeManager.getVolume);
    // Each answer serves one call. With 0 and then 0.5, the iPhone isn't muted, so a first 0 must
    // lead to a second question.
    for (const answer of answers) getVolume.mockResolvedValueOnce(answer as never);
    expect(await isMuted()).toBe(muted);
  },
);

test('plays one tone at a time, even if two are selected quickly', async () => {
  const playing = new Set<object>();
  jest.mocked(createAudioPlayer).mockImplementation(() => {
    const player = { play: () => playing.add(player), addListener: () => undefined };
    const stop = () => playing.delete(player);
    // Any of the three ways to end a player counts as stopping it.
    return Object.assign(player, { pause: stop, remove: stop, release: stop }) as never;
  });
  // The first preview isn't awaited, so the second begins while the first may still be preparing
  // its player.
  for (const tone of ['bell', 'pill_box']) void previewTone(tone);
  await new Promise((resolve) => setTimeout(resolve));
  expect(playing.size).toBe(1);
});
