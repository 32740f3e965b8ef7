import { overlap } from '@/domain/catalogues/soundscapes';
import type { AudioDevice, Track, TrackState } from '@/platform/audio';

export type Playing = 'playing' | 'paused' | 'ended' | 'failed';

/** A sound that has not begun by then never will, in milliseconds. */
const patience = 15_000;

/**
 * Plays one sound at a time, round after round. The next round is a second track that begins while the first one fades:
 * a player that repeats a track by itself falls silent in between.
 */
export class SoundPlayer {
  repeats = true;
  private title = '';
  private address = '';
  private track: Track | null = null;
  /** The round before, while it fades. */
  private fading: Track | null = null;
  private hasBegun = false;
  private waiting: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly device: AudioDevice,
    private readonly artist: string,
    /** Told whenever it changes, also from the lock screen. */
    private readonly tell: (playing: Playing) => void,
  ) {}

  async start(address: string, title: string): Promise<void> {
    this.stop();
    this.address = address;
    this.title = title;
    this.waiting = setTimeout(() => this.end('failed'), patience);
    await this.device.prepare();
    // Another one was chosen meanwhile, or none.
    if (this.address === address && !this.track) this.beginRound();
  }

  pause(): void {
    this.track?.pause();
    this.fading?.pause();
  }

  /** After its end it begins anew. */
  resume(): void {
    if (!this.track) return void this.start(this.address, this.title);
    this.track.play();
    this.fading?.play();
  }

  stop(): void {
    clearTimeout(this.waiting);
    this.track?.end();
    this.fading?.end();
    this.track = this.fading = null;
    this.hasBegun = false;
    this.address = '';
  }

  private beginRound(): void {
    this.fading?.end();
    this.fading = this.track;
    const track = this.device.open(this.address, (state) => {
      if (track === this.track) this.follow(state);
    });
    this.track = track;
    track.showAsPlaying(this.title, this.artist);
    track.play();
  }

  private follow({ seconds, length, isPlaying, hasEnded, hasFailed }: TrackState): void {
    if (hasFailed) return this.end('failed');
    const isFading = length > 2 * overlap && seconds >= length - overlap;
    if (this.repeats && (hasEnded || (isFading && isPlaying))) return this.beginRound();
    if (hasEnded) return this.end('ended');
    if (isPlaying) {
      this.hasBegun = true;
      clearTimeout(this.waiting);
    }
    // Until it is first heard, it is on its way.
    if (this.hasBegun) this.tell(isPlaying ? 'playing' : 'paused');
  }

  private end(how: 'ended' | 'failed'): void {
    const { address } = this;
    this.stop();
    this.address = address;
    this.tell(how);
  }
}
