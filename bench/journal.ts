// Measures the journal's own work, without any screen.
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/basics/dates';
import type { OfflineData } from '@/domain/records/storedRecords';
import { createMemoryStorage } from '@/platform/memoryStorage';
import { Journal } from '@/services/journal/Journal';
import { WriteSender } from '@/services/sync/WriteSender';
import { Sync } from '@/services/sync/Sync';
import { timeActivityStep } from './activityStep';
import { timeCharts } from './charts';
import { timeCheckIns } from './checkIn';
import { timeCycleCalendar, timeCycleStep, timeFactorStep } from './daySteps';
import { toSavedLog, createHeavyUser, createLog } from './heavyUser';
import { timeDiaryStep, timeSleepStep, timeSymptomStep } from './historySteps';
import { addMeasurements, timeLastValues } from './measurements';
import { median } from './median';
import { timeMedicationStep } from './medicationStep';
import { timePlanPage } from './planPage';
import { timeTodaysReminders } from './reminders';
import { reportDays, timeReports } from './reports';

/** Does the work several times, and returns the median of the milliseconds. */
async function measureMedian(count: number, work: (turn: number) => unknown): Promise<number> {
  const durations: number[] = [];
  for (let turn = 0; turn < count; turn++) {
    const start = performance.now();
    await work(turn);
    durations.push(performance.now() - start);
  }
  return median(durations);
}

const isOnline = async () => true;

/** Creates a service that answers at once: reads get `changes`, writes get the saved log. */
const createClient = (changes: OfflineData) => ({
  get: async () => ({ data: structuredClone(changes), status: 200 }),
  post: async (_path: string, log: any) => ({ data: { entry: [toSavedLog(log)] }, status: 200 }),
});

/** Creates the sync of a journal, with a service that answers at once: reads get `changes`. */
function createSync(journal: Journal, changes: OfflineData): Sync {
  const client = createClient(changes);
  const renewSession = async () => false;
  return new Sync({ journal, client, isConnected: isOnline, renewSession });
}

type Rows = Map<string, string>;
const rowsByDays = new Map<number, Promise<Rows>>();

/** Returns what a phone has stored after this many days. */
function findStoredRows(days: number): Promise<Rows> {
  const rows = rowsByDays.get(days) ?? createStoredRows(days);
  rowsByDays.set(days, rows);
  return rows;
}

/** Fetches a heavy user's data into a new journal, and returns what the phone has stored then. */
async function createStoredRows(days: number): Promise<Rows> {
  const storage = createMemoryStorage();
  const journal = new Journal(storage);
  await journal.load();
  await createSync(journal, createHeavyUser(days)).fetchAll();
  return storage.rows;
}

/** Loads a journal from a copy of what a phone has stored. */
async function openJournal(rows: Rows) {
  const storage = createMemoryStorage(new Map(rows));
  const journal = new Journal(storage);
  await journal.load();
  return { journal, storage };
}

/** Creates the write that sends a new log of this day. */
const createLogWrite = (id: number, day: string) => ({
  path: apiEndpoints.CREATE_LOG_ENDPOINT,
  data: createLog(id, day),
});

/**
 * Measures saving one log: the median of the milliseconds, and the kilobytes that are written to the storage.
 */
async function measureQuickLog({ journal, storage }: Awaited<ReturnType<typeof openJournal>>) {
  // The first search reads the index, which a user's first tap doesn't have to wait for.
  journal.logs.find(1);
  let written = 0;
  const { setMany } = storage;
  storage.setMany = (changes) => {
    written = Object.values(changes).reduce((sum, text) => sum + (text?.length ?? 0), 0);
    return setMany(changes);
  };
  const quickLog = await measureMedian(40, (turn) =>
    journal.change('local', (tx) => tx.write(createLogWrite(turn + 1, dayText()))),
  );
  return { quickLog, writtenByTap: written / 1024 };
}

/** Returns the milliseconds of merging one day's changes from the service into the journal. */
function measureMerge(journal: Journal): Promise<number> {
  const changes: OfflineData = { ...createHeavyUser(1, 5_000_000), complete_offline_date: 'later' };
  const sync = createSync(journal, changes);
  const answers = Array.from({ length: 40 }, () => structuredClone(changes));
  return measureMedian(answers.length, (turn) => sync.takeChanges(answers[turn]));
}

/** Returns the milliseconds of sending 960 writes, as after seven weeks without a connection. */
async function measureSendRun(journal: Journal): Promise<number> {
  for (let id = 100; id < 1060; id++) {
    const day = addDays(dayText(), -Math.floor(id / 21));
    void journal.change('local', (tx) => tx.write(createLogWrite(id, day)));
  }
  await journal.store({});
  const run = new WriteSender({ journal, client: createClient({}), isConnected: isOnline });
  return measureMedian(1, () => run.send());
}

/**
 * Adds thirty measurements to the journal. Returns the milliseconds of finding their last values, right after
 * the app's start.
 */
async function measureLastValues(rows: Rows, days: number): Promise<number> {
  const { journal, storage } = await openJournal(rows);
  await addMeasurements(journal, days);
  const durations: number[] = [];
  for (let turn = 0; turn < 5; turn++) {
    const phone = await openJournal(storage.rows);
    phone.journal.logs.find(1);
    durations.push(timeLastValues(phone.journal));
  }
  return median(durations);
}

/** Returns the megabytes that a loaded journal takes. */
async function measureMemory(rows: Rows): Promise<number> {
  /** Returns the megabytes that are in use after a garbage collection. */
  const measureHeap = () => {
    global.gc?.();
    return process.memoryUsage().heapUsed / 1024 / 1024;
  };
  const before = measureHeap();
  // Copy the texts: on a phone, they would be read from its storage.
  const { journal } = await openJournal(new Map(JSON.parse(JSON.stringify([...rows])) as [string, string][]));
  journal.logs.find(1);
  const usedMemory = measureHeap() - before;
  // Use the journal once more, so that the garbage collector keeps it until here.
  journal.logs.find(2);
  return usedMemory;
}

/** Turns a function that measures a journal into one that first opens the journal from stored rows. */
const withJournal =
  (measure: (journal: Journal) => number | Promise<number>) =>
  async (rows: Rows): Promise<number> =>
    measure((await openJournal(rows)).journal);

const figures = {
  coldLoad: (rows: Rows) => measureMedian(15, () => openJournal(rows)),
  quickLog: async (rows: Rows) => (await measureQuickLog(await openJournal(rows))).quickLog,
  writtenByTap: async (rows: Rows) => (await measureQuickLog(await openJournal(rows))).writtenByTap,
  checkIn: withJournal(timeCheckIns),
  lastValues: measureLastValues,
  reminders: withJournal(timeTodaysReminders),
  planPage: withJournal(timePlanPage),
  opening: withJournal((journal) => timeReports(journal).opening),
  exporting: withJournal((journal) => timeReports(journal).exporting),
  medicationStep: withJournal(timeMedicationStep),
  activityStep: withJournal(timeActivityStep),
  symptomStep: withJournal(timeSymptomStep),
  sleepStep: withJournal(timeSleepStep),
  diaryStep: withJournal(timeDiaryStep),
  factorStep: withJournal(timeFactorStep),
  cycleStep: withJournal(timeCycleStep),
  cycleCalendar: withJournal(timeCycleCalendar),
  chart: withJournal(timeCharts),
  merge: withJournal(measureMerge),
  sendRun: withJournal(measureSendRun),
  memory: measureMemory,
};
export type JournalFigure = keyof typeof figures;

/**
 * Measures one figure in a journal of this many days, and returns it in the unit that `run` prints. Figures
 * of reports need a journal of at least two months.
 */
export async function measureJournal(figure: JournalFigure, days: number): Promise<number> {
  const isReport = figure === 'opening' || figure === 'exporting';
  return figures[figure](await findStoredRows(isReport ? Math.max(days, reportDays) : days), days);
}
