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
import { findCity, foundCities, hasCityName, usualCity, usualPlace } from '@/store/places';

const lookedUpFields = ['temperature', 'barometric', 'humidity'] as const;
type LookedUpField = (typeof lookedUpFields)[number];

/** The current weather of a city. */
interface WeatherReport {
  city: string;
  reading: WeatherReading;
  condition: unknown;
  moonPhase: unknown;
}

/** Loads the current weather. Tries the second service if the first one fails. Null if both fail. */
async function loadReport({ latitude, longitude, city }: Place): Promise<WeatherReport | null> {
  const primaryAnswer = await GlobalStore.loadWeatherData(latitude, longitude);
  const answer = parseWeather(primaryAnswer)
    ? primaryAnswer
    : await GlobalStore.loadMissingWeatherData(latitude, longitude);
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
 * The check-in step for the weather. It looks up the current weather and fills it in, or only suggests
 * it, depending on the settings. The user can change every value.
 */
export class WeatherStep extends TrackerStep<'weather'> {
  /** Cities that aren't in the app's list, but were found by a search for their name. */
  private geocodedCities: readonly City[] = [];
  /** The result of the last look-up. */
  report: WeatherReport | null = null;
  isLoading = false;
  /** The last look-up failed. */
  private hasNoReport = false;
  /** Counts the look-ups, to ignore the results of older ones. */
  private lookUpNumber = 0;
  /** The values that the last look-up has filled in. */
  private lookedUpValues: Pick<CheckInEntry<'weather'>, LookedUpField | 'factors'> | null = null;

  constructor(params?: TrackerParams) {
    super('weather', params);
    makeObservable<this, 'geocodedCities' | 'hasNoReport'>(this, {
      cities: computed,
      geocodedCities: observableRef,
      report: observableRef,
      isLoading: observable,
      hasNoReport: observable,
    });
  }

  get cities(): readonly City[] {
    return [...cityList(), ...this.geocodedCities];
  }

  get weather() {
    return this.entries[0];
  }

  get isForToday(): boolean {
    return this.weather.start_date.slice(0, 10) === dayText();
  }

  /**
   * Called when the screen opens. Looks up the current weather, unless something is entered or the check-in
   * is for another day.
   */
  async open() {
    await this.loadGeocodedCities();
    if (this.hasContent || !this.isForToday) return;
    await this.lookUp(usualPlace, (report) => report && this.fillAutomatically(report));
  }

  /** Fills in the weather, unless the user has switched that off or is editing a saved log. */
  private fillAutomatically(report: WeatherReport) {
    if (!GlobalStore.weatherSync || this.checkIn.isEdit) return;
    // The user may have written a note during the look-up. The entry then counts as theirs.
    const { hasManualEntry } = this;
    this.applyReport(report);
    if (!hasManualEntry) this.change(0, { byItself: true });
  }

  /** Returns the looked-up weather as a suggestion, as long as nothing is entered. */
  get suggestedEntry(): CheckInEntry<'weather'> | undefined {
    if (!this.report || this.hasContent || !this.isForToday) return undefined;
    const { city, reading } = this.report;
    const { temperature, barometric, humidity } = reading;
    return { ...this.weather, temperature, barometric, humidity, location: city };
  }

  /** True if the weather can't be looked up because no city is known. */
  get needsCity(): boolean {
    return this.isForToday && !this.hasContent && !this.report && !this.hasPlace;
  }

  /** True if the look-up failed although a city is known, for example offline. */
  get hasFailed(): boolean {
    return this.hasNoReport && this.isForToday && this.hasPlace;
  }

  private get hasPlace(): boolean {
    return Boolean(this.weather.location || usualCity().name || parsePlace(GlobalStore.country));
  }

  /** Called when the screen closes. Ignores running look-ups. */
  close() {
    this.lookUpNumber++;
  }

  // ---------------------------------------------------------------- user input

  /** Enters a value that was typed in the user's unit. The result of a running look-up is then ignored. */
  enterReading(field: ReadingField, text: string) {
    this.cancelLookUp();
    this.change(0, { [field]: toStoredReading(field, text, GlobalStore.readsCelsius()) });
  }

  /** Changes the time. When the user returns from another day to today, the weather is looked up again. */
  async setTime(time: Date) {
    const isBackToToday = !this.isForToday && dayText(time) === dayText();
    this.change(0, { start_date: timeText(time) });
    // A running look-up is for today, not for the chosen day.
    if (!this.isForToday) this.cancelLookUp();
    if (isBackToToday) await this.lookUpToday();
  }

  /**
   * Looks up the current weather. Fills it in if the user has chosen a city, or has switched on
   * automatic weather.
   */
  async lookUpToday() {
    const { location } = this.weather;
    const shouldFill = location !== '' || GlobalStore.weatherSync;
    await this.lookUp(
      () => (location && !sameName(location, usualCity().name) ? this.findPlace(location) : usualPlace()),
      (report) => report && shouldFill && this.applyReport(report),
    );
  }

  clear() {
    this.cancelLookUp();
    super.clear();
  }

  // ---------------------------------------------------------------- look-up

  acceptSuggestion() {
    if (this.report) this.applyReport(this.report);
  }

  /**
   * Chooses a city, and fills in its weather if the check-in is for today. From then on, the weather of
   * this city is filled in automatically.
   */
  async chooseCity({ name: shownName, englishName: name = shownName, englishCountry }: City) {
    this.cancelLookUp();
    void GlobalStore.updateEnableModule('weatherSync', true);
    if (!this.isForToday) return this.setCityWithoutWeather(name);
    const findCityPlace = async () => {
      const place = await this.findPlace(name, englishCountry);
      if (place) void GlobalStore.updateEnableModule('weather_loc', `${name},${englishCountry ?? ''}`);
      return place;
    };
    await this.lookUp(findCityPlace, (report) =>
      report ? this.applyReport(report) : this.setCityWithoutWeather(name),
    );
  }

  /**
   * Chooses a city by its typed name. If it isn't in the list, only the name is stored, and the
   * automatic weather is switched off.
   */
  async chooseCityByName(name: string) {
    const known = cityList().find((city) => hasCityName(city, name));
    if (known) return this.chooseCity(known);
    this.cancelLookUp();
    void GlobalStore.updateEnableModule('weatherSync', false);
    this.setCityWithoutWeather(name.trim());
  }

  /** Sets the city, and removes the looked-up weather of the previous one. */
  private setCityWithoutWeather(location: string) {
    this.change(0, { ...this.valuesByUser, location });
    this.lookedUpValues = null;
    runInAction(() => (this.report = null));
  }

  /** Returns the entry's values without those that were looked up. */
  private get valuesByUser(): Partial<CheckInEntry<'weather'>> {
    const { weather, lookedUpValues } = this;
    const isLookedUp = ({ id }: Factor) => lookedUpValues?.factors?.some((factor) => factor.id === id);
    const values = lookedUpFields.map((field) => [
      field,
      weather[field] === lookedUpValues?.[field] ? '' : weather[field],
    ]);
    return {
      ...Object.fromEntries(values),
      factors: weather.factors?.filter((factor) => !isLookedUp(factor)),
    };
  }

  private cancelLookUp() {
    this.lookUpNumber++;
    runInAction(() => {
      this.isLoading = false;
      this.hasNoReport = false;
    });
  }

  private async findPlace(name: string, country?: string): Promise<Place | undefined> {
    const place = await findCity(name, country);
    await this.loadGeocodedCities();
    return place;
  }

  private async loadGeocodedCities(): Promise<void> {
    const found = await foundCities();
    runInAction(() => (this.geocodedCities = found));
  }

  /**
   * Loads the weather of the place that `find` returns. Calls `onReport` unless another look-up has begun
   * meanwhile.
   */
  private async lookUp(
    find: () => Promise<Place | undefined>,
    onReport?: (report: WeatherReport | null) => unknown,
  ): Promise<void> {
    const lookUpNumber = ++this.lookUpNumber;
    runInAction(() => (this.isLoading = true));
    const report = await find()
      .then((place) => (place ? loadReport(place) : null))
      .catch(() => null);
    if (lookUpNumber !== this.lookUpNumber) return;
    runInAction(() => {
      this.isLoading = false;
      this.hasNoReport = !report;
      this.report = report;
    });
    onReport?.(report);
  }

  /** Enters the looked-up weather and its factors. Values that the user has chosen stay. */
  private applyReport({ city, reading, condition, moonPhase }: WeatherReport) {
    const { temperature, barometric, humidity } = reading;
    const groups = [
      this.findGroupFactors(weatherCategoryId, factorsOfCondition(condition)),
      this.findGroupFactors(moonCategoryId, factorsOfMoonPhase(moonPhase)),
    ];
    const { factors = [] } = this.valuesByUser;
    const isNew = ({ id }: Factor) => !factors.some((factor) => factor.id === id);
    const chosen = groups
      .flatMap((group) => group.chosen)
      .filter(isNew)
      .map((factor) => ({ ...factor, isActive: true }));
    this.lookedUpValues = { temperature, barometric, humidity, factors: chosen };
    this.change(0, {
      temperature,
      barometric,
      humidity,
      location: city,
      start_date: timeText(),
      factors: [...factors, ...chosen],
    });
    const changed = groups.flatMap((group) => group.changed);
    if (changed.length > 0)
      void offlineWrite({ request: changedFactorsWrite(changed, ['position', 'enable']) });
  }

  /**
   * Returns the factors with these ids as `chosen`, enabled and moved to the top of their group.
   * `changed` has all factors of the group that have to be saved because of that. Both are empty if the
   * user has switched off the group.
   */
  private findGroupFactors(
    groupId: Id,
    factorIds: readonly Id[],
  ): { chosen: CatalogueFactor[]; changed: CatalogueFactor[] } {
    const group = factorGroup(journal, groupId);
    return group.enable ? moveFactorsToTop(group, factorIds) : { chosen: [], changed: [] };
  }
}
