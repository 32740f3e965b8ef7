import { inPercent } from '@/i18n/numbers';
import { commaText, titled } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { valueText } from '../catalogues/measuredValues';
import { doseAmount } from '../basics/doses';
import { weathers } from './summaries';
import type { WeatherItem } from '../records/records';
import { cityName, degrees, weatherNotes } from '../catalogues/weatherReadings';
import { ownScreen } from './answering';
import { inList } from './holding';
import { asList, keptId, sentId, trimmed } from './travelling';
import type { LogKind } from './types';
import { firstTime, namesOf, notesOf } from './wording';

/** A typed reading as a number; what is none, stays as it is. */
function reading(value: string | number): string | number {
  const text = String(value ?? '').trim();
  return /^-?\d+([.,]\d+)?$/.test(text) ? doseAmount(text) : text;
}

const readings = [
  ['barometric', 'barometric_pressure', 'inHg'],
  ['humidity', 'factor_humidity', '%'],
  ['pollen', 'pollen', 'grains/m3'],
  ['airQuality', 'air_quality', 'AQI/ppm'],
] as const;

/** Nobody measures a pressure or humidity of 0; a day may well be without pollen. */
const mayBeZero: readonly string[] = ['pollen', 'airQuality'];
const isKnown = (weather: WeatherItem, field: (typeof readings)[number][0]): boolean =>
  doseAmount(weather[field]) > 0 || (mayBeZero.includes(field) && String(weather[field] ?? '') !== '');
const knownReadings = (weather: WeatherItem) => readings.filter(([field]) => isKnown(weather, field));
const hasTemperature = ({ temperature }: WeatherItem): boolean => temperature != null && temperature !== '';

export const weather: LogKind<WeatherItem> = {
  ...inList<WeatherItem>('weather_data'),
  name: ({ location }) => location,
  value: ({ temperature }) => (temperature ? `${temperature} °C` : ''),
  time: ({ start_date }) => start_date,
  wholeLog: { time: ({ date_time }) => date_time, takesFactors: true },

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
  travels: asList<Partial<WeatherItem>, WeatherItem>('weather_data', 'weather', {
    kept: (weather, holder, place) =>
      ({ ...weather, ...holder, id: keptId(weather, place), date_time: null }) as WeatherItem,
    sent: (weather) => ({
      id: sentId(weather),
      temperature: weather.temperature,
      barometric: reading(weather.barometric),
      pollen: reading(weather.pollen),
      humidity: reading(weather.humidity),
      airQuality: reading(weather.airQuality),
      location: weather.location,
      start_date: weather.start_date,
      notes: trimmed(weather.notes),
    }),
  }),
  ...ownScreen,

  step: {
    event: 's_weather',
    shortcut: 'WeatherTracker',
    question: 'checkin_ask_weather',
    factors: [13, 14],
    hasContent: ({ temperature, barometric, humidity, pollen, airQuality, factors = [], notes }) =>
      [temperature, barometric, humidity, pollen, airQuality, notes].some(
        (value) => value != null && value !== '',
      ) || factors.length > 0,
    holdsOne: true,
    line: (entries, say) =>
      commaText(
        entries.map(({ location, temperature, barometric, humidity, pollen, airQuality, factors, notes }) => {
          const said = commaText([
            temperature !== '' && degrees(temperature, say),
            barometric !== '' && valueText(barometric, 'inHg'),
            humidity !== '' && `${translations.factor_humidity} ${inPercent(humidity)}`,
            pollen !== '' && valueText(pollen, 'grains/m3'),
            airQuality !== '' && valueText(airQuality, 'AQI/ppm'),
          ]);
          const more = said || namesOf(factors) || weatherNotes(notes);
          const city = cityName(location);
          return city && more ? titled(city, more) : city || more;
        }),
      ),
  },
  words: (weather, log, units) => ({
    name: cityName(weather.location),
    ...(hasTemperature(weather) && { value: degrees(weather.temperature, units) }),
    time: firstTime(weather.start_date, log.date_time),
    details: knownReadings(weather).map(([field, title, unit]) => ({
      text: translations[title],
      value: valueText(weather[field], unit),
    })),
    ...notesOf(weatherNotes(weather.notes)),
  }),
  numbers: (weather) => ({
    ...(hasTemperature(weather) && { temperature: doseAmount(weather.temperature) }),
    ...Object.fromEntries(knownReadings(weather).map(([field]) => [field, doseAmount(weather[field])])),
  }),
  history: { title: 'factor_weather', label: 'factor_weather', summary: weathers },
};
