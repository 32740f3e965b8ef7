// Measures the download when a caregiver opens a person's reports. It should not grow with the person's
// journal.
import type { Request } from 'playwright-core';
import type { CaregiverLists } from '@/domain/records/records';
import { closePhones, openPhone, signIn } from '../e2e/phone';
import { startServiceFor } from './people';

/**
 * Returns how many kilobytes the demo account's phone downloads to open each person's reports. It is
 * their caregiver.
 */
export async function measureOthersReports(daysByPerson: Record<string, number>): Promise<number[]> {
  const service = await startServiceFor(daysByPerson);
  try {
    const page = await openPhone(service);
    await signIn(page);
    const lists = await page.request.get(`${service.address}/api/caregivers`);
    const { dependents } = (await lists.json()) as CaregiverLists;
    const kilobytes: number[] = [];
    for (const name of Object.keys(daysByPerson)) {
      const { user_id } = dependents.find(({ user }) => user === name)!;
      const requests: Request[] = [];
      /** Collects the request if it is for the person's data. */
      const collectRequest = (request: Request) => {
        if (request.url().includes('get_dependent')) requests.push(request);
      };
      page.on('requestfinished', collectRequest);
      await page.goto(`${service.address}/people/${user_id}/reports`, { waitUntil: 'networkidle' });
      await page.getByRole('heading', { name: /reports/ }).waitFor();
      page.off('requestfinished', collectRequest);
      if (requests.length === 0) throw new Error('Nothing was asked for');
      const sizes = await Promise.all(requests.map((request) => request.sizes()));
      kilobytes.push(sizes.reduce((sum, { responseBodySize }) => sum + responseBodySize, 0) / 1024);
    }
    return kilobytes;
  } finally {
    await closePhones();
    await service.dispose();
  }
}
