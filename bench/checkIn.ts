// Times saving a full check-in: twenty entries on three days, in a journal of several years.
import { blankEntry, freshCheckIn, withEntries, type CheckInEntry } from '@/domain/checkIn/checkIn';
import { saveCheckIn } from '@/domain/changes/checkInChanges';
import { addDays, dayText } from '@/domain/basics/dates';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import type { Journal } from '@/services/journal/Journal';
import { median } from './median';

const planId = 1_000_001;
const kinds: TrackerKind[] = ['medication', 'symptom', 'nutrition', 'fluid', 'factor'];

/** Creates a check-in with twenty entries: four of each kind, on three days. */
function createFullCheckIn() {
  const times = [0, 0, -1, -2].map((days) => `${addDays(dayText(), days)} 08:30:00`);
  /** Creates four entries of this kind, on three days. */
  const entries = (kind: TrackerKind): CheckInEntry[] =>
    times.map((time, id) => ({ ...blankEntry(kind, time), id, name: `Item ${id}` }));
  return kinds.reduce((checkIn, kind) => withEntries(checkIn, kind, entries(kind)), freshCheckIn(new Date()));
}

/**
 * Saves a full check-in 21 times. Returns the median of the milliseconds until the journal has its entries.
 * Leaves out the first time, which also reads the journal's index.
 */
export function timeCheckIns(journal: Journal): number {
  const durations: number[] = [];
  for (let turn = 0; turn < 21; turn++) {
    const start = performance.now();
    void journal.change('local', (tx) => saveCheckIn(tx, createFullCheckIn(), planId, new Date()));
    durations.push(performance.now() - start);
  }
  return median(durations.slice(1));
}
