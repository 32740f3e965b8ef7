// From the icon to a first tab that can be used, in the browser: after five years, on the first days, and in an app with
// nothing in it.
import type { Page } from 'playwright-core';
import { closePhones, openPhone, signIn, TestService } from '../e2e/phone';
import { AccountFiles } from '../service/accountFiles';
import { addHistory } from '../service/demo/history';
import { JournalService } from '../service/journalService';
import { changeSettings } from '../service/writes/accountWrites';

const turns = 24;
const known = { email: 'new@example.com', password: 'new-new-new' };
const people = { '2 days': 2, '5 years': 1826 };

/** People who have kept the journal that long, with the password of one that the service knows. */
async function addPeople(folder: string): Promise<void> {
  const files = new AccountFiles(folder);
  const accounts = files.read();
  const { passwordHash } = accounts.find(({ person }) => person.email === known.email)!.person;
  const today = new Date();
  const service = new JournalService({
    now: () => today,
    accounts,
    hashPassword: () => passwordHash!,
    checkPassword: () => false,
    onChange: (data) => files.keep(data),
  });
  for (const [name, days] of Object.entries(people)) {
    await service.addAccount({ ...known, email: emailOf(name), name }, (account) => {
      const plans = addHistory(account, { days, seed: 5, today });
      changeSettings(account, { user_default_plan: plans.digestion });
    });
  }
  await files.written();
}

const emailOf = (name: string) => `${name.replace(' ', '-')}@example.com`;

/** Runs in the page: notes when the first tab is painted and the next frame begins, by the page's own clock. */
const watchFirstTab = `{
  const look = () => {
    const isShown = document.querySelector('[role=tab]') !== null;
    requestAnimationFrame(isShown ? () => (window.usableAt = performance.now()) : look);
  };
  requestAnimationFrame(look);
}`;

async function timeStart(page: Page, address: string): Promise<number> {
  await page.goto(address, { waitUntil: 'commit' });
  // Asked earlier, the page would answer between two parts of its start.
  await page.waitForTimeout(1000);
  const usableAt = await page.evaluate(() => (window as { usableAt?: number }).usableAt);
  // What an open app does now and then must not slow down the next start.
  await page.goto('about:blank');
  if (!usableAt) throw new Error('The first tab did not show within a second');
  return usableAt;
}

/** Milliseconds of each start, side by side: whatever else the machine does, it does to all of them. */
export async function timeStarts(emptyAppFolder: string): Promise<Record<string, number[]>> {
  const service = await new TestService().start();
  const empty = await new TestService({ STATIC_DIR: emptyAppFolder }).start();
  try {
    await service.stop();
    await addPeople(service.dataFolder);
    await service.start();
    const starts: [name: string, page: Page, address: string][] = [
      ['empty app', await openPhone(empty), empty.address],
    ];
    for (const name of Object.keys(people)) {
      const page = await openPhone(service);
      await signIn(page, emailOf(name), known.password);
      starts.push([name, page, `${service.address}/today`]);
    }
    const taken: Record<string, number[]> = {};
    for (const [, page] of starts) await page.addInitScript(watchFirstTab);
    for (const [name] of starts) taken[name] = [];
    for (let turn = 0; turn < turns; turn++) {
      // None of them always comes after the same one.
      if (turn % starts.length === 0) starts.reverse();
      starts.push(starts.shift()!);
      for (const [name, page, address] of starts) taken[name].push(await timeStart(page, address));
    }
    return taken;
  } finally {
    await closePhones();
    await Promise.all([service.end(), empty.end()]);
  }
}
