import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const folder = mkdtempSync(path.join(tmpdir(), 'browsers-'));
afterAll(() => rmSync(folder, { recursive: true }));

/** On a machine with no browser, and no way to its packages or to a download. */
function run(code: string) {
  const noDownload = { PLAYWRIGHT_BROWSERS_PATH: folder, PLAYWRIGHT_DOWNLOAD_HOST: 'http://127.0.0.1:9' };
  const env = { NODE_ENV: 'test', PATH: '', ...noDownload } as const;
  const { stdout, stderr } = spawnSync(process.execPath, ['--input-type=module', '-e', code], { env });
  return { said: String(stdout).trim(), failure: String(stderr) };
}

const findBrowser = () =>
  run(`import { findBrowser } from './scripts/lib/project.mjs'; console.log(await findBrowser());`);

test('without a browser or its package, Playwright’s own serves; where that can’t be had, the error says what helps', () => {
  const { said: own } = run(
    `import { chromium } from 'playwright-core'; console.log(chromium.executablePath());`,
  );
  expect(own.startsWith(folder)).toBe(true);
  expect(findBrowser().failure).toMatch('The browser tests need Chromium: install it');

  mkdirSync(path.dirname(own), { recursive: true });
  writeFileSync(own, '#!/bin/sh\n', { mode: 0o755 });
  expect(findBrowser().said).toBe(own);
});
