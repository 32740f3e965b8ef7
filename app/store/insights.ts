import { dayText, timeOf } from '@/domain/dates';
import { bestStreak, currentStreak, elapsedTime, noStreak } from '@/domain/streaks';
import { logBook } from '@/services/logBook';

type Row = Record<string, any>;

const zeroes = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, 0])) as Record<Name, number>;
const lists = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, []])) as unknown as Record<Name, any[]>;

// prettier-ignore
const noSleepInsights = {
  ...zeroes(
    'averagePerformance', 'performanceDeviation', 'debtDeviation', 'sleepNeedDeviation', 'sleepHoursDeviation',
    'avgConsistency', 'avgEfficiency', 'avgSleepDebt', 'avgOtherSleep', 'maxRem', 'avgRemSleep', 'minValue',
    'bedMinValue', 'averageSleepNeed', 'averageSleepHours', 'sleepNeedVsHoursMaxValue', 'sleepNeedVsHoursMinValue',
    'sleepConsistencyMax', 'sleepConsistencyMin', 'sleepEfficiencyMax', 'sleepEfficiencyMin', 'avgStrain',
    'maxStrain', 'minStrain',
  ),
  maxValue: 100,
  bedMaxValue: 8,
  averageWakeTime: null as Row | string | null,
  averageBedTime: null as Row | string | null,
  wakeTime: '', wakeTimeDeviation: '', bedTime: '', bedTimeDeviation: '', averageTimeInBed: '',
  ...lists(
    'performanceLabels', 'sleepConsistencyLabels', 'sleepNeedLabels', 'sleepTakenLabels', 'sleepEfficiencyLabels',
    'sleepDebtLabel', 'sleepStrainLabel', 'bedLabels', 'sleepConsistency', 'sleepEfficiency', 'restorativeSleep',
    'restorativeLabel', 'sleepData', 'sleepNeedVsHours', 'sleepDebtData', 'performanceData', 'timeInBed',
    'strainData',
  ),
};

/** What the journal adds up to. */
export class Insights {
  bestStreak = noStreak;
  currentStreak = noStreak;
  /** Days that have logs, newest first. */
  logDates: readonly string[] = [];
  /** The first day that has a log. */
  leastLogsDate: string | null = null;
  adherenceChartData: Row[] = [];
  logsDataExist = {
    medication: false,
    nutrition: false,
    activity: false,
    fluid: false,
    therapy: false,
    measurement: false,
    symptom: false,
  };
  sleepInsightInrogress = false;
  sleepInsights = noSleepInsights;

  async calculateStreak(): Promise<void> {
    const days = logBook.days();
    this.logDates = days;
    this.currentStreak = currentStreak(days, dayText());
    this.bestStreak = bestStreak(days);
  }

  async findLeastLogsDate(): Promise<void> {
    this.leastLogsDate = logBook.days().at(-1) ?? null;
  }

  /** How long ago that was, "1h 30m"; empty for no time. */
  calculateTime(time: string): string {
    return time ? elapsedTime(timeOf(time), new Date()) : '';
  }
}
