/*
 * Turns a weather entry of a log into what the app stores, sends, lists and charts. Readings may
 * be typed texts or numbers, so one set of checks decides which of them are known, and both the
 * description and the chart numbers go through it. Entries live in the log's `weather_data` list;
 * the mapping converts them to and from the service's form. The check-in step has its own, looser
 * test for content, in which a 0 counts as an answer.
 */
import { appendPercent } from '@/i18n/numbers';
import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { valueText } from '../catalogues/measurementValues';
import { parseAmount } from '../basics/doses';
import { summarizeWeather } from './summaries';
import type { WeatherItem } from '../records/records';
import { cityName, temperatureText, translateWeatherNotes } from '../catalogues/weatherReadings';
import { answeredOnOwnScreen } from './answerValues';
import { createListAccess } from './entryAccess';
import { createListMapping, entryIdOf, serviceIdOf, trimNotes } from './requestMapping';
import type { LogKind } from './types';
import { firstValidTime, joinFactorNames, describeNotes } from './descriptionParts';

/** Returns a typed number as a number, and other texts unchanged. */
function toNumberIfPossible(value: string | number): string | number {
  // A null or missing value becomes an empty text here, so it passes through as '' and never turns
  // into 0.
  const text = String(value ?? '').trim();
  // The whole text must be one number, with a point or a comma: "30,1" and "-5" are parsed, while
  // "12 %" stays text.
  return /^-?\d+([.,]\d+)?$/.test(text) ? parseAmount(text) : text;
}

/**
 * Each row holds the entry's field, the translation key of its title, and its unit. The order of
 * the rows is the order in which a description lists them.
 */
const readingFields = [
  ['barometric', 'barometric_pressure', 'inHg'],
  ['humidity', 'factor_humidity', '%'],
  ['pollen', 'pollen', 'grains/m3'],
  ['airQuality', 'air_quality', 'AQI/ppm'],
] as const;

/**
 * A pollen count of "0" is known, as it is in this list and not empty; a humidity of "0" is not.
 */
const mayBeZero: readonly string[] = ['pollen', 'airQuality'];
/**
 * True if the weather has this reading. Pressure and humidity are never 0, so 0 means unknown. Pollen
 * and air quality may be 0.
 */
const isKnown = (weather: WeatherItem, field: (typeof readingFields)[number][0]): boolean =>
  parseAmount(weather[field]) > 0 || (mayBeZero.includes(field) && String(weather[field] ?? '') !== '');
const knownReadings = (weather: WeatherItem) => readingFields.filter(([field]) => isKnown(weather, field));
/**
 * Compares with null and '' instead of testing for truth, because 0 °C is a real temperature.
 */
const hasTemperature = ({ temperature }: WeatherItem): boolean => temperature != null && temperature !== '';

export const weather: LogKind<WeatherItem> = {
  ...createListAccess<WeatherItem>('weather_data'),
  name: ({ location }) => location,
  value: ({ temperature }) => (temperature ? `${temperature} °C` : ''),
  time: ({ start_date }) => start_date,
  wholeLog: { time: ({ date_time }) => date_time, acceptsFactors: true },

  // Readings start as empty texts, not as 0, so that `hasContent` can tell an untouched field from
  // an entered 0.
  empty: (time) => ({
    temperature: '',
    barometric: '',
    pollen: '',
    humidity: '',
    airQuality: '',
    location: '',
    notes: '',
    start_date: time,
  }),
  mapping: createListMapping<Partial<WeatherItem>, WeatherItem>('weather_data', 'weather', {
    // The ids come after the weather's own fields and replace them. With `date_time` null,
    // `describe` falls back to the log's time when the entry has no valid start.
    toLog: (weather, ids, place) =>
      ({ ...weather, ...ids, id: entryIdOf(weather, place), date_time: null }) as WeatherItem,
    toRequest: (weather) => ({
      id: serviceIdOf(weather),
      temperature: weather.temperature,
      barometric: toNumberIfPossible(weather.barometric),
      pollen: toNumberIfPossible(weather.pollen),
      humidity: toNumberIfPossible(weather.humidity),
      airQuality: toNumberIfPossible(weather.airQuality),
      location: weather.location,
      start_date: weather.start_date,
      notes: trimNotes(weather.notes),
    }),
  }),
  ...answeredOnOwnScreen,

  step: {
    event: 's_weather',
    shortcut: 'WeatherTracker',
    question: 'checkin_ask_weather',
    factorCategories: [13, 14],
    // A place or a start time alone is not content, since `empty` already fills in the start.
    hasContent: ({ temperature, barometric, humidity, pollen, airQuality, factors = [], notes }) =>
      [temperature, barometric, humidity, pollen, airQuality, notes].some(
        (value) => value != null && value !== '',
      ) || factors.length > 0,
    hasOneEntry: true,
    rowText: (entries, format) =>
      joinWithCommas(
        entries.map(({ location, temperature, barometric, humidity, pollen, airQuality, factors, notes }) => {
          const values = joinWithCommas([
            temperature !== '' && temperatureText(temperature, format),
            barometric !== '' && valueText(barometric, 'inHg'),
            humidity !== '' && `${translations.factor_humidity} ${appendPercent(humidity)}`,
            pollen !== '' && valueText(pollen, 'grains/m3'),
            airQuality !== '' && valueText(airQuality, 'AQI/ppm'),
          ]);
          // Takes the first that has text: the readings, then the factors, then the notes. An
          // entry with a temperature and notes therefore shows only the temperature.
          const more = values || joinFactorNames(factors) || translateWeatherNotes(notes);
          const city = cityName(location);
          return city && more ? titleAndText(city, more) : city || more;
        }),
      ),
  },
  describe: (weather, log, units) => ({
    name: cityName(weather.location),
    ...(hasTemperature(weather) && { value: temperatureText(weather.temperature, units) }),
    time: firstValidTime(weather.start_date, log.date_time),
    details: knownReadings(weather).map(([field, title, unit]) => ({
      text: translations[title],
      value: valueText(weather[field], unit),
    })),
    ...describeNotes(translateWeatherNotes(weather.notes)),
  }),
  // An unknown reading gets no key at all, so a gap can't be taken for a measured 0.
  numbers: (weather) => ({
    ...(hasTemperature(weather) && { temperature: parseAmount(weather.temperature) }),
    ...Object.fromEntries(knownReadings(weather).map(([field]) => [field, parseAmount(weather[field])])),
  }),
  history: { title: 'factor_weather', label: 'factor_weather', summary: summarizeWeather },
};
