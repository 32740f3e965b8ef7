// What a phone fetches to show somebody else's reports: the days in sight, however long they have kept the journal.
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
      let bytes = 0;
      const count = async (answer: { url(): string; body(): Promise<Buffer> }) => {
        if (answer.url().includes('get_dependent')) bytes += (await answer.body()).length;
      };
      page.on('response', count);
      await page.goto(`${service.address}/people/${user_id}/reports`);
      await page.getByRole('heading', { name: /reports/ }).waitFor();
      await page.waitForTimeout(5000);
      page.off('response', count);
      if (bytes === 0) throw new Error('Nothing was asked for');
      fetched.push(bytes / 1024);
    }
    return fetched;
  } finally {
    await closePhones();
    await service.end();
  }
}
