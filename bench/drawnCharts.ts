// Times charts in the browser, until they are painted: choosing another chart, and other days.
import type { Page } from 'playwright-core';
import { button, closePhones, openPhone, signIn } from '../e2e/phone';
import { emailOf, password, startServiceFor } from './people';
import { createTapTimer } from './tapTimer';

const turns = 7;

const chartSelector = '[role=radiogroup] [role=radio]';
const earlierSelector = '[aria-label="Earlier"]';

/** Returns the milliseconds of the slowest tap: on one of the charts' names, or for earlier days. */
async function timeChartTaps(page: Page): Promise<number> {
  const timeTap = await createTapTimer(page);
  const count = await page.locator(chartSelector).locator('visible=true').count();
  const durations = Array.from({ length: count + 1 }, () => [] as number[]);
  for (let turn = 0; turn < turns; turn++) {
    for (let place = 0; place < count; place++) durations[place].push(await timeTap(chartSelector, place));
  }
  for (let turn = 0; turn < turns; turn++) durations[count].push(await timeTap(earlierSelector));
  // Other work of the machine only makes a turn slower, so the fastest one counts.
  return Math.max(...durations.map((times) => Math.min(...times)));
}

/**
 * Returns for each person how long the slowest tap takes to choose another chart or earlier days, in
 * milliseconds on an old phone. Charts show 30 days. `daysByPerson` has the people's names, and how many
 * days they have logged.
 */
export async function timeDrawnCharts(daysByPerson: Record<string, number>): Promise<number[]> {
  const service = await startServiceFor(daysByPerson);
  try {
    const durations: number[] = [];
    for (const name of Object.keys(daysByPerson)) {
      const page = await openPhone(service);
      await signIn(page, emailOf(name), password);
      await page.getByRole('tab', { name: 'Reports' }).click();
      await page.getByRole('tab', { name: 'Charts' }).click();
      await button(page, /Duration|–/).click();
      await page.getByRole('radio', { name: '30 days' }).click();
      await button(page, 'Apply').click();
      await page.getByRole('slider').waitFor();
      await page.waitForTimeout(2000);
      durations.push(await timeChartTaps(page));
    }
    return durations;
  } finally {
    await closePhones();
    await service.dispose();
  }
}
