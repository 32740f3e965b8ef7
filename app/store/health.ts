import dayjs from 'dayjs';
import { runInAction } from 'mobx';
import { timeText } from '@/domain/basics/dates';
import { healthKindNames, healthKinds, type HealthGroup } from '@/domain/catalogues/healthKinds';
import { isMeasurementRemoved } from '@/domain/changes/measuredReadings';
import { findImportStart } from '@/domain/changes/findImportStart';
import {
  isImportOn,
  isSourceOff,
  switchSource,
  createImportedKind,
  type ImportedKinds,
} from '@/domain/records/importedKinds';
import { health as phoneHealth } from '@/platform/health';
import type { HealthKind, HealthReadings } from '@/platform/health.types';
import { hasTimeZoneChanged } from '@/platform/timeZone';
import translations, { type TextKey } from '@/i18n/translations';
import { fitbitLogin, type FitbitToken } from '@/services/fitbit/FitbitLogin';
import { journal } from '@/services/data';
import { HealthImport } from '@/services/healthImport';
import { offlineWrite } from '@/services/offlineWrite';
import {
  averagesFrom,
  canHaveReadings,
  connected,
  connectHealth,
  kindOffChanges,
  forbiddenKinds,
  groupOffChanges,
  isWantedFrom,
  kindsOf,
  readFrom,
  readHealth,
  sourceOf,
  findKindsTakenOver,
  type Connected,
  type SourceChoice,
  type HealthSource,
} from '@/services/healthReadings';
import { sendHealthOfToday } from '@/services/healthToday';
import type { GlobalStore } from './GlobalStore';
import { records } from './records';
import { readStored, writeStored } from './stored';

/** The minimal time between automatic imports, in milliseconds. */
const halfAnHour = 30 * 60_000;

const stepTexts: Record<HealthGroup, TextKey> = {
  activity: 'fittibt_activity1',
  workouts: 'apple_workout1',
  fluid: 'fittibt_fluid',
  mindfulness: 'health_mindfulness',
  body: 'fittibt_body1',
  measurements: 'fittibt_measurement',
  sleep: 'fittibt_sleep',
};

/** Returns the plan for imported readings. */
const planOfReadings = ({ selectedPlan: plan }: GlobalStore) => (plan === '' ? undefined : plan.key);

const logsOn = (day: string) => journal.logs.entriesOn(day);

const imports = new WeakMap<GlobalStore, HealthImport>();

/** Returns the store's import, which the first call creates. */
function importOf(store: GlobalStore): HealthImport {
  const known = imports.get(store);
  if (known) return known;
  const made = new HealthImport({
    state: () => ({
      health: store,
      planId: planOfReadings(store),
      userId: store.user_id,
      weightUnit: store.mesurementUnit,
      isCelsius: store.readsCelsius(),
      country: store.country?.country,
    }),
    records,
    prepare: async () => {
      // The plan isn't loaded after a sign-in, or may have been deleted.
      await store.keepHealthPlan();
      await fitbitLogin.load();
    },
    read: readFrom,
    averages: averagesFrom,
    change: (patches) => offlineWrite({ patches }),
    saveImportedKind: (source, kind, here) => store.noteHealthHere({ [`${source} ${kind}`]: here }),
    onDay: (done, all) => store.setImportDay({ done, all }),
    onKind: (kind) => store.setSyncString(translations[stepTexts[healthKinds[kind].group]]),
  });
  imports.set(store, made);
  return made;
}

/** The import from health sources. The settings say which kinds are switched on. */
export class Health {
  /** "orange" while an import runs. */
  syncStatus: 'red' | 'orange' | 'green' = 'red';
  syncString = '';
  /** When the user last started a full import. */
  lastSynceDate = '';
  /** The progress of the current kind, in days. */
  importDay: { done: number; all: number } | null = null;
  /** When the last complete import was done in this run of the app, in milliseconds since the epoch. */
  lastHealthImport = 0;
  /** The kinds that this phone reads, and up to when they were read. */
  healthHere: ImportedKinds = {};
  /** This phone's sign-in at Fitbit. Without it, nothing is read from there, even if it is switched on. */
  fitbit_token: FitbitToken | null = null;
  /** True if Fitbit has ended the sign-in, and the user hasn't read that yet. */
  hasFitbitEnded = false;

  /** True if there is a source for this kind. Otherwise, hide its switch. */
  canReadHealth(this: GlobalStore, kind: HealthKind): boolean {
    return canHaveReadings(kind, this);
  }

  /** Returns the source from which this phone reads a kind, or null. */
  healthSource(this: GlobalStore, kind: HealthKind): HealthSource | null {
    return sourceOf(kind, this);
  }

  /**
   * Reads a kind, oldest first. Resolves to null if it is switched off or the reading fails. The caller must
   * not overwrite fields that the user has edited meanwhile.
   */
  readHealth<Kind extends HealthKind>(
    this: GlobalStore,
    kind: Kind,
    from: Date,
    to: Date,
  ): Promise<HealthReadings[Kind][] | null> {
    return readHealth(kind, from, to, this);
  }

  /**
   * Asks the user for access to these kinds, and switches them on if it is given. Doesn't import yet: the
   * next import begins at `firstDay`, or else at the newest reading in the journal. Without a `source`,
   * chooses one.
   */
  async connectHealth(
    this: GlobalStore,
    kinds: readonly HealthKind[],
    { firstDay, ...giver }: SourceChoice & { firstDay?: string } = {},
  ): Promise<Connected> {
    const { answer, changes, agreed = [] } = await connectHealth(kinds, this, giver);
    if (changes) this.changeSettings(changes);
    const now = timeText();
    const notes = agreed.map((sourceAndKind) => {
      const kind = sourceAndKind.split(' ')[1] as HealthKind;
      const since = firstDay ?? findImportStart(logsOn, kind);
      return [sourceAndKind, createImportedKind(this.healthHere[sourceAndKind], since, now)];
    });
    await this.noteHealthHere(Object.fromEntries(notes));
    return answer;
  }

  /** Sets the token in the store, without storing it. A new sign-in clears `hasFitbitEnded`. */
  setFitbitToken(token: FitbitToken | null): void {
    this.fitbit_token = token;
    if (token && this.hasFitbitEnded) this.noteFitbitEnd(false);
  }

  /** Sets and stores whether the user still has to read that Fitbit has ended the sign-in. */
  noteFitbitEnd(hasEnded: boolean): void {
    this.hasFitbitEnded = hasEnded;
    void writeStored('fitbitEnded', hasEnded);
  }

  /**
   * Waits until the user has answered on Fitbit's page (`agreed`), and switches Fitbit on if they allowed it.
   */
  async connectFitbit(this: GlobalStore, agreed: Promise<boolean>): Promise<'on' | 'declined' | 'failed'> {
    try {
      const isAllowed = await agreed;
      const { token } = fitbitLogin;
      if (!isAllowed || !token) return 'declined';
      this.changeSettings({
        isFitbitActive: true,
        fitbit_user_id: token.user_id,
        fitbit_scopes: token.scope,
      });
      return 'on';
    } catch {
      return 'failed';
    }
  }

  /** Disconnects Fitbit. Kinds that came from this phone before are read from it again. */
  async disconnectFitbit(this: GlobalStore): Promise<void> {
    const kinds = findKindsTakenOver(this);
    this.changeSettings({ isFitbitActive: false });
    await fitbitLogin.signOut();
    if (kinds.length > 0) await this.connectHealth(kinds, { source: phoneHealth.store! });
  }

  /** Switches a kind off on all of the user's phones, for the source from which this phone reads it. */
  disconnectHealth(this: GlobalStore, kind: HealthKind): void {
    this.changeSettings(kindOffChanges(kind, this));
  }

  /** Restores the kinds that the user had allowed on this phone before their last sign-out. */
  async restoreHealthHere(this: GlobalStore): Promise<void> {
    const stored = await readStored<ImportedKinds>('healthHere');
    runInAction(() => (this.healthHere = stored ?? {}));
  }

  /**
   * Adds notes about the kinds that this phone reads, and up to when they were read, and stores all of them.
   */
  async noteHealthHere(this: GlobalStore, notes: ImportedKinds): Promise<void> {
    if (Object.keys(notes).length === 0) return;
    this.healthHere = { ...this.healthHere, ...notes };
    await writeStored('healthHere', this.healthHere);
  }

  setSyncStatus(status: Health['syncStatus']): void {
    this.syncStatus = status;
  }

  setImportDay(day: Health['importDay']): void {
    this.importDay = day;
  }

  /** The time of the last import on this phone, "YYYY-MM-DD HH:mm:ss". */
  get lastImport(): string | undefined {
    return Object.values(this.healthHere)
      .flatMap((here) => here?.readAt ?? [])
      .sort()
      .at(-1);
  }

  /**
   * Returns the kinds of a group that this phone reads from a source, including those that are only missing a
   * permission. Leaves out measurements that the user has removed from the plan.
   */
  kindsOn(this: GlobalStore, source: HealthSource, group: HealthGroup): HealthKind[] {
    const forbidden = source === 'fitbit' ? forbiddenKinds(this) : [];
    const planId = planOfReadings(this);
    return kindsOf(source, group).filter(
      (kind) =>
        (sourceOf(kind, this) === source || forbidden.includes(kind)) &&
        !isMeasurementRemoved(records, kind, planId, this.healthHere[`${source} ${kind}`]),
    );
  }

  /** True if the user has no plan of their own, which health data needs. */
  get lacksHealthPlan(): boolean {
    return (this as unknown as GlobalStore).ownPlans.length === 0;
  }

  /**
   * Switches a source on for this phone, with the kinds that it had before. Also switches on its setting,
   * which all of the user's phones share.
   */
  async switchSourceOn(this: GlobalStore, source: HealthSource): Promise<void> {
    if (!this[connected[source]]) this.changeSettings({ [connected[source]]: true });
    await this.noteHealthHere(switchSource(this.healthHere, source, true));
  }

  /**
   * Switches a source off for this phone only. If no kind of it is chosen, switches it off for all phones.
   */
  async switchSourceOff(this: GlobalStore, source: HealthSource): Promise<void> {
    const isWanted = healthKindNames.some((kind) => isWantedFrom(source, kind, this));
    if (!isWanted) return this.changeSettings({ [connected[source]]: false });
    await this.noteHealthHere(switchSource(this.healthHere, source, false));
  }

  /** True if the source is in use on another phone, and was never switched off on this one. */
  isSourceElsewhere(this: GlobalStore, source: HealthSource): boolean {
    return this[connected[source]] && !this.isSourceOnHere(source) && !isSourceOff(this.healthHere, source);
  }

  /** True if this phone reads the source, or will read it once a kind is chosen. */
  isSourceOnHere(this: GlobalStore, source: HealthSource): boolean {
    if (!this[connected[source]] || source === 'fitbit') return this[connected[source]];
    const wanted = healthKindNames.filter((kind) => isWantedFrom(source, kind, this));
    return wanted.length === 0
      ? !isSourceOff(this.healthHere, source)
      : wanted.some((kind) => isImportOn(this.healthHere, source, kind));
  }

  /** Returns the kinds that the phone refused at the last import, and that are still switched on. */
  refusedKinds(this: GlobalStore): HealthKind[] {
    return [...importOf(this).refused].filter((kind) => sourceOf(kind, this) !== null);
  }

  /** Returns the kinds that the last import couldn't read, and that are still switched on. */
  failedKinds(this: GlobalStore): HealthKind[] {
    return [...importOf(this).failed].filter((kind) => sourceOf(kind, this) !== null);
  }

  /**
   * Imports all kinds that are switched on, not only `kinds`. Resolves to "failed" if any kind couldn't be
   * read, and to "nothing" if none of `kinds` had data.
   */
  async importHealth(
    this: GlobalStore,
    kinds: readonly HealthKind[],
  ): Promise<'nothing' | 'failed' | 'done'> {
    await this.startHealthImport();
    if (this.syncStatus !== 'green') return 'failed';
    const { daysFound } = importOf(this);
    return kinds.some((kind) => daysFound.get(kind)) ? 'done' : 'nothing';
  }

  /** Switches the kinds of a group off on all of the user's phones, for one source. */
  switchGroupOff(this: GlobalStore, source: HealthSource, group: HealthGroup): void {
    this.changeSettings(groupOffChanges(source, group));
  }

  setSyncString(text: string): void {
    this.syncString = text;
  }

  /**
   * Imports all kinds that are switched on, and shows the progress. Without `isRequested`, does nothing while
   * an import runs, within half an hour after a complete one, or after a change of the time zone.
   */
  async startHealthImport(this: GlobalStore, isRequested = true): Promise<void> {
    const health = importOf(this);
    if (!this.hasRecords() || (!isRequested && health.isRunning)) return;
    // After a change of the time zone, wait for the restart: the days would be wrong.
    if (!isRequested && (hasTimeZoneChanged() || Date.now() - this.lastHealthImport < halfAnHour)) return;
    this.setSyncStatus('orange');
    const isWhole = await health.start();
    this.setSyncString('');
    this.setImportDay(null);
    if (this.user_id === '') return this.setSyncStatus('red');
    this.setSyncStatus(isWhole ? 'green' : 'red');
    // Import again soon if a kind was refused: the user may allow it in the phone's settings.
    if (isWhole && health.refused.size === 0) this.noteHealthImport();
  }

  /** Imports everything at the user's request. On Android, also sends today's data to the service. */
  async syncForceFully(this: GlobalStore): Promise<void> {
    await this.startHealthImport();
    if (this.syncStatus !== 'green') return;
    this.setLastSynceDate(dayjs().format('YYYY-MM-DD h:mm A'));
    if (phoneHealth.store !== 'google') return;
    await sendHealthOfToday(planOfReadings(this), this);
  }

  /** Sets and stores when the user last imported everything. */
  setLastSynceDate(time: string): void {
    this.lastSynceDate = time;
    void writeStored('integrationLastSynceDate', time);
  }

  /** Notes that a complete import is done: the next automatic one waits half an hour. */
  noteHealthImport(): void {
    this.lastHealthImport = Date.now();
  }
}
