import { addDays, dayText } from './dates';

/** A part of a night in health data. `stage` is null if the source doesn't know it. */
export interface SleepSegment {
  from: Date;
  to: Date;
  stage: string | null;
}

/** A night's sleep, or a nap. */
export interface Night {
  start: Date;
  end: Date;
  /** The time asleep, without breaks. */
  minutes: number;
}

/** A night from a health source. */
export interface ImportedNight extends Night {
  /** What `minutes` counts, as an index of `sleepStages`. */
  stage: number;
  /** The single sleeps, if the night has long breaks. */
  sleeps?: ImportedNight[];
}

/** Minutes awake after which a new night begins. */
const maxBreak = 4 * 60;
/** A longer time, in minutes, is no night, but several naps with short breaks, as of an ill person. */
const maxNight = 16 * 60;
/** Minutes awake that separate two naps. */
const napBreak = 2 * 60;
const minutesPerDay = 24 * 60;

/** What the user wants to be counted as sleep. The setting `sleep_stage` and the logs store the index. */
const sleepStages = ['asleep', 'inBed', 'deep', 'core', 'rem'] as const;
const [asleep, inBed] = [0, 1];

/**
 * True if the segment counts for the wanted stage. "Asleep" includes all stages of sleep, and a segment
 * of unknown stage counts for every one.
 */
const hasStage = ({ stage }: SleepSegment, sleepStage: number): boolean =>
  stage === null || (sleepStage === asleep ? stage !== 'inBed' : stage === sleepStages[sleepStage]);

export const minutesBetween = (from: Date, to: Date): number => (to.getTime() - from.getTime()) / 60_000;
const byStart = (a: Night, b: Night) => a.start.getTime() - b.start.getTime();

/** Adds up the minutes of nights. Where two of them overlap, the time counts once. */
export function totalMinutes(nights: readonly Night[]): number {
  let minutes = 0;
  let countedUntil = new Date(0);
  for (const { start, end, minutes: ownMinutes } of [...nights].sort(byStart)) {
    if (end <= countedUntil) continue;
    minutes += Math.min(ownMinutes, minutesBetween(start > countedUntil ? start : countedUntil, end));
    countedUntil = end;
  }
  return minutes;
}

/**
 * Adds up the minutes slept on a day, from groups of entries in order of priority. An entry that overlaps one
 * of an earlier group is left out: a night may be logged both as asleep and as in bed.
 */
export function minutesSlept(groups: readonly (readonly Night[])[]): number {
  const counted = groups.reduce<Night[]>((countedNights, group) => {
    const hasNoOverlap = ({ start, end }: Night) =>
      !countedNights.some((night) => night.start < end && start < night.end);
    return [...countedNights, ...group.filter(hasNoOverlap)];
  }, []);
  return Math.min(minutesPerDay, totalMinutes(counted));
}

interface Interval {
  from: Date;
  to: Date;
}

/** Splits sorted segments wherever there is a break of at least that many minutes. */
function splitAtBreaks<Segment extends Interval>(segments: readonly Segment[], minutes: number): Segment[][] {
  const parts: Segment[][] = [];
  let end = new Date(0);
  for (const segment of segments) {
    if (parts.length === 0 || minutesBetween(end, segment.from) >= minutes) parts.push([]);
    parts.at(-1)!.push(segment);
    if (segment.to > end) end = segment.to;
  }
  return parts;
}

/** Returns the longest break between segments, in minutes. */
function findLongestBreak(segments: readonly Interval[]): number {
  let longest = 0;
  let end = segments[0].to;
  for (const { from, to } of segments) {
    longest = Math.max(longest, minutesBetween(end, from));
    if (to > end) end = to;
  }
  return longest;
}

/**
 * Splits a night of more than 16 hours at all breaks of two hours or, if it has none, at its longest
 * break. Other nights stay whole.
 */
function splitLongNight<Segment extends Interval>(night: Segment[]): Segment[][] {
  const end = Math.max(...night.map(({ to }) => to.getTime()));
  const longest = findLongestBreak(night);
  if (minutesBetween(night[0].from, new Date(end)) <= maxNight || longest === 0) return [night];
  return splitAtBreaks(night, Math.min(longest, napBreak)).flatMap(splitLongNight);
}

/** Groups segments by night, earliest first. */
export function groupByNight<Segment extends Interval>(segments: readonly Segment[]): Segment[][] {
  const inOrder = segments
    .filter(({ from, to }) => to > from)
    .sort((a, b) => a.from.getTime() - b.from.getTime());
  return splitAtBreaks(inOrder, maxBreak).flatMap(splitLongNight);
}

/** Joins segments to one night. Returns undefined if there are none. */
function joinSegments(segments: readonly SleepSegment[]): Night | undefined {
  if (segments.length === 0) return undefined;
  const spans = segments.map(({ from, to }) => ({ start: from, end: to, minutes: minutesBetween(from, to) }));
  const end = spans.reduce((last, span) => (span.end > last ? span.end : last), spans[0].end);
  return { start: spans[0].start, end, minutes: totalMinutes(spans) };
}

/**
 * Builds a night from the segments of the wanted stage. The time in bed always includes the time asleep. If
 * that is all a source knows, the night counts as "asleep".
 */
function toNight(segments: readonly SleepSegment[], sleepStage: number): ImportedNight | undefined {
  const counted = segments.filter((piece) => hasStage(piece, sleepStage));
  const night = joinSegments(sleepStage === inBed ? segments : counted);
  return night && { ...night, stage: counted.length > 0 ? sleepStage : asleep };
}

/**
 * Builds the nights from the segments of a health source, earliest first. `sleepStage` is the user's setting.
 */
export function detectNights(segments: readonly SleepSegment[], sleepStage: unknown): ImportedNight[] {
  const stage = sleepStages[Number(sleepStage)] ? Number(sleepStage) : asleep;
  return groupByNight(segments).flatMap((nightSegments) => {
    const night = toNight(nightSegments, stage);
    const sleeps = splitAtBreaks(nightSegments, napBreak).flatMap((part) => toNight(part, stage) ?? []);
    return night ? [{ ...night, ...(sleeps.length > 1 && { sleeps }) }] : [];
  });
}

/** A long sleep that begins between these hours is that of a night worker. */
const [dayFrom, dayUntil] = [6, 18];

const beginsBetween = ([{ from }]: readonly Interval[], first: number, end: number): boolean =>
  from.getHours() >= first && from.getHours() < end;

/**
 * Removes short sleeps that are not part of the night, such as an hour on the sofa or the nap in a night
 * shift. Only looks at sleeps that are three hours or more away from a longer one. A second sleep in the
 * morning, after lying awake, stays.
 */
export function withoutShortSleeps<Segment extends Interval>(
  segments: readonly Segment[],
  minutesOf: (part: readonly Segment[]) => number,
): Segment[] {
  const sleeps = splitAtBreaks(segments, shortestNight).map((part) => ({ part, minutes: minutesOf(part) }));
  const longest = sleeps.reduce((a, b) => (b.minutes > a.minutes ? b : a));
  const isByDay = beginsBetween(longest.part, dayFrom, dayUntil);
  const isLeftOut = ({ part, minutes }: (typeof sleeps)[number]) =>
    isShortSleep(minutes) &&
    minutes < longest.minutes &&
    (isByDay || beginsBetween(part, napsFrom, napsUntil));
  return sleeps.flatMap((sleep) => (isLeftOut(sleep) ? [] : sleep.part));
}

/** A night, or one sleep of it, with its stages. */
export interface NightByStage {
  /** The end of the whole night. All of it counts to that day. */
  end: Date;
  asleep?: Night;
  inBed?: Night;
  deep?: Night;
  rem?: Night;
}

/**
 * Returns the nights with their stages, earliest first. A night with a break of three hours or more is
 * returned as two sleeps.
 */
export const nightsByStage = (segments: readonly SleepSegment[]): NightByStage[] =>
  groupByNight(segments).flatMap((night) => {
    const { end } = joinSegments(night)!;
    return splitAtBreaks(night, shortestNight).map((part) => {
      const joinStage = (wantedStage: string) =>
        joinSegments(part.filter(({ stage }) => stage === wantedStage));
      return {
        end,
        asleep: joinSegments(part.filter((piece) => hasStage(piece, asleep))),
        inBed: joinStage('inBed'),
        deep: joinStage('deep'),
        rem: joinStage('rem'),
      };
    });
  });

/** Finds the longest night that ends on this day. Ignores nights of more than a day, which are errors. */
export const longestNightOn = <SomeNight extends Night>(
  day: string,
  nights: readonly SomeNight[],
): SomeNight | undefined =>
  nights
    .filter(({ end, minutes }) => dayText(end) === day && minutes <= minutesPerDay)
    .sort((a, b) => b.minutes - a.minutes)[0];

/**
 * Returns the night that ends on this day, from a bedtime to a waking time. If both are the same, it lasts 24
 * hours.
 */
export function nightBetween(bedtime: Date, waking: Date, day: string): { start: Date; end: Date } {
  const atTimeOf = (time: Date, daysBefore = 0) => {
    const [year, month, date] = day.split('-').map(Number);
    return new Date(year, month - 1, date - daysBefore, time.getHours(), time.getMinutes());
  };
  const end = atTimeOf(waking);
  const bedtimeOnDay = atTimeOf(bedtime);
  return { start: bedtimeOnDay < end ? bedtimeOnDay : atTimeOf(bedtime, 1), end };
}

/** How many minutes before their usual time users may go to bed, or get up. */
const [maxEarlyToBed, maxEarlyUp] = [2 * 60, 4 * 60];

/**
 * Guesses when the user woke up if they enter only how long they slept:
 *
 * - at their usual time on `day`, if that has passed,
 * - else now, if they can have slept that long or usually get up soon,
 * - else at their usual time on the day before.
 */
export function guessWakeTime(
  minutes: number,
  usual: { start: Date; end: Date },
  day: string,
  now: Date,
): Date {
  const usualNight = nightBetween(usual.start, usual.end, day);
  if (usualNight.end <= now) return usualNight.end;
  const canHaveSlept = minutes <= minutesBetween(usualNight.start, now) + maxEarlyToBed;
  const isUpSoon = minutesBetween(now, usualNight.end) <= maxEarlyUp;
  return canHaveSlept || isUpSoon ? now : nightBetween(usual.start, usual.end, addDays(day, -1)).end;
}

/** In minutes. */
const shortestNight = 3 * 60;

/** True if a sleep is too short for a whole night, at any time of day. */
export const isShortSleep = (minutes: number): boolean => minutes < shortestNight;

/** A short sleep between these hours is a nap, also for users who work at night. */
const [napsFrom, napsUntil] = [9, 21];

/** True if a sleep begins at or after this hour, and ends by nine in the evening of the same day. */
function isByDay({ start, end }: Night, firstHour: number): boolean {
  const latest = new Date(start);
  latest.setHours(napsUntil, 0, 0, 0);
  return start.getHours() >= firstHour && end <= latest;
}

/** True for a short sleep in the daytime. It counts as time slept, but not as a night. */
export const isNap = (sleep: Night): boolean => isShortSleep(sleep.minutes) && isByDay(sleep, napsFrom);

/**
 * True for a sleep of less than five hours in the afternoon, such as the long nap of an ill person. Users who
 * work at night sleep longer, or begin in the morning.
 */
export const isAfternoonSleep = (sleep: Night): boolean => sleep.minutes < 5 * 60 && isByDay(sleep, 12);
