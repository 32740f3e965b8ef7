import dayjs from 'dayjs';
import type { FastifyInstance } from 'fastify';

/*
 * Stands in for the weather services and the place search, which need a contract. The weather fits the place
 * and the season, and stays the same for a whole day.
 */

const conditions = [
  'Clear',
  'MostlyClear',
  'PartlyCloudy',
  'Cloudy',
  'Drizzle',
  'Rain',
  'Windy',
  'Thunderstorms',
];
const moonPhases = [
  'new',
  'waxingCrescent',
  'firstQuarter',
  'waxingGibbous',
  'full',
  'waningGibbous',
  'thirdQuarter',
  'waningCrescent',
];
/** In days. */
const lunarMonth = 29.530588;
const knownNewMoon = dayjs('2000-01-06T18:14:00Z');

/** Returns a number from 0 up to 1, always the same for the same text. */
function hashToFraction(text: string): number {
  let hash = 2166136261;
  for (const letter of text) hash = Math.imul(hash ^ letter.codePointAt(0)!, 16777619);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

const moonPhaseOn = (day: dayjs.Dayjs): string => {
  const age = (day.diff(knownNewMoon, 'day', true) / lunarMonth) % 1;
  return moonPhases[Math.round(age * moonPhases.length) % moonPhases.length];
};

/** Makes up the weather. It fits the place and the season, and stays the same for a whole day. */
function inventWeather(latitude: number, longitude: number, now: Date) {
  const day = dayjs(now);
  /** Returns a number from 0 up to 1, always the same for this place, day and purpose. */
  const randomFor = (purpose: string) =>
    hashToFraction(`${purpose} ${latitude.toFixed(1)} ${longitude.toFixed(1)} ${day.format('YYYY-MM-DD')}`);
  const dayOfYear = day.diff(day.startOf('year'), 'day');
  const summer = -Math.cos(((dayOfYear - 15) / 365) * 2 * Math.PI) * Math.sign(latitude || 1);
  const latitudeShare = Math.abs(latitude) / 90;
  const celsius =
    28 - 45 * latitudeShare * latitudeShare + summer * 16 * latitudeShare + (randomFor('warmth') - 0.5) * 8;
  return {
    celsius: Math.round(celsius * 10) / 10,
    hectopascals: Math.round(995 + randomFor('pressure') * 35),
    humidity: Math.round((0.35 + randomFor('humidity') * 0.6) * 100) / 100,
    condition: conditions[Math.floor(randomFor('sky') * conditions.length)],
    moonPhase: moonPhaseOn(day),
  };
}

/**
 * Stands in for the place search. Finds one place for any name that has at least two letters in a row.
 * Each name has its own position, which never changes.
 */
function inventPlaces(name: string) {
  const wanted = name.trim().toLowerCase();
  if (!/\p{L}{2}/u.test(wanted)) return [];
  const lat = Math.round((hashToFraction(`north ${wanted}`) * 110 - 45) * 10) / 10;
  const lng = Math.round((hashToFraction(`east ${wanted}`) * 360 - 180) * 10) / 10;
  return [{ name: name.trim(), location: { lat, lng } }];
}

/** Adds stand-ins for both weather services, the main one and its fallback, and for the place search. */
export function addStandInWeather(server: FastifyInstance): void {
  server.get<{ Params: { latitude: string; longitude: string } }>(
    '/api/v1/weather/en_US/:latitude/:longitude',
    ({ params }) => {
      const sky = inventWeather(Number(params.latitude), Number(params.longitude), new Date());
      return {
        currentWeather: {
          metadata: { units: 'm' },
          temperature: sky.celsius,
          pressure: sky.hectopascals,
          humidity: sky.humidity,
          conditionCode: sky.condition,
        },
        forecastDaily: { days: [{ moonPhase: sky.moonPhase }] },
      };
    },
  );
  server.get<{ Querystring: { q?: string } }>('/stand-in/weather', ({ query }) => {
    const [latitude = 0, longitude = 0] = (query.q ?? '').split(',').map(Number);
    const sky = inventWeather(latitude, longitude, new Date());
    return {
      current: {
        temp_c: sky.celsius,
        temp_f: Math.round((sky.celsius * 1.8 + 32) * 10) / 10,
        pressure_in: Math.round(sky.hectopascals * 2.953) / 100,
        humidity: Math.round(sky.humidity * 100),
        condition: { text: sky.condition.replace(/(?<=.)[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`) },
      },
    };
  });
  server.get<{ Querystring: { address?: string } }>('/stand-in/places', ({ query }) => ({
    results: inventPlaces(query.address ?? ''),
  }));
}
