// What the post button of a full check-in costs: twenty entries of three days, in a journal that has grown for years.
import { blankEntry, freshCheckIn, withEntries, type CheckInEntry } from '@/domain/checkIn/checkIn';
import { saveCheckIn } from '@/domain/changes/checkInChanges';
import { addDays, dayText } from '@/domain/basics/dates';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import type { Journal } from '@/services/journal/Journal';
import { median } from './median';

const planId = 1_000_001;
const kinds: TrackerKind[] = ['medication', 'symptom', 'nutrition', 'fluid', 'factor'];

function fullCheckIn() {
  const times = [0, 0, -1, -2].map((days) => `${addDays(dayText(), days)} 08:30:00`);
  const entries = (kind: TrackerKind): CheckInEntry[] =>
    times.map((time, id) => ({ ...blankEntry(kind, time), id, name: `Item ${id}` }));
  return kinds.reduce((checkIn, kind) => withEntries(checkIn, kind, entries(kind)), freshCheckIn(new Date()));
}

/** Milliseconds until the journal shows it; the first one, which reads the journal's index as well, doesn't count. */
export function timeCheckIns(journal: Journal): number {
  const taken: number[] = [];
  for (let turn = 0; turn < 21; turn++) {
    const start = performance.now();
    void journal.change('local', (changes) => saveCheckIn(changes, fullCheckIn(), planId, new Date()));
    taken.push(performance.now() - start);
  }
  return median(taken.slice(1));
}
