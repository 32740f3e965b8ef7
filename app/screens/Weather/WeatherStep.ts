import { computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { TrackerStep } from '@/components/checkIn/TrackerStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import { dayText, timeText } from '@/domain/basics/dates';
import { sameName } from '@/domain/basics/same';
import { cityList, type City } from '@/domain/catalogues/cities';
import { factorGroup, type CatalogueFactor } from '@/domain/catalogues/factors/catalogue';
import { changedFactorsWrite } from '@/domain/catalogues/factors/saving';
import {
  moveFactorsToTop,
  factorsOfCondition,
  factorsOfMoonPhase,
  moonCategoryId,
  weatherCategoryId,
} from '@/domain/catalogues/factors/weatherFactors';
import type { Factor, Id } from '@/domain/records/records';
import {
  toStoredReading,
  parsePlace,
  parseWeather,
  type Place,
  type ReadingField,
  type WeatherReading,
} from '@/domain/catalogues/weatherReadings';
import { journal } from '@/services/data';
import { offlineWrite } from '@/services/offlineWrite';
import GlobalStore from '@/store/GlobalStore';
import { findCity, foundCities, isCalled, usualCity, usualPlace } from '@/store/places';

const filledFields = ['temperature', 'barometric', 'humidity'] as const;
type FilledField = (typeof filledFields)[number];

/** What a weather service said of a place. */
interface Report {
  city: string;
  reading: WeatherReading;
  condition: unknown;
  moonPhase: unknown;
}

/** The weather at a place, from whichever service has it. */
async function reportOn({ latitude, longitude, city }: Place): Promise<Report | null> {
  const first = await GlobalStore.loadWeatherData(latitude, longitude);
  const answer = parseWeather(first) ? first : await GlobalStore.loadMissingWeatherData(latitude, longitude);
  const reading = parseWeather(answer);
  if (!reading || typeof answer === 'string') return null;
  const { currentWeather, forecastDaily, current } = answer.data;
  return {
    city,
    reading,
    condition: currentWeather?.conditionCode ?? current?.condition?.text,
    moonPhase: forecastDaily?.days?.[0]?.moonPhase,
  };
}

/**
 * The day's weather. It is looked up and filled in, or only offered to who wants it so, and everything can be set by
 * hand. Nothing is logged until the person posts.
 */
export class WeatherStep extends TrackerStep<'weather'> {
  /** Those that were found by their name. */
  private ownCities: readonly City[] = [];
  /** The last answer, to be filled in. */
  report: Report | null = null;
  isLooking = false;
  /** The last look-up brought nothing. */
  private isUnanswered = false;
  /** Only the newest look-up may fill anything in. */
  private turn = 0;
  /** What the last answer filled in. */
  private filled: Pick<CheckInEntry<'weather'>, FilledField | 'factors'> | null = null;

  constructor(params?: TrackerParams) {
    super('weather', params);
    makeObservable<this, 'ownCities' | 'isUnanswered'>(this, {
      cities: computed,
      ownCities: observableRef,
      report: observableRef,
      isLooking: observable,
      isUnanswered: observable,
    });
  }

  get cities(): readonly City[] {
    return [...cityList(), ...this.ownCities];
  }

  get weather() {
    return this.entries[0];
  }

  get isOfToday(): boolean {
    return this.weather.start_date.slice(0, 10) === dayText();
  }

  async open() {
    await this.readCities();
    if (this.hasContent || !this.isOfToday) return;
    await this.lookUp(usualPlace, (report) => report && this.fillByItself(report));
  }

  /** Unless the person wants to decide, or opened a saved log: looking must not change that. */
  private fillByItself(report: Report) {
    if (!GlobalStore.weatherSync || this.checkIn.isEdit) return;
    // A note may have been written while the answer was on its way: it is the person's.
    const { hasManualEntry } = this;
    this.fill(report);
    if (!hasManualEntry) this.change(0, { byItself: true });
  }

  /** What the last answer would fill in, for whoever has entered nothing yet. */
  get offered(): CheckInEntry<'weather'> | undefined {
    if (!this.report || this.hasContent || !this.isOfToday) return undefined;
    const { city, reading } = this.report;
    const { temperature, barometric, humidity } = reading;
    return { ...this.weather, temperature, barometric, humidity, location: city };
  }

  /** Nothing could be looked up: nobody has said where. */
  get asksForCity(): boolean {
    return this.isOfToday && !this.hasContent && !this.report && !this.knowsPlace;
  }

  /** It is known where, but not what the weather is like there: the phone may be offline. */
  get hasFailed(): boolean {
    return this.isUnanswered && this.isOfToday && this.knowsPlace;
  }

  private get knowsPlace(): boolean {
    return Boolean(this.weather.location || usualCity().name || parsePlace(GlobalStore.country));
  }

  /** What is still on its way comes too late. */
  close() {
    this.turn++;
  }

  // ---------------------------------------------------------------- by hand

  type(field: ReadingField, text: string) {
    this.stopLooking();
    this.change(0, { [field]: toStoredReading(field, text, GlobalStore.readsCelsius()) });
  }

  /** Back from another day to today, the weather is today's again. */
  async setTime(time: Date) {
    const comesBack = !this.isOfToday && dayText(time) === dayText();
    this.change(0, { start_date: timeText(time) });
    // Today's weather, still on its way, is not that of another day.
    if (!this.isOfToday) this.stopLooking();
    if (comesBack) await this.lookUpToday();
  }

  /** Whoever has named a city wants its weather. */
  async lookUpToday() {
    const { location } = this.weather;
    const isWanted = location !== '' || GlobalStore.weatherSync;
    await this.lookUp(
      () => (location && !sameName(location, usualCity().name) ? this.find(location) : usualPlace()),
      (report) => report && isWanted && this.fill(report),
    );
  }

  switchGroup(id: Id, isOn: boolean) {
    const { factors = [] } = this.weather;
    if (!isOn) this.change(0, { factors: factors.filter(({ category_id }) => category_id !== id) });
  }

  clear() {
    this.stopLooking();
    super.clear();
  }

  // ---------------------------------------------------------------- looking it up

  fillIn() {
    if (this.report) this.fill(this.report);
  }

  /** A city of the list, or a name that has to be found first. */
  async chooseCity({ name: read, englishName: name = read, englishCountry }: City) {
    this.stopLooking();
    void GlobalStore.updateEnableModule('weatherSync', true);
    if (!this.isOfToday) return this.moveTo(name);
    const find = async () => {
      const place = await this.find(name, englishCountry);
      if (place) void GlobalStore.updateEnableModule('weather_loc', `${name},${englishCountry ?? ''}`);
      return place;
    };
    await this.lookUp(find, (report) => (report ? this.fill(report) : this.moveTo(name)));
  }

  /** A name as somebody typed it. One that is not in the list is taken as it is, and its weather by hand. */
  async nameCity(name: string) {
    const known = cityList().find((city) => isCalled(city, name));
    if (known) return this.chooseCity(known);
    this.stopLooking();
    void GlobalStore.updateEnableModule('weatherSync', false);
    this.moveTo(name.trim());
  }

  /** To a place whose weather nobody knows. What was looked up is that of another one. */
  private moveTo(location: string) {
    this.change(0, { ...this.ownValues, location });
    this.filled = null;
    runInAction(() => (this.report = null));
  }

  /** The entry without what the last answer filled in: that was the weather of another place. */
  private get ownValues(): Partial<CheckInEntry<'weather'>> {
    const { weather, filled } = this;
    const isFilled = ({ id }: Factor) => filled?.factors?.some((factor) => factor.id === id);
    const values = filledFields.map((field) => [
      field,
      weather[field] === filled?.[field] ? '' : weather[field],
    ]);
    return { ...Object.fromEntries(values), factors: weather.factors?.filter((factor) => !isFilled(factor)) };
  }

  private stopLooking() {
    this.turn++;
    runInAction(() => {
      this.isLooking = false;
      this.isUnanswered = false;
    });
  }

  private async find(name: string, country?: string): Promise<Place | undefined> {
    const place = await findCity(name, country);
    await this.readCities();
    return place;
  }

  private async readCities(): Promise<void> {
    const found = await foundCities();
    runInAction(() => (this.ownCities = found));
  }

  private async lookUp(
    find: () => Promise<Place | undefined>,
    take?: (report: Report | null) => unknown,
  ): Promise<void> {
    const turn = ++this.turn;
    runInAction(() => (this.isLooking = true));
    const report = await find()
      .then((place) => (place ? reportOn(place) : null))
      .catch(() => null);
    if (turn !== this.turn) return;
    runInAction(() => {
      this.isLooking = false;
      this.isUnanswered = !report;
      this.report = report;
    });
    take?.(report);
  }

  private fill({ city, reading, condition, moonPhase }: Report) {
    const { temperature, barometric, humidity } = reading;
    const brought = [
      this.bring(weatherCategoryId, factorsOfCondition(condition)),
      this.bring(moonCategoryId, factorsOfMoonPhase(moonPhase)),
    ];
    const { factors = [] } = this.ownValues;
    const isNew = ({ id }: Factor) => !factors.some((factor) => factor.id === id);
    const chosen = brought
      .flatMap((one) => one.chosen)
      .filter(isNew)
      .map((factor) => ({ ...factor, isActive: true }));
    this.filled = { temperature, barometric, humidity, factors: chosen };
    this.change(0, {
      temperature,
      barometric,
      humidity,
      location: city,
      start_date: timeText(),
      factors: [...factors, ...chosen],
    });
    const changed = brought.flatMap((one) => one.changed);
    if (changed.length > 0)
      void offlineWrite({ request: changedFactorsWrite(changed, ['position', 'enable']) });
  }

  /** Nothing of a group that the person has switched off. */
  private bring(id: Id, ids: readonly Id[]): { chosen: CatalogueFactor[]; changed: CatalogueFactor[] } {
    const group = factorGroup(journal, id);
    return group.enable ? moveFactorsToTop(group, ids) : { chosen: [], changed: [] };
  }
}
