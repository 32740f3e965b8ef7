import { makeAutoObservable, runInAction } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import type { ReminderTone } from '@/domain/catalogues/reminderTones';
import translations from '@/i18n/translations';
import { stopTone, isMuted, previewTone } from '@/platform/tones';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { toneInUse } from './toneInUse';

/** A choice of a tone, heard before it is taken. */
export class ToneChoice {
  isOpen = false;
  isMuted = false;
  chosen: ReminderTone = toneInUse();
  playing: ReminderTone | null = null;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  open(): void {
    // No tone is tried over a soundscape.
    GlobalStore.closeSound();
    this.isOpen = true;
    this.chosen = toneInUse();
    void isMuted()
      .then((muted) => runInAction(() => (this.isMuted = muted)))
      .catch(reportError);
  }

  /** Plays it. The phone's own sound has no file to play. */
  choose(tone: ReminderTone): void {
    this.chosen = tone;
    stopTone();
    this.playing = tone.sound === 'default' || tone.sound === 'mute' ? null : tone;
    if (!this.playing) return;
    void previewTone(tone.sound)
      // A browser may play nothing before the page was touched, a phone while somebody calls.
      .catch(() => undefined)
      .finally(() => runInAction(() => this.playing === tone && (this.playing = null)));
  }

  /** Nothing is changed. */
  close(): void {
    this.isOpen = false;
    this.playing = null;
    stopTone();
  }

  async apply(): Promise<void> {
    this.close();
    if (this.chosen === toneInUse()) return;
    await GlobalStore.setTone(this.chosen.title);
    showToast(translations.tone_updated);
  }

  /** What is special about a tone, in a few words. */
  stateOf(tone: ReminderTone): string | undefined {
    if (tone === this.playing) return translations.tone_playing;
    if (tone === toneInUse()) return translations.tone_in_use;
    return tone.sound === 'default' ? translations.tone_of_phone : undefined;
  }
}
