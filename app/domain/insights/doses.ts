import { inOrder } from '@/i18n/order';
import { dayOf } from '../basics/dates';
import { displayName, nameKey } from '../catalogues/displayName';
import type { MedicationReminder } from '../records/records';
import type { Dose, DoseOnDemand, DueDose } from '../reminders/dosesOfDay';

/** What was due and taken on a day. */
export interface DayDoses {
  day: string;
  due: readonly DueDose[];
  onDemand: readonly DoseOnDemand[];
}

export interface DoseCounts {
  /** Without those that are still open. */
  due: number;
  /** Of those that were due. */
  taken: number;
  onDemand: number;
  /** Taken when it was due, of what was deleted since. It belongs to no share: nobody knows what was missed. */
  takenOnce: number;
  /** Each of its days still has an open dose: nobody knows yet whether all will be taken. */
  isOpen: boolean;
}

export interface DosesOfMedication extends DoseCounts {
  /** What all its names have in common. */
  key: string;
  name: string;
  medication?: MedicationReminder;
  /** It belongs to more than one plan, whose doses are counted together. */
  isShared: boolean;
}

type Doses = Omit<DayDoses, 'day'>;

function hasOnlyOpenDays(due: readonly DueDose[]): boolean {
  const openDays = new Set(due.filter(({ isOpen }) => isOpen).map(({ time }) => dayOf(time)));
  return due.length > 0 && due.every(({ time }) => openDays.has(dayOf(time)));
}

const countsOf = ({ due, onDemand }: Doses): DoseCounts => ({
  due: due.filter(({ isOpen }) => !isOpen).length,
  taken: due.filter(({ isTaken }) => isTaken).length,
  onDemand: onDemand.filter(({ wasDue }) => !wasDue).length,
  takenOnce: onDemand.filter(({ wasDue }) => wasDue).length,
  isOpen: hasOnlyOpenDays(due),
});

export const hasDoses = ({ due, onDemand, takenOnce }: DoseCounts): boolean => due + onDemand + takenOnce > 0;

/** Those of all days. */
const together = (days: readonly DayDoses[]): Doses => ({
  due: days.flatMap(({ due }) => due),
  onDemand: days.flatMap(({ onDemand }) => onDemand),
});

/** All that was taken, and all that was due: a medication with more doses counts for more. */
export const allDoses = (days: readonly DayDoses[]): DoseCounts => countsOf(together(days));

/** How each day went; none for a day without doses. */
export const dosesByDay = (days: readonly DayDoses[]): ReadonlyMap<string, DoseCounts> =>
  new Map(days.map((one) => [one.day, countsOf(one)] as const).filter(([, counts]) => hasDoses(counts)));

/** The same days with the doses of one medication only. */
export function dosesOnly(days: readonly DayDoses[], key: string): DayDoses[] {
  const isIt = ({ name }: Dose) => nameKey(name) === key;
  return days.map(({ day, due, onDemand }) => ({
    day,
    due: due.filter(isIt),
    onDemand: onDemand.filter(isIt),
  }));
}

function byName<Named extends Dose>(doses: readonly Named[]): Map<string, Named[]> {
  const names = new Map<string, Named[]>();
  for (const dose of doses) {
    const key = nameKey(dose.name);
    const others = names.get(key);
    if (others) others.push(dose);
    else names.set(key, [dose]);
  }
  return names;
}

/** How each medication went: by name, those that were only taken on demand at the end. */
export function dosesByMedication(days: readonly DayDoses[]): DosesOfMedication[] {
  const all = together(days);
  const [due, onDemand] = [byName(all.due), byName(all.onDemand)];
  const keys = new Set([...due.keys(), ...onDemand.keys()]);
  return [...keys]
    .map((key) => {
      const own = { due: due.get(key) ?? [], onDemand: onDemand.get(key) ?? [] };
      const doses: Dose[] = [...own.due, ...own.onDemand];
      return {
        ...countsOf(own),
        key,
        name: doses[0].name,
        medication: doses.find(({ medication }) => medication)?.medication,
        isShared: new Set(doses.map(({ planId }) => String(planId))).size > 1,
      };
    })
    .filter(hasDoses)
    .sort(
      (one, other) =>
        Number(one.due === 0) - Number(other.due === 0) ||
        inOrder(displayName(one.name), displayName(other.name)),
    );
}
