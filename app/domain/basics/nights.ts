import { dayText } from './dates';

/** A piece of a night, as health data tells it. Without a stage, where the source tells none. */
export interface SleepPiece {
  from: Date;
  to: Date;
  stage: string | null;
}

/** Somebody's sleep from its first to its last minute. */
export interface Night {
  start: Date;
  end: Date;
  /** Without the time awake in between. */
  minutes: number;
}

/** One that was read, and what its minutes are: a row of the setting `sleep_stage`. */
export interface ReadNight extends Night {
  stage: number;
}

/** Whoever is up for longer than this has slept twice. */
const longestBreak = 4 * 60;
const oneDay = 24 * 60;

/** What a person may count as sleep, as the setting `sleep_stage` and logs number it. All stages together, or one. */
const counted = ['asleep', 'inBed', 'deep', 'core', 'rem'] as const;
const [asleep, inBed] = [0, 1];

const counts = ({ stage }: SleepPiece, wanted: number): boolean =>
  stage === null || (wanted === asleep ? stage !== 'inBed' : stage === counted[wanted]);

export const minutesBetween = (from: Date, to: Date): number => (to.getTime() - from.getTime()) / 60_000;
const byStart = (one: Night, other: Night) => one.start.getTime() - other.start.getTime();

/** How long these were, one after the other. What two of them tell of the same time counts once. */
export function minutesOfAll(nights: readonly Night[]): number {
  let minutes = 0;
  let told = new Date(0);
  for (const { start, end, minutes: own } of [...nights].sort(byStart)) {
    if (end <= told) continue;
    minutes += Math.min(own, minutesBetween(start > told ? start : told, end));
    told = end;
  }
  return minutes;
}

/**
 * How long somebody slept, by all that tells of it. Who noted a night as asleep and as in bed has slept once: what stands
 * in an earlier group holds, and what a later one tells of the same time is left out.
 */
export function minutesSlept(groups: readonly (readonly Night[])[]): number {
  const held = groups.reduce<Night[]>((before, group) => {
    const isNew = ({ start, end }: Night) => !before.some((one) => one.start < end && start < one.end);
    return [...before, ...group.filter(isNew)];
  }, []);
  return Math.min(oneDay, minutesOfAll(held));
}

/** What belongs to each night, the earliest first. */
export function byNight<Piece extends { from: Date; to: Date }>(pieces: readonly Piece[]): Piece[][] {
  const nights: Piece[][] = [];
  let end = new Date(0);
  const inOrder = pieces
    .filter(({ from, to }) => to > from)
    .sort((one, other) => one.from.getTime() - other.from.getTime());
  for (const piece of inOrder) {
    if (nights.length === 0 || minutesBetween(end, piece.from) >= longestBreak) nights.push([]);
    nights.at(-1)!.push(piece);
    if (piece.to > end) end = piece.to;
  }
  return nights;
}

/** From the first to the last of these pieces; nothing without any. */
function nightFrom(pieces: readonly SleepPiece[]): Night | undefined {
  if (pieces.length === 0) return undefined;
  const told = pieces.map(({ from, to }) => ({ start: from, end: to, minutes: minutesBetween(from, to) }));
  const end = told.reduce((last, one) => (one.end > last ? one.end : last), told[0].end);
  return { start: told[0].start, end, minutes: minutesOfAll(told) };
}

/**
 * The nights that these pieces make up, the earliest first. What two devices have noticed counts once. Many watches
 * tell of sleep only: who counts the time in bed gets that.
 */
export function nightsOf(pieces: readonly SleepPiece[], sleepStage: unknown): ReadNight[] {
  const wanted = counted[Number(sleepStage)] ? Number(sleepStage) : asleep;
  return byNight(pieces).flatMap((night) => {
    const told = nightFrom(night.filter((piece) => counts(piece, wanted)));
    if (told) return [{ ...told, stage: wanted }];
    return wanted === inBed ? [{ ...nightFrom(night)!, stage: asleep }] : [];
  });
}

/** All that a phone or a watch tells of a night. */
export interface WatchedNight {
  end: Date;
  asleep?: Night;
  inBed?: Night;
  deep?: Night;
  rem?: Night;
}

/** What was noticed of each night, the earliest first. */
export const watchedNights = (pieces: readonly SleepPiece[]): WatchedNight[] =>
  byNight(pieces).map((night) => {
    const only = (wanted: string) => nightFrom(night.filter(({ stage }) => stage === wanted));
    return {
      end: nightFrom(night)!.end,
      asleep: nightFrom(night.filter((piece) => counts(piece, asleep))),
      ...{ inBed: only('inBed'), deep: only('deep'), rem: only('rem') },
    };
  });

/** The longest night that ends on this day. Nobody sleeps for more than a day: such readings are a mistake. */
export const nightOn = <One extends Night>(day: string, nights: readonly One[]): One | undefined =>
  nights
    .filter(({ end, minutes }) => dayText(end) === day && minutes <= oneDay)
    .sort((one, other) => other.minutes - one.minutes)[0];

/** From one time of day to the next: the night that ends on this day, a whole one when they are the same. */
export function nightBetween(bedtime: Date, waking: Date, day: string): { start: Date; end: Date } {
  const at = (time: Date, daysBefore = 0) => {
    const [year, month, date] = day.split('-').map(Number);
    return new Date(year, month - 1, date - daysBefore, time.getHours(), time.getMinutes());
  };
  const end = at(waking);
  const sameDay = at(bedtime);
  return { start: sameDay < end ? sameDay : at(bedtime, 1), end };
}

/** Whoever sleeps for less than this, in minutes, between these hours of one day has taken a nap. */
const shortestNight = 3 * 60;
const [napsFrom, napsUntil] = [9, 21];

/** A short sleep in the daytime: it counts to the hours slept, and is no night. */
export function isNap({ start, end, minutes }: Night): boolean {
  const latest = new Date(start);
  latest.setHours(napsUntil, 0, 0, 0);
  return minutes < shortestNight && start.getHours() >= napsFrom && end <= latest;
}
