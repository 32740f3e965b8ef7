import type { WeatherItem } from '../records';

export interface Place {
  latitude: number;
  longitude: number;
  city: string;
}

/** Whose weather is asked for while nobody knows where the phone is. */
const usualPlace: Place = { latitude: 41.8373, longitude: -87.6862, city: 'Chicago' };

/** The place in the phone's record of its country; the usual one when it names none. */
export function placeOf(country: { loc?: string; city?: string } | string | null | undefined): Place {
  const { loc = '', city = '' } = typeof country === 'object' && country ? country : {};
  const [latitude, longitude] = loc.split(',').map((part) => (part.trim() ? Number(part) : NaN));
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return usualPlace;
  return { latitude, longitude, city: city && city !== 'NULL' ? city : usualPlace.city };
}

/** 29.92 as "29.92", 30.04 as "30". */
function reading(value: number | undefined): string {
  if (value === undefined || !Number.isFinite(value)) return '';
  const text = value.toFixed(2);
  return text.includes('.0') ? value.toFixed(0) : text;
}

const degrees = (celsius: number | undefined): string => (celsius === undefined ? '' : celsius.toFixed(1));

/** "MostlyCloudy" as "Mostly Cloudy". */
const words = (condition = ''): string =>
  condition
    .replace(/([A-Z])/g, ' $1')
    .replace(/\s+/g, ' ')
    .trim();

const times = (value: number | undefined, factor: number) =>
  value === undefined ? undefined : value * factor;

const millibarsPerInch = 33.86;

export type WeatherReading = Pick<WeatherItem, 'temperature' | 'barometric' | 'humidity' | 'notes'>;

/** The weather in an answer of either weather service: degrees Celsius, inches of mercury, percent. */
export function readWeather(answer: { data?: any } | string): WeatherReading | undefined {
  const { currentWeather, current } = (typeof answer === 'object' && answer.data) || {};
  if (currentWeather?.metadata?.units === 'm') {
    return {
      temperature: degrees(currentWeather.temperature),
      barometric: reading(times(currentWeather.pressure, 1 / millibarsPerInch)),
      humidity: reading(times(currentWeather.humidity, 100)),
      notes: words(currentWeather.conditionCode),
    };
  }
  if (!current) return undefined;
  const { temp_c, temp_f, pressure_in, humidity, condition } = current;
  return {
    temperature: degrees(temp_c ?? (temp_f === undefined ? undefined : ((temp_f - 32) * 5) / 9)),
    barometric: reading(pressure_in),
    humidity: reading(humidity),
    notes: words(condition?.text),
  };
}
