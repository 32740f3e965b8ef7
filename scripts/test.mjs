// npm test: runs all checks and tests that a change must pass before it is merged.
import { readdirSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { build, findBrowser, install, root, run, say } from './lib/project.mjs';

const started = Date.now();
const elapsedTime = () => `${Math.round((Date.now() - started) / 1000)} s`;
const totals = { passed: 0, failed: 0 };

function addToTotals(passed, failed) {
  totals.passed += passed;
  totals.failed += failed;
}

/**
 * Options for checks that leave the processor to the build and the journeys, which take longest. The
 * larger heap for new objects saves a tenth of the time for garbage collection.
 */
const lowPriority = {
  isLowPriority: true,
  env: { NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --max-semi-space-size=64` },
};

/**
 * Runs one check in Node. `readCounts` finds the numbers of passed and failed tests in its output. With
 * `printsOutput`, prints the output even if the check has passed.
 */
async function runCheck(name, args, { readCounts, printsOutput, ...options } = {}) {
  const { code, output } = await run(process.execPath, args, { quiet: true, ...options });
  printResult(
    name,
    code,
    output,
    readCounts?.(output) ?? { passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1 },
  );
  if (printsOutput && code === 0 && output) say(output.trimEnd());
}

/**
 * Prints a check's result, and adds its numbers of passed and failed tests to the totals. Prints its
 * output only if it has failed.
 */
function printResult(name, code, output, testCounts) {
  if (code !== 0 && testCounts.failed === 0) testCounts.failed = 1;
  addToTotals(testCounts.passed, testCounts.failed);
  say(`${code === 0 ? '✓' : '✗'} ${name} (${elapsedTime()})`);
  if (code !== 0) say(output);
}

/** Returns the number that the pattern's first group finds in the output, or 0. */
const readNumber = (output, pattern) => Number(pattern.exec(output)?.[1] ?? 0);

/** Runs Jest on half of the processor: the journeys take longer anyway. */
const runUnitTests = () =>
  runCheck(
    'rules, services and screens',
    ['node_modules/jest/bin/jest.js', '--ci', '--silent', '--maxWorkers=50%'],
    {
      ...lowPriority,
      readCounts: (output) => ({
        passed: readNumber(output, /^Tests:.*?(\d+) passed/m),
        failed: readNumber(output, /^Tests:.*?(\d+) failed/m),
      }),
    },
  );

/** The slowest journey needs half of this on a machine with five times too much work. */
const maxJourneyMinutes = 5;

/**
 * Runs a journey in its own process. It has failed if it crashes or exceeds its time, whatever it has
 * counted.
 */
async function runJourney(file, env) {
  const args = ['--import', 'tsx', '--test-reporter=tap', file];
  const timeout = maxJourneyMinutes * 60_000;
  const { code, output: log, hasTimedOut } = await run(process.execPath, args, { quiet: true, env, timeout });
  const output = hasTimedOut ? `${log}\nnot ok: it was ended after ${maxJourneyMinutes} minutes` : log;
  const passed = readNumber(output, /^# pass (\d+)/m);
  const failed = readNumber(output, /^# fail (\d+)/m);
  return { file, output, passed, failed: code === 0 ? failed : Math.max(1, failed) };
}

/** Runs the journeys in this order, several at a time. */
async function runJourneys(files, parallel, env) {
  const waiting = [...files];
  const results = [];
  const runWaitingJourneys = async () => {
    while (waiting.length > 0) results.push(await runJourney(waiting.shift(), env));
  };
  await Promise.all(Array.from({ length: parallel }, runWaitingJourneys));
  return results;
}

/** The slowest journeys, which start first. The size of their files doesn't tell. */
const slowest = [
  ...['foundation', 'medications', 'checkin', 'planSettings', 'firstSteps', 'account', 'healthSources'],
  ...['history', 'library', 'slowLine', 'today', 'activities', 'enlarged', 'healthRecords', 'insights'],
  ...['keyboard', 'assessments', 'careTeam', 'cycle', 'settings'],
];

/** Lists the journeys, slowest first. Otherwise a slow one would run alone at the end. */
function listJourneyFiles() {
  const names = readdirSync(path.join(root, 'e2e')).filter((name) => name.endsWith('.journey.ts'));
  const rankOf = (name) => slowest.indexOf(name.split('.')[0]) + 1 || slowest.length + 1;
  const sizeOf = (name) => statSync(path.join(root, 'e2e', name)).size;
  return names.sort((a, b) => rankOf(a) - rankOf(b) || sizeOf(b) - sizeOf(a)).map((name) => `e2e/${name}`);
}

/**
 * Builds the app and runs all journeys. Runs up to three failed ones again, one by one: on a busy
 * machine, they may have failed by chance.
 */
async function runAllJourneys() {
  const [browser] = await Promise.all([findBrowser(), build()]);
  const env = { CHROMIUM: browser };
  const results = await runJourneys(listJourneyFiles(), Math.max(2, availableParallelism()), env);
  const hasPassed = ({ failed }) => failed === 0;
  let failures = results.filter((journey) => !hasPassed(journey));
  if (failures.length > 0 && failures.length <= 3) {
    const files = failures.map(({ file }) => file);
    say(`Once more, by themselves: ${files.join(', ')} (${elapsedTime()})`);
    say(failures.flatMap(({ output }) => output.match(/^not ok[^]{0,3000}/gm) ?? [output]).join('\n…\n'));
    failures = await runJourneys(files, 1, env);
  }
  const finalResults = [...results.filter(hasPassed), ...failures];
  /** Sums the "passed" or the "failed" tests of all journeys. */
  const sumTests = (result) => finalResults.reduce((all, journey) => all + journey[result], 0);
  const output = failures.filter((journey) => !hasPassed(journey)).map((journey) => journey.output);
  const totalTests = { passed: sumTests('passed'), failed: sumTests('failed') };
  printResult('journeys in the browser', totalTests.failed, output.join('\n'), totalTests);
}

try {
  await install();
  await Promise.all([
    runCheck('types', ['node_modules/typescript/bin/tsc', '--noEmit']),
    runCheck('lint', ['node_modules/eslint/bin/eslint.js', '.', '--max-warnings', '0'], lowPriority),
    runCheck('texts', ['scripts/i18n.mjs', '--may-wait'], { printsOutput: true }),
    runCheck('circles', ['scripts/circles.mjs']),
    runUnitTests(),
    runAllJourneys(),
  ]);
} catch (error) {
  console.error(error.message);
  addToTotals(0, 1);
}
say(`\n${totals.passed} passed, ${totals.failed} failed`);
process.exit(totals.failed > 0 ? 1 : 0);
