// npm test: everything that must hold before a change lands. Checks that need no build run beside it.
import { readdirSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { bin, build, findBrowser, install, root, run, say } from './lib/project.mjs';

const started = Date.now();
const seconds = () => `${Math.round((Date.now() - started) / 1000)} s`;
const totals = { passed: 0, failed: 0 };

function count(passed, failed) {
  totals.passed += passed;
  totals.failed += failed;
}

/** Runs one check and counts it by `read` or as one. */
async function check(name, command, args, { read } = {}) {
  const { code, output } = await run(command, args, { quiet: true });
  report(name, code, output, read?.(output) ?? { passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1 });
}

/** Prints what a check said only when it failed. */
function report(name, code, output, counted) {
  if (code !== 0 && counted.failed === 0) counted.failed = 1;
  count(counted.passed, counted.failed);
  say(`${code === 0 ? '✓' : '✗'} ${name} (${seconds()})`);
  if (code !== 0) say(output);
}

const numberBefore = (output, pattern) => Number(pattern.exec(output)?.[1] ?? 0);

const ruleTests = () =>
  check('rules, services and screens', bin('jest'), ['--ci', '--silent'], {
    read: (output) => ({
      passed: numberBefore(output, /^Tests:.*?(\d+) passed/m),
      failed: numberBefore(output, /^Tests:.*?(\d+) failed/m),
    }),
  });

const tapCounts = (output) => ({
  passed: numberBefore(output, /^# pass (\d+)/m),
  failed: numberBefore(output, /^# fail (\d+)/m),
});

const journeyArgs = (files, atOnce) => [
  ...['--import', 'tsx', '--test', '--test-reporter=tap', `--test-concurrency=${atOnce}`],
  ...files,
];

/** The files of the journeys that a run tells as failed. */
const failedFiles = (output) => [...new Set(output.match(/(?<=location: '.*)e2e\/\w+\.journey\.ts/g))];

/** Many at a time, the longest first: else the last one runs alone. */
function journeyFiles() {
  const size = (file) => statSync(path.join(root, file)).size;
  return readdirSync(path.join(root, 'e2e'))
    .filter((name) => name.endsWith('.journey.ts'))
    .map((name) => `e2e/${name}`)
    .sort((one, other) => size(other) - size(one));
}

/**
 * Journeys wait for a real browser. One that fails is named, and has to pass by itself: then the machine was too
 * busy for it. A fault of the app fails it again.
 */
async function journeys() {
  const env = { CHROMIUM: await findBrowser() };
  await build();
  const atOnce = Math.max(2, availableParallelism() - 2);
  const { code, output } = await run(process.execPath, journeyArgs(journeyFiles(), atOnce), {
    quiet: true,
    env,
  });
  const first = tapCounts(output);
  const failed = failedFiles(output);
  if (code === 0 || failed.length === 0 || failed.length > 3)
    return report('journeys in the browser', code, output, first);
  say(`Once more, by themselves: ${failed.join(', ')} (${seconds()})`);
  say(output.match(/^not ok[^]{0,1500}/gm).join('\n…\n'));
  const again = await run(process.execPath, journeyArgs(failed, 1), { quiet: true, env });
  const { failed: stillFailed } = tapCounts(again.output);
  const passed = first.passed + first.failed - stillFailed;
  report('journeys in the browser', again.code, again.output, { passed, failed: stillFailed });
}

try {
  await install();
  await Promise.all([
    check('types', bin('tsc'), ['--noEmit']),
    check('lint', bin('eslint'), ['.', '--max-warnings', '0']),
    check('texts', process.execPath, ['scripts/i18n.mjs']),
    check('circles', process.execPath, ['scripts/circles.mjs']),
    ruleTests(),
    journeys(),
  ]);
} catch (error) {
  console.error(error.message);
  count(0, 1);
}
say(`\n${totals.passed} passed, ${totals.failed} failed`);
process.exit(totals.failed > 0 ? 1 : 0);
