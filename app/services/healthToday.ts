/*
 * Reads today's weight and steps and posts them in one request, but only for kinds that `sourceOf`
 * assigns to Google; nothing is sent if neither gives a reading.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText, timeText, dayBounds } from '@/domain/basics/dates';
import { convertUnit } from '@/domain/catalogues/unitConversion';
import type { Id } from '@/domain/records/records';
import { readHealth, sourceOf, type HealthState } from './healthReadings';
import { requestHelpers } from './requestHelpers';

/** Sends today's weight and steps of an Android phone to the service, as far as they are switched on. */
export async function sendHealthOfToday(planId: Id | undefined, state: HealthState): Promise<void> {
  const readTodayFromGoogle = async (kind: 'weight' | 'steps') =>
    sourceOf(kind, state) === 'google' ? await readHealth(kind, ...dayBounds(dayText()), state) : null;
  const [weights, steps] = [await readTodayFromGoogle('weight'), await readTodayFromGoogle('steps')];
  // Null stands for a kind that is off, has another source or couldn't be read; an empty list
  // means no readings today. One kind with readings is enough to send.
  if (!weights?.length && !steps?.length) return;
  // Readings come oldest first, so the last one is today's latest weight.
  const weight = weights?.at(-1);
  const inPounds = weight && convertUnit(weight.value, { name: 'backend_weight', unit: 'kg' }, 'lbs');
  const walked = (steps ?? []).reduce((sum, { value }) => sum + value, 0);
  // With a weight but no steps, the days and the step count go out as empty strings.
  const day = walked > 0 ? dayText() : '';
  await requestHelpers.ask(apiEndpoints.SEND_APPLE_HEALTH_DATA, {
    stack_id: planId,
    apple_health: null,
    google_fit: {
      weight: weight ? { total_weight: inPounds, log_date: timeText(weight.to) } : null,
      calories_burned: { calories_burned: '', log_date: '' },
      walking: { startDate: day, endDate: day, value: walked || '', log_date: day },
    },
  });
}
