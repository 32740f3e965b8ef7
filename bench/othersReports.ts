// What a phone fetches to show somebody else's reports: the days in sight, however long they have kept the journal.
import type { Request } from 'playwright-core';
import type { CaregiverLists } from '@/domain/records/records';
import { closePhones, openPhone, signIn } from '../e2e/phone';
import { serviceFor } from './people';

/** Kilobytes for each of the people, whom the demo account looks after. */
export async function measureOthersReports(people: Record<string, number>): Promise<number[]> {
  const service = await serviceFor(people);
  try {
    const page = await openPhone(service);
    await signIn(page);
    const lists = await page.request.get(`${service.address}/api/caregivers`);
    const { dependents } = (await lists.json()) as CaregiverLists;
    const fetched: number[] = [];
    for (const name of Object.keys(people)) {
      const { user_id } = dependents.find(({ user }) => user === name)!;
      const asked: Request[] = [];
      const note = (request: Request) => {
        if (request.url().includes('get_dependent')) asked.push(request);
      };
      page.on('requestfinished', note);
      await page.goto(`${service.address}/people/${user_id}/reports`, { waitUntil: 'networkidle' });
      await page.getByRole('heading', { name: /reports/ }).waitFor();
      page.off('requestfinished', note);
      if (asked.length === 0) throw new Error('Nothing was asked for');
      const sizes = await Promise.all(asked.map((request) => request.sizes()));
      fetched.push(sizes.reduce((sum, { responseBodySize }) => sum + responseBodySize, 0) / 1024);
    }
    return fetched;
  } finally {
    await closePhones();
    await service.end();
  }
}
