// From the icon to a first tab that can be used, in the browser: after five years, on the first days, and in an app with
// nothing in it.
import type { BrowserContext } from 'playwright-core';
import { closePhones, filesKept, openPhone, signIn, TestService } from '../e2e/phone';
import { emailOf, password, serviceFor } from './people';

const turns = 24;
const people = { '2 days': 2, '5 years': 1826 };

/** Runs in the page: notes when the first tab is painted and the next frame begins, by the page's own clock. */
const watchFirstTab = `{
  const look = () => {
    const isShown = document.querySelector('[role=tab]') !== null;
    requestAnimationFrame(isShown ? () => (window.usableAt = performance.now()) : look);
  };
  requestAnimationFrame(look);
}`;

/** From the icon, nothing of an earlier start is there any more: each one has a tab, and so a process, of its own. */
async function timeStart(phone: BrowserContext, address: string): Promise<number> {
  const page = await phone.newPage();
  await page.goto(address, { waitUntil: 'commit' });
  // Asked earlier, the page would answer between two parts of its start.
  await page.waitForTimeout(1000);
  const shown = await page.waitForFunction(() => (window as { usableAt?: number }).usableAt);
  const usableAt = await shown.jsonValue();
  await page.close();
  return usableAt!;
}

/** Milliseconds of each start, side by side: whatever else the machine does, it does to all of them. */
export async function timeStarts(emptyAppFolder: string): Promise<Record<string, number[]>> {
  const service = await serviceFor(people);
  const empty = await new TestService({ STATIC_DIR: emptyAppFolder }).start();
  try {
    const starts: [name: string, phone: BrowserContext, address: string][] = [
      ['empty app', (await openPhone(empty)).context(), empty.address],
    ];
    for (const name of Object.keys(people)) {
      const page = await openPhone(service);
      await signIn(page, emailOf(name), password);
      await filesKept(page);
      // What an open app does now and then must not slow down the starts.
      await page.goto('about:blank');
      starts.push([name, page.context(), `${service.address}/today`]);
    }
    const taken: Record<string, number[]> = {};
    for (const [, phone] of starts) await phone.addInitScript(watchFirstTab);
    for (const [name] of starts) taken[name] = [];
    for (let turn = 0; turn < turns; turn++) {
      // None of them always comes after the same one.
      if (turn % starts.length === 0) starts.reverse();
      starts.push(starts.shift()!);
      for (const [name, phone, address] of starts) taken[name].push(await timeStart(phone, address));
    }
    return taken;
  } finally {
    await closePhones();
    await Promise.all([service.end(), empty.end()]);
  }
}
