import { addDays, dayText } from '@/domain/basics/dates';
import { logKindOf } from '@/domain/logKinds';
import { createEmptyRequest, logFromRequest } from '@/domain/logs/logs';
import { doseUnit, doseUnitCode, readDose } from '@/domain/basics/doses';
import type { LogEntry } from '@/domain/records/records';
import activities from '@/i18n/en/lists/activities';
import fluids from '@/i18n/en/lists/fluids';
import measurements from '@/i18n/en/lists/measurements';
import symptoms from '@/i18n/en/lists/symptoms';
import therapies from '@/i18n/en/lists/therapies';
import type { Account } from '../account';
import { everydayFoods } from '../foods';
import { medications } from '../medications';
import { itemsOf } from '../views';
import { changeSettings } from '../writes/accountWrites';
import { addPlan, type Plan } from './carePlans';
import { Chance } from './chance';
import { addHistory } from './history';
import { addCycleSettings } from './records';

const days = 1826;
const linesOf = (text: string): string[] => text.trim().split('\n').slice(0, 30);
/** Behind it stands what people call it as well. */
const nameIn = (line: string): string => line.split(' | ')[0];

/** Thirty items of each kind. */
const fullPlan = (account: Account): Plan => ({
  name: 'Everything at once',
  desc: 'Thirty of each, to see what becomes of long lists',
  type: 9,
  medications: medications.slice(0, 30).map(({ name, kind, dose_q1 }) => {
    const { amount, unit } = readDose(dose_q1) ?? { amount: 1, unit: doseUnitCode('pill(s)') };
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
  symptoms: linesOf(symptoms).map((line) => [`🩺 ${line.replace(/^\d+ | \|.*/g, '')}`]),
  measurements: linesOf(measurements).map((line) => {
    const [item, unit = ''] = line.split(' | ');
    return [item, unit];
  }),
  builtIn: [],
  foods: everydayFoods(account)
    .slice(0, 30)
    .map(({ recipe_name, calories, Protein: protein, fat, Carbohydrate: carb }) => [
      `🍽️ ${recipe_name}`,
      [],
      { nutri_info: { calories, protein, fat, carb, fiber: '', weight: 2, micros: '' } },
    ]),
  drinks: linesOf(fluids).map((line) => [nameIn(line), [], { dose_q1: '250', dose_u1: 'ml' }]),
  activities: linesOf(activities).map((line) => [nameIn(line)]),
  therapies: linesOf(therapies).map((line) => [nameIn(line)]),
  trackers: {},
});

/** How many of the thirty a day has, and what was rated or measured of them. */
const logged = {
  medication: { count: 6, value: () => ({}) },
  symptom: { count: 4, value: (chance: Chance) => ({ scale: chance.whole(1, 10) }) },
  measurement: { count: 3, value: (chance: Chance) => ({ value: chance.whole(10, 90) }) },
  nutrition: { count: 2, value: () => ({}) },
  fluid: { count: 2, value: () => ({}) },
  activity: { count: 1, value: (chance: Chance) => ({ calories: chance.whole(50, 400) }) },
  therapy: { count: 1, value: () => ({}) },
} as const;
type Logged = keyof typeof logged;

function addLogs(account: Account, planId: number, last: string): void {
  const kinds = Object.keys(logged) as Logged[];
  const items = new Map(kinds.map((kind) => [kind, itemsOf(account, planId, kind)]));
  const logs = Array.from({ length: days }, (_, back): LogEntry => {
    const chance = new Chance(back + 1);
    const time = `${addDays(last, back - days)} 20:30:00`;
    const log = logFromRequest(createEmptyRequest({ stackId: planId, id: back + 1, time }));
    const ofDay = kinds.flatMap((kind) =>
      Array.from({ length: logged[kind].count }, () => ({ kind, item: chance.pick(items.get(kind)!) })),
    );
    return ofDay.reduce(
      (held, { kind, item }) => {
        const { add, empty, ofItem } = logKindOf(kind);
        return add(held, { ...empty(time), ...ofItem?.(item), ...logged[kind].value(chance) } as never);
      },
      { ...log, log_id: account.newId() },
    );
  });
  account.fill(
    'logs',
    logs.map((log) => [log.log_id, log]),
  );
}

/** Somebody who has kept the journal for five years, with long lists of everything. */
export function fillYears(account: Account, today: Date): void {
  const last = dayText(today);
  const plans = addHistory(account, { days, seed: 5, today });
  addCycleSettings(account, plans, last);
  const planId = addPlan(account, fullPlan(account), addDays(last, -days), addDays(last, 365));
  addLogs(account, planId, last);
  account.data.daysAtOnce = 60;
  changeSettings(account, { user_default_plan: plans.digestion });
}
