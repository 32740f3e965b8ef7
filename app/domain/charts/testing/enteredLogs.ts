import { parseTime, timeText } from '@/domain/basics/dates';
import { toStoredValue } from '@/domain/catalogues/measurementValues';
import type { RecordedCycle } from '@/domain/logs/cycles';
import { logKindNames, logKindOf, type LogKindName } from '@/domain/logKinds';
import { createEmptyRequest, logFromRequest, requestFromLog } from '@/domain/logs/logs';
import { itemKey } from '@/domain/logs/logIndex';
import type { LogEntry, MedicationReminder } from '@/domain/records/records';
import { addedLater, type Line } from './plainCount';
import type { ChartLogs } from '../types';

const vitalNames: Record<string, string> = {
  energy: 'backend_energy',
  focus: 'backend_attention',
  pain: 'backend_pain',
  memory: 'backend_memory',
  weight: 'backend_weight',
  pressure: 'backend_bp',
  eaten: 'backend_calories_consumed',
  burned: 'backend_calories_burned',
};

/** Logs store missing values as 0. */
const measuredValue = (amount?: number) => (amount === undefined ? '0' : toStoredValue(String(amount)));

/** The categories of factors that belong to another entry. */
const factorCategories: Record<string, number> = {
  'of a mood': 100,
  'of a low mood': 101,
  'of a movement': 24,
};

/** Returns the ids by which a dose names its reminder: the position among the due doses. */
function reminderFieldsOf(due: Line, lines: readonly Line[]) {
  const id = lines.filter(({ kind }) => kind === 'due').indexOf(due) + 1;
  return { item_id: id, reminder_id: id, reminder_time: `${due.day} ${due.time}:00` };
}

/** Creates the entry fields for a line. */
const createEntry: Record<string, (line: Line, time: string, lines: readonly Line[]) => object> = {
  medication: ({ name, dueLine }, _, lines) => ({ name, ...(dueLine && reminderFieldsOf(dueLine, lines)) }),
  symptom: ({ name, amount }) => ({ name, scale: amount }),
  measurement: ({ name, amount, unit }) => ({ name, value: measuredValue(amount), unit }),
  // Built-in measurements are in the same list as the others.
  vital: ({ name, amount, unit, numbers }) => ({
    name: vitalNames[name],
    value: numbers ? { top: amount, bottom: numbers.lower } : measuredValue(amount),
    unit,
  }),
  nutrition: ({ name, numbers }) => ({
    food: name,
    fat: `${numbers!.fat}`,
    carbohydrate: `${numbers!.carbs}`,
    protein: `${numbers!.protein}`,
    fiber: `${numbers!.fiber}`,
  }),
  activity: ({ name, amount, unit }) => ({ exercise: name, quantity: amount, distance_unit: unit }),
  therapy: ({ name }) => ({ therapy: name }),
  factor: ({ name, unit }) => ({ name, category_id: factorCategories[unit ?? ''] ?? 18 }),
  fluid: ({ name, amount, unit }) => ({ name, dose_quant: amount, dose_unit: unit }),
  sleep: ({ amount, unit, numbers }, time) => ({
    value: amount,
    start_time: timeText(new Date(parseTime(time).getTime() - amount! * 60_000)),
    end_time: time,
    sleep_type: ['asleep', 'in bed', 'deep', 'core', 'rem'].indexOf(unit!),
    feeling: numbers?.feeling ?? null,
  }),
  stool: ({ amount, numbers }, time) => ({
    s_type: amount,
    urine_quant: String(numbers?.urine ?? ''),
    quant: numbers?.size ?? 1,
    color: numbers?.color ?? 1,
    end_time: timeText(new Date(parseTime(time).getTime() + (numbers?.minutes ?? 0) * 60_000)),
  }),
  weather: ({ amount, numbers }) => ({
    temperature: amount!.toFixed(1),
    barometric: numbers?.pressure ?? '',
    humidity: numbers?.humidity ?? '',
  }),
  mood: ({ name, amount }) => ({ value: amount, moodNotes: name }),
};

/** Creates the logs for the lines, as the phone stores them before the service answers. */
export function createLogs(lines: readonly Line[]): ChartLogs {
  const logs = new Map<string, LogEntry>();
  for (const [place, line] of lines.entries()) {
    if (!(line.kind in createEntry)) continue;
    const time = `${line.day} ${line.time}:00`;
    const kind = logKindOf((line.kind === 'vital' ? 'measurement' : line.kind) as LogKindName);
    // Some kinds need a log for each entry.
    const key = `${line.day} ${kind.needsOwnLog || kind.step?.hasOneEntry ? `alone ${place}` : line.save}`;
    const log =
      logs.get(key) ??
      logFromRequest(createEmptyRequest({ stackId: 1, id: 1_900_000_000 + logs.size, time }));
    const added = kind.add(log, { ...kind.empty(time), ...createEntry[line.kind](line, time, lines) });
    // A mood's factors are in the log of the mood.
    const factorOfMood =
      line.kind === 'mood' && line.unit ? { name: line.unit, category_id: 100 } : undefined;
    logs.set(key, factorOfMood ? logKindOf('factor').add(added, factorOfMood) : added);
  }
  const saved = [...logs.values()].map((log) => logFromRequest(requestFromLog(log)));
  const items = saved.flatMap((log) =>
    logKindNames.flatMap((kind) =>
      logKindOf(kind)
        .entriesIn(log)
        .map((entry) => itemKey(kind, logKindOf(kind).name(entry))),
    ),
  );
  return {
    entriesOn: (day) => saved.filter(({ date_time }) => date_time.startsWith(day)),
    namesOf: (kind) =>
      items.filter((item) => item.startsWith(itemKey(kind))).map((item) => item.slice(itemKey(kind).length)),
  };
}

export const createCycles = (lines: readonly Line[]): RecordedCycle[] =>
  lines
    .filter(({ kind }) => kind === 'cycle')
    .map(({ day, amount, numbers }) => ({
      start_date: day,
      cycle: amount!,
      period: numbers!.period,
      luteal: numbers!.luteal,
    }));

/** Creates a medication for each due dose. Its reminder repeats only after 1000 days. */
export const createMedications = (lines: readonly Line[]): MedicationReminder[] =>
  lines
    .filter(({ kind }) => kind === 'due')
    .map(({ name, day, time, unit }, place) => ({
      id: place + 1,
      stack_id: 1,
      med_name: name,
      tracker_frequency: [
        {
          id: place + 1,
          dose_time: `${time}:00`,
          days_count: 1000,
          start_date: day,
          timed_on: unit === addedLater ? `${day} 23:59:59` : `${day} 00:00:00`,
        },
      ],
    }));
