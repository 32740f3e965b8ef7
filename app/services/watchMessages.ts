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
import { readWeather, type Place } from '@/domain/catalogues/weatherReadings';
import { titled } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { watch } from '@/platform/watch';
import { widgets } from '@/platform/widgets';
import { reportError } from './analytics';
import { above, journal } from './data';
import { NotLogged, quickLog, takeReminder } from './quickLog';
import { currentWeather, fallbackWeather } from './weather';

/** What the person did on the watch. */
export interface WatchMessage {
  watchMessage: 'initial' | 'mark_as_taken';
  reminder_type?: string;
  type?: number;
  item_id?: number | string;
  reminder_id?: number | string;
  stack_id?: number | string;
  value?: number;
  /** When a sleep began. */
  date_time?: string;
}

/** What the watch is told of the app. */
interface WatchNeeds {
  isDark(): boolean;
  /** Whose weather is logged: that of the chosen city, else of where the phone is at home. */
  place(): Promise<Place | undefined>;
}

/** Answers the watch for as long as the app runs; the result ends it. */
export const answerWatch = (needs: WatchNeeds): (() => void) =>
  watch.onMessage((message, reply) => {
    handleWatchMessage(message as WatchMessage, needs)
      .then((answer) => answer && reply(answer))
      .catch(reportError);
  });

/** Resolves with the reply, if the watch waits for one, when what the person did is stored. */
export async function handleWatchMessage(
  message: WatchMessage,
  needs: WatchNeeds,
): Promise<object | undefined> {
  if (message.watchMessage === 'initial') {
    const shown = await widgets.read('watchkey');
    return { isDark: needs.isDark() ? 1 : 0, data: shown?.data ?? [] };
  }
  if (message.watchMessage === 'mark_as_taken') await markTaken(message, needs);
  return undefined;
}

/** What a message says, for each way in which the watch answers. */
const values: Record<WatchAnswer, (message: WatchMessage, needs: WatchNeeds) => unknown> = {
  tick: () => undefined,
  number: ({ value }) => value,
  mood: ({ value }) => value !== undefined && { value },
  stool: ({ value }) => value && { s_type: value - 1 },
  sleep: sleepIn,
  weather: (_, needs) => weatherNow(needs),
};

async function markTaken(message: WatchMessage, needs: WatchNeeds): Promise<void> {
  const { reminder_type, type } = message;
  const isDose = reminder_type === 'supp_reminder';
  const isPlanItem = reminder_type === 'plan_reminder' && typeof type === 'number';
  const tracker = isDose ? trackerOfKind('medication') : isPlanItem ? trackerOfItemType(type) : undefined;
  const way = tracker?.onWatch;
  if (!way) return;
  const reminder = markedReminder(message, new Date());
  if (!reminder) return logAlone(way, await values[way](message, needs), message);
  // The watch may not know yet what was taken on the phone: no dose is logged twice.
  if (way === 'tick' && !isOpen(reminder)) return;
  await takeReminder(reminder, await values[way](message, needs)).catch((error) => {
    if (!(error instanceof NotLogged)) throw error;
    // Without a value, or without weather, there is nothing to log.
    if (error.reason === 'item')
      void above.tell(titled(reminderName(reminder), translations.problem_checkin));
  });
}

/** What says all by itself is logged though its reminder has left the plan. */
async function logAlone(way: WatchAnswer, entry: unknown, message: WatchMessage): Promise<void> {
  const planId = Number(message.stack_id);
  if (!entry || !planId || way === 'tick' || way === 'number') return;
  await quickLog(way, entry, { planId, reminder: { reminder_id: Number(message.reminder_id) } });
}

/** The watch keeps a message until the phone is near. */
const longestWait = 7;
/** A reminder that is further ahead was not meant. */
const mostHoursAhead = 18;

/**
 * The reminder that was marked, on its latest day. Soon after midnight the watch still shows the day before: a dose
 * of 23:55 that is marked then is the one of ten minutes ago, not tonight's.
 */
function markedReminder(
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
    dayjs(one.time).diff(now, 'hour', true) < mostHoursAhead;
  for (let back = 0; back <= longestWait; back++) {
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

/** Nothing when nobody knows where the phone is, or neither source has the weather: then nothing is logged. */
async function weatherNow(needs: WatchNeeds): Promise<object | undefined> {
  const place = await needs.place();
  if (!place) return undefined;
  const { latitude, longitude, city } = place;
  const weather =
    readWeather(await currentWeather(latitude, longitude)) ??
    readWeather(await fallbackWeather(latitude, longitude));
  return weather && { ...weather, location: city };
}
