import { makeAutoObservable, reaction, runInAction } from 'mobx';
import { lockPrompt } from '@/domain/account/lockWords';
import translations from '@/i18n/translations';
import type { AppStage } from '@/platform/appState';
import type { AuthenticationResult, Biometrics } from '@/platform/biometrics.types';

/** After an absence up to this long, the app doesn't ask again. In milliseconds. */
const maxGlance = 5_000;

/**
 * How many times in a row the app asks if the user isn't recognized. More attempts could repeat forever
 * on a phone that can't ask at the moment.
 */
const maxAttempts = 3;

interface LockEnvironment {
  biometrics: Biometrics;
  /** Observed by MobX: signing out opens the lock. */
  isSignedIn(): boolean;
  /** Reads the user's setting. */
  isSwitchedOn(): Promise<boolean>;
  /** False if the phone has started the app in the background: then there is nobody to ask. */
  isForeground(): boolean;
  /** Hides the app's content in the phone's task switcher. */
  hideInSwitcher(isHidden: boolean): void;
  now(): number;
  /**
   * The time since the app started, in milliseconds. Unlike the clock, the user can't set it back, but it may
   * stand still while the phone sleeps.
   */
  uptime(): number;
}

/**
 * Locks the app with the phone's own lock, such as FaceID. Covers the app when it goes to the background, and
 * asks the user to unlock it when they return.
 */
export class AppLock {
  /**
   * covered: the app hides its content, and the phone may be asking. locked: the user wasn't recognized or
   * has cancelled.
   */
  state: 'open' | 'covered' | 'locked' = 'open';
  /** How the phone recognizes the user, such as "FaceID". Empty if it only asks for a code. */
  kind = '';
  /** False if the phone has no lock of its own any more. */
  canAsk = true;
  private isOn = false;
  private isAsking = false;
  /** When the user last used or unlocked the app. The absence counts from here. */
  private lastUse = { now: 0, uptime: 0 };

  constructor(private readonly env: LockEnvironment) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /**
   * Covers the app if the lock is on, and asks the user to unlock it, without waiting for the answer. If
   * the app has started in the background, asks when the user opens it.
   * Await this before rendering anything.
   */
  async start(): Promise<void> {
    reaction(this.env.isSignedIn, () => void this.refresh());
    await this.refresh();
    if (!this.isOn) return;
    runInAction(() => (this.state = 'covered'));
    // In the background, `handleStage` asks later.
    if (this.env.isForeground()) void this.ask();
  }

  /** Reads again whether a user is signed in and has switched on the lock. If not, opens the app. */
  async refresh(): Promise<void> {
    const { isSignedIn, isSwitchedOn, hideInSwitcher } = this.env;
    const isOn = isSignedIn() && (await isSwitchedOn().catch(() => this.isOn));
    if (isOn !== this.isOn) hideInSwitcher(isOn);
    runInAction(() => (this.isOn = isOn));
    if (!isOn) this.open();
  }

  /** Called when the app goes to the background or returns. */
  handleStage(stage: AppStage) {
    // The phone's prompt also puts the app into the background.
    if (this.isAsking) return;
    if (stage === 'background') this.coverOnLeave();
    else if (this.state === 'covered') void this.handleReturn();
  }

  /** Covers the app if the lock is on, and notes the time. */
  private coverOnLeave() {
    if (!this.isOn || this.state !== 'open') return;
    this.noteUse();
    this.state = 'covered';
  }

  private noteUse() {
    this.lastUse = { now: this.env.now(), uptime: this.env.uptime() };
  }

  /** Opens the app after a short absence, and asks after a longer one. */
  private async handleReturn(): Promise<void> {
    await this.refresh();
    if (this.state !== 'covered') return;
    const { lastUse, env } = this;
    const away = Math.max(env.now() - lastUse.now, env.uptime() - lastUse.uptime);
    if (away > maxGlance) await this.ask();
    else this.openIfForeground();
  }

  /** Covers the app and asks the user to unlock it. If they aren't recognized or cancel, it stays locked. */
  async ask(): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    this.state = 'covered';
    const kind = await this.env.biometrics.kind().catch(() => '');
    const answer = await this.authenticate(lockPrompt(kind));
    runInAction(() => {
      this.kind = kind;
      this.isAsking = false;
      this.canAsk = answer !== 'unavailable';
      if (answer !== 'passed' && this.isOn) this.state = 'locked';
      else {
        this.noteUse();
        this.openIfForeground();
      }
    });
  }

  /** Opens the app, or covers it if it is in the background again. */
  private openIfForeground() {
    this.state = this.isOn && !this.env.isForeground() ? 'covered' : 'open';
  }

  /** Asks the phone to recognize the user, up to `maxAttempts` times. Stops if the user cancels. */
  private async authenticate(question: string): Promise<AuthenticationResult> {
    const { biometrics } = this.env;
    let answer: AuthenticationResult = 'failed';
    for (let tries = 0; tries < maxAttempts && answer === 'failed'; tries++)
      answer = await biometrics.authenticate(question, translations.cancel).catch(() => 'failed');
    return answer;
  }

  /** Opens the app without asking: the lock is off, or the user has signed out. */
  open() {
    this.state = 'open';
  }
}
