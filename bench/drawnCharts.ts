// What another chart and other days cost until they are painted, in the browser.
import type { Page } from 'playwright-core';
import { button, closePhones, openPhone, signIn } from '../e2e/phone';
import { emailOf, password, serviceFor } from './people';
import { touchesOf } from './touches';

const turns = 7;

const kinds = '[role=radiogroup] [role=radio]';
const earlierDays = '[aria-label="Earlier"]';

async function timeTouches(page: Page): Promise<number> {
  const time = await touchesOf(page);
  const count = await page.locator(kinds).locator('visible=true').count();
  const taken = Array.from({ length: count + 1 }, () => [] as number[]);
  for (let turn = 0; turn < turns; turn++) {
    for (let place = 0; place < count; place++) taken[place].push(await time(kinds, place));
  }
  for (let turn = 0; turn < turns; turn++) taken[count].push(await time(earlierDays));
  // Whatever else the machine does can only hold it up.
  return Math.max(...taken.map((times) => Math.min(...times)));
}

/** Milliseconds on an old phone for the slowest of all charts, or for the days before; 30 days are shown. */
export async function timeDrawnCharts(people: Record<string, number>): Promise<number[]> {
  const service = await serviceFor(people);
  try {
    const taken: number[] = [];
    for (const name of Object.keys(people)) {
      const page = await openPhone(service);
      await signIn(page, emailOf(name), password);
      await page.getByRole('tab', { name: 'Reports' }).click();
      await page.getByRole('tab', { name: 'Charts' }).click();
      await button(page, /Duration|–/).click();
      await page.getByRole('radio', { name: '30 days' }).click();
      await button(page, 'Apply').click();
      await page.getByRole('slider').waitFor();
      await page.waitForTimeout(2000);
      taken.push(await timeTouches(page));
    }
    return taken;
  } finally {
    await closePhones();
    await service.end();
  }
}
