/*
 * Tests WeatherStep against the real store and journal, with only the connection, the weather
 * services and the geocoding mocked. Each test sets the weather answers, opens a step or chooses a
 * city, and then checks the entry, the flags or the queued writes. Steps share the check-in in
 * GlobalStore, so a test that needs a fresh entry for a second step discards the check-in first.
 */
import dayjs from 'dayjs';
import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import { findPlace } from '@/services/geocoding';
import { quickLog } from '@/services/quickLog';
import { currentWeather, fallbackWeather } from '@/services/weather';
import GlobalStore from '@/store/GlobalStore';
import { WeatherStep } from './WeatherStep';

// Without a connection, writes are expected to stay in the journal's queue, where
// `countFactorWrites` can count them.
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
// Without a factory, the mocked functions return undefined until a test or `beforeEach` gives them
// an answer.
jest.mock('@/services/weather');
jest.mock('@/services/geocoding');

/**
 * The readings are stored in other forms than they arrive: a pressure of 1020 becomes '30.12', a
 * humidity of 0.65 becomes '65', and a temperature of 0 becomes '0.0'. The default condition leads
 * to factor 111, and the moon phase to factor 127.
 */
const createWeatherAnswer = (temperature: number, conditionCode = 'MostlyCloudy') => ({
  data: {
    currentWeather: { metadata: { units: 'm' }, temperature, pressure: 1020, humidity: 0.65, conditionCode },
    forecastDaily: { days: [{ moonPhase: 'full' }] },
  },
});
const currentWeatherMock = jest.mocked(currentWeather);

// By default, the geocoding finds nothing and the second service has no reading. A failing first
// service therefore makes the whole look-up fail, unless a test overrides this.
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

/** Twenty-four hours ago may still be today: a day has 25 hours when clocks are set back. */
const yesterday = () => dayjs().subtract(1, 'day').toDate();

const countFactorWrites = () =>
  journal.queue.all().filter(({ path }) => path === apiEndpoints.CREATE_FACTOR_ENDPOINT).length;

// With neither a city nor a country, there is no place to load weather for, so the look-up ends
// before it calls the service.
test('asks for the city if no place is known', async () => {
  currentWeatherMock.mockClear();
  runInAction(() => (GlobalStore.weather_loc = ''));
  const step = new WeatherStep();
  await step.open();
  expect(currentWeatherMock).not.toHaveBeenCalled();
  expect([step.needsCity, step.suggestedEntry]).toEqual([true, undefined]);
});

test("fills in today's weather, but saves it only with the check-in and doesn't change saved logs", async () => {
  currentWeatherMock.mockResolvedValue(createWeatherAnswer(0));
  const step = new WeatherStep();
  await step.open();
  expect(step.weather).toMatchObject({ temperature: '0.0', humidity: '65', location: 'Hamburg' });
  // Weather that was filled in by itself can be posted, but doesn't count as manual until the user
  // changes a value.
  expect([step.canPost, step.hasManualEntry, journal.logs.allDays()]).toEqual([true, false, []]);
  step.enterReading('humidity', '70');
  expect(step.hasManualEntry).toBe(true);

  GlobalStore.checkIn.discard();
  await quickLog('mood', { value: 8 }, { planId: 1_000_001 });
  const [{ entries }] = journal.logs.allDays();
  // Editing a saved log sets `isEdit`, which stops the automatic filling even though weather was
  // found.
  GlobalStore.checkIn.edit(entries[0]);
  await new WeatherStep().open();
  expect(GlobalStore.checkIn.isChanged).toBe(false);
});

test("counts the entry as the user's if a note was written during the look-up", async () => {
  const step = new WeatherStep();
  // Writes the note while the request is running. `change` doesn't cancel the look-up as
  // `enterReading` does, so the answer is still applied. The step must check for manual entries
  // before it applies the report, or it would mark the user's note as automatic.
  currentWeatherMock.mockImplementationOnce(async () => {
    step.change(0, { notes: 'Stuffy' });
    return createWeatherAnswer(0);
  });
  await step.open();
  expect(step.weather).toMatchObject({ notes: 'Stuffy', temperature: '0.0' });
  expect(step.hasManualEntry).toBe(true);
});

test('only suggests the weather if automatic weather is off, and adds its factors on request', async () => {
  currentWeatherMock.mockResolvedValue(createWeatherAnswer(0));
  runInAction(() => (GlobalStore.weatherSync = false));
  const step = new WeatherStep();
  await step.open();
  const readings = { temperature: '0.0', barometric: '30.12', humidity: '65', location: 'Hamburg' };
  expect(step.suggestedEntry).toMatchObject(readings);
  // The suggestion is only derived from the report. Nothing may reach the check-in before it is
  // accepted.
  expect(GlobalStore.checkIn.state.entries).toEqual({});
  step.acceptSuggestion();
  expect(step.weather).toMatchObject(readings);
  expect(step.weather.factors?.map(({ id }) => id)).toEqual([111, 127]);
  expect([step.suggestedEntry, countFactorWrites()]).toEqual([undefined, 1]);

  // The factors' new order is sent only once.
  GlobalStore.checkIn.discard();
  const next = new WeatherStep();
  await next.open();
  next.acceptSuggestion();
  // The first acceptance has already moved the factors to the top, so the second finds nothing
  // changed and the total stays at 1.
  expect(countFactorWrites()).toBe(1);
});

test("replaces the looked-up weather when the city changes, and keeps the user's factors", async () => {
  // The answers are used up in order: the first when the step opens, the second for Berlin.
  // Accepting the suggestion makes no request.
  currentWeatherMock
    .mockResolvedValueOnce(createWeatherAnswer(0))
    .mockResolvedValueOnce(createWeatherAnswer(21, 'Windy'));
  const step = new WeatherStep();
  await step.open();
  step.acceptSuggestion();
  step.toggleFactor(0, { id: 119, category_id: 13, name: 'Humid' });
  await step.chooseCity({ id: 1, name: 'Berlin', englishCountry: 'Germany' });
  expect(step.weather).toMatchObject({ location: 'Berlin', temperature: '21.0' });
  expect(GlobalStore.weather_loc).toBe('Berlin,Germany');
  // The user's 119 comes first, then the new looked-up factors. 111 belonged to the previous
  // report and is gone, while 127 is removed and added again with the same moon phase.
  expect(step.weather.factors?.map(({ id }) => id)).toEqual([119, 114, 127]);

  // If the look-up fails, the weather of the previous city is removed.
  currentWeatherMock.mockResolvedValue('Network Error');
  // 70 differs from the looked-up 65, so it counts as the user's value and survives the failure.
  // The temperature still equals the looked-up '21.0' and is emptied.
  step.enterReading('humidity', '70');
  await step.chooseCity({ id: 2, name: 'Oslo', englishCountry: 'Norway' });
  expect(step.weather).toMatchObject({ location: 'Oslo', temperature: '', humidity: '70' });
  expect(step.weather.factors?.map(({ id }) => id)).toEqual([119]);
});

// Each action raises the look-up number, so the answer for Oslo no longer matches when it arrives.
test.each<[string, (step: WeatherStep) => unknown, object]>([
  ['a city chosen', (step) => step.chooseCityByName('berlin'), { location: 'Berlin', temperature: '21.0' }],
  ['a value typed', (step) => step.enterReading('temperature', '12'), { location: '', temperature: '12' }],
  ['another day chosen', (step) => step.setTime(yesterday()), { location: '', temperature: '' }],
  ['the entries cleared', (step) => step.clear(), { location: '', temperature: '' }],
])('ignores a late answer after %s', async (_, act, expected) => {
  let answerLate = (_answer: ReturnType<typeof createWeatherAnswer>) => {};
  // Keeps the request for Oslo open until `answerLate` is called. Later requests get 21 degrees at
  // once.
  currentWeatherMock.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  currentWeatherMock.mockResolvedValue(createWeatherAnswer(21));
  const step = new WeatherStep();
  const choosing = step.chooseCity({ id: 2, name: 'Oslo', englishCountry: 'Norway' });
  // Lets the request for Oslo start first. Otherwise, the action could cancel or overtake it
  // before it has taken the pending answer.
  await new Promise((resolve) => setTimeout(resolve));
  await act(step);
  answerLate(createWeatherAnswer(3));
  // Waits until the late answer has been handled. Checking earlier would pass even if its 3
  // degrees were filled in afterwards.
  await choosing;
  expect(step.weather).toMatchObject(expected);
  expect(step.isLoading).toBe(false);
});

test('uses the second weather service if the first one fails', async () => {
  currentWeatherMock.mockResolvedValue('Request failed with status code 500');
  const current = { temp_c: 21.4, pressure_in: 29.92, humidity: 40, condition: { text: 'Light rain' } };
  jest.mocked(fallbackWeather).mockResolvedValue({ data: { current } });
  const step = new WeatherStep();
  await step.open();
  step.acceptSuggestion();
  expect(step.weather).toMatchObject({ temperature: '21.4', barometric: '29.92', humidity: '40' });
  // This answer has no forecast, so no moon factor is added. Sorting keeps the test independent of
  // the factors' order.
  expect(step.weather.factors?.map(({ id }) => id).sort()).toEqual([110, 518, 519]);

  // Unknown places have no weather to suggest.
  await step.chooseCityByName('Grandma’s garden');
  // Choosing an unlisted name has removed the report, so accepting does nothing and the old 21.4
  // can't return.
  step.acceptSuggestion();
  expect(step.weather).toMatchObject({ location: 'Grandma’s garden', temperature: '' });
});

test('reports a failed look-up, which can be repeated', async () => {
  currentWeatherMock.mockResolvedValueOnce('Network Error').mockResolvedValue(createWeatherAnswer(8));
  const step = new WeatherStep();
  await step.open();
  // The store still knows Hamburg, so this is a failure to repeat and not a missing city.
  expect([step.hasFailed, step.needsCity]).toEqual([true, false]);
  await step.lookUpToday();
  expect([step.hasFailed, step.weather.temperature]).toEqual([false, '8.0']);
});

test("finds a city that isn't in the list, and remembers it", async () => {
  jest.mocked(findPlace).mockResolvedValue({ lat: 48.4, lng: 10 });
  currentWeatherMock.mockResolvedValue(createWeatherAnswer(8));
  // The name contains a comma and there is no country, so 'Springfield, Illinois,' is stored.
  // Reading it back must keep the whole name.
  await new WeatherStep().chooseCity({ id: 5, name: 'Springfield, Illinois' });
  expect(currentWeatherMock).toHaveBeenLastCalledWith(48.4, 10);
  GlobalStore.checkIn.discard();
  // Forgets the search made by the first step, so that the last check covers only the second one.
  jest.mocked(findPlace).mockClear();
  const step = new WeatherStep();
  await step.open();
  expect(step.weather.location).toBe('Springfield, Illinois');
  expect(findPlace).not.toHaveBeenCalled();
});

test('looks up the same city again, and not another one of the same name', async () => {
  currentWeatherMock.mockResolvedValue(createWeatherAnswer(8));
  const step = new WeatherStep();
  // Takes the last city of this name, because a search by name alone could stop at an earlier one.
  const birmingham = step.cities.filter(({ name }) => name === 'Birmingham').at(-1)!;
  await step.chooseCity(birmingham);
  await step.setTime(yesterday());
  // Returning to today starts a new look-up. The entry's city has the name of the usual city, so
  // the step uses the stored place instead of searching for the bare name.
  await step.setTime(new Date());
  expect(currentWeatherMock).toHaveBeenLastCalledWith(birmingham.lat, birmingham.lng);
});
