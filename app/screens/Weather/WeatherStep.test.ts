import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import { findPlace } from '@/services/geocoding';
import { quickLog } from '@/services/quickLog';
import { currentWeather, fallbackWeather } from '@/services/weather';
import GlobalStore from '@/store/GlobalStore';
import { WeatherStep } from './WeatherStep';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('@/services/weather');
jest.mock('@/services/geocoding');

const weather = (temperature: number, conditionCode = 'MostlyCloudy') => ({
  data: {
    currentWeather: { metadata: { units: 'm' }, temperature, pressure: 1020, humidity: 0.65, conditionCode },
    forecastDaily: { days: [{ moonPhase: 'full' }] },
  },
});
const ask = jest.mocked(currentWeather);

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  jest.mocked(findPlace).mockResolvedValue(undefined);
  jest.mocked(fallbackWeather).mockResolvedValue({ data: {} });
  runInAction(() =>
    Object.assign(GlobalStore, { weatherSync: true, weather_loc: 'Hamburg,Germany', country: null }),
  );
  GlobalStore.checkIn.discard();
});

const sentFactors = () =>
  journal.queue.all().filter(({ path }) => path === apiEndpoints.CREATE_FACTOR_ENDPOINT).length;

test('without a known place nobody’s weather is asked for, and the step asks for the city', async () => {
  ask.mockClear();
  runInAction(() => (GlobalStore.weather_loc = ''));
  const step = new WeatherStep();
  await step.open();
  expect(ask).not.toHaveBeenCalled();
  expect([step.asksForCity, step.offered]).toEqual([true, undefined]);
});

test('today’s weather is filled in, and logged only when it is posted; a saved log stays as it is', async () => {
  ask.mockResolvedValue(weather(0));
  const step = new WeatherStep();
  await step.open();
  expect(step.weather).toMatchObject({ temperature: '0.0', humidity: '65', location: 'Hamburg' });
  expect([step.canPost, step.hasManualEntry, journal.logs.allDays()]).toEqual([true, false, []]);
  step.type('humidity', '70');
  expect(step.hasManualEntry).toBe(true);

  GlobalStore.checkIn.discard();
  await quickLog('mood', { value: 8 }, { planId: 1_000_001 });
  const [{ entries }] = journal.logs.allDays();
  GlobalStore.checkIn.edit(entries[0]);
  await new WeatherStep().open();
  expect(GlobalStore.checkIn.isChanged).toBe(false);
});

test('a note that was written while the weather was looked up is the person’s, and outlasts a restart', async () => {
  const step = new WeatherStep();
  ask.mockImplementationOnce(async () => {
    step.change(0, { notes: 'Stuffy' });
    return weather(0);
  });
  await step.open();
  expect(step.weather).toMatchObject({ notes: 'Stuffy', temperature: '0.0' });
  expect(step.hasManualEntry).toBe(true);
});

test('without the wish for it, weather is offered: a touch makes an entry with a sky and a moon', async () => {
  ask.mockResolvedValue(weather(0));
  runInAction(() => (GlobalStore.weatherSync = false));
  const step = new WeatherStep();
  await step.open();
  const readings = { temperature: '0.0', barometric: '30.12', humidity: '65', location: 'Hamburg' };
  expect(step.offered).toMatchObject(readings);
  expect(GlobalStore.checkIn.state.entries).toEqual({});
  step.fillIn();
  expect(step.weather).toMatchObject(readings);
  expect(step.weather.factors?.map(({ id }) => id)).toEqual([111, 127]);
  expect([step.offered, sentFactors()]).toEqual([undefined, 1]);

  // The service is told of them once.
  GlobalStore.checkIn.discard();
  const next = new WeatherStep();
  await next.open();
  next.fillIn();
  expect(sentFactors()).toBe(1);
});

test('another city has another sky; what the person chose stays', async () => {
  ask.mockResolvedValueOnce(weather(0)).mockResolvedValueOnce(weather(21, 'Windy'));
  const step = new WeatherStep();
  await step.open();
  step.fillIn();
  step.toggleFactor(0, { id: 119, category_id: 13, name: 'Humid' });
  await step.chooseCity({ id: 1, name: 'Berlin', englishCountry: 'Germany' });
  expect(step.weather).toMatchObject({ location: 'Berlin', temperature: '21.0' });
  expect(GlobalStore.weather_loc).toBe('Berlin,Germany');
  expect(step.weather.factors?.map(({ id }) => id)).toEqual([119, 114, 127]);

  // One whose weather nobody knows has not the weather of the city before.
  ask.mockResolvedValue('Network Error');
  step.type('humidity', '70');
  await step.chooseCity({ id: 2, name: 'Oslo', englishCountry: 'Norway' });
  expect(step.weather).toMatchObject({ location: 'Oslo', temperature: '', humidity: '70' });
  expect(step.weather.factors?.map(({ id }) => id)).toEqual([119]);
});

test.each<[string, (step: WeatherStep) => unknown, object]>([
  ['a city chosen', (step) => step.nameCity('berlin'), { location: 'Berlin', temperature: '21.0' }],
  ['a value typed', (step) => step.type('temperature', '12'), { location: '', temperature: '12' }],
  [
    'another day chosen',
    (step) => step.setTime(new Date(Date.now() - 86_400_000)),
    { location: '', temperature: '' },
  ],
  ['the entries cleared', (step) => step.clear(), { location: '', temperature: '' }],
])('a slow answer changes nothing after %s meanwhile', async (_, act, expected) => {
  let answerLate = (_answer: ReturnType<typeof weather>) => {};
  ask.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  ask.mockResolvedValue(weather(21));
  const step = new WeatherStep();
  const choosing = step.chooseCity({ id: 2, name: 'Oslo', englishCountry: 'Norway' });
  await new Promise((resolve) => setTimeout(resolve));
  await act(step);
  answerLate(weather(3));
  await choosing;
  expect(step.weather).toMatchObject(expected);
  expect(step.isLooking).toBe(false);
});

test('the second weather service is asked when the first one fails', async () => {
  ask.mockResolvedValue('Request failed with status code 500');
  const current = { temp_c: 21.4, pressure_in: 29.92, humidity: 40, condition: { text: 'Light rain' } };
  jest.mocked(fallbackWeather).mockResolvedValue({ data: { current } });
  const step = new WeatherStep();
  await step.open();
  step.fillIn();
  expect(step.weather).toMatchObject({ temperature: '21.4', barometric: '29.92', humidity: '40' });
  expect(step.weather.factors?.map(({ id }) => id).sort()).toEqual([110, 518, 519]);

  // Of a place that nobody knows, there is nothing to offer.
  await step.nameCity('Grandma’s garden');
  step.fillIn();
  expect(step.weather).toMatchObject({ location: 'Grandma’s garden', temperature: '' });
});

test('a look-up that fails says so, and can be made again', async () => {
  ask.mockResolvedValueOnce('Network Error').mockResolvedValue(weather(8));
  const step = new WeatherStep();
  await step.open();
  expect([step.hasFailed, step.asksForCity]).toEqual([true, false]);
  await step.lookUpToday();
  expect([step.hasFailed, step.weather.temperature]).toEqual([false, '8.0']);
});

test('a city of another name is found, and known from then on', async () => {
  jest.mocked(findPlace).mockResolvedValue({ lat: 48.4, lng: 10 });
  ask.mockResolvedValue(weather(8));
  await new WeatherStep().chooseCity({ id: 5, name: 'Springfield, Illinois' });
  expect(ask).toHaveBeenLastCalledWith(48.4, 10);
  GlobalStore.checkIn.discard();
  jest.mocked(findPlace).mockClear();
  const step = new WeatherStep();
  await step.open();
  expect(step.weather.location).toBe('Springfield, Illinois');
  expect(findPlace).not.toHaveBeenCalled();
});

test('back from another day, the weather is that of the same city, not of one with its name', async () => {
  ask.mockResolvedValue(weather(8));
  const step = new WeatherStep();
  const birmingham = step.cities.filter(({ name }) => name === 'Birmingham').at(-1)!;
  await step.chooseCity(birmingham);
  await step.setTime(new Date(Date.now() - 86_400_000));
  await step.setTime(new Date());
  expect(ask).toHaveBeenLastCalledWith(birmingham.lat, birmingham.lng);
});
