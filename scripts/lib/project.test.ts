import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const folder = mkdtempSync(path.join(tmpdir(), 'browsers-'));
afterAll(() => rmSync(folder, { recursive: true }));

/** Runs code as on a machine without a browser, packages or downloads. */
function run(code: string) {
  const noDownload = { PLAYWRIGHT_BROWSERS_PATH: folder, PLAYWRIGHT_DOWNLOAD_HOST: 'http://127.0.0.1:9' };
  const env = { NODE_ENV: 'test', PATH: '', ...noDownload } as const;
  const { stdout, stderr } = spawnSync(process.execPath, ['--input-type=module', '-e', code], { env });
  return { output: String(stdout).trim(), failure: String(stderr) };
}

const findBrowser = () =>
  run(`import { findBrowser } from './scripts/lib/project.mjs'; console.log(await findBrowser());`);

test('uses Playwright’s own browser if there is no other, and explains what to do if there is none', () => {
  const { output: browserPath } = run(
    `import { chromium } from 'playwright-core'; console.log(chromium.executablePath());`,
  );
  expect(browserPath.startsWith(folder)).toBe(true);
  expect(findBrowser().failure).toMatch('The browser tests need Chromium: install it');

  mkdirSync(path.dirname(browserPath), { recursive: true });
  writeFileSync(browserPath, '#!/bin/sh\n', { mode: 0o755 });
  expect(findBrowser().output).toBe(browserPath);
});
