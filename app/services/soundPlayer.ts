import { overlapSeconds } from '@/domain/catalogues/soundscapes';
import translations, { fill } from '@/i18n/translations';
import type { AudioDevice, Track, TrackState } from '@/platform/audio';

export type Playing = 'playing' | 'paused' | 'ended' | 'failed';

/** A sound that hasn't started after this long has failed, in milliseconds. */
const startTimeout = 15_000;

/** An MP3 is this much longer than its sound, in seconds. */
const padding = 0.05;

/**
 * The next round is loaded this long before it starts, so that a rhythm continues without a gap. In seconds.
 */
const preloadTime = 1;

/**
 * Plays one sound in a loop. Each round is a new track that starts while the former one fades out, because
 * the loop of the phone's own player has a gap.
 */
export class SoundPlayer {
  repeats = true;
  private title = '';
  private address = '';
  private track: Track | null = null;
  /** The former round, while it fades out. */
  private fading: Track | null = null;
  /** The next round, ready to start. */
  private nextTrack: Track | null = null;
  private hasStarted = false;
  private nextRoundTimer: ReturnType<typeof setTimeout> | undefined;
  private startTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly device: AudioDevice,
    private readonly artist: string,
    /** Called with the state and the playing time whenever they change, also from the lock screen. */
    private readonly onChange: (playing: Playing, time?: string) => void,
  ) {}

  /**
   * Plays a sound instead of the current one, and reports to `onChange` when it plays or has failed. The
   * lock screen shows its title.
   */
  async start(address: string, title: string): Promise<void> {
    this.stop();
    this.address = address;
    this.title = title;
    this.limitStartTime();
    await this.device.prepare();
    // The user may have chosen another sound meanwhile, or stopped it.
    if (this.address === address && !this.track) this.startRound();
  }

  /**
   * Plays the next rounds from this address: from a downloaded file, as the connection may be lost by then.
   */
  playNextFrom(address: string): void {
    this.address = address;
  }

  /** Pauses the sound. One that is still loading no longer fails for being late. */
  pause(): void {
    this.markStarted();
    clearTimeout(this.nextRoundTimer);
    this.track?.pause();
    this.fading?.pause();
  }

  /** Continues a paused sound, or starts a finished one again. */
  resume(): void {
    if (!this.track) return void this.start(this.address, this.title);
    this.track.play();
    this.fading?.play();
  }

  /** Ends the sound without reporting it. `resume` can't start it again. */
  stop(): void {
    clearTimeout(this.startTimer);
    clearTimeout(this.nextRoundTimer);
    for (const track of [this.track, this.fading, this.nextTrack]) track?.release();
    this.track = this.fading = this.nextTrack = null;
    this.hasStarted = false;
    this.address = '';
  }

  /** Ends the sound as failed if it doesn't start in time. */
  private limitStartTime(): void {
    clearTimeout(this.startTimer);
    this.hasStarted = false;
    this.startTimer = setTimeout(() => this.end('failed'), startTimeout);
  }

  /** Notes that the sound has started, so that it no longer fails for being late. */
  private markStarted(): void {
    clearTimeout(this.startTimer);
    this.hasStarted = true;
  }

  /** Opens the sound as a new track, whose reports only count while it is the current one. */
  private openTrack(): Track {
    const track = this.device.open(this.address, (state) => {
      if (track === this.track) this.handleTrackState(state);
    });
    return track;
  }

  /** Starts the next round, while the current one fades out. */
  private startRound(): void {
    this.limitStartTime();
    clearTimeout(this.nextRoundTimer);
    this.fading?.release();
    this.fading = this.track;
    this.track = this.nextTrack ?? this.openTrack();
    this.nextTrack = null;
    this.track.play();
    this.track.showAsPlaying(this.title, this.artist);
  }

  /**
   * Loads the next round, and starts it after so many seconds if the sound still repeats. Uses a timer,
   * as the track's progress reports are too rare to start it on time.
   */
  private scheduleNextRound(seconds: number): void {
    this.nextTrack ??= this.openTrack();
    this.nextRoundTimer = setTimeout(() => this.repeats && this.startRound(), seconds * 1000);
  }

  /** Starts the next round in time, or ends the sound, and reports the state to `onChange`. */
  private handleTrackState({ seconds, length, isPlaying, hasEnded, hasFailed }: TrackState): void {
    if (hasFailed) return this.end('failed');
    const left = length > 2 * overlapSeconds ? length - padding - overlapSeconds - seconds : Infinity;
    clearTimeout(this.nextRoundTimer);
    if (this.repeats && (hasEnded || (left <= 0 && isPlaying))) return this.startRound();
    if (this.repeats && isPlaying && left < preloadTime) this.scheduleNextRound(left);
    if (hasEnded) return this.end('ended');
    if (isPlaying) this.markStarted();
    // Don't report a state before the sound has started.
    if (!this.hasStarted) return;
    // The lock screen only pauses the current round.
    if (!isPlaying) this.fading?.pause();
    this.onChange(isPlaying ? 'playing' : 'paused', playedTime(seconds, length));
  }

  /** Stops the sound and reports the outcome. `resume` can start it again. */
  private end(outcome: 'ended' | 'failed'): void {
    const { address } = this;
    this.stop();
    this.address = address;
    this.onChange(outcome);
  }
}

/**
 * Returns the playing time and the length as "0:05 / 3 min", or only the time if the sound is shorter
 * than a minute. Empty in the first second.
 */
export function playedTime(seconds: number, length: number): string {
  const [minutes, rest] = [Math.floor(seconds / 60), Math.floor(seconds % 60)];
  if (!minutes && !rest) return '';
  const place = rest ? `${minutes}:${String(rest).padStart(2, '0')}` : `${minutes}`;
  return length < 60 ? place : `${place} / ${fill(translations.min, { count: Math.floor(length / 60) })}`;
}
