// npm run bench: what a tap, a start and a day of changes cost a person who has kept the journal for years.
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/basics/dates';
import type { OfflineData } from '@/domain/records/storedRecords';
import { createMemoryStorage } from '@/platform/memoryStorage';
import { Journal } from '@/services/journal/Journal';
import { SendRun } from '@/services/sync/SendRun';
import { Sync } from '@/services/sync/Sync';
import { timeActivityStep } from './activityStep';
import { timeCharts } from './charts';
import { timeCheckIns } from './checkIn';
import { timeCycleCalendar, timeCycleStep, timeFactorStep } from './daySteps';
import { timeDrawnCharts } from './drawnCharts';
import { timeDrawnInsights } from './drawnInsights';
import { entryFor, heavyUser, newLog } from './heavyUser';
import { timeDiaryStep, timeSleepStep, timeSymptomStep } from './lookingBack';
import { addMeasurements, timeLastValues } from './measurements';
import { median } from './median';
import { timeMedicationStep } from './medicationStep';
import { measureOthersReports } from './othersReports';
import { timePlanPage } from './planPage';
import { recordCounts, timeRecordLists } from './recordLists';
import { timeDayOfReminders } from './reminders';
import { reportDays, timeReports } from './reports';
import { timeStalls } from './stalls';
import { timeStarts } from './starts';

const spans = { '1 month': 30, '1 year': 365, '5 years': 1826 };
/** `limit` is how many times the first value the last may be, `most` is what it may be itself. */
type Row = { name: string; unit: string; limit?: number; most?: number };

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

/** What a phone has stored after that many days. */
async function storedRows(days: number): Promise<Map<string, string>> {
  const storage = createMemoryStorage();
  const journal = new Journal(storage);
  await journal.load();
  await syncOf(journal, heavyUser(days)).fetchAll();
  return storage.rows;
}

async function openJournal(rows: Map<string, string>) {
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
  const run = new SendRun({ journal, client: serviceWith({}), isConnected: online });
  return time(1, () => run.send());
}

async function measureLastValues(rows: Map<string, string>, days: number): Promise<number> {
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

async function measure(days: number): Promise<Record<string, number>> {
  const rows = await storedRows(days);
  const coldLoad = await time(15, () => openJournal(rows));
  const reminders = await timeDayOfReminders((await openJournal(rows)).journal);
  const checkIn = timeCheckIns((await openJournal(rows)).journal);
  const planPage = timePlanPage((await openJournal(rows)).journal);
  const medicationStep = timeMedicationStep((await openJournal(rows)).journal);
  const activityStep = timeActivityStep((await openJournal(rows)).journal);
  const symptomStep = timeSymptomStep((await openJournal(rows)).journal);
  const sleepStep = timeSleepStep((await openJournal(rows)).journal);
  const diaryStep = timeDiaryStep((await openJournal(rows)).journal);
  const factorStep = timeFactorStep((await openJournal(rows)).journal);
  const cycleStep = timeCycleStep((await openJournal(rows)).journal);
  const cycleCalendar = timeCycleCalendar((await openJournal(rows)).journal);
  const chart = timeCharts((await openJournal(rows)).journal);
  const lastValues = await measureLastValues(rows, days);
  const reportRows = days < reportDays ? await storedRows(reportDays) : rows;
  const reports = timeReports((await openJournal(reportRows)).journal);
  const phone = await openJournal(rows);
  const quickLogs = await measureQuickLogs(phone);
  const merge = await measureMerge(phone.journal);
  const sendRun = await measureSendRun(phone.journal);
  global.gc?.();
  const memory = process.memoryUsage().heapUsed / 1024 / 1024;
  const steps = {
    ...reports,
    chart,
    lastValues,
    medicationStep,
    activityStep,
    symptomStep,
    sleepStep,
    diaryStep,
    factorStep,
    cycleStep,
    cycleCalendar,
  };
  return { ...quickLogs, ...steps, coldLoad, checkIn, reminders, planPage, merge, sendRun, memory };
}

const rows: Record<string, Row> = {
  coldLoad: { name: 'cold load of cache and queue', unit: 'ms' },
  quickLog: { name: 'one quick log: shown, queued, stored', unit: 'ms', limit: 2 },
  writtenByTap: { name: '  written to storage by it', unit: 'kB' },
  checkIn: { name: 'posting a check-in of three days', unit: 'ms', limit: 8 },
  lastValues: { name: 'measurements opened: last values', unit: 'ms' },
  reminders: { name: "rebuild of the day's 60 reminders", unit: 'ms', limit: 2 },
  planPage: { name: "opening a plan's page", unit: 'ms', limit: 2 },
  opening: { name: 'opening two months of the log history', unit: 'ms', limit: 2 },
  exporting: { name: '  exporting them', unit: 'ms', limit: 2 },
  medicationStep: { name: 'opening the step for medication, and a tick', unit: 'ms', limit: 2 },
  activityStep: { name: 'opening the step for activities, and a tick', unit: 'ms', limit: 2 },
  symptomStep: { name: 'opening the step for symptoms', unit: 'ms', limit: 2 },
  sleepStep: { name: 'opening the step for sleep', unit: 'ms' },
  diaryStep: { name: 'opening the diary: the last text', unit: 'ms', limit: 2 },
  factorStep: { name: 'opening the step for factors, and a tick', unit: 'ms', limit: 2 },
  cycleStep: { name: 'opening the step for the cycle', unit: 'ms', limit: 2 },
  cycleCalendar: { name: '  its calendar, with all that was logged', unit: 'ms' },
  chart: { name: 'another chart, over a month', unit: 'ms', limit: 2 },
  drawnChart: { name: 'another chart or other days, on an old phone', unit: 'ms', most: 200 },
  moodInsight: { name: '  other days of the mood insights', unit: 'ms', most: 200 },
  sleepInsight: { name: '  other days of the sleep insights', unit: 'ms', most: 200 },
  medicationInsight: { name: '  another month of the medication insights', unit: 'ms', most: 200 },
  trends: { name: '  other days of what goes with symptoms', unit: 'ms', most: 1000 },
  othersReports: { name: "somebody else's reports opened: what is fetched", unit: 'kB', limit: 2 },
  savedCheckIn: { name: 'a check-in saved, until Reports stand', unit: 'ms', most: 1000 },
  letter: { name: '  a letter in a search: the longest stall', unit: 'ms', most: 150 },
  flippedSwitch: { name: '  a tracker switched off or on: the longest stall', unit: 'ms', most: 150 },
  firstTab: { name: '  a tab opened first: the longest stall', unit: 'ms', most: 200 },
  importing: { name: '  30 days of health data come in: the longest', unit: 'ms', most: 200 },
  merge: { name: "merging one day's changes", unit: 'ms' },
  sendRun: { name: 'a send run of 1,000 waiting writes', unit: 'ms' },
  memory: { name: 'memory', unit: 'MB' },
};

/** Prints a row and tells whether its last value keeps to its limits. */
function show(
  name: string,
  values: number[],
  { unit, limit = Infinity, most = Infinity }: Omit<Row, 'name'>,
  base = values[0],
) {
  const ratio = values.at(-1)! / base;
  const shown = values.map((value) => `${value.toFixed(value < 10 ? 2 : 0)} ${unit}`.padStart(12)).join('');
  const over = ratio > limit ? `  over ${limit}` : values.at(-1)! > most ? `  over ${most} ${unit}` : '';
  console.log(`${name.padEnd(46)}${shown}${ratio.toFixed(2).padStart(9)}${over}`);
  if (over) process.exitCode = 1;
}

const showHead = (title: string, names: string[]): void =>
  console.log(
    `\n${title.padEnd(46)}${names.map((name) => name.padStart(12)).join('')}${'ratio'.padStart(9)}`,
  );

async function main(): Promise<void> {
  console.log('Measuring starts in the browser …');
  const starts = await timeStarts(process.env.EMPTY_APP!);
  console.log('Measuring charts in the browser …');
  const drawnCharts = await timeDrawnCharts(spans);
  console.log('Measuring insights in the browser …');
  const drawnInsights = await timeDrawnInsights(spans);
  console.log('Measuring stalls in the browser …');
  const stalls = await timeStalls(spans);
  console.log("Measuring somebody else's reports in the browser …");
  const othersReports = await measureOthersReports(spans);
  console.log('Measuring lists of health records in the browser …');
  const recordLists = await timeRecordLists();
  const measured: Record<string, number>[] = [];
  for (const [name, days] of Object.entries(spans)) {
    console.log(`Measuring ${name} of daily use …`);
    const place = measured.length;
    const drawn = {
      drawnChart: drawnCharts[place],
      ...drawnInsights[place],
      ...stalls[place],
      othersReports: othersReports[place],
    };
    measured.push({ ...(await measure(days)), ...drawn });
  }
  showHead('', Object.keys(spans));
  for (const [key, row] of Object.entries(rows)) {
    show(
      row.name,
      measured.map((one) => one[key]),
      row,
    );
  }
  showHead('On an old phone', recordCounts);
  for (const [name, values] of Object.entries(recordLists)) {
    show(`opening the list “${name}”`, values, { unit: 'ms', limit: 2 });
  }
  showHead('In the browser', Object.keys(starts));
  const medians = Object.values(starts).map(median);
  // The empty app shows what the packages alone take.
  show('from the icon to a usable first tab', medians, { unit: 'ms', limit: 1.5 });
}

void main();
