// npm run bench: what a tap, a start and a day of changes cost a person who has kept the journal for years. A word
// chooses: "npm run bench charts".
import path from 'node:path';
import { likeAPersonsBrowser } from '../e2e/phone';
import { exportForBrowser, root } from '../scripts/lib/project.mjs';
import { timeDrawnCharts } from './drawnCharts';
import { timeDrawnInsights } from './drawnInsights';
import { measureJournal, type JournalFigure } from './journal';
import { median } from './median';
import { measureOthersReports } from './othersReports';
import { recordCounts, timeRecordLists } from './recordLists';
import { timeStalls } from './stalls';
import { timeStarts } from './starts';

const spans = { '1 month': 30, '1 year': 365, '5 years': 1826 };
/** `limit` is how many times the first value the last may be, `most` is what it may be itself. */
interface Row {
  name: string;
  unit: string;
  limit?: number;
  most?: number;
}

/** Told of each figure when it is measured, or why it could not be. */
export type Tell = (figure: string, values: number[] | Error) => void;

/** What is measured together, and by which word it can be chosen besides its rows. */
interface Part {
  word: string;
  title: string;
  columns: string[];
  rows: Record<string, Row>;
  measure(figures: string[], tell: Tell): Promise<void>;
}

const journal: Part = {
  word: 'journal',
  title: 'The journal',
  columns: Object.keys(spans),
  rows: {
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
    merge: { name: "merging one day's changes", unit: 'ms' },
    sendRun: { name: 'a send run of 1,000 waiting writes', unit: 'ms' },
    memory: { name: 'memory', unit: 'MB' },
  },
  async measure(figures, tell) {
    for (const figure of figures) {
      const values: number[] = [];
      try {
        for (const days of Object.values(spans))
          values.push(await measureJournal(figure as JournalFigure, days));
        tell(figure, values);
      } catch (error) {
        tell(figure, error as Error);
      }
    }
  },
};

const charts: Part = {
  word: 'charts',
  title: 'Charts, on an old phone',
  columns: Object.keys(spans),
  rows: {
    drawnChart: { name: 'another chart or other days, on an old phone', unit: 'ms', most: 200 },
  },
  measure: async (_, tell) => tell('drawnChart', await timeDrawnCharts(spans)),
};

const insights: Part = {
  word: 'insights',
  title: 'Insights, on an old phone',
  columns: Object.keys(spans),
  rows: {
    moodInsight: { name: '  other days of the mood insights', unit: 'ms', most: 200 },
    sleepInsight: { name: '  other days of the sleep insights', unit: 'ms', most: 200 },
    medicationInsight: { name: '  another month of the medication insights', unit: 'ms', most: 200 },
    trends: { name: '  other days of what goes with symptoms', unit: 'ms', most: 1000 },
  },
  async measure(figures, tell) {
    const taken = await timeDrawnInsights(spans);
    for (const figure of figures)
      tell(
        figure,
        taken.map((one) => one[figure as keyof typeof one]),
      );
  },
};

const stalls: Part = {
  word: 'stalls',
  title: 'Stalls, on an old phone',
  columns: Object.keys(spans),
  rows: {
    firstTab: { name: '  a tab opened first: the longest stall', unit: 'ms', most: 200 },
    letter: { name: '  a letter in a search: the longest stall', unit: 'ms', most: 150 },
    flippedSwitch: { name: '  a tracker switched off or on: the longest stall', unit: 'ms', most: 150 },
    savedCheckIn: { name: 'a check-in saved, until Reports stand', unit: 'ms', most: 1000 },
    importing: { name: '  30 days of health data come in: the longest', unit: 'ms', most: 200 },
  },
  measure: (figures, tell) => timeStalls(spans, figures, tell),
};

const othersReports: Part = {
  word: 'others',
  title: "Somebody else's reports",
  columns: Object.keys(spans),
  rows: {
    othersReports: { name: "somebody else's reports opened: what is fetched", unit: 'kB', limit: 2 },
  },
  measure: async (_, tell) => tell('othersReports', await measureOthersReports(spans)),
};

const lists: Part = {
  word: 'lists',
  title: 'Health records, on an old phone',
  columns: recordCounts,
  rows: Object.fromEntries(
    ['Appointments', 'My conditions', 'Immunizations', 'Lab reports'].map((name) => [
      name,
      { name: `opening the list “${name}”`, unit: 'ms', limit: 2 },
    ]),
  ),
  async measure(figures, tell) {
    const taken = await timeRecordLists();
    for (const figure of figures) tell(figure, taken[figure]);
  },
};

/**
 * The empty app shows what the packages alone take. People feel the difference, some 150 ms at this limit, and not the
 * ratio, which is another one on each machine.
 */
const starts: Part = {
  word: 'starts',
  title: 'Starts in the browser',
  columns: ['empty app', '2 days', '5 years'],
  rows: { start: { name: 'from the icon to a usable first tab', unit: 'ms', limit: 1.6 } },
  async measure(_, tell) {
    const emptyApp = path.join(root, '.cache', 'empty-app');
    await exportForBrowser(path.join(root, 'bench', 'emptyApp'), emptyApp);
    const taken = await timeStarts(emptyApp);
    tell(
      'start',
      starts.columns.map((name) => median(taken[name])),
    );
  },
};

/** Prints a row, and whether its last value keeps to its limits. */
function show({ name, unit, limit = Infinity, most = Infinity }: Row, values: number[]): void {
  const last = values.at(-1)!;
  const ratio = last / values[0];
  const shown = values.map((value) => `${value.toFixed(value < 10 ? 2 : 0)} ${unit}`.padStart(12)).join('');
  const over = ratio > limit ? `  over ${limit}` : last > most ? `  over ${most} ${unit}` : '';
  console.log(`${name.padEnd(46)}${shown}${ratio.toFixed(2).padStart(9)}${over}`);
  if (over) process.exitCode = 1;
}

function fail(name: string, error: unknown): void {
  console.log(`${name.padEnd(46)}  could not be measured: ${error instanceof Error ? error.message : error}`);
  process.exitCode = 1;
}

const words = process.argv.slice(2).map((word) => word.toLowerCase());
const isMeant = (...names: string[]) =>
  words.length === 0 || words.some((word) => names.some((name) => name.toLowerCase().includes(word)));

async function run({ word, title, columns, rows, measure }: Part): Promise<boolean> {
  const figures = Object.keys(rows).filter((figure) => isMeant(word, figure, rows[figure].name));
  if (figures.length === 0) return false;
  const heads = columns.map((name) => name.padStart(12)).join('');
  console.log(`\n${title.padEnd(46)}${heads}${'ratio'.padStart(9)}`);
  const tell: Tell = (figure, values) =>
    values instanceof Error ? fail(rows[figure].name, values) : show(rows[figure], values);
  // One that fails holds up no other.
  await measure(figures, tell).catch((error) => fail(title, error));
  return true;
}

async function main(): Promise<void> {
  likeAPersonsBrowser();
  let isAnyMeant = false;
  for (const part of [starts, journal, charts, insights, stalls, othersReports, lists])
    isAnyMeant = (await run(part)) || isAnyMeant;
  if (isAnyMeant) return;
  console.log(`Nothing is called “${words.join(' ')}”.`);
  process.exitCode = 1;
}

void main();
