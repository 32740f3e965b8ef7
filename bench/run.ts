// npm run bench: measures how fast the app is for users with years of logs. `npm run bench charts` runs only
// benchmarks whose names contain "charts".
import path from 'node:path';
import { setDefaultBrowserFlags } from '../e2e/phone';
import { exportForBrowser, root } from '../scripts/lib/project.mjs';
import { timeDrawnCharts } from './drawnCharts';
import { timeDrawnInsights } from './drawnInsights';
import { measureJournal, type JournalFigure } from './journal';
import { median } from './median';
import { measureOthersReports } from './othersReports';
import { recordCounts, timeRecordLists } from './recordLists';
import { timeStalls } from './stalls';
import { timeStarts } from './starts';

const daysByColumn = { '1 month': 30, '1 year': 365, '5 years': 1826 };
/** A measured figure. It fails if its last value exceeds `maxValue`, or `maxRatio` times its first value. */
interface Row {
  name: string;
  unit: string;
  maxRatio?: number;
  maxValue?: number;
}

/** Called for each figure with its values, or with the error that prevented measuring it. */
export type ReportFigure = (figure: string, values: number[] | Error) => void;

/** Figures that are measured together. `keyword` selects all of them on the command line. */
interface Benchmark {
  keyword: string;
  title: string;
  columns: string[];
  rows: Record<string, Row>;
  /** Measures these keys of `rows`, and calls `report` for each. */
  measure(figures: string[], report: ReportFigure): Promise<void>;
}

const journal: Benchmark = {
  keyword: 'journal',
  title: 'The journal',
  columns: Object.keys(daysByColumn),
  rows: {
    coldLoad: { name: 'cold load of cache and queue', unit: 'ms' },
    quickLog: { name: 'one quick log: shown, queued, stored', unit: 'ms', maxRatio: 2 },
    writtenByTap: { name: '  written to storage by it', unit: 'kB' },
    checkIn: { name: 'posting a check-in of three days', unit: 'ms', maxRatio: 8 },
    lastValues: { name: 'measurements opened: last values', unit: 'ms' },
    reminders: { name: "rebuild of the day's 60 reminders", unit: 'ms', maxRatio: 2 },
    planPage: { name: "opening a plan's page", unit: 'ms', maxRatio: 2 },
    opening: { name: 'opening two months of the log history', unit: 'ms', maxRatio: 2 },
    exporting: { name: '  exporting them', unit: 'ms', maxRatio: 2 },
    medicationStep: { name: 'opening the step for medication, and a tick', unit: 'ms', maxRatio: 2 },
    activityStep: { name: 'opening the step for activities, and a tick', unit: 'ms', maxRatio: 2 },
    symptomStep: { name: 'opening the step for symptoms', unit: 'ms', maxRatio: 2 },
    sleepStep: { name: 'opening the step for sleep', unit: 'ms' },
    diaryStep: { name: 'opening the diary: the last text', unit: 'ms', maxRatio: 2 },
    factorStep: { name: 'opening the step for factors, and a tick', unit: 'ms', maxRatio: 2 },
    cycleStep: { name: 'opening the step for the cycle', unit: 'ms', maxRatio: 2 },
    cycleCalendar: { name: '  its calendar, with all that was logged', unit: 'ms' },
    chart: { name: 'another chart, over a month', unit: 'ms', maxRatio: 2 },
    merge: { name: "merging one day's changes", unit: 'ms' },
    sendRun: { name: 'a send run of 1,000 waiting writes', unit: 'ms' },
    memory: { name: 'memory', unit: 'MB' },
  },
  /**
   * Measures each figure in journals of one month, a year and five years. A figure that fails doesn't stop
   * the others.
   */
  async measure(figures, report) {
    for (const figure of figures) {
      const values: number[] = [];
      try {
        for (const days of Object.values(daysByColumn))
          values.push(await measureJournal(figure as JournalFigure, days));
        report(figure, values);
      } catch (error) {
        report(figure, error as Error);
      }
    }
  },
};

const charts: Benchmark = {
  keyword: 'charts',
  title: 'Charts, on an old phone',
  columns: Object.keys(daysByColumn),
  rows: {
    drawnChart: { name: 'another chart or other days, on an old phone', unit: 'ms', maxValue: 200 },
  },
  measure: async (_, report) => report('drawnChart', await timeDrawnCharts(daysByColumn)),
};

const insights: Benchmark = {
  keyword: 'insights',
  title: 'Insights, on an old phone',
  columns: Object.keys(daysByColumn),
  rows: {
    moodInsight: { name: '  other days of the mood insights', unit: 'ms', maxValue: 200 },
    sleepInsight: { name: '  other days of the sleep insights', unit: 'ms', maxValue: 200 },
    medicationInsight: { name: '  another month of the medication insights', unit: 'ms', maxValue: 200 },
    trends: { name: '  other days of what goes with symptoms', unit: 'ms', maxValue: 1000 },
  },
  /** Measures all kinds of insights, and reports these figures. */
  async measure(figures, report) {
    const durations = await timeDrawnInsights(daysByColumn);
    for (const figure of figures)
      report(
        figure,
        durations.map((valuesByFigure) => valuesByFigure[figure as keyof typeof valuesByFigure]),
      );
  },
};

const stalls: Benchmark = {
  keyword: 'stalls',
  title: 'Stalls, on an old phone',
  columns: Object.keys(daysByColumn),
  rows: {
    firstTab: { name: '  a tab opened first: the longest stall', unit: 'ms', maxValue: 200 },
    letter: { name: '  a letter in a search: the longest stall', unit: 'ms', maxValue: 150 },
    flippedSwitch: { name: '  a tracker switched off or on: the longest stall', unit: 'ms', maxValue: 150 },
    savedCheckIn: { name: 'a check-in saved, until Reports stand', unit: 'ms', maxValue: 1000 },
    importing: { name: '  30 days of health data come in: the longest', unit: 'ms', maxValue: 200 },
  },
  measure: (figures, report) => timeStalls(daysByColumn, figures, report),
};

const othersReports: Benchmark = {
  keyword: 'others',
  title: "Somebody else's reports",
  columns: Object.keys(daysByColumn),
  rows: {
    othersReports: { name: "somebody else's reports opened: what is fetched", unit: 'kB', maxRatio: 2 },
  },
  measure: async (_, report) => report('othersReports', await measureOthersReports(daysByColumn)),
};

const recordLists: Benchmark = {
  keyword: 'lists',
  title: 'Health records, on an old phone',
  columns: recordCounts,
  rows: Object.fromEntries(
    ['Appointments', 'My conditions', 'Immunizations', 'Lab reports'].map((name) => [
      name,
      { name: `opening the list “${name}”`, unit: 'ms', maxRatio: 2 },
    ]),
  ),
  /** Measures all lists, and reports these figures. */
  async measure(figures, report) {
    const durations = await timeRecordLists();
    for (const figure of figures) report(figure, durations[figure]);
  },
};

/**
 * Compares the start with that of an empty app with the same packages. Users notice the difference,
 * about 150 ms at this limit. The ratio varies with the machine.
 */
const starts: Benchmark = {
  keyword: 'starts',
  title: 'Starts in the browser',
  columns: ['empty app', '2 days', '5 years'],
  rows: { start: { name: 'from the icon to a usable first tab', unit: 'ms', maxRatio: 1.6 } },
  /** Builds the empty app, and compares its start with that of the real one. */
  async measure(_, report) {
    const emptyApp = path.join(root, '.cache', 'empty-app');
    await exportForBrowser(path.join(root, 'bench', 'emptyApp'), emptyApp);
    const durations = await timeStarts(emptyApp);
    report(
      'start',
      starts.columns.map((name) => median(durations[name])),
    );
  },
};

/** Prints a figure's values, and which limit the last one exceeds. The command fails then. */
function printRow({ name, unit, maxRatio = Infinity, maxValue = Infinity }: Row, values: number[]): void {
  const last = values.at(-1)!;
  const ratio = last / values[0];
  const columns = values.map((value) => `${value.toFixed(value < 10 ? 2 : 0)} ${unit}`.padStart(12)).join('');
  const excess =
    ratio > maxRatio ? `  over ${maxRatio}` : last > maxValue ? `  over ${maxValue} ${unit}` : '';
  console.log(`${name.padEnd(46)}${columns}${ratio.toFixed(2).padStart(9)}${excess}`);
  if (excess) process.exitCode = 1;
}

/** Prints that a figure could not be measured. The command fails then. */
function printFailure(name: string, error: unknown): void {
  console.log(`${name.padEnd(46)}  could not be measured: ${error instanceof Error ? error.message : error}`);
  process.exitCode = 1;
}

const keywords = process.argv.slice(2).map((word) => word.toLowerCase());
/** True if a word on the command line is part of one of these names, or if there are no words. */
const isSelected = (...names: string[]) =>
  keywords.length === 0 || keywords.some((word) => names.some((name) => name.toLowerCase().includes(word)));

/**
 * Measures and prints the figures that are selected on the command line. Returns false if none of the
 * benchmark's figures is selected.
 */
async function runBenchmark({ keyword, title, columns, rows, measure }: Benchmark): Promise<boolean> {
  const figures = Object.keys(rows).filter((figure) => isSelected(keyword, figure, rows[figure].name));
  if (figures.length === 0) return false;
  const header = columns.map((name) => name.padStart(12)).join('');
  console.log(`\n${title.padEnd(46)}${header}${'ratio'.padStart(9)}`);
  /** Prints a figure's values, or why it couldn't be measured. */
  const report: ReportFigure = (figure, values) =>
    values instanceof Error ? printFailure(rows[figure].name, values) : printRow(rows[figure], values);
  // A failed benchmark doesn't stop the others.
  await measure(figures, report).catch((error) => printFailure(title, error));
  return true;
}

/** Runs the benchmarks that are selected on the command line, or all of them. Fails if none has this name. */
async function main(): Promise<void> {
  setDefaultBrowserFlags();
  let hasRun = false;
  for (const benchmark of [starts, journal, charts, insights, stalls, othersReports, recordLists])
    hasRun = (await runBenchmark(benchmark)) || hasRun;
  if (hasRun) return;
  console.log(`Nothing is called “${keywords.join(' ')}”.`);
  process.exitCode = 1;
}

void main();
