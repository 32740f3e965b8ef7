import { dayIn } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import type { AdherenceItem, Id, MedicationReminder } from '../records/records';
import { fallsOn } from '../reminders/fallsOn';
import { clockOf } from '../planItems/scheduleRows';
import { keyOf } from './colors';
import type { ChartLogs, ChartScope, Series } from './types';

type Taken = Pick<Series, 'name' | 'days'> & { key: string };

/** How much was taken of what was due, in per cent. A day on which nothing was due has no value. */
export function dosesTaken(
  logs: Pick<ChartLogs, 'entriesOn'>,
  { medications = [], now }: Pick<ChartScope, 'medications' | 'now'>,
  days: readonly string[],
): Taken[] {
  const known = knownBy(medications);
  const takenOn = days.map((day) =>
    logs.entriesOn(day).flatMap(({ adherence, stack_id }) =>
      (adherence ?? []).map((dose) =>
        signsOf(dose, stack_id)
          .map((sign) => known.get(sign))
          .find(Boolean),
      ),
    ),
  );
  // Two plans may have the same medication.
  const names = [...new Set(medications.map(keyIn))];
  return names
    .map((key) => {
      const ofName = medications.filter((one) => keyIn(one) === key);
      const valueOn = (day: string, place: number) => {
        const due = ofName.reduce((total, one) => total + timesDue(one, day, now), 0);
        const taken = takenOn[place].filter((one) => one === key).length;
        return due > 0 ? [Math.min(taken / due, 1) * 100] : [];
      };
      return { key, name: displayName(nameOf(ofName[0])), days: days.map(valueOn) };
    })
    .filter((one) => one.days.some(({ length }) => length > 0));
}

/** Whether anything was to be taken on these days. */
export const wasDue = (
  { medications = [], now }: Pick<ChartScope, 'medications' | 'now'>,
  days: readonly string[],
): boolean => medications.some((one) => days.some((day) => timesDue(one, day, now) > 0));

const nameOf = ({ ele_name, med_name }: MedicationReminder): string => ele_name || med_name || '';
const keyIn = (medication: MedicationReminder): string => keyOf(nameOf(medication));

/** Nobody has missed what they didn't have yet, nor what is to come later today. */
function timesDue({ created_on, tracker_frequency }: MedicationReminder, day: string, now?: string): number {
  const added = dayIn(created_on);
  if (added && day < added) return 0;
  return (tracker_frequency ?? []).filter((row) => {
    const clock = clockOf(row);
    return clock && !(now && `${day} ${clock}` > now) && fallsOn(row, day);
  }).length;
}

// ---------------------------------------------------------------- which medication a dose is of

/** 0 names nothing. */
const numbered = (what: string, id: unknown): string[] => (Number(id) ? [`${what} ${id}`] : []);

/** By what a dose names its medication, the surest first: a name may have changed since. */
const signsOf = ({ reminder_id, med_id, element_id, name }: AdherenceItem, plan: Id): string[] => [
  ...numbered('reminder', reminder_id),
  ...numbered(`${plan} medication`, med_id),
  ...numbered(`${plan} supplement`, element_id),
  `${plan} ${keyOf(name)}`,
];

function knownBy(medications: readonly MedicationReminder[]): Map<string, string> {
  const signs = medications.flatMap((one) => {
    const { stack_id, med_id, el_id: element_id, tracker_frequency = [] } = one;
    const dose = { med_id, element_id, name: nameOf(one) } as AdherenceItem;
    const times = tracker_frequency.flatMap(({ id }) => numbered('reminder', id));
    return [...times, ...signsOf(dose, stack_id)].map((sign) => [sign, keyIn(one)] as const);
  });
  return new Map(signs);
}
