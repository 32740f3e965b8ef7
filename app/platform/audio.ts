import { createAudioPlayer, setAudioModeAsync, type AudioPlayer } from 'expo-audio';

export interface TrackState {
  /** How far it is, and how long it lasts; 0 while nobody knows. */
  seconds: number;
  length: number;
  isPlaying: boolean;
  hasEnded: boolean;
  hasFailed: boolean;
}

/** One sound that plays once. */
export interface Track {
  play(): void;
  pause(): void;
  /** The lock screen, or a keyboard's media keys, name it, and pause and resume it. */
  showAsPlaying(title: string, artist: string): void;
  /** It is silent, and can't be used any more. */
  end(): void;
}

/** A phone would play on after `remove`, and hold on to the player until somebody tidies up. */
export function endPlayer(player: AudioPlayer): void {
  player.pause();
  player.remove();
  player.release();
}

/** The more often, the nearer two rounds meet. In milliseconds. */
const updateInterval = 250;

export const audio = {
  /** It goes on behind a locked screen and with the phone's sounds off, and other apps and reminders are heard over it. */
  prepare: () =>
    setAudioModeAsync({
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      // Only what has the sound to itself is shown on the lock screen.
      interruptionMode: 'doNotMix',
    }),

  open(address: string, follow: (state: TrackState) => void): Track {
    const player = createAudioPlayer({ uri: address }, { updateInterval });
    const listening = player.addListener('playbackStatusUpdate', (status) =>
      follow({
        seconds: status.currentTime,
        length: status.duration,
        // Its reports are late while it loads.
        isPlaying: player.playing,
        hasEnded: status.didJustFinish,
        hasFailed: !!status.error,
      }),
    );
    return {
      play: () => player.play(),
      pause: () => player.pause(),
      showAsPlaying: (title, artist) =>
        player.setActiveForLockScreen(true, { title, artist }, { isLiveStream: true }),
      end() {
        listening.remove();
        player.clearLockScreenControls();
        endPlayer(player);
      },
    };
  },
};
export type AudioDevice = typeof audio;
