import { addDays, dayText } from './dates';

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
  /** Each time that somebody went to sleep again, where that was more than once. */
  sleeps?: ReadNight[];
}

/** Whoever is up for longer than this has slept twice. */
const longestBreak = 4 * 60;
/** Whoever is ill naps, with less than that in between. What takes longer than this is no night, but several sleeps. */
const longestNight = 16 * 60;
/** Whoever is up for so long has slept several times then. */
const breakOfNaps = 2 * 60;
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

interface Timed {
  from: Date;
  to: Date;
}

/** Parted wherever nobody slept for so many minutes. The pieces come in order. */
function partedAt<Piece extends Timed>(pieces: readonly Piece[], minutes: number): Piece[][] {
  const parts: Piece[][] = [];
  let end = new Date(0);
  for (const piece of pieces) {
    if (parts.length === 0 || minutesBetween(end, piece.from) >= minutes) parts.push([]);
    parts.at(-1)!.push(piece);
    if (piece.to > end) end = piece.to;
  }
  return parts;
}

function longestBreakIn(pieces: readonly Timed[]): number {
  let longest = 0;
  let end = pieces[0].to;
  for (const { from, to } of pieces) {
    longest = Math.max(longest, minutesBetween(end, from));
    if (to > end) end = to;
  }
  return longest;
}

/** A night, or the sleeps that it is made of when nobody sleeps for that long. */
function withoutNaps<Piece extends Timed>(night: Piece[]): Piece[][] {
  const end = Math.max(...night.map(({ to }) => to.getTime()));
  const longest = longestBreakIn(night);
  if (minutesBetween(night[0].from, new Date(end)) <= longestNight || longest === 0) return [night];
  return partedAt(night, Math.min(longest, breakOfNaps)).flatMap(withoutNaps);
}

/** What belongs to each night, the earliest first. */
export function byNight<Piece extends Timed>(pieces: readonly Piece[]): Piece[][] {
  const inOrder = pieces
    .filter(({ from, to }) => to > from)
    .sort((one, other) => one.from.getTime() - other.from.getTime());
  return partedAt(inOrder, longestBreak).flatMap(withoutNaps);
}

/** From the first to the last of these pieces; nothing without any. */
function nightFrom(pieces: readonly SleepPiece[]): Night | undefined {
  if (pieces.length === 0) return undefined;
  const told = pieces.map(({ from, to }) => ({ start: from, end: to, minutes: minutesBetween(from, to) }));
  const end = told.reduce((last, one) => (one.end > last ? one.end : last), told[0].end);
  return { start: told[0].start, end, minutes: minutesOfAll(told) };
}

/** Who sleeps is in bed, whether the phone has noticed that or not. Of many watches nobody knows more than the sleep. */
function nightOf(pieces: readonly SleepPiece[], wanted: number): ReadNight | undefined {
  const told = pieces.filter((piece) => counts(piece, wanted));
  const night = nightFrom(wanted === inBed ? pieces : told);
  return night && { ...night, stage: told.length > 0 ? wanted : asleep };
}

/** The nights that these pieces make up, the earliest first. What two devices have noticed counts once. */
export function nightsOf(pieces: readonly SleepPiece[], sleepStage: unknown): ReadNight[] {
  const wanted = counted[Number(sleepStage)] ? Number(sleepStage) : asleep;
  return byNight(pieces).flatMap((all) => {
    const night = nightOf(all, wanted);
    const sleeps = partedAt(all, breakOfNaps).flatMap((part) => nightOf(part, wanted) ?? []);
    return night ? [{ ...night, ...(sleeps.length > 1 && { sleeps }) }] : [];
  });
}

/** Whoever goes to bed between these hours works at night. */
const [dayFrom, dayUntil] = [6, 18];

const beginsBetween = ([{ from }]: readonly Timed[], first: number, end: number): boolean =>
  from.getHours() >= first && from.getHours() < end;

/**
 * The same pieces without the short sleeps that are no part of the night, of those that lie three hours or more from a longer
 * one: an hour on the sofa, and the nap on the break of a night shift. Whoever lies awake from half past two to six gets up
 * after the second sleep.
 */
export function withoutShortSleeps<Piece extends Timed>(
  pieces: readonly Piece[],
  minutesOf: (part: readonly Piece[]) => number,
): Piece[] {
  const sleeps = partedAt(pieces, shortestNight).map((part) => ({ part, minutes: minutesOf(part) }));
  const longest = sleeps.reduce((one, other) => (other.minutes > one.minutes ? other : one));
  const isByDay = beginsBetween(longest.part, dayFrom, dayUntil);
  const isLeftOut = ({ part, minutes }: (typeof sleeps)[number]) =>
    isShortSleep(minutes) &&
    minutes < longest.minutes &&
    (isByDay || beginsBetween(part, napsFrom, napsUntil));
  return sleeps.flatMap((sleep) => (isLeftOut(sleep) ? [] : sleep.part));
}

/** All that a phone or a watch tells of a night, or of one of the sleeps that it is made of. */
export interface WatchedNight {
  /** When the night as a whole was over: all of it belongs to that day. */
  end: Date;
  asleep?: Night;
  inBed?: Night;
  deep?: Night;
  rem?: Night;
}

/** What was noticed of each night, the earliest first. Whoever was up for hours has slept twice in it. */
export const watchedNights = (pieces: readonly SleepPiece[]): WatchedNight[] =>
  byNight(pieces).flatMap((night) => {
    const { end } = nightFrom(night)!;
    return partedAt(night, shortestNight).map((part) => {
      const only = (wanted: string) => nightFrom(part.filter(({ stage }) => stage === wanted));
      return {
        end,
        asleep: nightFrom(part.filter((piece) => counts(piece, asleep))),
        inBed: only('inBed'),
        deep: only('deep'),
        rem: only('rem'),
      };
    });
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

/** In minutes: who goes to bed, or gets up, so long before their usual time does so early. */
const [bedEarly, upEarly] = [2 * 60, 4 * 60];

/**
 * When a sleep was over of which somebody tells only the length: at their usual hour of that day, once that has passed.
 * Earlier, it is over now if they can have been in bed by then, or usually get up soon. Else it is that of the day before.
 */
export function wokeUp(minutes: number, usual: { start: Date; end: Date }, day: string, now: Date): Date {
  const next = nightBetween(usual.start, usual.end, day);
  if (next.end <= now) return next.end;
  const wasInBed = minutes <= minutesBetween(next.start, now) + bedEarly;
  const isUpSoon = minutesBetween(now, next.end) <= upEarly;
  return wasInBed || isUpSoon ? now : nightBetween(usual.start, usual.end, addDays(day, -1)).end;
}

/** In minutes. */
const shortestNight = 3 * 60;

/** Whether it was no whole night's sleep, at whatever time of day somebody has theirs. */
export const isShortSleep = (minutes: number): boolean => minutes < shortestNight;

/** Between these hours, a short sleep is a nap for everybody. */
const [napsFrom, napsUntil] = [9, 21];

/** A short sleep in the daytime: it counts to the hours slept, and is no night. */
export function isNap({ start, end, minutes }: Night): boolean {
  const latest = new Date(start);
  latest.setHours(napsUntil, 0, 0, 0);
  return isShortSleep(minutes) && start.getHours() >= napsFrom && end <= latest;
}
