// Defines `globalThis.expo`, without which expo-audio can't load in browsers.
import 'expo';
import { createAudioPlayer, setAudioModeAsync, type AudioPlayer } from 'expo-audio';

export interface TrackState {
  /** Position and length in seconds. 0 until the track has loaded. */
  seconds: number;
  length: number;
  isPlaying: boolean;
  hasEnded: boolean;
  hasFailed: boolean;
}

/** A sound file that plays once. */
export interface Track {
  play(): void;
  pause(): void;
  /** Shows the title on the lock screen, with buttons to pause and resume. Media keys work, too. */
  showAsPlaying(title: string, artist: string): void;
  /** Stops and releases the player. The track can't be used afterwards. */
  release(): void;
}

/** `remove` alone would let the sound play on and leak the native player. */
export function endPlayer(player: AudioPlayer): void {
  player.pause();
  player.remove();
  player.release();
}

/** In milliseconds. A shorter interval makes the gap between two repetitions shorter. */
const updateInterval = 250;

export const audio = {
  /** Lets the sound go on behind the lock screen and with the ringer off. */
  prepare: () =>
    setAudioModeAsync({
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      // iOS shows lock screen controls only for audio that doesn't mix with other apps.
      interruptionMode: 'doNotMix',
    }),

  /**
   * Loads a sound file without playing it. Calls `onState` whenever its state changes, and while it plays.
   */
  open(address: string, onState: (state: TrackState) => void): Track {
    const player = createAudioPlayer({ uri: address }, { updateInterval });
    const listening = player.addListener('playbackStatusUpdate', (status) =>
      onState({
        seconds: status.currentTime,
        length: status.duration,
        // `status.playing` lags behind while the track loads.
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
      release() {
        listening.remove();
        player.clearLockScreenControls();
        endPlayer(player);
      },
    };
  },
};
export type AudioDevice = typeof audio;
