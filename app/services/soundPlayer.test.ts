import type { TrackState } from '@/platform/audio';
import { playedTime, SoundPlayer, type Playing } from './soundPlayer';

class FakeTrack {
  isPlaying = false;
  isGone = false;
  constructor(
    readonly address: string,
    private readonly follow: (state: TrackState) => void,
  ) {}
  play = () => void (this.isPlaying = true);
  pause = () => void (this.isPlaying = false);
  release = () => void (this.isPlaying = !(this.isGone = true));
  showAsPlaying = () => undefined;
  says(state: Partial<TrackState>) {
    this.follow({
      seconds: 0,
      length: 64,
      isPlaying: this.isPlaying,
      hasEnded: false,
      hasFailed: false,
      ...state,
    });
  }
}

function start() {
  const tracks: FakeTrack[] = [];
  const told: Playing[] = [];
  const device = {
    prepare: async () => undefined,
    open(address: string, follow: (state: TrackState) => void) {
      tracks.push(new FakeTrack(address, follow));
      return tracks.at(-1)!;
    },
  };
  return { tracks, told, player: new SoundPlayer(device, 'The app', (playing) => told.push(playing)) };
}
const heard = (tracks: FakeTrack[]) => tracks.filter(({ isPlaying }) => isPlaying).length;

test('loops a sound without a gap until it is stopped', async () => {
  const { tracks, player, told } = start();
  await player.start('rain', 'Rain');
  for (let round = 0; round < 5; round++) {
    tracks.at(-1)!.says({ seconds: 1 });
    tracks.at(-1)!.says({ seconds: 60.1 });
    expect(heard(tracks)).toBe(2);
    // The fading track no longer reports its state.
    tracks.at(-2)!.says({ hasEnded: true, isPlaying: false });
  }
  expect(new Set(told)).toEqual(new Set(['playing']));
  player.pause();
  expect(heard(tracks)).toBe(0);
  player.resume();
  player.stop();
  expect(tracks.every(({ isGone }) => isGone)).toBe(true);
});

test('starts a round on time between two progress reports, unless the sound is paused', async () => {
  jest.useFakeTimers();
  const { tracks, player } = start();
  await player.start('drum', 'Drum');
  tracks[0].says({ seconds: 59.85 });
  player.pause();
  jest.advanceTimersByTime(1000);
  expect([tracks.length, heard(tracks)]).toEqual([2, 0]);
  player.resume();
  tracks[0].says({ seconds: 59.85 });
  jest.advanceTimersByTime(90);
  expect(heard(tracks)).toBe(1);
  jest.advanceTimersByTime(20);
  expect([tracks.length, heard(tracks)]).toEqual([2, 2]);
  player.stop();
  expect(tracks.every(({ isGone }) => isGone)).toBe(true);
  jest.useRealTimers();
});

test('ends without repeat, and can be started again', async () => {
  const { tracks, player, told } = start();
  player.repeats = false;
  await player.start('rain', 'Rain');
  tracks[0].says({ seconds: 61 });
  tracks[0].says({ hasEnded: true, isPlaying: false });
  expect(told).toEqual(['playing', 'ended']);
  player.resume();
  await Promise.resolve();
  expect(tracks).toHaveLength(2);
  player.stop();
});

test('plays the next rounds from the downloaded file without reporting a pause', async () => {
  const { tracks, player, told } = start();
  await player.start('https://rain', 'Rain');
  tracks[0].says({ seconds: 1 });
  player.playNextFrom('kept rain');
  tracks[0].says({ seconds: 61 });
  // The track is still loading.
  tracks[1].says({ isPlaying: false });
  expect(tracks.map(({ address }) => address)).toEqual(['https://rain', 'kept rain']);
  expect(new Set(told)).toEqual(new Set(['playing']));
  // Paused from the lock screen.
  tracks[1].says({ seconds: 1 });
  tracks[1].says({ seconds: 1, isPlaying: false });
  expect([told.at(-1), tracks[0].isPlaying]).toEqual(['paused', false]);
  player.stop();
});

test.each([
  [0.4, 64, ''],
  [5, 64, '0:05 / 1 min'],
  [75, 200, '1:15 / 3 min'],
  [120, 200, '2 / 3 min'],
  [5, 40, '0:05'],
])('formats %d seconds of %d as "%s"', (seconds, length, text) =>
  expect(playedTime(seconds, length)).toBe(text),
);

test('plays only the sound that was chosen last', async () => {
  const { tracks, player } = start();
  await Promise.all([player.start('rain', 'Rain'), player.start('sea', 'Sea')]);
  expect(tracks.map(({ address }) => address)).toEqual(['sea']);
  player.stop();
});

test('fails if a sound never starts', async () => {
  jest.useFakeTimers();
  const { tracks, player, told } = start();
  await player.start('rain', 'Rain');
  tracks[0].says({ isPlaying: false });
  jest.advanceTimersByTime(60_000);
  expect(told).toEqual(['failed']);
  jest.useRealTimers();
});
