import { makeAutoObservable, runInAction } from 'mobx';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { showToast } from '@/components/sheets/Toast';
import { dayText } from '@/domain/basics/dates';
import type { HealthGroup, HealthKind } from '@/domain/catalogues/healthKinds';
import type { HealthSource } from '@/domain/records/importedKinds';
import translations, { fill } from '@/i18n/translations';
import { health } from '@/platform/health';
import { announce } from '@/platform/announce';
import { allowedKinds, otherSourceOf, kindsOf } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { signInAtFitbit } from './FitbitSignInHint';
import type { ImportOptions } from './SwitchOnSheet';
import { failedText, sourceName } from './sources';

/** Why switching on a group has imported nothing, or not everything. */
type Problem = 'refused' | 'nothing' | 'failed' | 'offline';
const problemTexts = {
  refused: 'health_refused',
  nothing: 'health_nothing',
  offline: 'connect_to_the_internet',
} as const;

interface ProblemAction {
  text: string;
  onPress: () => unknown;
}

/** Switches the groups of a source on and off, and tells the user what went wrong and what they can do. */
export class SourceSwitches {
  /** The group that the user is switching on. */
  askedGroup: HealthGroup | null = null;
  openSheet: 'parts' | 'takeover' | 'plan' | null = null;
  private problem: Problem | null = null;

  constructor(
    readonly source: HealthSource,
    /** Scrolls to the hints at the top of the page. */
    private readonly scrollToTop: () => void,
  ) {
    makeAutoObservable<this, 'scrollToTop'>(this, { source: false, scrollToTop: false }, { autoBind: true });
  }

  private get appName(): string {
    return sourceName(this.source);
  }

  /** The other source that currently provides the group, if there is one. */
  get otherSource(): HealthSource | undefined {
    return this.askedGroup
      ? otherSourceOf(this.source, kindsOf(this.source, this.askedGroup), GlobalStore)
      : undefined;
  }

  /** True if at least one kind of the group is imported from this source. */
  isOn(group: HealthGroup): boolean {
    return GlobalStore.kindsOn(this.source, group).length > 0;
  }

  show(sheet: 'parts' | 'plan') {
    this.openSheet = sheet;
  }

  close() {
    this.openSheet = null;
  }

  /**
   * Switches the group off and shows `offText`, or opens the sheet to switch it on. Sets the problem if
   * that isn't possible.
   */
  toggle(group: HealthGroup, offText: string) {
    this.problem = null;
    if (this.isOn(group)) {
      GlobalStore.switchGroupOff(this.source, group);
      showToast(offText);
    } else if (this.source === 'fitbit' && !GlobalStore.isConnected) this.problem = 'offline';
    else if (allowedKinds(this.source, group, GlobalStore).length === 0) this.problem = 'refused';
    else {
      this.askedGroup = group;
      this.openSheet = this.otherSource ? 'takeover' : 'parts';
    }
  }

  /**
   * Asks the phone for access to these kinds, switches them on, and imports their data from `firstDay` on.
   * Says what went wrong.
   */
  async switchOn(group: HealthGroup, kinds: readonly HealthKind[], { firstDay, workouts }: ImportOptions) {
    this.close();
    if (workouts) GlobalStore.changeSettings({ healthWorkout: JSON.stringify(workouts) });
    const access = await sheetFlow.openSystemWindow(() =>
      GlobalStore.connectHealth(kinds, { source: this.source, group, firstDay }),
    );
    if (access !== 'on') return this.setProblem('refused');
    if (GlobalStore.lacksHealthPlan) {
      announce(translations.health_needs_plan);
      return this.scrollToTop();
    }
    const answer = await GlobalStore.importHealth(kinds);
    // `RefusedHint` at the top of the page explains this.
    if (GlobalStore.refusedKinds().some((kind) => kinds.includes(kind))) return this.scrollToTop();
    // If the import begins today, there may be nothing yet.
    const isFine = answer === 'done' || (answer === 'nothing' && firstDay === dayText());
    if (isFine) showToast(translations.health_imported);
    else this.setProblem(answer);
  }

  /** Repeats a failed import, of all kinds that are switched on. */
  private async importAgain() {
    this.setProblem(null);
    await GlobalStore.startHealthImport();
    if (GlobalStore.syncStatus === 'green') showToast(translations.health_imported);
    else this.setProblem('failed');
  }

  private async signInAgain() {
    if (await signInAtFitbit()) this.setProblem(null);
  }

  private setProblem(problem: Problem | null) {
    runInAction(() => (this.problem = problem));
  }

  get problemText(): string | null {
    if (this.problem === 'failed') return failedText(GlobalStore.failedKinds());
    return this.problem && fill(translations[problemTexts[this.problem]], { app: this.appName });
  }

  get problemAction(): ProblemAction | undefined {
    if (this.problem === 'failed') return { text: translations.retry, onPress: this.importAgain };
    if (this.problem === 'refused' && this.source === 'fitbit')
      return { text: translations.fitbit_sign_in, onPress: this.signInAgain };
    return this.createOpenAction(translations.health_open);
  }

  /**
   * Returns an action that opens the phone's settings for health data, or its store, if the app can open
   * them.
   */
  createOpenAction(text: string): ProblemAction | undefined {
    const { openSettings } = health;
    if (this.source === 'fitbit' || !openSettings) return undefined;
    return { text: fill(text, { app: this.appName }), onPress: openSettings };
  }
}
