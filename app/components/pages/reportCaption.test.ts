/*
 * Checks the texts that go with report pictures: how recent another person's data is, and when a
 * caption names plans besides its dates. Both tests load the journal first, then change the store
 * or the journal and read the resulting text.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { othersReports } from '@/store/othersReports';
import { ReportScope } from '@/store/ReportScope';
import { lastUpdateText, reportCaption } from './reportCaption';

test('shows the time of the last update in the owner’s time zone', async () => {
  await journal.load();
  // In Berlin it is ten to two, the next day.
  jest.useFakeTimers({ now: new Date('2024-05-22T23:50:00Z') });
  const father = { id: 1, user_id: 7, user: 'karl', last_synced: '2024-05-22T23:40:00.000Z' };
  const seenFrom = (time_zone?: string) => {
    GlobalStore.updateCaregiversAndDependents({ caregivers: [], dependents: [{ ...father, time_zone }] });
    return lastUpdateText({ source: othersReports(7) });
  };
  // In May, New York is four hours behind UTC, so 23:40 becomes 19:40 on the 22nd, which is still
  // the owner's today. In Tokyo it is already 8:40 on the 23rd, also today there.
  expect(seenFrom('America/New_York')).toBe('Updated today, 7:40 PM');
  expect(seenFrom('Asia/Tokyo')).toBe('Updated today, 8:40 AM');
  jest.useRealTimers();
});

test('names a plan in a picture only if it was chosen among others, or is for somebody else', async () => {
  await journal.load();
  const [depression, back, baby] = [
    { id: 1, name: 'Depression' },
    { id: 2, name: 'My back' },
    { id: 3, name: 'Ben', dependent_id: -1 },
  ];
  const findDetails = async (plans: { id: number; name: string }[], chosen?: number) => {
    await journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
    // A new scope for each case, so that no chosen plan carries over.
    const report = new ReportScope();
    if (chosen) report.choosePlan(chosen);
    return reportCaption('Sleep', report, 'May 2024').details;
  };
  expect(await findDetails([depression])).toBe('May 2024');
  expect(await findDetails([depression, back])).toBe('May 2024');
  // One of two plans is shown, so the caption must say which.
  expect(await findDetails([depression, back], 2)).toBe('May 2024 · My back');
  // The other plan was deleted since.
  expect(await findDetails([depression], 1)).toBe('May 2024');
  // Named although it is the only plan, because it has a `dependent_id`.
  expect(await findDetails([baby])).toBe('May 2024 · Ben');
  const fathers = ['Heart', 'Knee'].map((name, id) => ({ id: 4 + id, name, dependent_id: 9 }));
  expect(await findDetails(fathers)).toBe('May 2024 · Heart, Knee');
  expect(await findDetails([...fathers, baby])).toBe('May 2024 · Heart, Knee');
});
