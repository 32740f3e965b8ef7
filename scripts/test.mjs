// npm test: everything that must hold before a change lands. Checks that need no build run beside it.
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { bin, build, findBrowser, install, root, run, say } from './lib/project.mjs';

const started = Date.now();
const seconds = () => `${Math.round((Date.now() - started) / 1000)} s`;
const totals = { passed: 0, failed: 0 };

function count(passed, failed) {
  totals.passed += passed;
  totals.failed += failed;
}

/** Runs one check, prints what it says only when it fails, and counts it by `read` or as one. */
async function check(name, command, args, { env, read } = {}) {
  const { code, output } = await run(command, args, { quiet: true, env });
  const counted = read?.(output) ?? { passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1 };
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

async function journeys() {
  const files = readdirSync(path.join(root, 'e2e'))
    .filter((name) => name.endsWith('.journey.ts'))
    .map((name) => `e2e/${name}`);
  const chromium = await findBrowser();
  await build();
  const args = ['--import', 'tsx', '--test', '--test-reporter=tap', '--test-concurrency=4', ...files];
  await check('journeys in the browser', process.execPath, args, {
    env: { CHROMIUM: chromium },
    read: (output) => ({
      passed: numberBefore(output, /^# pass (\d+)/m),
      failed: numberBefore(output, /^# fail (\d+)/m),
    }),
  });
}

try {
  await install();
  await Promise.all([
    check('types', bin('tsc'), ['--noEmit']),
    check('lint', bin('eslint'), ['.', '--max-warnings', '0']),
    check('texts', process.execPath, ['scripts/i18n.mjs']),
    ruleTests(),
    journeys(),
  ]);
} catch (error) {
  console.error(error.message);
  count(0, 1);
}
say(`\n${totals.passed} passed, ${totals.failed} failed`);
process.exit(totals.failed > 0 ? 1 : 0);
