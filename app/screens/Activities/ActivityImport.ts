import { makeAutoObservable, runInAction } from 'mobx';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import { addDays, dayText, timeText, dayBounds } from '@/domain/basics/dates';
import { healthKindNames, healthKinds } from '@/domain/catalogues/healthKinds';
import { parseWorkoutChoices, type WorkoutChoice } from '@/domain/catalogues/workoutChoices';
import { hasSameMeaning } from '@/domain/catalogues/displayName';
import { parseAmount } from '@/domain/basics/doses';
import { formatReading } from '@/domain/logKinds/importedEntries';
import { isSameExercise, type RecordedExercise } from '@/domain/logKinds/sameExercise';
import { getTimeFields } from '@/domain/logs/itemEntries';
import { sameName } from '@/domain/basics/same';
import type { AmountKind, HealthKind, HealthReadings } from '@/platform/health.types';
import type { Connected } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { logsOf } from '@/store/logsOf';
import type { ActivityOrTherapy } from './activityOrTherapy';
import type { ActivityOrTherapyStep } from './ActivityOrTherapyStep';

interface ImportSource {
  trackerKind: ActivityOrTherapy;
  /** The English name of the item that gets the total. */
  name: string;
  kind: AmountKind;
  /**
   * The unit in which the day's total is logged. If missing, the check-in doesn't fill in a total, and
   * the readings are only logged automatically.
   */
  unit?: string;
}

const importSources: readonly ImportSource[] = healthKindNames.flatMap((kind) => {
  const { log } = healthKinds[kind];
  return log.kind === 'activity' || log.kind === 'therapy'
    ? [{ trackerKind: log.kind, name: log.name, unit: log.unit, kind: kind as AmountKind }]
    : [];
});

type ImportedFields = Partial<CheckInEntry<'activity'>>;
type Workout = HealthReadings['workouts'];

const getWorkoutChoices = (): WorkoutChoice[] => parseWorkoutChoices(GlobalStore.toggle.workoutArray);

/** Returns the names of the workouts of the last month. */
async function readRecentWorkoutNames(): Promise<string[]> {
  const [from] = dayBounds(addDays(dayText(), -31));
  const found = (await GlobalStore.readHealth('workouts', from, new Date())) ?? [];
  return [...new Set(found.map(({ name }) => name))];
}

/**
 * Fills a new check-in of today with values from the phone's health data or a fitness band. Values that
 * the user has typed stay.
 */
export class ActivityImport {
  isImporting = false;
  /** The imported values, by the key of their row. */
  private readonly importedFields = new Map<string, ImportedFields>();
  private currentRead = 0;

  constructor(private readonly step: ActivityOrTherapyStep<any>) {
    makeAutoObservable<this, 'step' | 'importedFields' | 'currentRead'>(this, {
      step: false,
      importedFields: false,
      currentRead: false,
    });
  }

  /** Ignores the results of a running import, and forgets which values were imported. */
  cancel() {
    this.currentRead++;
    this.importedFields.clear();
  }

  private get canImport(): boolean {
    return this.step.canReadHealth && !this.step.checkIn.isEdit && this.step.now.slice(0, 10) === dayText();
  }

  // ---------------------------------------------------------------- reading

  /** Fills in today's totals, such as steps, and today's workouts. Does nothing for therapies. */
  async importToday(): Promise<void> {
    if (this.step.step.kind !== 'activity' || !this.canImport) return;
    const readNumber = ++this.currentRead;
    runInAction(() => (this.isImporting = true));
    await Promise.all([
      ...importSources.map((source) => this.importTotal(source, readNumber)),
      this.importWorkouts(readNumber),
    ]);
    if (readNumber === this.currentRead) runInAction(() => (this.isImporting = false));
  }

  private async importTotal({ kind, name, unit }: ImportSource, readNumber: number) {
    if (!unit || !this.findLine(name)) return;
    const found = await GlobalStore.readHealth(kind, ...dayBounds(dayText()));
    const total = (found ?? []).reduce((sum, { value }) => sum + value, 0);
    // Leave out what was already logged today.
    const quantity = Math.round(total) - this.sumLoggedToday(name, unit);
    if (readNumber === this.currentRead && quantity > 0)
      this.fillIn(name, { quantity, distance_unit: unit, logged_as: formatReading({ quantity }) });
  }

  private async importWorkouts(readNumber: number) {
    if (!GlobalStore.healthSource('workouts')) return;
    const found = (await GlobalStore.readHealth('workouts', ...dayBounds(dayText()))) ?? [];
    if (readNumber !== this.currentRead) return;
    const disabledChoices = getWorkoutChoices().filter(({ toggle }) => !toggle);
    for (const workout of found) {
      const isDisabled = disabledChoices.some(({ name }) => sameName(name, workout.name));
      if (!isDisabled && !this.isLogged(workout, found)) this.fillIn(workout.name, toEntryFields(workout));
    }
  }

  private findLine(englishName: string): ItemLine | undefined {
    const { step } = this;
    return step.lines.find(({ name }) => hasSameMeaning(name, englishName));
  }

  /**
   * Today's activities in all plans, because readings may have been logged automatically in another
   * plan.
   */
  private get loggedActivities() {
    return logsOf(this.step.planId)
      .entriesOn(dayText())
      .flatMap(({ exercise_data }) => exercise_data ?? []);
  }

  private sumLoggedToday(name: string, unit: string): number {
    return this.loggedActivities
      .filter(({ exercise, distance_unit }) => distance_unit === unit && hasSameMeaning(exercise, name))
      .reduce((sum, { quantity }) => sum + parseAmount(quantity), 0);
  }

  /**
   * True if a log has the workout. An exercise that was only ticked stands for the last workout of its name,
   * so all workouts of the day are compared.
   */
  private isLogged(workout: Workout, workoutsOfDay: readonly Workout[]): boolean {
    const sameNamed = workoutsOfDay
      .filter(({ name }) => hasSameMeaning(name, workout.name))
      .map(toRecordedExercise);
    return this.loggedActivities.some(
      (entry) =>
        hasSameMeaning(entry.exercise, workout.name) &&
        isSameExercise(entry, toRecordedExercise(workout), sameNamed),
    );
  }

  /**
   * Ticks the item with the imported values, unless the user has changed its distance since the last
   * import.
   */
  private fillIn(englishName: string, values: ImportedFields) {
    const { step } = this;
    const line = this.findLine(englishName);
    // If the user has unticked an imported item, it stays unticked.
    if (!line || !this.canImport || (line.place < 0 && this.importedFields.has(line.key))) return;
    const entry = line.place < 0 ? undefined : step.entries[line.place];
    const isUnchanged = entry?.quantity === this.importedFields.get(line.key)?.quantity;
    if (entry && entry.quantity != null && !isUnchanged) return;
    const keptCalories = entry?.calories ? { calories: entry.calories } : {};
    const isUserEntry = entry && !entry.byItself && !step.isUntouched;
    const { openKey } = step;
    this.importedFields.set(line.key, values);
    step.tick(line, { ...values, ...keptCalories, byItself: isUserEntry ? undefined : true });
    runInAction(() => (step.openKey = openKey));
  }

  // ---------------------------------------------------------------- switching a kind on and off

  /**
   * Returns the kind of health data that can fill in the item. Null if there is none, or if the check-in
   * isn't a new one of today.
   */
  healthKindOf({ name }: ItemLine): HealthKind | null {
    if (!this.canImport) return null;
    const { kind: trackerKind } = this.step.step;
    const source = importSources.find(
      (candidate) => candidate.trackerKind === trackerKind && hasSameMeaning(name, candidate.name),
    );
    if (source) return GlobalStore.canReadHealth(source.kind) ? source.kind : null;
    const choices = getWorkoutChoices();
    // Until workouts were read, any activity may be one.
    const isWorkout = choices.length === 0 || choices.some((choice) => hasSameMeaning(name, choice.name));
    return trackerKind === 'activity' && isWorkout && GlobalStore.canReadHealth('workouts')
      ? 'workouts'
      : null;
  }

  isImportOn(line: ItemLine): boolean {
    const kind = this.healthKindOf(line);
    if (!kind || !GlobalStore.healthSource(kind)) return false;
    return kind !== 'workouts' || this.workoutChoiceOf(line)?.toggle !== false;
  }

  private workoutChoiceOf({ name }: ItemLine): WorkoutChoice | undefined {
    return getWorkoutChoices().find((choice) => hasSameMeaning(name, choice.name));
  }

  /**
   * Switches the import for an item on or off. Switching it on asks for access and imports the values;
   * switching it off removes them.
   */
  async toggle(line: ItemLine): Promise<Connected | 'off'> {
    const kind = this.healthKindOf(line)!;
    if (this.isImportOn(line)) {
      if (kind === 'workouts') await this.saveWorkoutChoice(line, false);
      else GlobalStore.disconnectHealth(kind);
      this.removeImportedValues(line);
      return 'off';
    }
    const result = await GlobalStore.connectHealth([kind]);
    if (result !== 'on') return result;
    if (kind === 'workouts') await this.saveWorkoutChoice(line, true);
    this.importedFields.delete(line.key);
    await this.importToday();
    return result;
  }

  /** Saves whether workouts with the row's name are imported. The other workouts keep their setting. */
  private async saveWorkoutChoice(line: ItemLine, toggle: boolean) {
    const savedChoices = getWorkoutChoices();
    const allChoices =
      savedChoices.length > 0
        ? savedChoices
        : (await readRecentWorkoutNames()).map((name) => ({ name, toggle: true }));
    const isOfLine = ({ name }: WorkoutChoice) => hasSameMeaning(line.name, name);
    const choices = allChoices.some(isOfLine) ? allChoices : [...allChoices, { name: line.name, toggle }];
    const healthWorkout = JSON.stringify(
      choices.map((choice) => (isOfLine(choice) ? { ...choice, toggle } : choice)),
    );
    GlobalStore.changeSettings({ healthWorkout });
  }

  /** Removes the imported values, unless the user has changed the distance. */
  private removeImportedValues(line: ItemLine) {
    const imported = this.importedFields.get(line.key);
    const entry = line.place < 0 ? undefined : this.step.entries[line.place];
    if (!imported || !entry || entry.quantity !== imported.quantity) return;
    if (entry.byItself) this.step.remove(line.place);
    else {
      const calories = entry.calories === imported.calories ? '' : entry.calories;
      this.step.change(line.place, { quantity: null, calories });
    }
    this.importedFields.delete(line.key);
  }
}

const distanceFields = ({ distance }: Workout) =>
  distance > 0 && { quantity: Math.round(distance), distance_unit: 'm' };

const toRecordedExercise = (workout: Workout): RecordedExercise => ({
  start: timeText(workout.from),
  end: timeText(workout.to),
  ...distanceFields(workout),
});

const toEntryFields = (workout: Workout): ImportedFields => ({
  ...getTimeFields('activity', timeText(workout.from), timeText(workout.to)),
  ...distanceFields(workout),
  ...(workout.calories > 0 && { calories: String(Math.round(workout.calories)) }),
});
