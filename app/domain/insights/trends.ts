import { addDays } from '../basics/dates';
import translations from '@/i18n/translations';
import { itemTitle, nameKey } from '../catalogues/displayName';
import type { ChartKind } from '../charts/chartKinds';
import type { ChartLogs, ChartScope } from '../charts/types';
import { stoolTypeName } from '../logKinds/stool';
import type { CorrelationPair, CorrelationRecord, LogEntry } from '../records/records';
import { daysIn, type DateRange } from '../basics/dateRange';
import { getDailyValues, type DailyValues } from './dailyValues';
import { correlationDays, canCorrelate, findCorrelatedDays, findUnchanging } from './correlations';
import { toTrendType, chartsOfType, trendTypeNames, type TrendType } from './trendTypes';

/** One of the two things that correlate. */
interface TrendSide {
  name: string;
  type: TrendType;
  chart: ChartKind;
  /** Undefined if only the service knows it, and it wasn't logged on these days. */
  daily?: DailyValues;
}

export interface TrendDay {
  day: string;
  /** From -1 to 1: see `Correlation`. */
  strength: number;
  /** The number of days on which both were known. The service doesn't send it. */
  days?: number;
  /** True if both correlated up to this day, but no longer do. */
  hasFaded?: boolean;
}

export interface Trend {
  /** The side that has the requested type. */
  about: TrendSide;
  other: TrendSide;
  /** The newest day first, and up to three earlier ones. */
  days: readonly TrendDay[];
}

export interface Trends {
  /** The strongest first. Those that no longer hold come last. */
  trends: readonly Trend[];
  /** The number of recent days with a value of the requested type. */
  known: number;
  /** Set if the values hardly change, so that no correlation can be found. */
  unchanged?: LoggedSide;
}

const shownDays = 4;

interface TrendsQuery {
  type: TrendType;
  range: DateRange;
  /** Correlations that the service has computed. On their days, they replace those of the phone. */
  serviceTrends?: readonly CorrelationRecord[];
}

/** Finds what correlates with entries of one type on the days of the range. */
export function findTrends(
  chartLogs: ChartLogs,
  scope: ChartScope,
  { type, range, serviceTrends = [] }: TrendsQuery,
): Trends {
  const logs = cacheDays(chartLogs);
  const extendedScope = { ...scope, from: addDays(range.from, 1 - correlationDays), to: range.to };
  const sides = new Map(trendTypeNames.map((name) => [name, createSides(logs, extendedScope, name)]));
  const sidesOfType = sides.get(type)!;
  const days = daysIn(extendedScope).reverse();
  const serviceDays = new Map(
    serviceTrends.flatMap(({ date_time, data }) =>
      data?.length ? [[date_time.slice(0, 10), data] as const] : [],
    ),
  );
  const from = days.indexOf(range.from);
  const isFromService = (place: number) => serviceDays.has(days[place]);
  const others = trendTypeNames.flatMap((name) => (name === type ? [] : sides.get(name)!));
  const [changing, othersChanging] = [sidesOfType, others].map((all) =>
    all.filter(({ daily }) => canCorrelate(daily)),
  );
  const localTrends = changing.flatMap((about) =>
    othersChanging.flatMap((other): Trend[] => {
      const correlatedDays = findCorrelatedDays(about.daily, other.daily, {
        from,
        maxDays: shownDays,
        isLeftOut: isFromService,
      });
      if (correlatedDays.length === 0) return [];
      return [
        {
          about,
          other,
          days: correlatedDays.map(({ place, ...correlated }) => ({ ...correlated, day: days[place] })),
        },
      ];
    }),
  );
  const sentTrends = days
    .slice(from)
    .flatMap((day) => (serviceDays.get(day) ?? []).flatMap((pair) => toTrends(pair, day, type, sides)));
  return {
    trends: mergeTrends([...localTrends, ...sentTrends]).sort((a, b) => rankOf(b) - rankOf(a)),
    known: Math.max(0, ...sidesOfType.map(({ daily }) => countKnownDays(daily))),
    unchanged: findUnchanging([sidesOfType, others]),
  };
}

/** Keeps the entries of each day, as all charts read the same days. */
function cacheDays(logs: ChartLogs): ChartLogs {
  const days = new Map<string, readonly LogEntry[]>();
  return {
    namesOf: (kind) => logs.namesOf(kind),
    entriesOn(day) {
      const logged = days.get(day) ?? logs.entriesOn(day);
      days.set(day, logged);
      return logged;
    },
  };
}

/** Returns the strength from 0 to 1, or less than 0 if the trend has faded. */
const rankOf = ({ days: [{ strength, hasFaded }] }: Trend): number => Math.abs(strength) - (hasFaded ? 1 : 0);

/** Counts the recent days with a known value. */
const countKnownDays = ({ values }: DailyValues): number =>
  values.slice(-correlationDays).filter((value) => value !== undefined).length;

type LoggedSide = TrendSide & { daily: DailyValues };

/** Returns everything of a type that can correlate with something, with its daily values. */
const createSides = (logs: ChartLogs, scope: ChartScope, type: TrendType): LoggedSide[] =>
  chartsOfType(type).flatMap((chart) =>
    getDailyValues(logs, chart, scope).map((daily) => ({ name: daily.name, type, chart, daily })),
  );

/**
 * Merges the days that the service and the phone have found for the same pair. Correlations in opposite
 * directions stay apart.
 */
function mergeTrends(trends: readonly Trend[]): Trend[] {
  const pairs = new Map<string, Trend>();
  for (const trend of trends) {
    const { about, other, days } = trend;
    const key = [nameKey(about.name), other.type, nameKey(other.name), days[0].strength > 0].join('|');
    const existing = pairs.get(key);
    const all = [...(existing?.days ?? []), ...days].sort((a, b) => b.day.localeCompare(a.day));
    pairs.set(key, { ...(existing ?? trend), days: all.slice(0, shownDays) });
  }
  return [...pairs.values()];
}

// ---------------------------------------------------------------- correlations from the service

/**
 * Converts a correlation from the service to a trend. Returns none if it isn't about the requested type,
 * or if it is about the temperature.
 */
function toTrends(
  pair: CorrelationPair,
  day: string,
  type: TrendType,
  known: ReadonlyMap<TrendType, readonly LoggedSide[]>,
): Trend[] {
  const sides = [
    toSide(pair.firstName, pair.firstType, pair.showFirstDelete, known),
    toSide(pair.secondName, pair.secondType, pair.showSecondDelete, known),
  ];
  const about = sides.find((side) => side.type === type);
  const other = sides.find((side) => side.type !== type);
  const strength = Number(pair.value);
  if (!about || !other || !strength || [pair.firstName, pair.secondName].includes('Temperature')) return [];
  return [{ about, other, days: [{ day, strength }] }];
}

/** Converts one side of a correlation from the service. Uses the phone's own daily values if it has any. */
function toSide(
  recorded: string | number,
  typeName: string,
  isDeleted: unknown,
  known: ReadonlyMap<TrendType, readonly LoggedSide[]>,
): TrendSide {
  const type = toTrendType(typeName);
  const name = type === 'stool' ? stoolTypeName(Number(recorded) || 0) : itemTitle(type, String(recorded));
  const logged = known.get(type)!.find((side) => nameKey(side.name) === nameKey(name));
  const side = logged ?? { name, type, chart: chartsOfType(type)[0] };
  // Only the service knows that the item was deleted from all plans.
  return Number(isDeleted) ? { ...side, name: `${side.name} (${translations.archived})` } : side;
}
