import { compareStructural, makeAutoObservable, reaction, runInAction } from 'mobx';
import { rangeLength, type DateRange } from '@/domain/basics/dateRange';
import { addDays, dayBounds } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import { healthKinds } from '@/domain/catalogues/healthKinds';
import {
  historyDays,
  createSleepInsight,
  type SleepInsight,
  type SleepReadings,
} from '@/domain/insights/sleep';
import { findChartGoals } from '@/domain/plans/goals';
import type { HealthKind } from '@/platform/health.types';
import GlobalStore from '@/store/GlobalStore';
import type { ReportScope } from '@/store/ReportScope';

/** The kinds of health data that complete the logged nights. */
const sleepHealthKinds = ['sleep', 'restingHeartRate', 'heartRateVariability'] as const;

const noReadings: SleepReadings = { sleep: [], restingHeartRate: [], heartRateVariability: [] };

/** The view model of the sleep insight. Combines the logs of a report with readings from a phone or watch. */
export class SleepReport {
  private readings = noReadings;
  /** The days of the current readings. */
  private loadedRange: DateRange | null = null;
  /** True if the user was asked for access to health data, and refused it. */
  isRefused = false;
  /** True if some readings couldn't be loaded: the phone is offline, or has no access. */
  isReadingMissing = false;
  /** The number of the latest request. Results of older ones are ignored. */
  private latestRead = 0;

  constructor(readonly report: ReportScope) {
    makeAutoObservable<this, 'latestRead'>(
      this,
      { report: false, latestRead: false },
      { deep: false, autoBind: true },
    );
  }

  get insight(): SleepInsight {
    const { report, readings } = this;
    const planIds = report.plans.map(({ key }) => key);
    return createSleepInsight({
      ...report.range,
      entriesOn: (day) => report.entriesOn(day),
      goal: report.isOwn ? findChartGoals(report.source.records, report.units, planIds).sleep : null,
      readings,
    });
  }

  // ---------------------------------------------------------------- readings from a phone or watch

  /**
   * The kinds that the user has allowed to read. Empty if the report isn't about the user, but about
   * their child, for example.
   */
  private get connectedKinds() {
    return this.report.isOfOneself ? sleepHealthKinds.filter((kind) => GlobalStore.healthSource(kind)) : [];
  }

  /** The kinds that could also be read if the user allowed it. */
  get offeredKinds() {
    return this.report.isOfOneself
      ? sleepHealthKinds.filter((kind) => GlobalStore.canReadHealth(kind) && !GlobalStore.healthSource(kind))
      : [];
  }

  /** The names of the measurements that are added to the plan with them. */
  get addedMeasurements(): string[] {
    return this.offeredKinds.flatMap((kind) => {
      const { log } = healthKinds[kind];
      return log.kind === 'measurement' ? [displayName(log.names[0])] : [];
    });
  }

  /** True while the readings of the range are loading. */
  get isLoadingReadings(): boolean {
    const { from, to } = this.report.range;
    return (
      this.connectedKinds.length > 0 &&
      !(this.loadedRange && this.loadedRange.from <= from && to <= this.loadedRange.to)
    );
  }

  /**
   * Loads readings whenever the range or the kinds change while the report is shown. Returns a function that
   * stops this.
   */
  follow(): () => void {
    /** Returns null while the report is hidden. */
    const getReadingsToLoad = () =>
      this.report.isShown ? { range: this.report.range, kinds: this.connectedKinds } : null;
    const loadIfShown = (request: ReturnType<typeof getReadingsToLoad>) =>
      request && void this.loadReadings(request.range, request.kinds);
    const stops = [
      // Renders the new range before loading its readings.
      reaction(getReadingsToLoad, loadIfShown, {
        fireImmediately: true,
        equals: compareStructural,
        delay: 100,
      }),
      reaction(
        () => GlobalStore.isConnected,
        (isConnected) => isConnected && this.isReadingMissing && loadIfShown(getReadingsToLoad()),
      ),
    ];
    return () => stops.forEach((stop) => stop());
  }

  /**
   * Loads the readings of the range, and of as many days before and after it, so that moving to these is
   * quick.
   */
  private async loadReadings({ from, to }: DateRange, kindsToLoad: readonly HealthKind[]) {
    const length = rangeLength({ from, to });
    // A night begins on the day before.
    const days = { from: addDays(from, -length - historyDays - 1), to: addDays(to, length) };
    const [[start], [, end]] = [dayBounds(days.from), dayBounds(days.to)];
    const until = new Date(Math.min(Date.now(), end.getTime()));
    const readNumber = ++this.latestRead;
    let isUnread = false;
    const read = async <Kind extends HealthKind>(kind: Kind) => {
      if (!kindsToLoad.includes(kind)) return [];
      const readings = await GlobalStore.readHealth(kind, start, until);
      isUnread ||= readings === null;
      return readings ?? [];
    };
    const [sleep, restingHeartRate, heartRateVariability] = await Promise.all([
      read('sleep'),
      read('restingHeartRate'),
      read('heartRateVariability'),
    ]);
    if (readNumber !== this.latestRead) return;
    runInAction(() => {
      this.loadedRange = { from: addDays(from, -length), to: days.to };
      this.isReadingMissing = isUnread;
      this.readings = { sleep, restingHeartRate, heartRateVariability };
    });
  }

  /** Asks for access to all offered kinds at once. */
  async connect() {
    const answer = await GlobalStore.connectHealth(this.offeredKinds);
    runInAction(() => (this.isRefused = answer !== 'on'));
  }
}
