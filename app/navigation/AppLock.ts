import { makeAutoObservable, reaction, runInAction } from 'mobx';
import { lockQuestion } from '@/domain/account/lockWords';
import translations from '@/i18n/translations';
import type { AppStage } from '@/platform/appState';
import type { AuthenticationResult, Biometrics } from '@/platform/biometrics.types';

/** Whoever comes back this soon, in milliseconds, has only glanced at something else. */
const glance = 5_000;

/** How often the phone asks by itself. One that cannot ask at the moment would go round in circles. */
const maxTries = 3;

interface LockNeeds {
  biometrics: Biometrics;
  /** Observed: who signs out leaves nothing to lock. */
  isSignedIn(): boolean;
  /** The person has switched the lock on. */
  isSwitchedOn(): Promise<boolean>;
  /** A phone may start the app without showing it: then nobody is there to answer. */
  isInFront(): boolean;
  /** Keeps the journal out of the pictures that the phone's task switcher shows. */
  hideFromSwitcher(isHidden: boolean): void;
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
  /** When the person last had the app open, or proved who they are: an absence counts from here. */
  private lastSeen = { now: 0, uptime: 0 };

  constructor(private readonly needs: LockNeeds) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** To be awaited before anything is shown. */
  async start(): Promise<void> {
    reaction(this.needs.isSignedIn, () => void this.refresh());
    await this.refresh();
    if (!this.isOn) return;
    runInAction(() => (this.state = 'covered'));
    // Otherwise coming to the front asks.
    if (this.needs.isInFront()) void this.ask();
  }

  /** Who is signed in may have changed since, and so may their switch, which is among the stored settings. */
  async refresh(): Promise<void> {
    const { isSignedIn, isSwitchedOn, hideFromSwitcher } = this.needs;
    const isOn = isSignedIn() && (await isSwitchedOn().catch(() => this.isOn));
    if (isOn !== this.isOn) hideFromSwitcher(isOn);
    runInAction(() => (this.isOn = isOn));
    if (!isOn) this.open();
  }

  follow(stage: AppStage) {
    // The phone's own question takes the app from the front, too.
    if (this.isAsking) return;
    if (stage === 'background') this.cover();
    else if (this.state === 'covered') void this.comeBack();
  }

  private cover() {
    if (!this.isOn || this.state !== 'open') return;
    this.see();
    this.state = 'covered';
  }

  private see() {
    this.lastSeen = { now: this.needs.now(), uptime: this.needs.uptime() };
  }

  private async comeBack(): Promise<void> {
    await this.refresh();
    if (this.state !== 'covered') return;
    const { lastSeen, needs } = this;
    const away = Math.max(needs.now() - lastSeen.now, needs.uptime() - lastSeen.uptime);
    if (away > glance) await this.ask();
    else this.openInFront();
  }

  async ask(): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    this.state = 'covered';
    const kind = await this.needs.biometrics.kind().catch(() => '');
    const answer = await this.answerTo(lockQuestion(kind));
    runInAction(() => {
      this.kind = kind;
      this.isAsking = false;
      this.canAsk = answer !== 'unavailable';
      if (answer !== 'passed' && this.isOn) this.state = 'locked';
      else {
        this.see();
        this.openInFront();
      }
    });
  }

  /** Whoever has left while the app waited finds it covered, and comes back as from any absence. */
  private openInFront() {
    this.state = this.isOn && !this.needs.isInFront() ? 'covered' : 'open';
  }

  /** Whoever was not recognised is asked again; whoever cancels has the lock's page, to ask when they like. */
  private async answerTo(question: string): Promise<AuthenticationResult> {
    const { biometrics } = this.needs;
    let answer: AuthenticationResult = 'failed';
    for (let tries = 0; tries < maxTries && answer === 'failed'; tries++)
      answer = await biometrics.authenticate(question, translations.cancel).catch(() => 'failed');
    return answer;
  }

  /** Without asking: the lock is off, or the person has signed out. */
  open() {
    this.state = 'open';
  }
}
