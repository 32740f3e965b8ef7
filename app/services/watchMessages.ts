import dayjs from 'dayjs';
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText, parseTime, timeFormat } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import type { SleepRecord } from '@/domain/records/records';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { isOpen } from '@/domain/reminders/reminderState';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { reminderName } from '@/domain/reminders/reminderTexts';
import type { DayReminder } from '@/domain/records/dayReminders';
import { trackerOfItemType, trackerOfKind, type WatchAnswer } from '@/domain/catalogues/trackers';
import { parseWeather, type Place } from '@/domain/catalogues/weatherReadings';
import { toLatinDigits } from '@/i18n/numbers';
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
  /**
   * The strength of a symptom, a measurement in the unit of its past entries, a mood from 0 to 10, the type of a
   * stool from 1 on, or the minutes of a sleep. Blood pressure has two numbers, and a tick none.
   */
  value?: number | { top: number; bottom: number };
  /**
   * When the user answered, "YYYY-MM-DD HH:mm:ss": the phone may get the message hours later. For a sleep, its
   * start.
   */
  date_time?: string;
}

/** Facts of the app that are needed to answer the watch. */
interface WatchDependencies {
  isDark(): boolean;
  /** Updates the stored reminders for the watch: they may be those of an earlier day. */
  updateReminders(): Promise<void>;
  /** The place whose weather is logged: the chosen city, or else the phone's home. */
  place(): Promise<Place | undefined>;
}

/** Starts to answer the watch. Returns a function that stops it. */
export const answerWatch = (deps: WatchDependencies): (() => void) =>
  watch.onMessage((message, reply) => {
    handleWatchMessage(message as WatchMessage, deps)
      .then((answer) => answer && reply(answer))
      .catch(reportError);
  });

/** Handles a message, and resolves with the reply, if any, when everything is stored. */
export async function handleWatchMessage(
  message: WatchMessage,
  deps: WatchDependencies,
): Promise<object | undefined> {
  // The watch may have started the app. Load the older logs, too: an injection may have been given ten days early.
  await journal.load();
  if (message.watchMessage === 'initial') {
    await deps.updateReminders();
    const shown = await widgets.read('watchkey');
    return { isDark: deps.isDark() ? 1 : 0, date: shown?.date, data: shown?.data ?? [] };
  }
  if (message.watchMessage === 'mark_as_taken') await answerMarkedReminder(withCurrentIds(message), deps);
  return undefined;
}

/** Returns the message with the ids that the service has given since the watch got its reminders. */
const withCurrentIds = (message: WatchMessage): WatchMessage => ({
  ...message,
  item_id: journal.currentId(message.item_id),
  reminder_id: journal.currentId(message.reminder_id),
  stack_id: journal.currentId(message.stack_id),
});

/** Reads the value of a message, for each kind of answer. */
const valueReaders: Record<WatchAnswer, (message: WatchMessage, deps: WatchDependencies) => unknown> = {
  tick: () => undefined,
  number: ({ value }) => value,
  mood: ({ value }) => value !== undefined && { value },
  stool: ({ value }) => value && { s_type: Number(value) - 1 },
  sleep: readSleep,
  weather: (_, deps) => fetchWeather(deps),
};

/**
 * Answers the reminder that was marked on the watch, with the value that was entered there, if any.
 * Ignores trackers that the watch can't answer, and ticks of reminders that were already answered on the
 * phone. If the reminder was deleted meanwhile, only logs the value.
 */
async function answerMarkedReminder(message: WatchMessage, deps: WatchDependencies): Promise<void> {
  const { reminder_type, type } = message;
  const isDose = reminder_type === 'supp_reminder';
  const isPlanItem = reminder_type === 'plan_reminder' && typeof type === 'number';
  const tracker = isDose ? trackerOfKind('medication') : isPlanItem ? trackerOfItemType(type) : undefined;
  const answerKind = tracker?.onWatch;
  if (!answerKind) return;
  const now = answeredAt(answerKind, message);
  const value = await valueReaders[answerKind](message, deps);
  // Don't await anything between this search and the log: the phone may get two ticks of a dose at the same time.
  const reminder = findMarkedReminder(message, now);
  if (!reminder) return logWithoutReminder(answerKind, value, message, now);
  // Ignore a dose that was already logged on the phone: the watch may not know that yet.
  if (answerKind === 'tick' && !isOpen(reminder)) return;
  await takeReminder(reminder, value, { now }).catch((error) => {
    if (!(error instanceof NotLogged)) throw error;
    // Of the values that were sent, only half a blood pressure is refused. Without a value, there is nothing to log.
    const problem = error.reason === 'item' ? translations.problem_checkin : translations.measured_half;
    if (error.reason === 'item' || message.value)
      void appHooks.tell(titleAndText(reminderName(reminder), problem));
  });
}

/**
 * Returns the time that the watch has sent. Undefined if there is none, or if it can't be right, as in the year 2570
 * of a Thai calendar.
 */
function readSentTime({ date_time = '' }: WatchMessage): Date | undefined {
  const time = toLatinDigits(date_time);
  const daysLate = dayjs().diff(time, 'day', true);
  return daysLate >= 0 && daysLate < 365 ? parseTime(time) : undefined;
}

/** Returns when the user answered, or else when the message came. That is also the time for a sleep and the weather. */
function answeredAt(answerKind: WatchAnswer, message: WatchMessage): Date {
  const hasTimeOfAnswer = answerKind !== 'sleep' && answerKind !== 'weather';
  return (hasTimeOfAnswer && readSentTime(message)) || new Date();
}

/**
 * Logs the value of an answer whose reminder was deleted meanwhile. Ignores a tick or a number, as they
 * say nothing without the reminder, and an answer for the plan of another user, who has signed out since.
 */
async function logWithoutReminder(
  answerKind: WatchAnswer,
  entry: unknown,
  message: WatchMessage,
  now: Date,
): Promise<void> {
  const planId = Number(message.stack_id);
  const isOwnPlan = journal.get(apiEndpoints.GET_PLAN_LIST_STACK)?.some(({ id }) => sameId(id, planId));
  if (!entry || !isOwnPlan || answerKind === 'tick' || answerKind === 'number') return;
  const time = dayjs(now).startOf('minute').format(timeFormat);
  await quickLog(answerKind, entry, { planId, time, reminder: { reminder_id: Number(message.reminder_id) } });
}

/** The watch keeps a message until the phone is near. It may arrive this many days late. */
const maxDaysLate = 7;
const maxHoursAhead = 18;

/**
 * Finds the marked reminder by its latest day, from a week ago until 18 hours ahead. Shortly after
 * midnight, the watch still shows the former day: a dose of 23:55 that is marked at 00:05 is the one of
 * ten minutes ago, and not tonight's.
 */
function findMarkedReminder(
  { reminder_type, item_id, reminder_id }: WatchMessage,
  now: Date,
): DayReminder | undefined {
  const cached = journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT);
  const reminders = collectReminders(cached, journal);
  const taken = createTakenIndex((day) => journal.logs.entriesOn(day), dayText());
  const isMarked = (reminder: DayReminder) =>
    reminder.reminder_type === reminder_type &&
    reminder.reminder_type !== 'stack_reminder' &&
    sameId(reminder.id, item_id) &&
    sameId(reminder.reminder_id, reminder_id) &&
    dayjs(reminder.time).diff(now, 'hour', true) < maxHoursAhead;
  for (let daysBack = 0; daysBack <= maxDaysLate; daysBack++) {
    const found = occurrencesOn(addDays(dayText(now), -daysBack), { reminders, taken }).find(isMarked);
    if (found) return found;
  }
  return undefined;
}

/** Returns a sleep of `value` minutes from `date_time` on. Without a start, it has just ended. */
function readSleep(message: WatchMessage): Partial<SleepRecord> | undefined {
  const minutes = Number(message.value);
  if (!minutes) return undefined;
  const start = dayjs(readSentTime(message) ?? dayjs().subtract(minutes, 'minute'));
  const end = start.add(minutes, 'minute');
  return { value: minutes, start_time: start.format(timeFormat), end_time: end.format(timeFormat) };
}

/** Returns the current weather to log, or undefined if the place is unknown or both services fail. */
async function fetchWeather(deps: WatchDependencies): Promise<object | undefined> {
  const place = await deps.place();
  if (!place) return undefined;
  const { latitude, longitude, city } = place;
  const weather =
    parseWeather(await currentWeather(latitude, longitude)) ??
    parseWeather(await fallbackWeather(latitude, longitude));
  return weather && { ...weather, location: city };
}
