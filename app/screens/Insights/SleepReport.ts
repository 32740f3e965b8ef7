import { compareStructural, makeAutoObservable, reaction, runInAction } from 'mobx';
import { rangeLength, type DateRange } from '@/domain/basics/dateRange';
import { addDays, wholeDay } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import { healthKinds } from '@/domain/catalogues/healthKinds';
import { daysBefore, sleepInsight, type SleepInsight, type SleepReadings } from '@/domain/insights/sleep';
import { chartGoals } from '@/domain/plans/goals';
import type { HealthKind } from '@/platform/health.types';
import GlobalStore from '@/store/GlobalStore';
import type { ReportScope } from '@/store/ReportScope';

/** What a phone or a watch may add to the logs. */
const kinds = ['sleep', 'restingHeartRate', 'heartRateVariability'] as const;

const noReadings: SleepReadings = { sleep: [], restingHeartRate: [], heartRateVariability: [] };

/** What the nights of a report tell, by the logs and by what a phone or a watch has noticed. */
export class SleepReport {
  private readings = noReadings;
  /** The days that they are of. */
  private read: DateRange | null = null;
  /** The wish for readings was refused. */
  isRefused = false;
  /** Some of what the person wants read can't be had now: offline, or without access. */
  isUnread = false;
  /** Only the newest readings count. */
  private turn = 0;

  constructor(readonly report: ReportScope) {
    makeAutoObservable<this, 'turn'>(this, { report: false, turn: false }, { deep: false, autoBind: true });
  }

  get insight(): SleepInsight {
    const { report, readings } = this;
    const planIds = report.plans.map(({ key }) => key);
    return sleepInsight({
      ...report.range,
      entriesOn: (day) => report.entriesOn(day),
      goal: report.isOwn ? chartGoals(report.source.records, report.units, planIds).sleep : null,
      readings,
    });
  }

  // ---------------------------------------------------------------- what a phone or a watch knows

  private get readKinds() {
    return this.report.isOfOneself ? kinds.filter((kind) => GlobalStore.healthSource(kind)) : [];
  }

  /** What could be read besides, if the person wanted it. */
  get offered() {
    return this.report.isOfOneself
      ? kinds.filter((kind) => GlobalStore.canReadHealth(kind) && !GlobalStore.healthSource(kind))
      : [];
  }

  /** The measurements that the plan gets with it, by name. */
  get added(): string[] {
    return this.offered.flatMap((kind) => {
      const { log } = healthKinds[kind];
      return log.kind === 'measurement' ? [displayName(log.names[0])] : [];
    });
  }

  /** The readings of these days are still to come. */
  get isReading(): boolean {
    const { from, to } = this.report.range;
    return this.readKinds.length > 0 && !(this.read && this.read.from <= from && to <= this.read.to);
  }

  /** Reads while the report is in sight; returns how to stop. */
  follow(): () => void {
    const wanted = () => (this.report.isShown ? { range: this.report.range, kinds: this.readKinds } : null);
    const read = (asked: ReturnType<typeof wanted>) =>
      asked && void this.readHealth(asked.range, asked.kinds);
    const stops = [
      // Other days are drawn first.
      reaction(wanted, read, { fireImmediately: true, equals: compareStructural, delay: 100 }),
      reaction(
        () => GlobalStore.isConnected,
        (isConnected) => isConnected && this.isUnread && read(wanted()),
      ),
    ];
    return () => stops.forEach((stop) => stop());
  }

  /** As many days before and after are read with these: who moves on finds them there. */
  private async readHealth({ from, to }: DateRange, wanted: readonly HealthKind[]) {
    const length = rangeLength({ from, to });
    // A night begins on the day before.
    const days = { from: addDays(from, -length - daysBefore - 1), to: addDays(to, length) };
    const [[start], [, end]] = [wholeDay(days.from), wholeDay(days.to)];
    const until = new Date(Math.min(Date.now(), end.getTime()));
    const turn = ++this.turn;
    let isUnread = false;
    const read = async <Kind extends HealthKind>(kind: Kind) => {
      if (!wanted.includes(kind)) return [];
      const readings = await GlobalStore.readHealth(kind, start, until);
      isUnread ||= readings === null;
      return readings ?? [];
    };
    const [sleep, restingHeartRate, heartRateVariability] = await Promise.all([
      read('sleep'),
      read('restingHeartRate'),
      read('heartRateVariability'),
    ]);
    if (turn !== this.turn) return;
    runInAction(() => {
      this.read = { from: addDays(from, -length), to: days.to };
      this.isUnread = isUnread;
      this.readings = { sleep, restingHeartRate, heartRateVariability };
    });
  }

  /** One question for all of them. */
  async connect() {
    const answer = await GlobalStore.connectHealth(this.offered);
    runInAction(() => (this.isRefused = answer !== 'on'));
  }
}
