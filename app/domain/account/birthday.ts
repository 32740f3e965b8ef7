import dayjs from 'dayjs';

const minAge = 10;
const maxAge = 130;

/** Returns the age in years. Both days are "YYYY-MM-DD". */
export const ageOn = (today: string, birthday: string): number => dayjs(today).diff(dayjs(birthday), 'year');

/**
 * The selected index of each wheel, from 0: 1 January is day 0 and month 0, and the year is an index in
 * `birthYears`.
 */
export interface WheelIndexes {
  day: number;
  month: number;
  year: number;
}

/** Returns the years that can be chosen, for ages from 130 down to 10. */
export function birthYears(today: string): number[] {
  const earliest = Number(today.slice(0, 4)) - maxAge;
  return Array.from({ length: maxAge - minAge + 1 }, (_, index) => earliest + index);
}

export const daysInMonth = (birthday: string): number => dayjs(birthday).daysInMonth();

/**
 * Converts a birthday, "YYYY-MM-DD", to the selected indexes of the wheels. `year` is -1 if the wheel lacks the
 * year.
 */
export function toWheelIndexes(birthday: string, today: string): WheelIndexes {
  const [year, month, day] = birthday.split('-').map(Number);
  return { day: day - 1, month: month - 1, year: birthYears(today).indexOf(year) };
}

/**
 * Converts the selected indexes of the wheels to a birthday, "YYYY-MM-DD". 31 February becomes the last
 * day of February, and ages under 10 or over 130 become 10 or 130.
 */
export function birthdayOfWheels({ day, month, year }: WheelIndexes, today: string): string {
  const firstOfMonth = dayjs(`${birthYears(today)[year]}-01-01`).month(month);
  const chosen = firstOfMonth.date(Math.min(day + 1, firstOfMonth.daysInMonth())).format('YYYY-MM-DD');
  const birthdayAtAge = (years: number) => dayjs(today).subtract(years, 'year').format('YYYY-MM-DD');
  if (chosen > birthdayAtAge(minAge)) return birthdayAtAge(minAge);
  return chosen < birthdayAtAge(maxAge) ? birthdayAtAge(maxAge) : chosen;
}
