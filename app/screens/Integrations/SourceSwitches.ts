import { makeAutoObservable, runInAction } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import { dayText } from '@/domain/basics/dates';
import type { HealthGroup, HealthKind } from '@/domain/catalogues/healthKinds';
import type { HealthSource } from '@/domain/records/importedKinds';
import translations, { fill } from '@/i18n/translations';
import { health } from '@/platform/health';
import { announce } from '@/platform/announce';
import { allowedKinds, otherSourceOf, kindsOf } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { signInAtFitbit } from './FitbitSignIn';
import type { Wanted } from './SwitchOnSheet';
import { failedText, sourceName } from './sources';

/** What came of switching something on, while there is something to say. */
type Problem = 'refused' | 'nothing' | 'failed' | 'offline';
const problems = {
  refused: 'health_refused',
  nothing: 'health_nothing',
  offline: 'connect_to_the_internet',
} as const;

interface WayOn {
  text: string;
  onPress: () => unknown;
}

/** Switches on and off what a source gives, and says what came of it, with a way on. */
export class SourceSwitches {
  /** What the person wants to switch on. */
  asked: HealthGroup | null = null;
  open: 'parts' | 'takeover' | 'plan' | null = null;
  private problem: Problem | null = null;

  constructor(
    readonly source: HealthSource,
    /** Brings in sight what stands at the top of the page. */
    private readonly showTop: () => void,
  ) {
    makeAutoObservable<this, 'showTop'>(this, { source: false, showTop: false }, { autoBind: true });
  }

  private get app(): string {
    return sourceName(this.source);
  }

  /** Who gives now what is asked for, if not this source. */
  get otherGiver(): HealthSource | undefined {
    return this.asked ? otherSourceOf(this.source, kindsOf(this.source, this.asked), GlobalStore) : undefined;
  }

  isOn(group: HealthGroup): boolean {
    return GlobalStore.kindsOn(this.source, group).length > 0;
  }

  show(sheet: 'parts' | 'plan') {
    this.open = sheet;
  }

  close() {
    this.open = null;
  }

  /** `off` is said when it was on. */
  flip(group: HealthGroup, off: string) {
    this.problem = null;
    if (this.isOn(group)) {
      GlobalStore.switchGroupOff(this.source, group);
      showToast(off);
    } else if (this.source === 'fitbit' && !GlobalStore.isConnected) this.problem = 'offline';
    else if (allowedKinds(this.source, group, GlobalStore).length === 0) this.problem = 'refused';
    else {
      this.asked = group;
      this.open = this.otherGiver ? 'takeover' : 'parts';
    }
  }

  /** The person has said what they want of it, and since when. */
  async switchOn(group: HealthGroup, kinds: readonly HealthKind[], { firstDay, workouts }: Wanted) {
    this.close();
    if (workouts) GlobalStore.changeSettings({ healthWorkout: JSON.stringify(workouts) });
    const access = await GlobalStore.connectHealth(kinds, { source: this.source, group, firstDay });
    if (access !== 'on') return this.tell('refused');
    if (GlobalStore.lacksHealthPlan) {
      announce(translations.health_needs_plan);
      return this.showTop();
    }
    const answer = await GlobalStore.importHealth(kinds);
    // The page says so by itself.
    if (GlobalStore.refusedKinds().some((kind) => kinds.includes(kind))) return this.showTop();
    // Who wants only what is new has nothing to miss yet.
    const isFine = answer === 'done' || (answer === 'nothing' && firstDay === dayText());
    if (isFine) showToast(translations.health_imported);
    else this.tell(answer);
  }

  private async importAgain() {
    this.tell(null);
    await GlobalStore.startHealthImport();
    if (GlobalStore.syncStatus === 'green') showToast(translations.health_imported);
    else this.tell('failed');
  }

  private async allowAgain() {
    if (await signInAtFitbit()) this.tell(null);
  }

  private tell(problem: Problem | null) {
    runInAction(() => (this.problem = problem));
  }

  get problemText(): string | null {
    if (this.problem === 'failed') return failedText(GlobalStore.failedKinds());
    return this.problem && fill(translations[problems[this.problem]], { app: this.app });
  }

  get wayOn(): WayOn | undefined {
    if (this.problem === 'failed') return { text: translations.retry, onPress: this.importAgain };
    if (this.problem === 'refused' && this.source === 'fitbit')
      return { text: translations.fitbit_sign_in, onPress: this.allowAgain };
    return this.wayTo(translations.health_open);
  }

  /** To where the phone has the switch, or its shop the app, where we can lead there. */
  wayTo(text: string): WayOn | undefined {
    const { openSettings } = health;
    if (this.source === 'fitbit' || !openSettings) return undefined;
    return { text: fill(text, { app: this.app }), onPress: openSettings };
  }
}
