import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import { dayAndTime, commaText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { addDays, dayText, timeOf } from '../basics/dates';
import { isOpen, reminderKey } from './announced';
import { reminderEmoji, reminderLabel, reminderMessage } from './reminderTexts';
import { recordOf, type DayReminder, type DaySection, type PlanOccurrence } from '../records/dayReminders';

/** What a reminder notification says and carries, whoever makes it. */
export interface ReminderNotification {
  title: string;
  body: string;
  data: Record<string, string>;
  /** "userAction" offers to take and to snooze, "record" to open. A text that names nothing offers nothing. */
  category?: 'userAction' | 'record' | 'default';
}

/** A notification that should be waiting. */
export interface WantedNotification extends ReminderNotification {
  /** The time of its reminders, "YYYY-MM-DD HH:mm:ss". */
  due: string;
  /** See `ringOf`. */
  ring: string;
  /** 0 to 4 for the rings of a persistent reminder; null for one that rings once. */
  copy: number | null;
  /** When it rings, in milliseconds since the epoch. */
  time: number;
}

interface NotificationChoices {
  /** Both the phone and the person want the app's reminders. */
  isAllowed: boolean;
  /** Rings five times. */
  isPersistent: boolean;
  /** Names nothing of what is due. */
  isGeneric: boolean;
  userId: number | '';
}

/** What a notification and its repeats have in common: their time, or the health record that has one of its own. */
export const ringOf = (reminder: DayReminder): string =>
  recordOf(reminder) ? reminderKey(reminder) : reminder.time;

/** A health record rings by itself, and once: later the person sits at the doctor's. */
function ringsOf(open: readonly DayReminder[]): DayReminder[][] {
  const records = open.filter(recordOf);
  const others = open.filter((reminder) => !recordOf(reminder));
  return [...(others.length > 0 ? [others] : []), ...records.map((reminder) => [reminder])];
}

const rings = 5;
const pause = 5 * 60_000;
/** On these days, today among them, nothing comes before the first ring of a reminder. */
const nextDays = 3;
/** Somebody may not open the app for weeks. */
const mostDays = 60;

/** What a notification about these reminders says when it rings at `time`. */
export function reminderNotification(
  reminders: readonly DayReminder[],
  time: number,
  { isGeneric, userId }: Pick<NotificationChoices, 'isGeneric' | 'userId'>,
): ReminderNotification {
  const planItems = reminders.filter((one) => one.reminder_type === 'plan_reminder');
  const isBuiltIn = planItems.some((one) => one.isBuiltIn);
  const isCycle = planItems.some((one) => one.isCycle && !one.isBuiltIn);
  const due = new Date(time);
  const title = `${translations.Reminder} ${dayAndTime(shortDateText(due), clockText(due))}`;
  const data = {
    type: 'schedule',
    user_id: String(userId),
    isBuitIn: String(isBuiltIn),
    isCycle: String(isCycle),
    data: JSON.stringify(reminders),
  };
  if (isGeneric) return { title, body: translations.is_generic_message, data };
  const names = commaText(reminders.map(reminderLabel));
  const symbol = reminders.length === 1 ? reminderEmoji(reminders[0]) : '';
  const message = reminders.length === 1 ? reminderMessage(reminders[0]) : translations.tap_to_check_in;
  const body = `${symbol ? `${symbol} ` : ''}${names}\n ${message}`;
  const category = reminders.some(recordOf) ? 'record' : isBuiltIn || isCycle ? 'default' : 'userAction';
  return { title, body, data, category };
}

/** The reminder whose tracker a press opens. One that came with others is pressed in their list: none may get lost. */
export function trackerReminder(reminders: readonly DayReminder[]): PlanOccurrence | undefined {
  const [only, ...others] = reminders;
  const hasTracker = only?.reminder_type === 'plan_reminder' && (only.isBuiltIn || only.isCycle);
  return hasTracker && others.length === 0 ? only : undefined;
}

/**
 * The reminder notifications that should be waiting now, earliest first: as many of those to come, not yet answered,
 * as there are places. Every reminder of the next days rings once before any rings again; after that, a day's repeats
 * are worth as much as the first rings of three days later. Appointments and the like keep their places, however far
 * away they are: they come once, and nobody may open the app before.
 */
export function wantedNotifications(
  /** With `onlyRecords`, health records are enough. */
  sectionsOn: (day: string, onlyRecords: boolean) => readonly DaySection[],
  now: Date,
  places: number,
  choices: NotificationChoices,
): WantedNotification[] {
  if (!choices.isAllowed) return [];
  const copies = choices.isPersistent ? Array.from({ length: rings }, (_, copy) => copy) : [null];
  const wanted: (WantedNotification & { rank: number })[] = [];
  let firstRings = 0;
  // Yesterday's last reminder may ring again after midnight.
  for (let day = -1; day < mostDays; day++) {
    const onlyRecords = firstRings >= places;
    for (const { title: due, data } of sectionsOn(addDays(dayText(now), day), onlyRecords)) {
      const dueTime = timeOf(due).getTime();
      for (const together of ringsOf(data.filter(isOpen))) {
        const isRecord = recordOf(together[0]) !== undefined;
        if (onlyRecords && !isRecord) continue;
        const rankOf = (copy: number | null) => {
          if (isRecord) return 0;
          return copy ? day + nextDays : Math.max(day, nextDays - 1);
        };
        const times = (isRecord ? [null] : copies).map((copy) => ({
          copy,
          time: dueTime + (copy ?? 0) * pause,
        }));
        const ahead = times.filter(({ time }) => time > now.getTime());
        if (ahead.length === 0) continue;
        const said = { ...reminderNotification(together, dueTime, choices), due, ring: ringOf(together[0]) };
        wanted.push(...ahead.map((time) => ({ ...said, ...time, rank: rankOf(time.copy) })));
        firstRings += 1;
      }
    }
  }
  return wanted
    .sort((a, b) => a.rank - b.rank || a.time - b.time)
    .slice(0, places)
    .sort((a, b) => a.time - b.time)
    .map(({ rank: _, ...notification }) => notification);
}
