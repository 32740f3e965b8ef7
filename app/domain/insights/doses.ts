import { compareTexts } from '@/i18n/compareTexts';
import { dayOf } from '../basics/dates';
import { displayName, nameKey } from '../catalogues/displayName';
import type { MedicationReminder } from '../records/records';
import { keepsDayOpen, type Dose, type DoseOnDemand, type DueDose } from '../reminders/dosesOfDay';

/** The doses that were due on a day, and those that were taken on demand. */
export interface DayDoses {
  day: string;
  due: readonly DueDose[];
  onDemand: readonly DoseOnDemand[];
}

export interface DoseCounts {
  /** The number of due doses, without those that are still open. */
  due: number;
  /** The number of due doses that were taken. */
  taken: number;
  onDemand: number;
  /**
   * Doses that answered a reminder which was deleted since. They don't count for the share of taken doses, as
   * it isn't known which others were missed.
   */
  takenDeleted: number;
  /** True if each day still has an open dose, so that it isn't known yet whether all will be taken. */
  isOpen: boolean;
}

export interface DosesOfMedication extends DoseCounts {
  /** The same for all names of the medication. */
  key: string;
  name: string;
  medication?: MedicationReminder;
  /** True if several plans have it. Their doses are counted together. */
  isShared: boolean;
}

type Doses = Omit<DayDoses, 'day'>;

/** True if no day with a due dose is over (`keepsDayOpen`). */
function hasOnlyOpenDays(due: readonly DueDose[]): boolean {
  const openDays = new Set(due.filter(keepsDayOpen).map(({ time }) => dayOf(time)));
  return due.length > 0 && due.every(({ time }) => openDays.has(dayOf(time)));
}

/** Counts the doses. Due doses that are still open don't count as due yet. */
const countDoses = ({ due, onDemand }: Doses): DoseCounts => ({
  due: due.filter(({ isOpen }) => !isOpen).length,
  taken: due.filter(({ isTaken }) => isTaken).length,
  onDemand: onDemand.filter(({ wasDue }) => !wasDue).length,
  takenDeleted: onDemand.filter(({ wasDue }) => wasDue).length,
  isOpen: hasOnlyOpenDays(due),
});

export const hasDoses = ({ due, onDemand, takenDeleted }: DoseCounts): boolean =>
  due + onDemand + takenDeleted > 0;

/** Joins the doses of all days. */
const joinDays = (days: readonly DayDoses[]): Doses => ({
  due: days.flatMap(({ due }) => due),
  onDemand: days.flatMap(({ onDemand }) => onDemand),
});

/** Counts all doses. A medication with more doses has more weight. */
export const countAllDoses = (days: readonly DayDoses[]): DoseCounts => countDoses(joinDays(days));

/** Counts the doses of each day. Days without doses are left out. */
export const countDosesByDay = (days: readonly DayDoses[]): ReadonlyMap<string, DoseCounts> =>
  new Map(
    days
      .map((dayDoses) => [dayDoses.day, countDoses(dayDoses)] as const)
      .filter(([, counts]) => hasDoses(counts)),
  );

/** Returns all of the days, with only the doses of one medication. `key` is its `nameKey`. */
export function filterByMedication(days: readonly DayDoses[], key: string): DayDoses[] {
  const isOfMedication = ({ name }: Dose) => nameKey(name) === key;
  return days.map(({ day, due, onDemand }) => ({
    day,
    due: due.filter(isOfMedication),
    onDemand: onDemand.filter(isOfMedication),
  }));
}

function groupByName<Named extends Dose>(doses: readonly Named[]): Map<string, Named[]> {
  const names = new Map<string, Named[]>();
  for (const dose of doses) {
    const key = nameKey(dose.name);
    const others = names.get(key);
    if (others) others.push(dose);
    else names.set(key, [dose]);
  }
  return names;
}

/**
 * Counts the doses of each medication. They are sorted by name, with those that were only taken on demand at
 * the end.
 */
export function countDosesByMedication(days: readonly DayDoses[]): DosesOfMedication[] {
  const all = joinDays(days);
  const [due, onDemand] = [groupByName(all.due), groupByName(all.onDemand)];
  const keys = new Set([...due.keys(), ...onDemand.keys()]);
  return [...keys]
    .map((key) => {
      const ofMedication = { due: due.get(key) ?? [], onDemand: onDemand.get(key) ?? [] };
      const doses: Dose[] = [...ofMedication.due, ...ofMedication.onDemand];
      return {
        ...countDoses(ofMedication),
        key,
        name: doses[0].name,
        medication: doses.find(({ medication }) => medication)?.medication,
        isShared: new Set(doses.map(({ planId }) => String(planId))).size > 1,
      };
    })
    .filter(hasDoses)
    .sort(
      (a, b) =>
        Number(a.due === 0) - Number(b.due === 0) || compareTexts(displayName(a.name), displayName(b.name)),
    );
}
