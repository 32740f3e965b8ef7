import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import { joinWithCommas, dayAndTimeText, titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { addDays, dayOf, dayText, parseTime } from '../basics/dates';
import { isOpen, reminderKey } from './reminderState';
import type { OtherDoses } from './otherDoses';
import { nameInPlan, reminderEmoji, reminderLabel, reminderMessage, reminderName } from './reminderTexts';
import { amountTakenAtText, lastTakenOnText, unsavedAtText } from './takenTexts';
import {
  isCycleReminder,
  recordKindOf,
  type DayReminder,
  type DaySection,
  type PlanOccurrence,
} from '../records/dayReminders';

/** The text and the data of a reminder notification. */
export interface ReminderNotification {
  title: string;
  body: string;
  data: Record<string, string>;
  /**
   * "userAction" offers to log and to snooze, "record" to open. A notification that names nothing offers
   * nothing.
   */
  category?: 'userAction' | 'record' | 'default';
}

/** A notification that should be pending. */
export interface PlannedNotification extends ReminderNotification {
  /** When its reminders are due, "YYYY-MM-DD HH:mm:ss". */
  due: string;
  /** See `ringOf`. */
  ring: string;
  /** 0 to 4 for the rings of a persistent reminder; null for a reminder that rings once. */
  copy: number | null;
  /** When it rings, in milliseconds since the epoch. */
  time: number;
}

/** What the text depends on. */
export interface NotificationWords {
  /** The text doesn't say what is due. */
  isGeneric: boolean;
  userId: number | '';
  /** Returns other doses of the reminder's medication, so that nobody takes it twice from the lock screen. */
  otherDosesOf?(reminder: DayReminder): OtherDoses | undefined;
  /** Returns the key of the person that a plan is for, see `createPersonLookup`. */
  personOfPlan?(planId: unknown): string;
}

interface NotificationChoices extends NotificationWords {
  /** Both the phone and the user allow the app's reminders. */
  isAllowed: boolean;
  /** Rings five times. */
  isPersistent: boolean;
}

/**
 * True for reminders of health records and of the cycle: they ring once, and never together with others.
 * After the time of an appointment, the user sits at the doctor's. What the cycle announces is for the
 * next day, and nobody would read it beside other reminders.
 */
export const ringsAlone = (reminder: DayReminder): boolean =>
  recordKindOf(reminder) !== undefined || isCycleReminder(reminder);

/**
 * Returns what a notification and its repeats share: their time and the key of their person, or the key of
 * the reminder that rings alone.
 */
export const ringOf = (reminder: DayReminder, person = ''): string =>
  ringsAlone(reminder) ? reminderKey(reminder) : `${reminder.time} ${person}`.trim();

/**
 * Returns the key of the person whose reminders share a notification with this one. Empty for everybody if
 * notifications name nothing: they have no “Mark as taken”.
 */
const personOf = ({ stack_id }: DayReminder, { isGeneric, personOfPlan }: NotificationWords): string =>
  isGeneric ? '' : (personOfPlan?.(stack_id) ?? '');

/**
 * Groups the open reminders of one time by their notification: those for the same person share one.
 * “Mark as taken” on a child's dose would otherwise log the user's own pill, too.
 */
function groupByRing(open: readonly DayReminder[], words: NotificationWords): DayReminder[][] {
  const shared = new Map<string, DayReminder[]>();
  for (const reminder of open.filter((one) => !ringsAlone(one))) {
    const person = personOf(reminder, words);
    shared.set(person, [...(shared.get(person) ?? []), reminder]);
  }
  return [...shared.values(), ...open.filter(ringsAlone).map((reminder) => [reminder])];
}

/** The rings of a persistent reminder. */
export const ringNumbers = [0, 1, 2, 3, 4];
/** Between the rings of a persistent reminder, in milliseconds. */
export const ringInterval = 5 * 60_000;
/**
 * The number of pending notifications is limited. On so many days, from today on, every reminder gets one.
 */
const guaranteedDays = 3;
/** Doses get one on more days, for users who don't open the app for a while. */
const guaranteedDoseDays = 5;
/** Doses that aren't taken daily get one for even longer, as nobody misses them as soon. */
const guaranteedRareDoseDays = 14;
/** The time before reminders run out in which they ask the user to open the app, in milliseconds. */
const askToOpenBefore = 24 * 60 * 60_000;
/** Some users don't open the app for weeks. */
const maxDaysAhead = 60;

/**
 * Describes the medication's other doses for a notification: "5 mg taken at 3:30 PM", else "Last taken
 * on Wednesday", and doses of an unsaved check-in. Returns "" if there are none. `day` is that of the
 * reminder.
 */
function otherDosesText({ besides, last, unsaved = [] }: OtherDoses = { besides: [] }, day: string): string {
  const taken = besides.length > 0 ? amountTakenAtText(besides, day) : last && lastTakenOnText(last, day);
  return [taken, unsaved.length > 0 && unsavedAtText(unsaved, day)].filter(Boolean).join(' · ');
}

/**
 * Returns the reminder's name, with its plan if another of these reminders has the same name: two people may
 * take the same medication.
 */
function nameAmong(reminder: DayReminder, reminders: readonly DayReminder[]): string {
  const isOtherWithSameName = (other: DayReminder) =>
    other !== reminder && reminderName(other) === reminderName(reminder);
  return reminders.some(isOtherWithSameName) ? nameInPlan(reminder) : reminderName(reminder);
}

/**
 * Returns the notification for these reminders. Its title has the time `titleTime`, in milliseconds
 * since the epoch.
 */
export function reminderNotification(
  reminders: readonly DayReminder[],
  titleTime: number,
  words: NotificationWords,
): ReminderNotification {
  const { isGeneric, userId, otherDosesOf } = words;
  const planItems = reminders.filter((reminder) => reminder.reminder_type === 'plan_reminder');
  const isBuiltIn = planItems.some((reminder) => reminder.isBuiltIn);
  const tellsOfCycle = planItems.some((reminder) => reminder.isCycle && !reminder.isBuiltIn);
  const due = new Date(titleTime);
  const title = `${translations.Reminder} ${dayAndTimeText(shortDateText(due), clockText(due))}`;
  const data = {
    type: 'schedule',
    user_id: String(userId),
    isBuitIn: String(isBuiltIn),
    isCycle: String(tellsOfCycle),
    person: personOf(reminders[0], words),
    data: JSON.stringify(reminders),
  };
  if (isGeneric) return { title, body: translations.is_generic_message, data };
  const names = joinWithCommas(reminders.map(reminderLabel));
  const symbol = reminders.length === 1 ? reminderEmoji(reminders[0]) : '';
  const taken = reminders.flatMap((reminder) => {
    const doses = otherDosesText(otherDosesOf?.(reminder), dayOf(reminder.time));
    return doses
      ? reminders.length === 1
        ? doses
        : titleAndText(nameAmong(reminder, reminders), doses)
      : [];
  });
  const message = reminders.length === 1 ? reminderMessage(reminders[0]) : translations.tap_to_check_in;
  const body = `${symbol ? `${symbol} ` : ''}${names}\n ${taken.join('\n ') || message}`;
  const category = reminders.some(recordKindOf)
    ? 'record'
    : isBuiltIn || tellsOfCycle
      ? 'default'
      : 'userAction';
  return { title, body, data, category };
}

/**
 * Returns the reminder whose tracker opens when its notification is pressed: one for the cycle, the mood
 * or another tracker without items, if it is the only one in the notification. Returns undefined for all
 * others: they open as a list, so that none gets lost.
 */
export function findTrackerReminder(reminders: readonly DayReminder[]): PlanOccurrence | undefined {
  const [only, ...others] = reminders;
  const hasTracker = only?.reminder_type === 'plan_reminder' && (only.isBuiltIn || only.isCycle);
  return hasTracker && others.length === 0 ? only : undefined;
}

/** If there are too many notifications, those of the lowest group are kept, then those of the earliest day. */
type Rank = readonly [group: number, day: number];

/**
 * Ranks a ring of the reminders in `together`, which are due in `daysAhead` days. `copy` is above 0 for
 * repeats.
 *
 *   group   first rings                                              repeats
 *   0       health records, which ring once
 *   1       doses within `guaranteedDoseDays`                        yesterday's
 *   2       others within `guaranteedDays`
 *   3       doses not taken daily within `guaranteedRareDoseDays`
 *   4       later doses                                              doses, and others within `guaranteedDays`
 *   5       later others                                             later others
 */
function rankOf(together: readonly DayReminder[], daysAhead: number, copy: number | null): Rank {
  if (recordKindOf(together[0])) return [0, 0];
  if (daysAhead < 0) return [1, 0];
  const doses = together.filter((reminder) => reminder.reminder_type === 'supp_reminder');
  if (copy) return rankOfRepeat(doses.length > 0, daysAhead);
  if (doses.length === 0) return daysAhead < guaranteedDays ? [2, 0] : [5, daysAhead];
  if (daysAhead < guaranteedDoseDays) return [1, 0];
  const hasRareDose = doses.some(({ isDaily }) => !isDaily);
  return hasRareDose && daysAhead < guaranteedRareDoseDays ? [3, 0] : [4, daysAhead];
}

/**
 * Ranks a repeat as if it came five days later: today's repeats compete with the first rings of the doses
 * in five days. On the same day, doses come first.
 */
const rankOfRepeat = (hasDose: boolean, daysAhead: number): Rank =>
  hasDose
    ? [4, daysAhead + guaranteedDoseDays]
    : [daysAhead < guaranteedDays ? 4 : 5, daysAhead + guaranteedDoseDays + 0.5];

interface Ring {
  together: readonly DayReminder[];
  due: string;
  copy: number | null;
  time: number;
  rank: Rank;
}

/** Returns the reminders of a day by time. With `onlyRecords`, those of health records are enough. */
type SectionsOn = (day: string, onlyRecords: boolean) => readonly DaySection[];

/**
 * Returns when the open reminders ring from now on, for `maxDaysAhead` days, with the repeats of
 * persistent ones. There may be more rings than `maxNotifications`: the caller picks the first ones by
 * `rank`. Once there are enough, it looks only for health records.
 */
function findUpcomingRings(
  sectionsOn: SectionsOn,
  now: Date,
  maxNotifications: number,
  choices: NotificationChoices,
): Ring[] {
  const copies = choices.isPersistent ? ringNumbers : [null];
  const rings: Ring[] = [];
  // Yesterday's last reminder may ring again after midnight.
  for (let day = -1; day < maxDaysAhead; day++) {
    const isFull =
      day >= guaranteedRareDoseDays &&
      rings.filter(({ rank: [, rankDay] }) => rankDay < day).length > maxNotifications;
    for (const { title: due, data } of sectionsOn(addDays(dayText(now), day), isFull)) {
      const dueTime = parseTime(due).getTime();
      for (const together of groupByRing(data.filter(isOpen), choices)) {
        if (isFull && !recordKindOf(together[0])) continue;
        for (const copy of ringsAlone(together[0]) ? [null] : copies) {
          const time = dueTime + (copy ?? 0) * ringInterval;
          if (time > now.getTime())
            rings.push({ together, due, copy, time, rank: rankOf(together, day, copy) });
        }
      }
    }
  }
  return rings;
}

/**
 * Returns when the first reminder is due that gets no notification, Infinity if each gets one. Repeats don't
 * count.
 */
const findFirstGap = (leftOut: readonly Ring[]): number =>
  Math.min(...leftOut.filter(({ copy }) => !copy).map(({ time }) => time));

/**
 * Returns the notifications that should be pending now, earliest first; none if the phone or the user
 * doesn't allow reminders. If there are more than `maxNotifications`, their rank decides. From the day before the
 * first one that is left out, they ask the user to open the app: iPhones may never wake it, and would just fall silent.
 */
export function planNotifications(
  sectionsOn: SectionsOn,
  now: Date,
  maxNotifications: number,
  choices: NotificationChoices,
): PlannedNotification[] {
  if (!choices.isAllowed) return [];
  // All rings of a persistent reminder have the same text.
  const textByRing = new Map<readonly DayReminder[], ReminderNotification>();
  const getTextAndData = ({ together, due }: Ring) => {
    const known =
      textByRing.get(together) ?? reminderNotification(together, parseTime(due).getTime(), choices);
    textByRing.set(together, known);
    return known;
  };
  const rings = findUpcomingRings(sectionsOn, now, maxNotifications, choices).sort(
    (a, b) => a.rank[0] - b.rank[0] || a.rank[1] - b.rank[1] || a.time - b.time,
  );
  const planned = rings.slice(0, maxNotifications).sort((a, b) => a.time - b.time);
  const firstGap = findFirstGap(rings.slice(maxNotifications));
  // Never within a day from now: with many reminders, users who open the app daily would read it all the time.
  const asksFrom = Math.max(firstGap - askToOpenBefore, now.getTime() + askToOpenBefore);
  return planned.map((ring) => {
    const texts = getTextAndData(ring);
    return {
      ...texts,
      body: ring.time >= asksFrom ? `${texts.body}\n${translations.open_to_be_reminded}` : texts.body,
      due: ring.due,
      ring: ringOf(ring.together[0], personOf(ring.together[0], choices)),
      copy: ring.copy,
      time: ring.time,
    };
  });
}
