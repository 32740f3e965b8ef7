/*
 * Builds a demo account that is large in two ways: a long past, and a plan with up to thirty items
 * of each kind. `addFiveYears` first lays down the history and the cycle settings, then the full
 * plan, and finally one log a day that draws on the items of that plan. The random values depend
 * on fixed seeds, so a day's place in the series decides what is drawn for it.
 */
import { addDays, dayText } from '@/domain/basics/dates';
import { logKindOf } from '@/domain/logKinds';
import { createEmptyRequest, logFromRequest } from '@/domain/logs/logs';
import { doseUnit, doseUnitCode, parseDose } from '@/domain/basics/doses';
import type { LogEntry } from '@/domain/records/records';
import activities from '@/i18n/en/lists/activities';
import fluids from '@/i18n/en/lists/fluids';
import measurements from '@/i18n/en/lists/measurements';
import symptoms from '@/i18n/en/lists/symptoms';
import therapies from '@/i18n/en/lists/therapies';
import { parsePrintedUnits } from '@/i18n/lists/printedUnits';
import type { Account, Row } from '../account';
import { everydayFoods } from '../foods';
import { medications } from '../medications';
import { itemsOf } from '../views';
import { changeSettings } from '../writes/accountWrites';
import { addPlan, type PlanTemplate } from './carePlans';
import { SeededRandom } from './seededRandom';
import { addHistory } from './history';
import { addCycleSettings } from './records';

/**
 * Five years with one leap day: 5 × 365 + 1. The history, the start of the full plan and the
 * number of daily logs all use it, so they cover the same span.
 */
const days = 1826;
/** Returns the first thirty lines of a list. */
const firstThirtyLines = (text: string): string[] => text.trim().split('\n').slice(0, 30);
/** Returns the first name in a line of a list. Synonyms follow after it. */
const firstNameIn = (line: string): string => line.split(' | ')[0];

/** Returns a plan with thirty items of each kind, for testing long lists. */
const createFullPlan = (account: Account): PlanTemplate => ({
  name: 'Everything at once',
  desc: 'Thirty of each, to see what becomes of long lists',
  type: 9,
  medications: medications.slice(0, 30).map(({ name, kind, dose_q1 }) => {
    // A dose that cannot be parsed becomes one pill, so that the medication still gets an amount
    // and a unit.
    const { amount, unit } = parseDose(dose_q1) ?? { amount: 1, unit: doseUnitCode('pill(s)') };
    return {
      name,
      dose: amount,
      unit: doseUnit(unit) ?? '',
      form: 1,
      color: '#FFFFFF',
      isDrug: kind === 'drug',
      times: [],
    };
  }),
  symptoms: firstThirtyLines(symptoms).map((line) => [`🩺 ${line.replace(/^\d+ | \|.*/g, '')}`]),
  measurements: firstThirtyLines(measurements).map((line) => {
    // A line has the name first and its printed units second; the first of these units is taken.
    const [item, units] = line.split(' | ');
    return [item, parsePrintedUnits(units)[0].unit];
  }),
  builtIn: [],
  foods: everydayFoods(account)
    .slice(0, 30)
    .map(({ recipe_name, calories, Protein: protein, fat, Carbohydrate: carb }) => [
      `🍽️ ${recipe_name}`,
      [],
      { nutri_info: { calories, protein, fat, carb, fiber: '', weight: 2, micros: '' } },
    ]),
  drinks: firstThirtyLines(fluids).map((line) => [firstNameIn(line), [], { dose_q1: '250', dose_u1: 'ml' }]),
  activities: firstThirtyLines(activities).map((line) => [firstNameIn(line)]),
  therapies: firstThirtyLines(therapies).map((line) => [firstNameIn(line)]),
  trackers: {},
});

/** The lowest and the highest value of measurements. Those that are missing are rated from 1 to 10. */
const usualValues: Record<string, readonly [number, number]> = {
  'Blood pressure': [110, 140],
  Weight: [68, 71],
  'Blood Glucose': [80, 130],
  'Heart Rate': [58, 92],
  'Resting Heart Rate': [54, 66],
  'Heart Rate Variability': [35, 75],
  'Body Temperature': [36, 38],
  'Body Temperature (Fahrenheit)': [97, 100],
  'Basal Body Temperature': [36, 37],
  'Oxygen Saturation': [94, 99],
  'Oxygen Flow Rate': [1, 4],
  'Respiratory Rate': [12, 18],
  'Respiratory Rate During Sleep': [11, 16],
  'Peak expiratory flow rate (PEFR)': [380, 480],
  'Spirometer Volume': [2800, 3600],
  'Calories Consumed': [1600, 2400],
  'Calories Burned': [200, 700],
  'Basal Metabolic Rate (BMR)': [1480, 1540],
  Height: [170, 171],
  'Waist Circumference': [78, 82],
  'Hip Circumference': [96, 99],
  'Body Fat': [22, 26],
  'Muscle Mass': [48, 51],
};

/** How many entries each day has of a kind, and their random values. */
const entriesPerDay = {
  medication: { count: 6, value: () => ({}) },
  symptom: { count: 4, value: (random: SeededRandom) => ({ scale: random.integer(1, 10) }) },
  measurement: {
    count: 3,
    // Names have to match the keys of `usualValues` exactly. "Weight" gives 68 to 71, while a name
    // without an entry gives 1 to 10.
    value: (random: SeededRandom, { name }: Row) => ({
      value: random.integer(...(usualValues[name] ?? [1, 10])),
    }),
  },
  nutrition: { count: 2, value: () => ({}) },
  fluid: { count: 2, value: () => ({}) },
  activity: { count: 1, value: (random: SeededRandom) => ({ calories: random.integer(50, 400) }) },
  therapy: { count: 1, value: () => ({}) },
} as const;
type LoggedKind = keyof typeof entriesPerDay;

/** Adds one log for each day of the five years, with random entries of the plan's items. */
function addDailyLogs(account: Account, planId: number, today: string): void {
  // The order of the kinds is also the order of the random draws: moving a kind or changing a
  // count gives other entries for the same seed.
  const kinds = Object.keys(entriesPerDay) as LoggedKind[];
  const items = new Map(kinds.map((kind) => [kind, itemsOf(account, planId, kind)]));
  const logs = Array.from({ length: days }, (_, place): LogEntry => {
    const random = new SeededRandom(place + 1);
    // Place 0 is 1826 days ago and place 1825 is yesterday, so today gets no log here.
    const time = `${addDays(today, place - days)} 20:30:00`;
    const log = logFromRequest(createEmptyRequest({ stackId: planId, id: place + 1, time }));
    // Picks 19 items a day, before any value is drawn. Each pick is independent, so an item may
    // come up twice in one day. Every kind needs at least one item in the plan to pick from.
    const picked = kinds.flatMap((kind) =>
      Array.from({ length: entriesPerDay[kind].count }, () => ({
        kind,
        item: random.pick(items.get(kind)!),
      })),
    );
    // Each step adds one entry to the log that the step before returned. The starting log gets a
    // new id of the account in place of the one from the request.
    return picked.reduce(
      (log, { kind, item }) => {
        const { add, empty, fromItem } = logKindOf(kind);
        // Later spreads win: the item's own fields replace the empty ones, and the random values
        // replace both.
        return add(log, {
          ...empty(time),
          ...fromItem?.(item),
          ...entriesPerDay[kind].value(random, item),
        } as never);
      },
      { ...log, log_id: account.newId() },
    );
  });
  account.addRows(
    'logs',
    logs.map((log) => [log.log_id, log]),
  );
}

/** Fills an account with five years of logs, and with long lists of everything. */
export function addFiveYears(account: Account, today: Date): void {
  // The order matters: the cycle settings need the plans of the history, and the daily logs need
  // the items that `addPlan` has stored. The full plan starts on the day of the first log and runs
  // for a year beyond today.
  const currentDay = dayText(today);
  const plans = addHistory(account, { days, seed: 5, today });
  addCycleSettings(account, plans, currentDay);
  const planId = addPlan(
    account,
    createFullPlan(account),
    addDays(currentDay, -days),
    addDays(currentDay, 365),
  );
  addDailyLogs(account, planId, currentDay);
  account.data.daysAtOnce = 60;
  // The default is a plan from the history, not the one with the long lists.
  changeSettings(account, { user_default_plan: plans.digestion });
}
