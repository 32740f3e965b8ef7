import { runInAction } from 'mobx';
import { flavourConstants } from '@/config/flavourConstants';
import type { Soundscape } from '@/domain/catalogues/soundscapes';
import translations from '@/i18n/translations';
import type { Playing, SoundPlayer } from '@/services/soundPlayer';
import type { GlobalStore } from './GlobalStore';

/** What plays needs code that is fetched when somebody first wants to hear something. */
let player: SoundPlayer | undefined;

async function loadPlayer(follow: (playing: Playing, time?: string) => void): Promise<SoundPlayer> {
  const [{ SoundPlayer: Player }, { audio }] = await Promise.all([
    import('@/services/soundPlayer'),
    import('@/platform/audio'),
  ]);
  player ??= new Player(audio, flavourConstants.APP_NAME, follow);
  return player;
}

/** The audio player under all screens. What plays is one fact: list, bar and lock screen follow from it. */
export class Audio {
  /** What plays, is paused, or has ended and can begin anew. */
  soundObject: Soundscape | null = null;
  soundPlaying = false;
  isRepeat = true;
  /** How far it is, in words. */
  soundTime = '';
  /** It is being fetched. */
  soundScapeSpinner = false;
  /** Could not be fetched or played. */
  failedSound: Soundscape | null = null;

  get showAudioBar(): boolean {
    return this.soundObject !== null && !this.soundScapeSpinner;
  }

  async playSound(this: GlobalStore, sound: Soundscape): Promise<void> {
    this.closeSound();
    this.soundObject = sound;
    this.soundScapeSpinner = true;
    const stillWanted = () => this.soundObject === sound;
    try {
      const [device, { soundAddress, keepSound }] = await Promise.all([
        loadPlayer((playing, time) => this.followSound(playing, time)),
        import('@/services/keptSounds'),
      ]);
      const { address, isKept } = await soundAddress(sound);
      if (!stillWanted()) return;
      if (!isKept && !this.isConnected) return this.followSound('failed');
      device.repeats = this.isRepeat;
      await device.start(address, translations[sound.name]);
      if (!isKept) void keepSound(sound).then((kept) => kept && stillWanted() && device.goOnFrom(kept));
    } catch {
      if (stillWanted()) this.followSound('failed');
    }
  }

  private followSound(this: GlobalStore, playing: Playing, time = '') {
    runInAction(() => {
      if (!this.soundObject) return;
      this.soundScapeSpinner = false;
      this.soundPlaying = playing === 'playing';
      this.soundTime = time;
      if (playing !== 'failed') return;
      // Without a connection, it is nobody's fault.
      if (this.isConnected) void this.sendDebugInfoToSlack(`sound_error ${this.soundObject.file}`);
      this.failedSound = this.soundObject;
      this.soundObject = null;
    });
  }

  /** Pauses it, or lets it go on. */
  toggleSound() {
    if (this.soundPlaying) player?.pause();
    else player?.resume();
  }

  updateIsRepeat(isRepeat: boolean) {
    this.isRepeat = isRepeat;
    if (player) player.repeats = isRepeat;
  }

  closeSound() {
    player?.stop();
    this.soundObject = this.failedSound = null;
    this.soundPlaying = this.soundScapeSpinner = false;
  }
}
