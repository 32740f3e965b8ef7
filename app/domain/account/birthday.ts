import dayjs from 'dayjs';

const youngest = 10;
const oldest = 130;

/** Whole years from a birthday to today; both are "YYYY-MM-DD". */
export const ageOn = (today: string, birthday: string): number => dayjs(today).diff(dayjs(birthday), 'year');

/** A birthday as three wheels show it: places in their lists. */
export interface BirthdayWheels {
  day: number;
  month: number;
  year: number;
}

export function birthYears(today: string): number[] {
  const earliest = Number(today.slice(0, 4)) - oldest;
  return Array.from({ length: oldest - youngest + 1 }, (_, place) => earliest + place);
}

export const daysInMonth = (birthday: string): number => dayjs(birthday).daysInMonth();

export function wheelsOf(birthday: string, today: string): BirthdayWheels {
  const [year, month, day] = birthday.split('-').map(Number);
  return { day: day - 1, month: month - 1, year: birthYears(today).indexOf(year) };
}

/** The birthday that the wheels show; 31 February becomes the month's last day, and nobody is too young or too old. */
export function birthdayOf({ day, month, year }: BirthdayWheels, today: string): string {
  const first = dayjs(`${birthYears(today)[year]}-01-01`).month(month);
  const chosen = first.date(Math.min(day + 1, first.daysInMonth())).format('YYYY-MM-DD');
  const edge = (years: number) => dayjs(today).subtract(years, 'year').format('YYYY-MM-DD');
  if (chosen > edge(youngest)) return edge(youngest);
  return chosen < edge(oldest) ? edge(oldest) : chosen;
}
