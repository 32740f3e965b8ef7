import { addDays } from '../basics/dates';
import translations from '@/i18n/translations';
import { itemTitle, nameKey } from '../catalogues/displayName';
import type { ChartKind } from '../charts/chartKinds';
import type { ChartLogs, ChartScope } from '../charts/types';
import { stoolType } from '../logKinds/stool';
import type { CorrelationPair, CorrelationRecord, LogEntry } from '../records/records';
import { daysIn, type DateRange } from '../basics/dateRange';
import { dailyValues, type DailyValues } from './dailyValues';
import { daysBack, mayGoTogether, togetherDays, unchangedIn } from './together';
import { asTrendType, chartsOf, trendTypeNames, type TrendType } from './trendTypes';

/** One side of a pair. */
interface TrendSide {
  name: string;
  type: TrendType;
  chart: ChartKind;
  /** The service may tell of what was not logged on these days. */
  daily?: DailyValues;
}

export interface TrendDay {
  day: string;
  /** From -1 to 1. */
  strength: number;
  /** On how many days both were known. The service doesn't say. */
  days?: number;
  /** It was so up to this day, and no longer. */
  hasFaded?: boolean;
}

export interface Trend {
  /** Of the type that was asked for. */
  about: TrendSide;
  other: TrendSide;
  /** The newest first, and up to three from before. */
  days: readonly TrendDay[];
}

export interface Trends {
  /** What still holds, the closest first, and then what did once. */
  trends: readonly Trend[];
  /** On how many of the last days something of the type is known. */
  known: number;
  /** What hardly changes, so that there can be none. */
  unchanged?: LoggedSide;
}

const shownDays = 4;

interface TrendsAsked {
  type: TrendType;
  range: DateRange;
  /** What the service has worked out takes the place of what the phone would. */
  told?: readonly CorrelationRecord[];
}

/** What goes together with things of one type, on the days of the range. */
export function trendsOf(all: ChartLogs, scope: ChartScope, { type, range, told = [] }: TrendsAsked): Trends {
  const logs = readOnce(all);
  const wide = { ...scope, from: addDays(range.from, 1 - daysBack), to: range.to };
  const sides = new Map(trendTypeNames.map((one) => [one, sidesOf(logs, wide, one)]));
  const own = sides.get(type)!;
  const days = daysIn(wide).reverse();
  const toldDays = new Map(
    told.flatMap(({ date_time, data }) => (data?.length ? [[date_time.slice(0, 10), data] as const] : [])),
  );
  const from = days.indexOf(range.from);
  const isLeftOut = (place: number) => toldDays.has(days[place]);
  const others = trendTypeNames.flatMap((one) => (one === type ? [] : sides.get(one)!));
  const [changing, othersChanging] = [own, others].map((all) =>
    all.filter(({ daily }) => mayGoTogether(daily)),
  );
  const found = changing.flatMap((about) =>
    othersChanging.flatMap((other): Trend[] => {
      const together = togetherDays(about.daily, other.daily, { from, most: shownDays, isLeftOut });
      if (together.length === 0) return [];
      return [{ about, other, days: together.map(({ place, ...one }) => ({ ...one, day: days[place] })) }];
    }),
  );
  const sent = days
    .slice(from)
    .flatMap((day) => (toldDays.get(day) ?? []).flatMap((pair) => trendOfPair(pair, day, type, sides)));
  return {
    trends: joined([...found, ...sent]).sort((one, other) => weight(other) - weight(one)),
    known: Math.max(0, ...own.map(({ daily }) => knownDays(daily))),
    unchanged: unchangedIn([own, others]),
  };
}

/** All charts read the same days. */
function readOnce(logs: ChartLogs): ChartLogs {
  const days = new Map<string, readonly LogEntry[]>();
  return {
    namesOf: (kind) => logs.namesOf(kind),
    entriesOn(day) {
      const known = days.get(day) ?? logs.entriesOn(day);
      days.set(day, known);
      return known;
    },
  };
}

/** By its closeness, from 0 to 1; below that where it has faded. */
const weight = ({ days: [{ strength, hasFaded }] }: Trend): number => Math.abs(strength) - (hasFaded ? 1 : 0);

const knownDays = ({ values }: DailyValues): number =>
  values.slice(-daysBack).filter((value) => value !== undefined).length;

type LoggedSide = TrendSide & { daily: DailyValues };

const sidesOf = (logs: ChartLogs, scope: ChartScope, type: TrendType): LoggedSide[] =>
  chartsOf(type).flatMap((chart) =>
    dailyValues(logs, chart, scope).map((daily) => ({ name: daily.name, type, chart, daily })),
  );

/** Some days of a pair may come from the service and others from here. Those that go the other way stand apart. */
function joined(trends: readonly Trend[]): Trend[] {
  const pairs = new Map<string, Trend>();
  for (const trend of trends) {
    const { about, other, days } = trend;
    const key = [nameKey(about.name), other.type, nameKey(other.name), days[0].strength > 0].join('|');
    const known = pairs.get(key);
    const all = [...(known?.days ?? []), ...days].sort((a, b) => b.day.localeCompare(a.day));
    pairs.set(key, { ...(known ?? trend), days: all.slice(0, shownDays) });
  }
  return [...pairs.values()];
}

// ---------------------------------------------------------------- what the service has worked out

function trendOfPair(
  pair: CorrelationPair,
  day: string,
  type: TrendType,
  known: ReadonlyMap<TrendType, readonly LoggedSide[]>,
): Trend[] {
  const sides = [
    sideOf(pair.firstName, pair.firstType, pair.showFirstDelete, known),
    sideOf(pair.secondName, pair.secondType, pair.showSecondDelete, known),
  ];
  const about = sides.find((side) => side.type === type);
  const other = sides.find((side) => side.type !== type);
  const strength = Number(pair.value);
  if (!about || !other || !strength || [pair.firstName, pair.secondName].includes('Temperature')) return [];
  return [{ about, other, days: [{ day, strength }] }];
}

function sideOf(
  recorded: string | number,
  typeName: string,
  isDeleted: unknown,
  known: ReadonlyMap<TrendType, readonly LoggedSide[]>,
): TrendSide {
  const type = asTrendType(typeName);
  const name = type === 'stool' ? stoolType(Number(recorded) || 0) : itemTitle(type, String(recorded));
  const logged = known.get(type)!.find((side) => nameKey(side.name) === nameKey(name));
  const side = logged ?? { name, type, chart: chartsOf(type)[0] };
  // Only the service can say that no plan has it any more.
  return Number(isDeleted) ? { ...side, name: `${side.name} (${translations.archived})` } : side;
}
