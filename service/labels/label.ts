// What a label says, as a program reads it: "10 mg twice a day for 7 days, then 5 mg" are three doses, each with its days. The first day is 1,
// a Thursday.

export interface Dose {
  amount: number;
  /** "08:00", where the label says an hour. */
  clock?: string;
  from: number;
  until?: number;
  /** Nobody says its last day: what comes next ends it. */
  isOpen?: boolean;
  /** 0 for Sunday. */
  weekdays?: readonly number[];
  /** From the first day on. */
  everyOther?: boolean;
}

const weekdayNames = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const clocks = { 'in the morning': '08:00', 'at noon': '12:00', 'in the evening': '20:00' };
const numbers: Record<string, number> = { a: 1, first: 1, half: 0.5, twice: 2 };
const numberIn = (text: string | undefined) => (text ? (numbers[text] ?? Number(text)) : undefined);

/** "1 tablet twice a day for 4 weeks, then once a day": what isn't said again is as before. */
export function dosesIn(label: string): Dose[] {
  const doses: Dose[] = [];
  let [from, amount] = [1, 1];
  for (const step of label.replace(', then stop', '').split(', then ')) {
    const [, count, unit] = /(?:for|on the) (a|first|\d+) (day|week)/.exec(step) ?? [];
    const until = count ? from - 1 + numberIn(count)! * (unit === 'week' ? 7 : 1) : undefined;
    const parts = step.startsWith('nothing') ? [] : step.split(/(?:, | and )(?=\d|half)/);
    for (const part of parts) {
      amount = numberIn(/^(half|[\d.]+)(?! times)/.exec(part)?.[1]) ?? amount;
      const weekdays = weekdayNames.flatMap((name, weekday) => (part.includes(name) ? [weekday] : []));
      const dose: Dose = {
        amount,
        clock: Object.entries(clocks).find(([words]) => part.includes(words))?.[1],
        from,
        until,
        weekdays: weekdays.length > 0 ? weekdays : undefined,
        everyOther: part.includes('every other day'),
      };
      const times = numberIn(/(twice|\d+(?= times))/.exec(part)?.[1]) ?? 1;
      doses.push(...Array<Dose>(times).fill(dose));
    }
    from = (until ?? from) + 1;
  }
  return doses;
}

const fallsOn = ({ from, until = 99, weekdays, everyOther }: Dose, day: number): boolean =>
  from <= day &&
  day <= until &&
  (!weekdays || weekdays.includes((day + 3) % 7)) &&
  (!everyOther || (day - from) % 2 === 0);

/** What is taken on a day: Tuesday's dose in the place of the daily one. */
export function takenOn(day: number, doses: readonly Dose[]): Dose[] {
  const taken = doses.filter((dose) => fallsOn(dose, day));
  const forThisDay = taken.filter(({ weekdays, everyOther }) => weekdays ?? everyOther);
  return forThisDay.length > 0 ? forThisDay : taken;
}

/** "10+10", or "25@8+50@20" where the hours are said; "0" for nothing. */
export const sumOf = (doses: readonly Pick<Dose, 'amount' | 'clock'>[]): string =>
  [...doses]
    .sort((one, other) => (one.clock ?? '').localeCompare(other.clock ?? '') || one.amount - other.amount)
    .map(({ clock, amount }) => (clock ? `${amount}@${parseInt(clock)}` : String(amount)))
    .join('+') || '0';

/** What comes on the first days: "10+10 ×7, 5 …" is 10 and 10 on seven days, and then 5 a day; "10 0 …" is each of them in turn. */
export function daysIn(list: string, count: number): string[] {
  const days = list.split(', ').flatMap((part) => {
    const round = part.split(' ').filter((word) => !/^[×…]/.test(word));
    const times = Number(/×(\d+)/.exec(part)?.[1] ?? (part.endsWith('…') ? count : 1));
    return Array<string[]>(times).fill(round).flat();
  });
  return Array.from({ length: count }, (_, day) => days[day] ?? '0');
}

/** "1: 10+10, 8: 5": what comes from which day on. */
export const inShort = (days: readonly string[], first = 1): string =>
  days.flatMap((sum, place) => (sum === days[place - 1] ? [] : [`${first + place}: ${sum}`])).join(', ');
