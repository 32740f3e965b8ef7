import { makeAutoObservable, runInAction } from 'mobx';
import translations from '@/i18n/translations';
import type { AppStage } from '@/platform/appState';
import type { Biometrics } from '@/platform/biometrics.types';

/** Whoever comes back this soon, in milliseconds, has only glanced at something else. */
const glance = 5_000;

interface LockNeeds {
  biometrics: Biometrics;
  /** Somebody is signed in and has switched the lock on. */
  isWanted(): Promise<boolean>;
  now(): number;
  /** How long the app has run, in milliseconds. Nobody can set this clock back, but it may stand while the phone sleeps. */
  uptime(): number;
}

/** Covers the app whenever it leaves the front, and asks the person who they are when they come back. */
export class AppLock {
  /** covered: nothing can be read, and the phone may be asking. locked: the answer was no. */
  state: 'open' | 'covered' | 'locked' = 'open';
  /** What the phone knows its owner by: "FaceID"; empty for its code alone. */
  kind = '';
  /** False when the phone has no lock of its own any more. */
  canAsk = true;
  private isOn = false;
  private isAsking = false;
  private left = { now: 0, uptime: 0 };

  constructor(private readonly needs: LockNeeds) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** To be awaited before anything is shown. */
  async start(): Promise<void> {
    await this.refresh();
    if (!this.isOn) return;
    runInAction(() => (this.state = 'covered'));
    void this.ask();
  }

  /** The switch is among the stored settings, and may have been turned since. */
  async refresh(): Promise<void> {
    const isOn = await this.needs.isWanted().catch(() => this.isOn);
    runInAction(() => (this.isOn = isOn));
  }

  follow(stage: AppStage) {
    // The phone's own question takes the app from the front, too.
    if (this.isAsking) return;
    if (stage === 'background') this.cover();
    else if (this.state === 'covered') void this.comeBack();
  }

  private cover() {
    if (!this.isOn || this.state !== 'open') return;
    this.left = { now: this.needs.now(), uptime: this.needs.uptime() };
    this.state = 'covered';
  }

  private async comeBack(): Promise<void> {
    await this.refresh();
    const { left, needs } = this;
    const away = Math.max(needs.now() - left.now, needs.uptime() - left.uptime);
    if (this.isOn && away > glance) await this.ask();
    else this.open();
  }

  async ask(): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    this.state = 'covered';
    const { biometrics } = this.needs;
    const kind = await biometrics.kind().catch(() => '');
    const answer = await biometrics.authenticate(questionFor(kind)).catch(() => 'failed');
    runInAction(() => {
      this.kind = kind;
      this.isAsking = false;
      this.canAsk = answer !== 'unavailable';
      // Asked again at once, a phone that cannot ask would go round in circles.
      this.state = answer === 'passed' ? 'open' : 'locked';
    });
  }

  /** Without asking: the lock is off, or the person has signed out. */
  open() {
    this.state = 'open';
  }
}

function questionFor(kind: string): string {
  if (kind === 'FaceID') return translations.scan_your_face;
  return kind ? translations.scan_your_finger : translations.authentication_required;
}
