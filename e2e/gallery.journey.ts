// All components, in light and dark mode side by side. Saves a screenshot to look at.
import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { checkAccessibility, openPhone, startService } from './phone';

const service = startService();

test('draws every component without errors', async () => {
  const page = await openPhone(service, { viewport: { width: 900, height: 2600 } });
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.message));
  await page.goto(`${service.address}/Gallery`);
  await page.getByRole('heading').first().waitFor();
  mkdirSync('test-results', { recursive: true });
  await page.screenshot({ path: 'test-results/gallery.png' });
  assert.deepEqual(faults, []);
  assert.deepEqual(await findUnusableControls(page), []);
  // The page shows both modes, each as a screen.
  await checkAccessibility(page, { isOneScreen: false });
});

/** Finds controls without a name, or smaller than 44 points. */
const findUnusableControls = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const controls = document.querySelectorAll(
      'input, textarea, [tabindex="0"], [role=button], [role=gridcell]',
    );
    return Array.from(controls).flatMap((control) => {
      const { width, height } = control.getBoundingClientRect();
      const name = control.getAttribute('aria-label') || control.textContent;
      const isUsable = width === 0 || (name && width >= 44 && height >= 44);
      return isUsable ? [] : [`${control.getAttribute('role')} "${name}": ${width} × ${height}`];
    });
  });
