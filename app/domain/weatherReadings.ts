import type { WeatherItem } from './records';

export type ReadingField = 'temperature' | 'barometric' | 'humidity' | 'pollen' | 'airQuality';

/** From the first value up to the second, without it. */
const limits: Record<ReadingField, [from: number, to: number]> = {
  temperature: [-50, 150],
  barometric: [0, 50],
  humidity: [0, 100],
  pollen: [0, 10_000],
  airQuality: [0, 10_000],
};

/** What the field shows after somebody typed; nothing when it takes no such text. */
export function accepted(field: ReadingField, typed: string): string | undefined {
  const text = typed.replace(/,/g, '.');
  if (text === '' || (text === '-' && field === 'temperature')) return text;
  const [from, to] = limits[field];
  const isWithin = /^-?\d+\.?\d*$/.test(text) && Number(text) >= from && Number(text) < to;
  return isWithin ? text : undefined;
}

/** A typed text as the entry keeps it: degrees Celsius, and nothing of a number that is only begun. */
export function keptReading(field: ReadingField, text: string, isCelsius: boolean): string {
  const number = text.replace(/\.$/, '');
  if (number === '' || number === '-') return '';
  return field === 'temperature' && !isCelsius ? (((Number(number) - 32) * 5) / 9).toFixed(1) : number;
}

/** What the person reads. A tenth of a degree Celsius is finer than Fahrenheit needs: whole degrees come back whole. */
export function shownReading(
  field: ReadingField,
  kept: WeatherItem[ReadingField],
  isCelsius: boolean,
): string {
  if (kept === '' || field !== 'temperature' || isCelsius) return String(kept ?? '');
  const fahrenheit = (Number(kept) * 9) / 5 + 32;
  const whole = Math.round(fahrenheit);
  return Math.abs(fahrenheit - whole) < 0.1 ? String(whole) : fahrenheit.toFixed(1);
}
