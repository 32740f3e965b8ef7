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

/** Whoever is up for longer than this has slept twice. */
const longestBreak = 4 * 60;
const oneDay = 24 * 60;

/** What the person counts as sleep: a row of the setting `sleep_stage`. All stages together, or one of them. */
const counted = [null, 'inBed', 'deep', 'core', 'rem'] as const;

function counts({ stage }: SleepPiece, choice: unknown): boolean {
  const wanted = counted[Number(choice)] ?? null;
  return stage === null || (wanted === null ? stage !== 'inBed' : stage === wanted);
}

const minutesBetween = (from: Date, to: Date): number => (to.getTime() - from.getTime()) / 60_000;

/** The nights that these pieces make up, the earliest first. What two devices have noticed counts once. */
export function nightsOf(pieces: readonly SleepPiece[], sleepStage: unknown): Night[] {
  const nights: Night[] = [];
  const inOrder = pieces
    .filter((piece) => piece.to > piece.from && counts(piece, sleepStage))
    .sort((one, other) => one.from.getTime() - other.from.getTime());
  for (const { from, to } of inOrder) {
    const last = nights.at(-1);
    if (!last || minutesBetween(last.end, from) >= longestBreak) {
      nights.push({ start: from, end: to, minutes: minutesBetween(from, to) });
    } else if (to > last.end) {
      last.minutes += minutesBetween(from > last.end ? from : last.end, to);
      last.end = to;
    }
  }
  return nights;
}

/** The longest night that ends on this day. Nobody sleeps for more than a day: such readings are a mistake. */
export const nightOn = (day: string, nights: readonly Night[]): Night | undefined =>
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
