// What a touch costs an old phone until all that it changes is painted, in the browser.
import type { Page } from 'playwright-core';

/** An old phone is that much slower than the machine that measures. */
export const slowness = 6;

/** Says how long the page itself has worked, in seconds. */
export async function workOf(page: Page): Promise<() => Promise<number>> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value;
  };
}

/** Runs in the page: touches a control, and waits until what that changes is painted. */
const touch = (place: number, role: string) => `new Promise((painted) => {
  const isInSight = (element) => !element.closest('[inert]');
  [...document.querySelectorAll('${role}')].filter(isInSight)[${place}].click();
  const nextFrame = (then) => requestAnimationFrame(() => setTimeout(then));
  nextFrame(() => nextFrame(painted));
})`;

/** Touches one of the controls in sight, and says in milliseconds how long the page has worked for it. */
export type TimeTouch = (role: string, place?: number) => Promise<number>;

export async function touchesOf(page: Page): Promise<TimeTouch> {
  const worked = await workOf(page);
  return async (role, place = 0) => {
    const before = await worked();
    await page.evaluate(touch(place, role));
    const taken = ((await worked()) - before) * 1000 * slowness;
    // What glides on is no part of the next one.
    await page.waitForTimeout(300);
    return taken;
  };
}
