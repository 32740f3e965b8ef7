// Times opening the lists of health records in the browser: with as many records as fill the screen, and
// with 300.
import { addDays, dayText } from '@/domain/basics/dates';
import { closePhones, openPhone, signIn } from '../e2e/phone';
import type { Row, Table } from '../service/account';
import { settingsKey } from '../service/writes/accountWrites';
import { emailOf, password, startServiceFor } from './people';
import { createTapTimer } from './tapTimer';

const counts = { '20 records': 20, '300 records': 300 };
export const recordCounts = Object.keys(counts);
const turns = 7;

/**
 * The lists by their names in the "More" tab, each with its table in the service and a function that
 * creates a record.
 */
const lists: Record<string, [table: Table, createRow: (id: number, day: string) => Row]> = {
  Appointments: [
    'appointments',
    (id, day) => ({
      id,
      title: `Visit ${id}`,
      appt_time: `${day} 10:00:00`,
      is_archived: 0,
      location: 'Talstraße 5, Freiburg',
      notes: 'Bring the letter',
      patient_name: 'Myself',
    }),
  ],
  'My conditions': ['conditions', (id, day) => ({ id, name: `Condition ${id}`, med_time: day, info: '' })],
  // Each record has its own vaccine, as the list draws one card per vaccine.
  Immunizations: [
    'immunizations',
    (id, day) => ({
      id,
      immun_name: `Vaccine ${id}`,
      date_admin: day,
      is_archived: 0,
      patient_name: 'Myself',
    }),
  ],
  'Lab reports': [
    'labReports',
    (id, day) => ({ id, name: `Report ${id}`, date: day, notes: 'All is well', images: [], is_archived: 0 }),
  ],
};

/**
 * Returns for each list the milliseconds that it takes to open on an old phone: first with 20 records, then
 * with 300.
 */
export async function timeRecordLists(): Promise<Record<string, number[]>> {
  const service = await startServiceFor({ '20 records': 30, '300 records': 30 }, (account, name) => {
    // The "More" tab shows these lists only if their modules are on.
    const shownModules = { showConditions: true, showImmunity: true, isLab: true };
    account.put('settings', settingsKey, { ...account.get('settings', settingsKey), ...shownModules });
    for (const [table, createRow] of Object.values(lists)) {
      const rows = Array.from({ length: counts[name as keyof typeof counts] }, (_, place) =>
        createRow(700_001 + place, addDays(dayText(), 20 - 3 * place)),
      );
      account.addRows(
        table,
        rows.map((row) => [row.id, row]),
      );
    }
  });
  const durations: Record<string, number[]> = {};
  try {
    for (const name of recordCounts) {
      const page = await openPhone(service);
      await signIn(page, emailOf(name), password);
      await page.getByRole('tab', { name: 'More' }).click();
      await page.waitForTimeout(2000);
      const timeTap = await createTapTimer(page);
      for (const list of Object.keys(lists)) {
        const listDurations: number[] = [];
        for (let turn = 0; turn < turns; turn++) {
          listDurations.push(await timeTap(`[aria-label="${list}"]`));
          await timeTap('[data-testid="back"]');
        }
        // Other work of the machine only makes a turn slower, so the fastest one counts.
        durations[list] = [...(durations[list] ?? []), Math.min(...listDurations)];
      }
    }
    return durations;
  } finally {
    await closePhones();
    await service.dispose();
  }
}
