import dayjs from 'dayjs';
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText, timeFormat } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import type { SleepRecord } from '@/domain/records/records';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { isOpen } from '@/domain/reminders/reminderState';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { takenIndex } from '@/domain/reminders/takenIndex';
import { reminderName } from '@/domain/reminders/reminderTexts';
import type { DayReminder } from '@/domain/records/dayReminders';
import { trackerOfItemType, trackerOfKind, type WatchAnswer } from '@/domain/catalogues/trackers';
import { parseWeather, type Place } from '@/domain/catalogues/weatherReadings';
import { titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { watch } from '@/platform/watch';
import { widgets } from '@/platform/widgets';
import { reportError } from './analytics';
import { appHooks, journal } from './data';
import { NotLogged, quickLog, takeReminder } from './quickLog';
import { currentWeather, fallbackWeather } from './weather';

/** A message of the watch. */
export interface WatchMessage {
  watchMessage: 'initial' | 'mark_as_taken';
  reminder_type?: string;
  type?: number;
  item_id?: number | string;
  reminder_id?: number | string;
  stack_id?: number | string;
  value?: number;
  /** The start of a sleep. */
  date_time?: string;
}

/** Facts of the app that are needed to answer the watch. */
interface WatchDependencies {
  isDark(): boolean;
  /** The place whose weather is logged: the chosen city, or else the phone's home. */
  place(): Promise<Place | undefined>;
}

/** Starts to answer the watch. Returns a function that stops it. */
export const answerWatch = (needs: WatchDependencies): (() => void) =>
  watch.onMessage((message, reply) => {
    handleWatchMessage(message as WatchMessage, needs)
      .then((answer) => answer && reply(answer))
      .catch(reportError);
  });

/** Handles a message, and resolves with the reply, if any, when everything is stored. */
export async function handleWatchMessage(
  message: WatchMessage,
  needs: WatchDependencies,
): Promise<object | undefined> {
  if (message.watchMessage === 'initial') {
    const shown = await widgets.read('watchkey');
    return { isDark: needs.isDark() ? 1 : 0, data: shown?.data ?? [] };
  }
  if (message.watchMessage === 'mark_as_taken') await markTaken(message, needs);
  return undefined;
}

/** Reads the value of a message, for each kind of answer. */
const values: Record<WatchAnswer, (message: WatchMessage, needs: WatchDependencies) => unknown> = {
  tick: () => undefined,
  number: ({ value }) => value,
  mood: ({ value }) => value !== undefined && { value },
  stool: ({ value }) => value && { s_type: value - 1 },
  sleep: sleepIn,
  weather: (_, needs) => weatherNow(needs),
};

async function markTaken(message: WatchMessage, needs: WatchDependencies): Promise<void> {
  const { reminder_type, type } = message;
  const isDose = reminder_type === 'supp_reminder';
  const isPlanItem = reminder_type === 'plan_reminder' && typeof type === 'number';
  const tracker = isDose ? trackerOfKind('medication') : isPlanItem ? trackerOfItemType(type) : undefined;
  const way = tracker?.onWatch;
  if (!way) return;
  const reminder = findMarkedReminder(message, new Date());
  if (!reminder) return logWithoutReminder(way, await values[way](message, needs), message);
  // Ignore a dose that was already logged on the phone: the watch may not know that yet.
  if (way === 'tick' && !isOpen(reminder)) return;
  await takeReminder(reminder, await values[way](message, needs)).catch((error) => {
    if (!(error instanceof NotLogged)) throw error;
    // Other reasons, such as a missing value, need no message: there is nothing to log.
    if (error.reason === 'item')
      void appHooks.tell(titleAndText(reminderName(reminder), translations.problem_checkin));
  });
}

/** Logs an answer whose reminder was deleted meanwhile, if it has a meaning without the reminder. */
async function logWithoutReminder(way: WatchAnswer, entry: unknown, message: WatchMessage): Promise<void> {
  const planId = Number(message.stack_id);
  if (!entry || !planId || way === 'tick' || way === 'number') return;
  await quickLog(way, entry, { planId, reminder: { reminder_id: Number(message.reminder_id) } });
}

/** A message may arrive this many days late, as the watch keeps it until the phone is near. */
const maxDaysLate = 7;
/** A reminder that is due later than this can't be the marked one, in hours. */
const maxHoursAhead = 18;

/**
 * Finds the marked reminder on its latest possible day. Shortly after midnight, the watch still shows the
 * former day: a dose of 23:55 that is marked at 00:05 is the one of ten minutes ago, and not tonight's.
 */
function findMarkedReminder(
  { reminder_type, item_id, reminder_id }: WatchMessage,
  now: Date,
): DayReminder | undefined {
  const cached = journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT);
  const reminders = collectReminders(cached, journal);
  const taken = takenIndex((day) => journal.logs.entriesOn(day), dayText(now));
  const isMeant = (one: DayReminder) =>
    one.reminder_type === reminder_type &&
    one.reminder_type !== 'stack_reminder' &&
    sameId(one.id, item_id) &&
    sameId(one.reminder_id, reminder_id) &&
    dayjs(one.time).diff(now, 'hour', true) < maxHoursAhead;
  for (let back = 0; back <= maxDaysLate; back++) {
    const found = occurrencesOn(addDays(dayText(now), -back), { reminders, taken }).find(isMeant);
    if (found) return found;
  }
  return undefined;
}

function sleepIn({ value, date_time }: WatchMessage): Partial<SleepRecord> | undefined {
  if (!value) return undefined;
  const start = dayjs(date_time);
  const end = start.add(value, 'minute');
  return { value, start_time: start.format(timeFormat), end_time: end.format(timeFormat) };
}

/**
 * Returns the current weather, or undefined if the place is unknown or both services fail. Nothing is logged
 * then.
 */
async function weatherNow(needs: WatchDependencies): Promise<object | undefined> {
  const place = await needs.place();
  if (!place) return undefined;
  const { latitude, longitude, city } = place;
  const weather =
    parseWeather(await currentWeather(latitude, longitude)) ??
    parseWeather(await fallbackWeather(latitude, longitude));
  return weather && { ...weather, location: city };
}
