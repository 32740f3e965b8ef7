// What it costs to open a list of health records, in the browser: as many as fill the screen, and three hundred.
import { addDays, dayText } from '@/domain/basics/dates';
import { closePhones, openPhone, signIn } from '../e2e/phone';
import type { Row, Table } from '../service/account';
import { settingsKey } from '../service/writes/accountWrites';
import { emailOf, password, serviceFor } from './people';
import { touchesOf } from './touches';

const counts = { '20 records': 20, '300 records': 300 };
export const recordCounts = Object.keys(counts);
const turns = 7;

/** By their row in More: where the service keeps them, and the one with this number. */
const lists: Record<string, [table: Table, make: (id: number, day: string) => Row]> = {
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
  // A vaccine each: its card is what is drawn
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

/** Milliseconds on an old phone, by the list. */
export async function timeRecordLists(): Promise<Record<string, number[]>> {
  const service = await serviceFor({ '20 records': 30, '300 records': 30 }, (account, name) => {
    // More has a row for each of them only for whoever uses them.
    const used = { showConditions: true, showImmunity: true, isLab: true };
    account.put('settings', settingsKey, { ...account.get('settings', settingsKey), ...used });
    for (const [table, make] of Object.values(lists)) {
      const rows = Array.from({ length: counts[name as keyof typeof counts] }, (_, place) =>
        make(700_001 + place, addDays(dayText(), 20 - 3 * place)),
      );
      account.addRows(
        table,
        rows.map((row) => [row.id, row]),
      );
    }
  });
  const taken: Record<string, number[]> = {};
  try {
    for (const name of recordCounts) {
      const page = await openPhone(service);
      await signIn(page, emailOf(name), password);
      await page.getByRole('tab', { name: 'More' }).click();
      await page.waitForTimeout(2000);
      const time = await touchesOf(page);
      for (const list of Object.keys(lists)) {
        const opened: number[] = [];
        for (let turn = 0; turn < turns; turn++) {
          opened.push(await time(`[aria-label="${list}"]`));
          await time('[data-testid="back"]');
        }
        // Whatever else the machine does can only hold it up.
        taken[list] = [...(taken[list] ?? []), Math.min(...opened)];
      }
    }
    return taken;
  } finally {
    await closePhones();
    await service.end();
  }
}
