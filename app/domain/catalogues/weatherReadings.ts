import type { NumberLimits } from '@/i18n/numbers';
import { translatedNames } from '@/i18n/lists/translatedNames';
import translations, { isEnglish, type TextKey } from '@/i18n/translations';
import { shownAmount } from '../basics/doses';
import { decodeEntities } from '../basics/entities';
import type { WeatherItem } from '../records/records';

/** Logs keep degrees Celsius; some people read Fahrenheit. */
const toCelsius = (fahrenheit: number): number => ((fahrenheit - 32) * 5) / 9;
export const toFahrenheit = (celsius: number): number => (celsius * 9) / 5 + 32;

// ---------------------------------------------------------------- typed and read

export type ReadingField = 'temperature' | 'barometric' | 'humidity' | 'pollen' | 'airQuality';

export const readingLimits: Readonly<Record<ReadingField, NumberLimits>> = {
  temperature: [-50, 150],
  barometric: [0, 50],
  // In fog it is 100.
  humidity: [0, 101],
  pollen: [0, 10_000],
  airQuality: [0, 10_000],
};

/** A typed number as the entry keeps it: temperatures in Celsius, as finely as a tenth of a degree Fahrenheit needs. */
export const keptReading = (field: ReadingField, number: string, isCelsius: boolean): string =>
  number && field === 'temperature' && !isCelsius
    ? String(Number(toCelsius(Number(number)).toFixed(2)))
    : number;

/** Older logs keep a tenth of a degree Celsius: so far may a whole degree Fahrenheit be off in them. */
const offByTenths = 0.085;

/** What the person reads, with one decimal. */
export function shownReading(
  field: ReadingField,
  kept: WeatherItem[ReadingField],
  isCelsius: boolean,
): string {
  if (field !== 'temperature' || !Number.isFinite(parseFloat(String(kept)))) return String(kept ?? '');
  if (isCelsius) return String(Number(Number(kept).toFixed(1)));
  const fahrenheit = toFahrenheit(Number(kept));
  const whole = Math.round(fahrenheit);
  return Math.abs(fahrenheit - whole) < offByTenths ? String(whole) : fahrenheit.toFixed(1);
}

/** "21.5 °C" as the person reads it. */
export const degrees = (celsius: string | number, { isCelsius }: { isCelsius: boolean }): string =>
  `${shownAmount(shownReading('temperature', celsius, isCelsius))} ${isCelsius ? '°C' : '°F'}`;

// ---------------------------------------------------------------- looked up

export interface Place {
  latitude: number;
  longitude: number;
  city: string;
}

const listedCity = translatedNames('cities');

/** A logged place to read: cities of the list stand in logs by their English names. */
export const cityName = (location: string | null | undefined): string =>
  listedCity(decodeEntities(location ?? ''));

/** The place in the phone's record of its country. Without one there is none: the weather elsewhere says nothing. */
export function placeOf(
  country: { loc?: string; city?: string } | string | null | undefined,
): Place | undefined {
  const { loc = '', city = '' } = typeof country === 'object' && country ? country : {};
  const [latitude, longitude] = loc.split(',').map((part) => (part.trim() ? Number(part) : NaN));
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return undefined;
  return { latitude, longitude, city: city === 'NULL' ? '' : city };
}

/** What a service leaves out, it may also send as null. */
type Measured = number | null | undefined;

const typedDegrees = (celsius: Measured): string => celsius?.toFixed(1) ?? '';

/** 29.92 as "29.92", 30.04 as "30". Neither air pressure nor humidity is ever 0: that is a sensor that is silent. */
function reading(value: Measured): string {
  if (!value) return '';
  const text = value.toFixed(2);
  return text.includes('.0') ? value.toFixed(0) : text;
}

/** "MostlyCloudy" as "Mostly Cloudy". */
const words = (condition: string | null | undefined): string =>
  (condition ?? '')
    .replace(/([A-Z])/g, ' $1')
    .replace(/\s+/g, ' ')
    .trim();

/** What the weather services call conditions. Logs keep that as a note. */
const conditions: Record<string, TextKey> = {
  Clear: 'factor_clear_sky',
  Sunny: 'factor_weather_sunny',
  'Mostly Clear': 'weather_mostly_clear',
  'Partly Cloudy': 'weather_partly_cloudy',
  'Partly cloudy': 'weather_partly_cloudy',
  'Mostly Cloudy': 'weather_mostly_cloudy',
  Cloudy: 'factor_weather_cloudy',
  Overcast: 'factor_weather_cloudy',
  Drizzle: 'factor_drizzle',
  Rain: 'factor_weather_rain',
  'Heavy Rain': 'weather_heavy_rain',
  'Heavy rain': 'weather_heavy_rain',
  Thunderstorms: 'factor_weather_thuderstorm',
  Flurries: 'factor_flurries',
  Snow: 'factor_weather_snowing',
  'Heavy Snow': 'factor_heavy_snow',
  'Heavy snow': 'factor_heavy_snow',
  Sleet: 'factor_sleet',
  Hail: 'factor_hail',
  Foggy: 'factor_fog',
  Haze: 'factor_haze',
  Windy: 'factor_weather_wid',
};

/** A looked-up condition in the person's language; other notes are their own. */
export function weatherNotes(notes: string | null | undefined): string {
  const said = notes ?? '';
  const text = Object.hasOwn(conditions, said) ? conditions[said] : undefined;
  return text && !isEnglish(text) ? translations[text] : said;
}

const millibarsPerInch = 33.86;

export type WeatherReading = Pick<WeatherItem, 'temperature' | 'barometric' | 'humidity' | 'notes'>;

/** The weather in an answer of either weather service: typedDegrees Celsius, inches of mercury, percent. */
export function readWeather(answer: { data?: any } | string): WeatherReading | undefined {
  const { currentWeather, current } = (typeof answer === 'object' && answer.data) || {};
  if (currentWeather?.metadata?.units === 'm') {
    return {
      temperature: typedDegrees(currentWeather.temperature),
      barometric: reading((currentWeather.pressure ?? 0) / millibarsPerInch),
      humidity: reading((currentWeather.humidity ?? 0) * 100),
      notes: words(currentWeather.conditionCode),
    };
  }
  if (!current) return undefined;
  const { temp_c, temp_f, pressure_in, humidity, condition } = current;
  return {
    temperature: typedDegrees(temp_c ?? (temp_f == null ? null : toCelsius(temp_f))),
    barometric: reading(pressure_in),
    humidity: reading(humidity),
    notes: words(condition?.text),
  };
}
