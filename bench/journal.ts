// What the journal itself costs, without any screen.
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
import { entryFor, heavyUser, newLog } from './heavyUser';
import { timeDiaryStep, timeSleepStep, timeSymptomStep } from './lookingBack';
import { addMeasurements, timeLastValues } from './measurements';
import { median } from './median';
import { timeMedicationStep } from './medicationStep';
import { timePlanPage } from './planPage';
import { timeDayOfReminders } from './reminders';
import { reportDays, timeReports } from './reports';

async function time(times: number, work: (turn: number) => unknown): Promise<number> {
  const taken: number[] = [];
  for (let turn = 0; turn < times; turn++) {
    const start = performance.now();
    await work(turn);
    taken.push(performance.now() - start);
  }
  return median(taken);
}

const online = async () => true;

/** A service that answers at once: with `changes` to whoever reads, and with the log to whoever writes one. */
const serviceWith = (changes: OfflineData) => ({
  get: async () => ({ data: structuredClone(changes), status: 200 }),
  post: async (_path: string, log: any) => ({ data: { entry: [entryFor(log)] }, status: 200 }),
});

function syncOf(journal: Journal, changes: OfflineData): Sync {
  const client = serviceWith(changes);
  const renewSession = async () => false;
  return new Sync({ journal, client, isConnected: online, renewSession });
}

type Rows = Map<string, string>;
const known = new Map<number, Promise<Rows>>();

/** What a phone has stored after that many days. */
function storedRows(days: number): Promise<Rows> {
  const rows = known.get(days) ?? storeRows(days);
  known.set(days, rows);
  return rows;
}

async function storeRows(days: number): Promise<Rows> {
  const storage = createMemoryStorage();
  const journal = new Journal(storage);
  await journal.load();
  await syncOf(journal, heavyUser(days)).fetchAll();
  return storage.rows;
}

async function openJournal(rows: Rows) {
  const storage = createMemoryStorage(new Map(rows));
  const journal = new Journal(storage);
  await journal.load();
  return { journal, storage };
}

const logWrite = (id: number, day: string) => ({
  path: apiEndpoints.CREATE_LOG_ENDPOINT,
  data: newLog(id, day),
});

async function measureQuickLogs({ journal, storage }: Awaited<ReturnType<typeof openJournal>>) {
  // The first look-up reads the index; a person's first tap comes after it.
  journal.logs.find(1);
  let written = 0;
  const { setMany } = storage;
  storage.setMany = (changes) => {
    written = Object.values(changes).reduce((sum, text) => sum + (text?.length ?? 0), 0);
    return setMany(changes);
  };
  const quickLog = await time(40, (turn) =>
    journal.change('local', (changes) => changes.write(logWrite(turn + 1, dayText()))),
  );
  return { quickLog, writtenByTap: written / 1024 };
}

function measureMerge(journal: Journal): Promise<number> {
  const changes: OfflineData = { ...heavyUser(1, 5_000_000), complete_offline_date: 'later' };
  const sync = syncOf(journal, changes);
  const answers = Array.from({ length: 40 }, () => structuredClone(changes));
  return time(answers.length, (turn) => sync.takeChanges(answers[turn]));
}

/** Seven weeks without a connection, and then one. */
async function measureSendRun(journal: Journal): Promise<number> {
  for (let id = 100; id < 1060; id++) {
    const day = addDays(dayText(), -Math.floor(id / 21));
    void journal.change('local', (changes) => changes.write(logWrite(id, day)));
  }
  await journal.store({});
  const run = new WriteSender({ journal, client: serviceWith({}), isConnected: online });
  return time(1, () => run.send());
}

async function measureLastValues(rows: Rows, days: number): Promise<number> {
  const { journal, storage } = await openJournal(rows);
  await addMeasurements(journal, days);
  const taken: number[] = [];
  for (let turn = 0; turn < 5; turn++) {
    const phone = await openJournal(storage.rows);
    phone.journal.logs.find(1);
    taken.push(timeLastValues(phone.journal));
  }
  return median(taken);
}

/** In megabytes, with all that is stored. */
async function measureMemory(rows: Rows): Promise<number> {
  const heap = () => {
    global.gc?.();
    return process.memoryUsage().heapUsed / 1024 / 1024;
  };
  const before = heap();
  // Texts of its own: a phone has read them from its storage.
  const { journal } = await openJournal(new Map(JSON.parse(JSON.stringify([...rows])) as [string, string][]));
  journal.logs.find(1);
  const taken = heap() - before;
  // It has to be there until then.
  journal.logs.find(2);
  return taken;
}

const inJournal =
  (work: (journal: Journal) => number | Promise<number>) =>
  async (rows: Rows): Promise<number> =>
    work((await openJournal(rows)).journal);

const figures = {
  coldLoad: (rows: Rows) => time(15, () => openJournal(rows)),
  quickLog: async (rows: Rows) => (await measureQuickLogs(await openJournal(rows))).quickLog,
  writtenByTap: async (rows: Rows) => (await measureQuickLogs(await openJournal(rows))).writtenByTap,
  checkIn: inJournal(timeCheckIns),
  lastValues: measureLastValues,
  reminders: inJournal(timeDayOfReminders),
  planPage: inJournal(timePlanPage),
  opening: inJournal((journal) => timeReports(journal).opening),
  exporting: inJournal((journal) => timeReports(journal).exporting),
  medicationStep: inJournal(timeMedicationStep),
  activityStep: inJournal(timeActivityStep),
  symptomStep: inJournal(timeSymptomStep),
  sleepStep: inJournal(timeSleepStep),
  diaryStep: inJournal(timeDiaryStep),
  factorStep: inJournal(timeFactorStep),
  cycleStep: inJournal(timeCycleStep),
  cycleCalendar: inJournal(timeCycleCalendar),
  chart: inJournal(timeCharts),
  merge: inJournal(measureMerge),
  sendRun: inJournal(measureSendRun),
  memory: measureMemory,
};
export type JournalFigure = keyof typeof figures;

/** One figure after so many days. */
export async function measureJournal(figure: JournalFigure, days: number): Promise<number> {
  const isReport = figure === 'opening' || figure === 'exporting';
  return figures[figure](await storedRows(isReport ? Math.max(days, reportDays) : days), days);
}
