import { overlap } from '@/domain/catalogues/soundscapes';
import translations, { fill } from '@/i18n/translations';
import type { AudioDevice, Track, TrackState } from '@/platform/audio';

export type Playing = 'playing' | 'paused' | 'ended' | 'failed';

/** A sound that has not begun by then never will, in milliseconds. */
const patience = 15_000;

/** An MP3 lasts so much longer than the sound that it was made from, in seconds. */
const padding = 0.05;

/** So long before it begins, a round is made ready: a drum must not lose its beat. In seconds. */
const ahead = 1;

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
  /** The round to come, ready to begin. */
  private next: Track | null = null;
  private hasBegun = false;
  private beginning: ReturnType<typeof setTimeout> | undefined;
  private waiting: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly device: AudioDevice,
    private readonly artist: string,
    /** Told whenever it changes, also from the lock screen, and how far the round is. */
    private readonly tell: (playing: Playing, time?: string) => void,
  ) {}

  async start(address: string, title: string): Promise<void> {
    this.stop();
    this.address = address;
    this.title = title;
    this.awaitSound();
    await this.device.prepare();
    // Another one was chosen meanwhile, or none.
    if (this.address === address && !this.track) this.beginRound();
  }

  /** The rounds to come play from there: the line that brought the first one may be gone. */
  goOnFrom(address: string): void {
    this.address = address;
  }

  pause(): void {
    this.isHeard();
    clearTimeout(this.beginning);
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
    clearTimeout(this.beginning);
    for (const track of [this.track, this.fading, this.next]) track?.release();
    this.track = this.fading = this.next = null;
    this.hasBegun = false;
    this.address = '';
  }

  private awaitSound(): void {
    clearTimeout(this.waiting);
    this.hasBegun = false;
    this.waiting = setTimeout(() => this.end('failed'), patience);
  }

  private isHeard(): void {
    clearTimeout(this.waiting);
    this.hasBegun = true;
  }

  private open(): Track {
    const track = this.device.open(this.address, (state) => {
      if (track === this.track) this.follow(state);
    });
    return track;
  }

  private beginRound(): void {
    this.awaitSound();
    clearTimeout(this.beginning);
    this.fading?.release();
    this.fading = this.track;
    this.track = this.next ?? this.open();
    this.next = null;
    this.track.play();
    this.track.showAsPlaying(this.title, this.artist);
  }

  /** On time, even between two reports. */
  private beginSoon(seconds: number): void {
    this.next ??= this.open();
    this.beginning = setTimeout(() => this.repeats && this.beginRound(), seconds * 1000);
  }

  private follow({ seconds, length, isPlaying, hasEnded, hasFailed }: TrackState): void {
    if (hasFailed) return this.end('failed');
    const left = length > 2 * overlap ? length - padding - overlap - seconds : Infinity;
    clearTimeout(this.beginning);
    if (this.repeats && (hasEnded || (left <= 0 && isPlaying))) return this.beginRound();
    if (this.repeats && isPlaying && left < ahead) this.beginSoon(left);
    if (hasEnded) return this.end('ended');
    if (isPlaying) this.isHeard();
    // Until it is first heard, it is on its way.
    if (!this.hasBegun) return;
    // The lock screen pauses only the round that it knows.
    if (!isPlaying) this.fading?.pause();
    this.tell(isPlaying ? 'playing' : 'paused', playedTime(seconds, length));
  }

  private end(how: 'ended' | 'failed'): void {
    const { address } = this;
    this.stop();
    this.address = address;
    this.tell(how);
  }
}

/** How far a sound is and how long it lasts: "0:05 / 3 min". Nothing at its very beginning. */
export function playedTime(seconds: number, length: number): string {
  const [minutes, rest] = [Math.floor(seconds / 60), Math.floor(seconds % 60)];
  if (!minutes && !rest) return '';
  const place = rest ? `${minutes}:${String(rest).padStart(2, '0')}` : `${minutes}`;
  return length < 60 ? place : `${place} / ${fill(translations.min, { count: Math.floor(length / 60) })}`;
}
