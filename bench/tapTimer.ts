// Measures how long the page works for a tap on an old phone, until all changes are painted.
import type { Page } from 'playwright-core';

/** How many times slower an old phone is than the machine that measures. */
export const slowdown = 6;

/** Returns a function that reads how long the page has worked since its start, in seconds. */
export async function createWorkTimer(page: Page): Promise<() => Promise<number>> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value;
  };
}

/**
 * Returns a script for the page. It clicks the visible control at this index, and resolves when the
 * changes are painted.
 */
const createTapScript = (index: number, selector: string) => `new Promise((resolve) => {
  const isVisible = (element) => !element.closest('[inert]');
  [...document.querySelectorAll('${selector}')].filter(isVisible)[${index}].click();
  const nextFrame = (then) => requestAnimationFrame(() => setTimeout(then));
  nextFrame(() => nextFrame(resolve));
})`;

/**
 * Taps one of the visible controls that match, and returns the milliseconds that the page has worked for
 * it.
 */
export type TapTimer = (selector: string, place?: number) => Promise<number>;

/** Creates the function that taps a control of this page and measures the work. */
export async function createTapTimer(page: Page): Promise<TapTimer> {
  const readWorkTime = await createWorkTimer(page);
  return async (selector, place = 0) => {
    const before = await readWorkTime();
    await page.evaluate(createTapScript(place, selector));
    const duration = ((await readWorkTime()) - before) * 1000 * slowdown;
    // Animations that go on don't count for the next tap.
    await page.waitForTimeout(300);
    return duration;
  };
}
