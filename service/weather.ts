import dayjs from 'dayjs';
import type { FastifyInstance } from 'fastify';

/*
 * Stands in for the weather services and the search for places, which need a contract: weather that fits the place
 * and the season, and is the same whenever it is asked for on one day.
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
/** From new moon to new moon, in days. */
const lunation = 29.530588;
const someNewMoon = dayjs('2000-01-06T18:14:00Z');

/** From 0 up to 1, always the same for the same text. */
function chance(text: string): number {
  let hash = 2166136261;
  for (const letter of text) hash = Math.imul(hash ^ letter.codePointAt(0)!, 16777619);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

const phaseOn = (day: dayjs.Dayjs): string => {
  const age = (day.diff(someNewMoon, 'day', true) / lunation) % 1;
  return moonPhases[Math.round(age * moonPhases.length) % moonPhases.length];
};

function weatherAt(latitude: number, longitude: number, now: Date) {
  const day = dayjs(now);
  const draw = (what: string) =>
    chance(`${what} ${latitude.toFixed(1)} ${longitude.toFixed(1)} ${day.format('YYYY-MM-DD')}`);
  const yearsDay = day.diff(day.startOf('year'), 'day');
  const summer = -Math.cos(((yearsDay - 15) / 365) * 2 * Math.PI) * Math.sign(latitude || 1);
  const far = Math.abs(latitude) / 90;
  const celsius = 28 - 45 * far * far + summer * 16 * far + (draw('warmth') - 0.5) * 8;
  return {
    celsius: Math.round(celsius * 10) / 10,
    hectopascals: Math.round(995 + draw('pressure') * 35),
    humidity: Math.round((0.35 + draw('humidity') * 0.6) * 100) / 100,
    condition: conditions[Math.floor(draw('sky') * conditions.length)],
    moonPhase: phaseOn(day),
  };
}

/** Any name is a place, and always the same one. */
function placesNamed(name: string) {
  const wanted = name.trim().toLowerCase();
  if (!/\p{L}{2}/u.test(wanted)) return [];
  const lat = Math.round((chance(`north ${wanted}`) * 110 - 45) * 10) / 10;
  const lng = Math.round((chance(`east ${wanted}`) * 360 - 180) * 10) / 10;
  return [{ name: name.trim(), location: { lat, lng } }];
}

export function addWeather(server: FastifyInstance): void {
  server.get<{ Params: { latitude: string; longitude: string } }>(
    '/api/v1/weather/en_US/:latitude/:longitude',
    ({ params }) => {
      const sky = weatherAt(Number(params.latitude), Number(params.longitude), new Date());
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
    const sky = weatherAt(latitude, longitude, new Date());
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
    results: placesNamed(query.address ?? ''),
  }));
}
