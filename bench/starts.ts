// Times the app's start in the browser until the first tab can be used: with five years of logs, with two
// days, and for an empty app.
import type { BrowserContext } from 'playwright-core';
import { closePhones, waitForOfflineFiles, openPhone, signIn, TestService } from '../e2e/phone';
import { emailOf, password, startServiceFor } from './people';

const turns = 24;
const daysByPerson = { '2 days': 2, '5 years': 1826 };

/** Runs in the page: stores when the first tab is painted and the next frame begins, by the page's clock. */
const firstTabScript = `{
  const look = () => {
    const isShown = document.querySelector('[role=tab]') !== null;
    requestAnimationFrame(isShown ? () => (window.usableAt = performance.now()) : look);
  };
  requestAnimationFrame(look);
}`;

/**
 * Returns the milliseconds from opening the app in a new tab until its first tab can be used. A new tab has
 * its own process, like an app that is opened from its icon.
 */
async function timeStart(phone: BrowserContext, address: string): Promise<number> {
  const page = await phone.newPage();
  await page.goto(address, { waitUntil: 'commit' });
  // An earlier question would interrupt the start.
  await page.waitForTimeout(1000);
  const usableTime = await page.waitForFunction(() => (window as { usableAt?: number }).usableAt);
  const usableAt = await usableTime.jsonValue();
  await page.close();
  return usableAt!;
}

/**
 * Returns the milliseconds of 24 starts for each app: the empty one, and the real one with two days and with
 * five years of logs. The apps take turns, so that other work of the machine slows all of them.
 */
export async function timeStarts(emptyAppFolder: string): Promise<Record<string, number[]>> {
  const service = await startServiceFor(daysByPerson);
  const empty = await new TestService({ STATIC_DIR: emptyAppFolder }).start();
  try {
    const starts: [name: string, phone: BrowserContext, address: string][] = [
      ['empty app', (await openPhone(empty)).context(), empty.address],
    ];
    for (const name of Object.keys(daysByPerson)) {
      const page = await openPhone(service);
      await signIn(page, emailOf(name), password);
      await waitForOfflineFiles(page);
      // Close the app: its background work would slow down the starts.
      await page.goto('about:blank');
      starts.push([name, page.context(), `${service.address}/today`]);
    }
    const durations: Record<string, number[]> = {};
    for (const [, phone] of starts) await phone.addInitScript(firstTabScript);
    for (const [name] of starts) durations[name] = [];
    for (let turn = 0; turn < turns; turn++) {
      // Change the order, so that no app always follows the same one.
      if (turn % starts.length === 0) starts.reverse();
      starts.push(starts.shift()!);
      for (const [name, phone, address] of starts) durations[name].push(await timeStart(phone, address));
    }
    return durations;
  } finally {
    await closePhones();
    await Promise.all([service.dispose(), empty.dispose()]);
  }
}
