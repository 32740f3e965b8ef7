import dayjs from 'dayjs';
import { runInAction } from 'mobx';
import { timeText } from '@/domain/basics/dates';
import { healthKindNames, healthKinds, type HealthGroup } from '@/domain/catalogues/healthKinds';
import { isTakenOut } from '@/domain/changes/measuredReadings';
import { newestReading } from '@/domain/changes/newestReading';
import {
  isAgreedHere,
  isSwitchedOffHere,
  sourceSwitched,
  switchedOn,
  type HealthHere,
} from '@/domain/records/healthHere';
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
  disconnection,
  forbiddenKinds,
  groupOff,
  isWantedFrom,
  kindsOf,
  readFrom,
  readHealth,
  sourceOf,
  takenOver,
  type Connected,
  type Giver,
  type HealthSource,
} from '@/services/healthReadings';
import { sendHealthOfToday } from '@/services/healthToday';
import type { GlobalStore } from './GlobalStore';
import { records } from './records';
import { readStored, writeStored } from './stored';

/** In milliseconds. Whoever opens the app again and again needs no new import each time. */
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

/** The plan that they go to. */
const planOfReadings = ({ selectedPlan: plan }: GlobalStore) => (plan === '' ? undefined : plan.key);

const logsOn = (day: string) => journal.logs.entriesOn(day);

const imports = new WeakMap<GlobalStore, HealthImport>();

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
      // After a sign-in nobody has asked for it yet, and a plan may have gone meanwhile.
      await store.keepHealthPlan();
      await fitbitLogin.load();
    },
    read: readFrom,
    averages: averagesFrom,
    change: (patches) => offlineWrite({ patches }),
    note: (source, kind, here) => store.noteHealthHere({ [`${source} ${kind}`]: here }),
    onDay: (done, all) => store.setImportDay({ done, all }),
    onKind: (kind) => store.setSyncString(translations[stepTexts[healthKinds[kind].group]]),
  });
  imports.set(store, made);
  return made;
}

/** The import from health sources. Which kinds are on is among the settings. */
export class Health {
  /** "orange" while an import runs. */
  syncStatus: 'red' | 'orange' | 'green' = 'red';
  syncString = '';
  /** When the health sources were last read once for all. */
  lastSynceDate = '';
  /** How many days of the kind under way are in the journal. */
  importDay: { done: number; all: number } | null = null;
  /** When all was last read, since the start of the app. */
  lastHealthImport = 0;
  /** What is read on this phone, and how far it was. */
  healthHere: HealthHere = {};
  /** This phone's sign-in at Fitbit. Without one nothing is read there, whatever the switches say. */
  fitbit_token: FitbitToken | null = null;
  /** It was ended at Fitbit, and nobody has read so yet. */
  hasFitbitEnded = false;

  /** Whether a switch for this kind has anything to switch on. */
  canReadHealth(this: GlobalStore, kind: HealthKind): boolean {
    return canHaveReadings(kind, this);
  }

  /** Where the person wants this kind read. Null when nowhere. */
  healthSource(this: GlobalStore, kind: HealthKind): HealthSource | null {
    return sourceOf(kind, this);
  }

  /**
   * The readings that end in this time, oldest first; null when the person wants none, or they can't be had. A step
   * fills only what nobody has touched meanwhile.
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
   * Asks the person for access and, with a yes, switches these kinds on, from this day on; without one, from the newest
   * reading that the journal has. Without a `source`, whoever can give them does.
   */
  async connectHealth(
    this: GlobalStore,
    kinds: readonly HealthKind[],
    { firstDay, ...giver }: Giver & { firstDay?: string } = {},
  ): Promise<Connected> {
    const { answer, changes, agreed = [] } = await connectHealth(kinds, this, giver);
    if (changes) this.changeSettings(changes);
    const now = timeText();
    const notes = agreed.map((one) => {
      const kind = one.split(' ')[1] as HealthKind;
      const since = firstDay ?? newestReading(logsOn, kind);
      return [one, switchedOn(this.healthHere[one], since, now)];
    });
    await this.noteHealthHere(Object.fromEntries(notes));
    return answer;
  }

  setFitbitToken(token: FitbitToken | null): void {
    this.fitbit_token = token;
    if (token && this.hasFitbitEnded) this.noteFitbitEnd(false);
  }

  /** Fitbit has ended the sign-in of this phone by itself: the person is told once. */
  noteFitbitEnd(hasEnded: boolean): void {
    this.hasFitbitEnded = hasEnded;
    void writeStored('fitbitEnded', hasEnded).catch(() => undefined);
  }

  /** Connects Fitbit once the person has agreed there. Nothing changes when they think better of it. */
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

  /** What the band had taken over comes from this phone again. */
  async disconnectFitbit(this: GlobalStore): Promise<void> {
    const kinds = takenOver(this);
    this.changeSettings({ isFitbitActive: false });
    await fitbitLogin.end();
    if (kinds.length > 0) await this.connectHealth(kinds, { source: phoneHealth.store! });
  }

  disconnectHealth(this: GlobalStore, kind: HealthKind): void {
    this.changeSettings(disconnection(kind, this));
  }

  /** After a sign-in: what the same person had let this phone read before. */
  async restoreHealthHere(this: GlobalStore): Promise<void> {
    const stored = await readStored<HealthHere>('healthHere');
    runInAction(() => (this.healthHere = stored ?? {}));
  }

  /** Notes what is read on this phone, and how far it was. */
  async noteHealthHere(this: GlobalStore, notes: HealthHere): Promise<void> {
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

  /** When something last came in on this phone. "YYYY-MM-DD HH:mm:ss" */
  get lastImport(): string | undefined {
    return Object.values(this.healthHere)
      .flatMap((here) => here?.readAt ?? [])
      .sort()
      .at(-1);
  }

  /**
   * What the source gives of the group on this phone, or would if the person let us read it there. Nothing comes of a
   * measurement that they have taken out of the plan.
   */
  kindsOn(this: GlobalStore, source: HealthSource, group: HealthGroup): HealthKind[] {
    const forbidden = source === 'fitbit' ? forbiddenKinds(this) : [];
    const planId = planOfReadings(this);
    return kindsOf(source, group).filter(
      (kind) =>
        (sourceOf(kind, this) === source || forbidden.includes(kind)) &&
        !isTakenOut(records, kind, planId, this.healthHere[`${source} ${kind}`]),
    );
  }

  /** Readings go into a care plan of the person's own. */
  get lacksHealthPlan(): boolean {
    return (this as unknown as GlobalStore).ownPlans.length === 0;
  }

  /** Lets this phone read what it had read there before; with the first one, the person begins to use the source. */
  async switchSourceOn(this: GlobalStore, source: HealthSource): Promise<void> {
    if (!this[connected[source]]) this.changeSettings({ [connected[source]]: true });
    await this.noteHealthHere(sourceSwitched(this.healthHere, source, true));
  }

  /** On this phone alone: the others go on. While no kind is chosen, there is nothing to take back but the source itself. */
  async switchSourceOff(this: GlobalStore, source: HealthSource): Promise<void> {
    const isWanted = healthKindNames.some((kind) => isWantedFrom(source, kind, this));
    if (!isWanted) return this.changeSettings({ [connected[source]]: false });
    await this.noteHealthHere(sourceSwitched(this.healthHere, source, false));
  }

  /** Whether the person uses the source, though nothing of it comes in here, and they have never said that it shouldn't. */
  isSourceElsewhere(this: GlobalStore, source: HealthSource): boolean {
    return (
      this[connected[source]] && !this.isSourceOnHere(source) && !isSwitchedOffHere(this.healthHere, source)
    );
  }

  /** Whether the source brings something in on this phone, or will once a kind was chosen: others may be read elsewhere. */
  isSourceOnHere(this: GlobalStore, source: HealthSource): boolean {
    if (!this[connected[source]] || source === 'fitbit') return this[connected[source]];
    const wanted = healthKindNames.filter((kind) => isWantedFrom(source, kind, this));
    return wanted.length === 0
      ? !isSwitchedOffHere(this.healthHere, source)
      : wanted.some((kind) => isAgreedHere(this.healthHere, source, kind));
  }

  /** What the phone didn't let us read at the last import, and is still wanted. */
  refusedKinds(this: GlobalStore): HealthKind[] {
    return [...importOf(this).refused].filter((kind) => sourceOf(kind, this) !== null);
  }

  /** What the last import couldn't read, and is still wanted. */
  failedKinds(this: GlobalStore): HealthKind[] {
    return [...importOf(this).failed].filter((kind) => sourceOf(kind, this) !== null);
  }

  /** Brings in all that is on. "nothing": these kinds have nothing from the days that are wanted. */
  async importHealth(
    this: GlobalStore,
    kinds: readonly HealthKind[],
  ): Promise<'nothing' | 'failed' | 'done'> {
    await this.startHealthImport();
    if (this.syncStatus !== 'green') return 'failed';
    const { daysFound } = importOf(this);
    return kinds.some((kind) => daysFound.get(kind)) ? 'done' : 'nothing';
  }

  switchGroupOff(this: GlobalStore, source: HealthSource, group: HealthGroup): void {
    this.changeSettings(groupOff(source, group));
  }

  setSyncString(text: string): void {
    this.syncString = text;
  }

  /** Takes what is switched on into the journal. Without `isWanted`, only when the last import was a while ago. */
  async startHealthImport(this: GlobalStore, isWanted = true): Promise<void> {
    const health = importOf(this);
    if (!this.hasRecords() || (!isWanted && health.isRunning)) return;
    // After a flight the app starts anew first: its days would be those of home.
    if (!isWanted && (hasTimeZoneChanged() || Date.now() - this.lastHealthImport < halfAnHour)) return;
    this.setSyncStatus('orange');
    const isWhole = await health.start();
    this.setSyncString('');
    this.setImportDay(null);
    if (this.user_id === '') return this.setSyncStatus('red');
    this.setSyncStatus(isWhole ? 'green' : 'red');
    // Whoever comes back from the phone's settings may have allowed it.
    if (isWhole && health.refused.size === 0) this.noteHealthImport();
  }

  /** The same for whoever asks for it: on Android the service hears of today, too. */
  async syncForceFully(this: GlobalStore): Promise<void> {
    await this.startHealthImport();
    if (this.syncStatus !== 'green') return;
    this.setLastSynceDate(dayjs().format('YYYY-MM-DD h:mm A'));
    if (phoneHealth.store !== 'google') return;
    await sendHealthOfToday(planOfReadings(this), this);
  }

  setLastSynceDate(time: string): void {
    this.lastSynceDate = time;
    void writeStored('integrationLastSynceDate', time).catch(() => undefined);
  }

  noteHealthImport(): void {
    this.lastHealthImport = Date.now();
  }
}
