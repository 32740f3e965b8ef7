import { runInAction } from 'mobx';
import { flavourConstants } from '@/config/flavourConstants';
import type { Soundscape } from '@/domain/catalogues/soundscapes';
import translations from '@/i18n/translations';
import type { Playing, SoundPlayer } from '@/services/soundPlayer';
import type { GlobalStore } from './GlobalStore';

/** The player, whose code is loaded when the user first plays a sound. */
let player: SoundPlayer | undefined;

/**
 * Returns the player, and loads its code with the first call. `follow` gets its state and the playing
 * time.
 */
async function loadPlayer(follow: (playing: Playing, time?: string) => void): Promise<SoundPlayer> {
  const [{ SoundPlayer: Player }, { audio }] = await Promise.all([
    import('@/services/soundPlayer'),
    import('@/platform/audio'),
  ]);
  player ??= new Player(audio, flavourConstants.APP_NAME, follow);
  return player;
}

/** The audio player below all screens. List, bar and lock screen all show `soundObject`. */
export class Audio {
  /** The sound that is playing, paused or finished. */
  soundObject: Soundscape | null = null;
  soundPlaying = false;
  isRepeat = true;
  /** The playing time as a text. */
  soundTime = '';
  /** True while the sound is being loaded. */
  soundScapeSpinner = false;
  /** The sound that couldn't be loaded or played. */
  failedSound: Soundscape | null = null;

  get showAudioBar(): boolean {
    return this.soundObject !== null && !this.soundScapeSpinner;
  }

  /**
   * Plays a sound instead of the current one, and downloads it to play it offline next time. Doesn't reject:
   * a sound that can't be played becomes the `failedSound`.
   */
  async playSound(this: GlobalStore, sound: Soundscape): Promise<void> {
    this.closeSound();
    this.soundObject = sound;
    this.soundScapeSpinner = true;
    const stillWanted = () => this.soundObject === sound;
    try {
      const [device, { soundAddress, downloadSound }] = await Promise.all([
        loadPlayer((playing, time) => this.followSound(playing, time)),
        import('@/services/keptSounds'),
      ]);
      const { address, isDownloaded } = await soundAddress(sound);
      if (!stillWanted()) return;
      if (!isDownloaded && !this.isConnected) return this.followSound('failed');
      device.repeats = this.isRepeat;
      await device.start(address, translations[sound.name]);
      if (!isDownloaded)
        void downloadSound(sound).then((kept) => kept && stillWanted() && device.playNextFrom(kept));
    } catch {
      if (stillWanted()) this.followSound('failed');
    }
  }

  /** Takes over the state of the player. A sound that has failed becomes the `failedSound`. */
  private followSound(this: GlobalStore, playing: Playing, time = '') {
    runInAction(() => {
      if (!this.soundObject) return;
      this.soundScapeSpinner = false;
      this.soundPlaying = playing === 'playing';
      this.soundTime = time;
      if (playing !== 'failed') return;
      // Only report failures while online.
      if (this.isConnected) void this.sendDebugInfoToSlack(`sound_error ${this.soundObject.file}`);
      this.failedSound = this.soundObject;
      this.soundObject = null;
    });
  }

  /** Pauses the sound, or continues it. */
  toggleSound() {
    if (this.soundPlaying) player?.pause();
    else player?.resume();
  }

  /** Sets whether the current sound and the next ones are repeated. */
  updateIsRepeat(isRepeat: boolean) {
    this.isRepeat = isRepeat;
    if (player) player.repeats = isRepeat;
  }

  /** Stops the sound and hides the player. */
  closeSound() {
    player?.stop();
    this.soundObject = this.failedSound = null;
    this.soundPlaying = this.soundScapeSpinner = false;
  }
}
