import dayjs, { type Dayjs } from 'dayjs';
import { dayText } from '@/domain/basics/dates';
import { findRefillItems, refillItemName, type RefillItem } from '@/domain/plans/refills';
import { joinWithAnd } from '@/i18n/joinWithAnd';
import translations, { fill } from '@/i18n/translations';
import { notifications } from '@/platform/notifications';
import { journal } from '../data';
import { notify, shouldHideNames } from './notify';

const notificationIds = ['2600', '2601', '2602', '2603', '2604', '2605'];
const daysAhead = [0, 1, 2, 4, 7, 11];

/**
 * Returns the times of the warnings: at 10:00 today, even if that has passed, and on later days with
 * growing gaps.
 */
const refillTimes = (now: Dayjs): Dayjs[] =>
  daysAhead.map((days) => now.startOf('day').add(days, 'day').hour(10));

/** Returns the text of a warning. */
function refillBody(items: RefillItem[]): string {
  if (shouldHideNames()) return translations.refill_reminder_normal_message;
  const names = items.map(refillItemName);
  return `💊 ${fill(translations.refill_reminder_names, { names: joinWithAnd(names) })}`;
}

const refillContent = (items: RefillItem[]) => ({
  title: translations.refill_reminder_title,
  body: refillBody(items),
  data: { type: 'refill', data: JSON.stringify(items) },
});

/** Schedules warnings of medications that run out, and cancels those that no longer apply. */
export async function updateRefillNotifications(): Promise<void> {
  const now = dayjs();
  for (const [index, time] of refillTimes(now).entries()) {
    const items = findRefillItems(journal, dayText(time.toDate()));
    const isDue = items.length > 0 && time.isAfter(now);
    if (isDue)
      await notify({
        ...refillContent(items),
        id: notificationIds[index],
        at: time.valueOf(),
        followsClock: true,
      });
    // Also removes a warning of an earlier day that is still shown.
    else await notifications.cancel([notificationIds[index]]);
  }
}
