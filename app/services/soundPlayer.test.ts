import type { TrackState } from '@/platform/audio';
import { SoundPlayer, type Playing } from './soundPlayer';

class FakeTrack {
  isPlaying = false;
  isGone = false;
  constructor(
    readonly address: string,
    private readonly follow: (state: TrackState) => void,
  ) {}
  play = () => void (this.isPlaying = true);
  pause = () => void (this.isPlaying = false);
  end = () => void (this.isPlaying = !(this.isGone = true));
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

test('round follows round without a silence, until it is closed', async () => {
  const { tracks, player, told } = start();
  await player.start('rain', 'Rain');
  for (let round = 0; round < 5; round++) {
    tracks.at(-1)!.says({ seconds: 1 });
    tracks.at(-1)!.says({ seconds: 60.1 });
    expect(heard(tracks)).toBe(2);
    // The one that fades tells nothing any more.
    tracks.at(-2)!.says({ hasEnded: true, isPlaying: false });
  }
  expect(new Set(told)).toEqual(new Set(['playing']));
  player.pause();
  expect(heard(tracks)).toBe(0);
  player.resume();
  player.stop();
  expect(tracks.every(({ isGone }) => isGone)).toBe(true);
});

test('without repeating it ends, and begins anew when it is wanted again', async () => {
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

test('only the sound that was chosen last plays', async () => {
  const { tracks, player } = start();
  await Promise.all([player.start('rain', 'Rain'), player.start('sea', 'Sea')]);
  expect(tracks.map(({ address }) => address)).toEqual(['sea']);
  player.stop();
});

test('what never begins has failed', async () => {
  jest.useFakeTimers();
  const { tracks, player, told } = start();
  await player.start('rain', 'Rain');
  tracks[0].says({ isPlaying: false });
  jest.advanceTimersByTime(60_000);
  expect(told).toEqual(['failed']);
  jest.useRealTimers();
});
