import type { NumberLimits } from '@/i18n/numbers';
import { createNameTranslator } from '@/i18n/lists/translatedNames';
import translations, { isUntranslated, type TextKey } from '@/i18n/translations';
import { shownAmount } from '../basics/doses';
import { decodeEntities } from '../basics/htmlEntities';
import type { WeatherItem } from '../records/records';

/** Logs have degrees Celsius. Some users read Fahrenheit. */
const toCelsius = (fahrenheit: number): number => ((fahrenheit - 32) * 5) / 9;
export const toFahrenheit = (celsius: number): number => (celsius * 9) / 5 + 32;

// ---------------------------------------------------------------- typed and read

export type ReadingField = 'temperature' | 'barometric' | 'humidity' | 'pollen' | 'airQuality';

export const readingLimits: Readonly<Record<ReadingField, NumberLimits>> = {
  temperature: [-50, 150],
  barometric: [0, 50],
  // 100% is possible, in fog.
  humidity: [0, 101],
  pollen: [0, 10_000],
  airQuality: [0, 10_000],
};

/**
 * Returns a typed number as logs store it. Temperatures are in Celsius, with two decimals to keep a tenth of
 * a degree Fahrenheit.
 */
export const toStoredReading = (field: ReadingField, typed: string, isCelsius: boolean): string =>
  typed && field === 'temperature' && !isCelsius
    ? String(Number(toCelsius(Number(typed)).toFixed(2)))
    : typed;

/** Older logs have one decimal in Celsius. A whole degree Fahrenheit may be off by this much in them. */
const maxRoundingError = 0.085;

/**
 * Returns a logged reading as the user reads it. Temperatures are in the user's unit, with up to one decimal.
 */
export function readingText(
  field: ReadingField,
  stored: WeatherItem[ReadingField],
  isCelsius: boolean,
): string {
  if (field !== 'temperature' || !Number.isFinite(parseFloat(String(stored)))) return String(stored ?? '');
  if (isCelsius) return String(Number(Number(stored).toFixed(1)));
  const fahrenheit = toFahrenheit(Number(stored));
  const whole = Math.round(fahrenheit);
  return Math.abs(fahrenheit - whole) < maxRoundingError ? String(whole) : fahrenheit.toFixed(1);
}

/** Returns a temperature with the user's unit: "21.5 °C". */
export const temperatureText = (celsius: string | number, { isCelsius }: { isCelsius: boolean }): string =>
  `${shownAmount(readingText('temperature', celsius, isCelsius))} ${isCelsius ? '°C' : '°F'}`;

// ---------------------------------------------------------------- looked up

export interface Place {
  latitude: number;
  longitude: number;
  city: string;
}

const translateCity = createNameTranslator('cities');

/** Returns the name of a logged city in the user's language, if the list of cities has it. */
export const cityName = (location: string | null | undefined): string =>
  translateCity(decodeEntities(location ?? ''));

/**
 * Returns the place in the phone's record of its country. Undefined without coordinates, because the weather
 * of another place is useless.
 */
export function parsePlace(
  country: { loc?: string; city?: string } | string | null | undefined,
): Place | undefined {
  const { loc = '', city = '' } = typeof country === 'object' && country ? country : {};
  const [latitude, longitude] = loc.split(',').map((part) => (part.trim() ? Number(part) : NaN));
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return undefined;
  return { latitude, longitude, city: city === 'NULL' ? '' : city };
}

/** Services may leave out a value, or send null. */
type SensorValue = number | null | undefined;

const celsiusText = (celsius: SensorValue): string => celsius?.toFixed(1) ?? '';

/**
 * Returns the value with two decimals, or as a whole number if the first decimal is 0: "29.92", but "30"
 * for 30.04. A 0 is a missing value: neither air pressure nor humidity is ever 0.
 */
function sensorText(value: SensorValue): string {
  if (!value) return '';
  const text = value.toFixed(2);
  return text.includes('.0') ? value.toFixed(0) : text;
}

/** Returns "Mostly Cloudy" for "MostlyCloudy". */
const splitCondition = (condition: string | null | undefined): string =>
  (condition ?? '')
    .replace(/([A-Z])/g, ' $1')
    .replace(/\s+/g, ' ')
    .trim();

/** The translations of weather conditions, which logs have in their notes. */
const conditionNames: Record<string, TextKey> = {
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

/** Translates a weather condition in the notes of a log. The user's own notes stay. */
export function translateWeatherNotes(notes: string | null | undefined): string {
  const text = notes ?? '';
  const key = Object.hasOwn(conditionNames, text) ? conditionNames[text] : undefined;
  return key && !isUntranslated(key) ? translations[key] : text;
}

const millibarsPerInch = 33.86;

export type WeatherReading = Pick<WeatherItem, 'temperature' | 'barometric' | 'humidity' | 'notes'>;

/**
 * Reads the answer of either weather service, in degrees Celsius, inches of mercury and percent. Returns
 * undefined if the answer has no weather.
 */
export function parseWeather(answer: { data?: any } | string): WeatherReading | undefined {
  const { currentWeather, current } = (typeof answer === 'object' && answer.data) || {};
  if (currentWeather?.metadata?.units === 'm') {
    return {
      temperature: celsiusText(currentWeather.temperature),
      barometric: sensorText((currentWeather.pressure ?? 0) / millibarsPerInch),
      humidity: sensorText((currentWeather.humidity ?? 0) * 100),
      notes: splitCondition(currentWeather.conditionCode),
    };
  }
  if (!current) return undefined;
  const { temp_c, temp_f, pressure_in, humidity, condition } = current;
  return {
    temperature: celsiusText(temp_c ?? (temp_f == null ? null : toCelsius(temp_f))),
    barometric: sensorText(pressure_in),
    humidity: sensorText(humidity),
    notes: splitCondition(condition?.text),
  };
}
