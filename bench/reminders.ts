// Times updating the Today list after a tap: 60 reminders on one day, in journals of any length.
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText, timeText } from '@/domain/basics/dates';
import type { RemindersPayload } from '@/domain/records/records';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { daySections } from '@/domain/reminders/daySections';
import { findOtherDoses } from '@/domain/reminders/otherDoses';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import type { Journal } from '@/services/journal/Journal';
import { createLog } from './heavyUser';
import { median } from './median';

const planId = 1_000_001;
const everyDay = weekdayFlags(() => true);

/** Creates twenty items with three times each. Half are medications, and all kinds of schedules occur. */
function createSixtyReminders(): RemindersPayload {
  const schedules = [
    everyDay,
    { ...everyDay, days_count: 1, start_date: '2020-01-01' },
    { days_count: 1, reminder_date: '2020-01-01' },
    { cycle_active_days: 1000, cycle_inactive_days: 1, cycle_date: dayText() },
  ];
  const items = Array.from({ length: 20 }, (_, place) => {
    const tracker_frequency = ['08:00:00', '13:00:00', '20:00:00'].map((time, turn) => ({
      ...schedules[place % schedules.length],
      id: 1_000_100 + place * 3 + turn,
      plan_time: time,
      dose_time: time,
    }));
    const shared = { id: place + 1, stack_id: planId, stack_name: 'Plan', send_reminders: 0 as const };
    return {
      ...shared,
      type: 1 + (place % 3),
      type_name: 'Item',
      med_name: `Item ${place}`,
      tracker_frequency,
    };
  });
  return { plan_reminders: items.slice(10), supp_reminders: items.slice(0, 10), stack_reminders: [] };
}

/**
 * Gives the journal sixty reminders a day. Returns the median of the milliseconds from a new log to the
 * updated list.
 */
export async function timeTodaysReminders(journal: Journal): Promise<number> {
  const key = apiEndpoints.GET_ALL_REMINDERS_ENDPOINT;
  await journal.change('server', (tx) => tx.set(key, createSixtyReminders()));
  const [today, now] = [dayText(), timeText()];
  const durations: number[] = [];
  for (let turn = 0; turn < 41; turn++) {
    const data = createLog(9_000 + turn, today);
    await journal.change('local', (tx) => tx.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }));
    const start = performance.now();
    const index = createTakenIndex((day) => journal.logs.entriesOn(day));
    const reminders = collectReminders(journal.get(key), journal);
    const sections = daySections(occurrencesOn(today, { reminders, taken: index }));
    for (const { data: due } of sections)
      due.forEach((reminder) => findOtherDoses(reminder, { reminders, taken: index }, now));
    durations.push(performance.now() - start);
    const count = sections.reduce((sum, { data: reminders }) => sum + reminders.length, 0);
    if (count !== 60) throw new Error(`${count} reminders instead of 60`);
  }
  return median(durations);
}
