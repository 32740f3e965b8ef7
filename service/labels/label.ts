// The doses of a label: "10 mg twice a day for 7 days, then 5 mg" has three doses, each with its days. Day 1
// is a Thursday.

export interface Dose {
  amount: number;
  /** "08:00". Missing if the label names no hour. */
  clock?: string;
  from: number;
  until?: number;
  /** True if its last day is not entered: the next step ends it. */
  isOpen?: boolean;
  /** 0 is Sunday. */
  weekdays?: readonly number[];
  /** True if it is taken on every other day, beginning with its first. */
  everyOther?: boolean;
}

const weekdayNames = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const clocks = { 'in the morning': '08:00', 'at noon': '12:00', 'in the evening': '20:00' };
const numberWords: Record<string, number> = { a: 1, first: 1, half: 0.5, twice: 2 };
const parseNumber = (text: string | undefined) => (text ? (numberWords[text] ?? Number(text)) : undefined);

/**
 * Reads the doses from a label. A step without an amount has that of the step before: "1 tablet twice a
 * day for 4 weeks, then once a day".
 */
export function parseLabel(label: string): Dose[] {
  const doses: Dose[] = [];
  let [from, amount] = [1, 1];
  for (const step of label.replace(', then stop', '').split(', then ')) {
    const [, count, unit] = /(?:for|on the) (a|first|\d+) (day|week)/.exec(step) ?? [];
    const until = count ? from - 1 + parseNumber(count)! * (unit === 'week' ? 7 : 1) : undefined;
    const parts = step.startsWith('nothing') ? [] : step.split(/(?:, | and )(?=\d|half)/);
    for (const part of parts) {
      amount = parseNumber(/^(half|[\d.]+)(?! times)/.exec(part)?.[1]) ?? amount;
      const weekdays = weekdayNames.flatMap((name, weekday) => (part.includes(name) ? [weekday] : []));
      const dose: Dose = {
        amount,
        clock: Object.entries(clocks).find(([phrase]) => part.includes(phrase))?.[1],
        from,
        until,
        weekdays: weekdays.length > 0 ? weekdays : undefined,
        everyOther: part.includes('every other day'),
      };
      const times = parseNumber(/(twice|\d+(?= times))/.exec(part)?.[1]) ?? 1;
      doses.push(...Array<Dose>(times).fill(dose));
    }
    from = (until ?? from) + 1;
  }
  return doses;
}

/** True if the dose is taken on this day of the label. */
const fallsOn = ({ from, until = 99, weekdays, everyOther }: Dose, day: number): boolean =>
  from <= day &&
  day <= until &&
  (!weekdays || weekdays.includes((day + 3) % 7)) &&
  (!everyOther || (day - from) % 2 === 0);

/**
 * Finds the doses that are taken on a day. Doses for some weekdays or for every other day replace the
 * daily ones.
 */
export function takenOn(day: number, doses: readonly Dose[]): Dose[] {
  const taken = doses.filter((dose) => fallsOn(dose, day));
  const forThisDay = taken.filter(({ weekdays, everyOther }) => weekdays ?? everyOther);
  return forThisDay.length > 0 ? forThisDay : taken;
}

/** Writes the doses of a day: "10+10", "25@8+50@20" with hours, or "0" for none. */
export const describeSum = (doses: readonly Pick<Dose, 'amount' | 'clock'>[]): string =>
  [...doses]
    .sort((dose, other) => (dose.clock ?? '').localeCompare(other.clock ?? '') || dose.amount - other.amount)
    .map(({ clock, amount }) => (clock ? `${amount}@${parseInt(clock)}` : String(amount)))
    .join('+') || '0';

/**
 * Reads a list of expected doses and returns the text of each day: "10+10 ×7, 5 …" is 10 and 10 on seven
 * days and then 5 every day; "10 0 …" is 10 on every other day. Days after the end of the list are "0".
 */
export function parseDays(list: string, count: number): string[] {
  const days = list.split(', ').flatMap((part) => {
    const amountsInTurn = part.split(' ').filter((word) => !/^[×…]/.test(word));
    const times = Number(/×(\d+)/.exec(part)?.[1] ?? (part.endsWith('…') ? count : 1));
    return Array<string[]>(times).fill(amountsInTurn).flat();
  });
  return Array.from({ length: count }, (_, day) => days[day] ?? '0');
}

/** Writes the doses of all days with the days on which they change: "1: 10+10, 8: 5". */
export const describeDays = (days: readonly string[], first = 1): string =>
  days.flatMap((sum, place) => (sum === days[place - 1] ? [] : [`${first + place}: ${sum}`])).join(', ');
