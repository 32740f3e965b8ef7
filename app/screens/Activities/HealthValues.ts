/*
 * Fills a new check-in of today with totals and workouts from health readings, and switches that
 * import on or off per item. `read` starts the totals and the workouts side by side; what they
 * find is compared with today's log and then goes through `fill`, which ticks the item in the
 * step. `filled` remembers by line key what was put in, so that later readings and `toggle` can
 * tell it from typed values. `turn` numbers the readings: one that was overtaken or cancelled
 * finds another number after its wait and writes nothing.
 */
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
import type { MoveKind } from './kinds';
import type { MoveStep } from './MoveStep';

interface Source {
  of: MoveKind;
  /** The item's English name. */
  name: string;
  kind: AmountKind;
  /** What its total of the day is logged in. Without one it only goes into the journal by itself. */
  unit?: string;
}

/**
 * Keeps the kinds that are logged as an activity or a therapy; the empty array drops the others.
 */
const sources: readonly Source[] = healthKindNames.flatMap((kind) => {
  const { log } = healthKinds[kind];
  return log.kind === 'activity' || log.kind === 'therapy'
    ? [{ of: log.kind, name: log.name, unit: log.unit, kind: kind as AmountKind }]
    : [];
});

type Filled = Partial<CheckInEntry<'activity'>>;
type Workout = HealthReadings['workouts'];

const choicesNow = (): WorkoutChoice[] => parseWorkoutChoices(GlobalStore.toggle.workoutArray);

/** The kinds of the last month. */
async function workoutsDone(): Promise<string[]> {
  // Takes the first bound of the day 31 days back, so the range begins with a whole day and ends
  // now.
  const [from] = dayBounds(addDays(dayText(), -31));
  const found = (await GlobalStore.readHealth('workouts', from, new Date())) ?? [];
  return [...new Set(found.map(({ name }) => name))];
}

/** Today's values from the person's phone or band, for a new check-in of today. What was typed stays. */
export class HealthValues {
  isReading = false;
  /** What each item was given, by its line. */
  private readonly filled = new Map<string, Filled>();
  private turn = 0;

  constructor(private readonly step: MoveStep<any>) {
    // `filled` and `turn` are bookkeeping that no view draws, so they stay plain and may change
    // outside an action.
    makeAutoObservable<this, 'step' | 'filled' | 'turn'>(this, { step: false, filled: false, turn: false });
  }

  /** A reading under way fills nothing any more. */
  cancel() {
    this.turn++;
    this.filled.clear();
  }

  /**
   * An edited check-in, or one whose `now` has another date than today, gets no readings and
   * offers no switch.
   */
  private get isWanted(): boolean {
    return this.step.canReadHealth && !this.step.checkIn.isEdit && this.step.now.slice(0, 10) === dayText();
  }

  // ---------------------------------------------------------------- reading

  async read(): Promise<void> {
    // Therapies get no values here. Their sources still serve `kindOf`, which finds the switch for
    // them.
    if (this.step.step.kind !== 'activity' || !this.isWanted) return;
    const turn = ++this.turn;
    runInAction(() => (this.isReading = true));
    await Promise.all([...sources.map((source) => this.readTotal(source, turn)), this.readWorkouts(turn)]);
    // A reading that was overtaken must not clear the flag while the newer one still runs.
    if (turn === this.turn) runInAction(() => (this.isReading = false));
  }

  /**
   * Fills in what is left of the day's total. Readings of 1200.4 and 800.3 make 2001 after
   * rounding; with 1500 already logged in the same unit, 501 is filled in. If nothing is left, the
   * item stays as it is. Without a unit or a matching line, nothing is read.
   */
  private async readTotal({ kind, name, unit }: Source, turn: number) {
    if (!unit || !this.lineCalled(name)) return;
    const found = await GlobalStore.readHealth(kind, ...dayBounds(dayText()));
    const total = (found ?? []).reduce((sum, { value }) => sum + value, 0);
    // What was logged of it today is not logged again.
    const quantity = Math.round(total) - this.loggedToday(name, unit);
    if (turn === this.turn && quantity > 0)
      this.fill(name, { quantity, distance_unit: unit, logged_as: formatReading({ quantity }) });
  }

  private async readWorkouts(turn: number) {
    if (!GlobalStore.healthSource('workouts')) return;
    const found = (await GlobalStore.readHealth('workouts', ...dayBounds(dayText()))) ?? [];
    if (turn !== this.turn) return;
    // Collects the workouts that were explicitly switched off. One that is not among the choices
    // still comes in.
    const off = choicesNow().filter(({ toggle }) => !toggle);
    for (const workout of found) {
      const isOff = off.some(({ name }) => sameName(name, workout.name));
      if (!isOff && !this.isLogged(workout, found)) this.fill(workout.name, valuesOf(workout));
    }
  }

  private lineCalled(english: string): ItemLine | undefined {
    const { step } = this;
    return step.lines.find(({ name }) => hasSameMeaning(name, english));
  }

  /** In all of the person's plans: what came in by itself may stand in another one. */
  private get loggedActivities() {
    return logsOf(this.step.planId)
      .entriesOn(dayText())
      .flatMap(({ exercise_data }) => exercise_data ?? []);
  }

  /**
   * Counts just the entries in the same unit, as amounts are not converted: a walk logged in
   * another unit doesn't lower the total.
   */
  private loggedToday(name: string, unit: string): number {
    return this.loggedActivities
      .filter(({ exercise, distance_unit }) => distance_unit === unit && hasSameMeaning(exercise, name))
      .reduce((sum, { quantity }) => sum + parseAmount(quantity), 0);
  }

  private isLogged(workout: Workout, found: readonly Workout[]): boolean {
    // Every workout of the same name that was read today, this one included, in the form that
    // `isSameExercise` compares.
    const alike = found.filter(({ name }) => hasSameMeaning(name, workout.name)).map(toldAs);
    return this.loggedActivities.some(
      (one) => hasSameMeaning(one.exercise, workout.name) && isSameExercise(one, toldAs(workout), alike),
    );
  }

  /** Only what nobody has touched meanwhile. */
  private fill(english: string, values: Filled) {
    const { step } = this;
    const line = this.lineCalled(english);
    // Not where the person has taken it out.
    if (!line || !this.isWanted || (line.place < 0 && this.filled.has(line.key))) return;
    // A negative place means that the line has no entry yet.
    const entry = line.place < 0 ? undefined : step.entries[line.place];
    // The amount is still the one from the last reading, so a newer one may replace it. If 501 was
    // filled in and the entry now says 600, the person changed it and it stays.
    const isOwn = entry?.quantity === this.filled.get(line.key)?.quantity;
    if (entry && entry.quantity != null && !isOwn) return;
    // Calories that the entry already has are spread last below, so they win over those of the
    // workout.
    const own = entry?.calories ? { calories: entry.calories } : {};
    // An entry that the person made is not marked as `byItself`; `takeBack` then clears its values
    // instead of removing it.
    const isOfPerson = entry && !entry.byItself && !step.isUntouched;
    // Kept and put back after `tick`, so that a reading in the background doesn't change which
    // card is open.
    const { openKey } = step;
    this.filled.set(line.key, values);
    step.tick(line, { ...values, ...own, byItself: isOfPerson ? undefined : true });
    runInAction(() => (step.openKey = openKey));
  }

  // ---------------------------------------------------------------- switching a kind on and off

  /** The kind of reading that this item gets, if there is one. */
  kindOf({ name }: ItemLine): HealthKind | null {
    if (!this.isWanted) return null;
    const { kind: of } = this.step.step;
    // A source of its own goes before the workouts, which are considered only when no source has
    // the item's name.
    const source = sources.find((one) => one.of === of && hasSameMeaning(name, one.name));
    if (source) return GlobalStore.canReadHealth(source.kind) ? source.kind : null;
    const choices = choicesNow();
    // Which workouts there are is known once some were read.
    const isWorkout = choices.length === 0 || choices.some((one) => hasSameMeaning(name, one.name));
    return of === 'activity' && isWorkout && GlobalStore.canReadHealth('workouts') ? 'workouts' : null;
  }

  isOn(line: ItemLine): boolean {
    const kind = this.kindOf(line);
    if (!kind || !GlobalStore.healthSource(kind)) return false;
    // A workout without a stored choice counts as on; only an explicit `false` switches it off.
    return kind !== 'workouts' || this.choiceOf(line)?.toggle !== false;
  }

  private choiceOf({ name }: ItemLine): WorkoutChoice | undefined {
    return choicesNow().find((one) => hasSameMeaning(name, one.name));
  }

  /** Asks for access and reads, or stops and takes back what was filled in. */
  async toggle(line: ItemLine): Promise<Connected | 'off'> {
    // Must be called only for a line that has a kind. The switches keep to this, as they draw
    // nothing when `kindOf` gives null.
    const kind = this.kindOf(line)!;
    if (this.isOn(line)) {
      if (kind === 'workouts') await this.chooseWorkout(line, false);
      else GlobalStore.disconnectHealth(kind);
      this.takeBack(line);
      return 'off';
    }
    const answer = await GlobalStore.connectHealth([kind]);
    if (answer !== 'on') return answer;
    if (kind === 'workouts') await this.chooseWorkout(line, true);
    // Without this, `fill` would take an item that has no entry but was filled before for one that
    // the person took out, and skip it.
    this.filled.delete(line.key);
    await this.read();
    return answer;
  }

  /** This one on or off; the others as they were. */
  private async chooseWorkout(line: ItemLine, toggle: boolean) {
    const known = choicesNow();
    // With no choices stored yet, the list starts with last month's workouts, all on. Had it just
    // this one, `kindOf` would no longer offer the switch for the others. After a month of running
    // and yoga, switching yoga off stores running as on and yoga as off.
    const before = known.length > 0 ? known : (await workoutsDone()).map((name) => ({ name, toggle: true }));
    const isIt = ({ name }: WorkoutChoice) => hasSameMeaning(line.name, name);
    const choices = before.some(isIt) ? before : [...before, { name: line.name, toggle }];
    const healthWorkout = JSON.stringify(choices.map((one) => (isIt(one) ? { ...one, toggle } : one)));
    GlobalStore.changeSettings({ healthWorkout });
  }

  /**
   * Undoes `fill`, provided the quantity is still the one that was filled in. An entry that came
   * in by itself goes as a whole; one of the person's loses the filled values and keeps the rest,
   * including calories that were changed since.
   */
  private takeBack(line: ItemLine) {
    const filled = this.filled.get(line.key);
    const entry = line.place < 0 ? undefined : this.step.entries[line.place];
    if (!filled || !entry || entry.quantity !== filled.quantity) return;
    if (entry.byItself) this.step.remove(line.place);
    else {
      const calories = entry.calories === filled.calories ? '' : entry.calories;
      this.step.change(line.place, { quantity: null, calories });
    }
    this.filled.delete(line.key);
  }
}

/**
 * Without a distance this is `false`, which adds no fields when spread. 5230.6 becomes a quantity
 * of 5231 in 'm'.
 */
const wayOf = ({ distance }: Workout) =>
  distance > 0 && { quantity: Math.round(distance), distance_unit: 'm' };

const toldAs = (workout: Workout): RecordedExercise => ({
  start: timeText(workout.from),
  end: timeText(workout.to),
  ...wayOf(workout),
});

/**
 * The values for an entry of this workout. Calories are rounded and turned into text, so 312.4
 * becomes '312'; zero leaves the field out.
 */
const valuesOf = (workout: Workout): Filled => ({
  ...getTimeFields('activity', timeText(workout.from), timeText(workout.to)),
  ...wayOf(workout),
  ...(workout.calories > 0 && { calories: String(Math.round(workout.calories)) }),
});
