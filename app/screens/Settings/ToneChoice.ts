import { makeAutoObservable, runInAction } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import type { ReminderTone } from '@/domain/catalogues/reminderTones';
import translations from '@/i18n/translations';
import { stopTone, isMuted, previewTone } from '@/platform/tones';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { toneInUse } from './toneInUse';

/** The choice of the notification tone. Plays each tone when it is selected, and saves it on "Apply". */
export class ToneChoice {
  isOpen = false;
  isMuted = false;
  chosen: ReminderTone = toneInUse();
  playing: ReminderTone | null = null;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /**
   * Opens the sheet with the current tone selected. Stops a playing soundscape, and finds out whether the
   * phone is muted.
   */
  open(): void {
    // Stop a soundscape, because it would drown the tones.
    GlobalStore.closeSound();
    this.isOpen = true;
    this.chosen = toneInUse();
    void isMuted()
      .then((muted) => runInAction(() => (this.isMuted = muted)))
      .catch(reportError);
  }

  /**
   * Selects and plays a tone, without saving it. The phone's default sound can't be played, because the app
   * has no file of it.
   */
  choose(tone: ReminderTone): void {
    this.chosen = tone;
    stopTone();
    this.playing = tone.sound === 'default' || tone.sound === 'mute' ? null : tone;
    if (!this.playing) return;
    void previewTone(tone.sound)
      // Browsers play nothing before the first tap, and phones play nothing during a call.
      .catch(() => undefined)
      .finally(() => runInAction(() => this.playing === tone && (this.playing = null)));
  }

  /** Closes the sheet without saving. */
  close(): void {
    this.isOpen = false;
    this.playing = null;
    stopTone();
  }

  /** Closes the sheet, and saves the selected tone. */
  async apply(): Promise<void> {
    this.close();
    if (this.chosen === toneInUse()) return;
    await GlobalStore.setTone(this.chosen.title);
    showToast(translations.tone_updated);
  }

  /** Returns the note below a tone: "Playing", "In use now", or that it is the phone's sound. */
  describe(tone: ReminderTone): string | undefined {
    if (tone === this.playing) return translations.tone_playing;
    if (tone === toneInUse()) return translations.tone_in_use;
    return tone.sound === 'default' ? translations.tone_of_phone : undefined;
  }
}
