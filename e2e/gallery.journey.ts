// The building blocks of every screen, light and dark side by side. The picture is for people to look at.
import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { checkAccess, openPhone, startService } from './phone';

const service = startService();

test('every building block is drawn without a fault', async () => {
  const page = await openPhone(service, { viewport: { width: 900, height: 2600 } });
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.message));
  await page.goto(`${service.address}/Gallery`);
  await page.getByRole('heading').first().waitFor();
  mkdirSync('test-results', { recursive: true });
  await page.screenshot({ path: 'test-results/gallery.png' });
  assert.deepEqual(faults, []);
  assert.deepEqual(await poorControls(page), []);
  // Both looks stand beside each other, each a screen of its own.
  await checkAccess(page, { isOneScreen: false });
});

/** Controls that a screen reader cannot name, or a finger cannot hit. */
const poorControls = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const controls = document.querySelectorAll(
      'input, textarea, [tabindex="0"], [role=button], [role=gridcell]',
    );
    return Array.from(controls).flatMap((control) => {
      const { width, height } = control.getBoundingClientRect();
      const name = control.getAttribute('aria-label') || control.textContent;
      const isFine = width === 0 || (name && width >= 44 && height >= 44);
      return isFine ? [] : [`${control.getAttribute('role')} "${name}": ${width} × ${height}`];
    });
  });
