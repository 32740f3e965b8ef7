import dayjs from 'dayjs';

const minAge = 10;
const maxAge = 130;

/** Returns the age in years. Both days are "YYYY-MM-DD". */
export const ageOn = (today: string, birthday: string): number => dayjs(today).diff(dayjs(birthday), 'year');

/** The selected indexes of the three wheels of a birthday. */
export interface BirthdayWheels {
  day: number;
  month: number;
  year: number;
}

/** Returns the years that can be chosen, the earliest first. */
export function birthYears(today: string): number[] {
  const earliest = Number(today.slice(0, 4)) - maxAge;
  return Array.from({ length: maxAge - minAge + 1 }, (_, index) => earliest + index);
}

export const daysInMonth = (birthday: string): number => dayjs(birthday).daysInMonth();

/** Returns the selected indexes of the wheels for a birthday. */
export function toWheels(birthday: string, today: string): BirthdayWheels {
  const [year, month, day] = birthday.split('-').map(Number);
  return { day: day - 1, month: month - 1, year: birthYears(today).indexOf(year) };
}

/**
 * Returns the birthday that the wheels show. 31 February becomes the last day of February. An age out of
 * range is corrected.
 */
export function fromWheels({ day, month, year }: BirthdayWheels, today: string): string {
  const firstOfMonth = dayjs(`${birthYears(today)[year]}-01-01`).month(month);
  const chosen = firstOfMonth.date(Math.min(day + 1, firstOfMonth.daysInMonth())).format('YYYY-MM-DD');
  const birthdayAtAge = (years: number) => dayjs(today).subtract(years, 'year').format('YYYY-MM-DD');
  if (chosen > birthdayAtAge(minAge)) return birthdayAtAge(minAge);
  return chosen < birthdayAtAge(maxAge) ? birthdayAtAge(maxAge) : chosen;
}
