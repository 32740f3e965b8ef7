import dayjs from 'dayjs';
import { clockText } from '@/i18n/clock';
import { ordinalText, shortDateText, shortMonthName } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { dayText } from '../basics/dates';
import { emoji } from '../basics/emoji';
import { colors, getColorIndex } from '../basics/sharedConstants';
import { trackerOfItemType, type TrackerKind } from '../catalogues/trackers';
import { isOpen, wasAddedLate, reminderKey } from './reminderState';
import { storedDrinkName } from '../logKinds/fluid';
import type { PastEntry } from '../logs/loggedLists';
import { doseToTake, nameInPlan, reminderName } from './reminderTexts';
import { isCycleReminder, recordKindOf, type DayReminder, type DaySection } from '../records/dayReminders';

/** A reminder as the widgets of the home screen show it. */
interface WidgetReminderEntry {
  id: string;
  title: string;
  /** "8:00 AM" */
  plan_time: string;
  reminder_type: DayReminder['reminder_type'];
  type: number;
  emoji: string;
  dose: string;
  dose_form: unknown;
  color: unknown;
  instr: unknown;
  instr_desc: unknown;
  isTaken: boolean;
  /** The picture of the pill. */
  image: string;
  isCapsule: boolean;
}

interface WatchReminderEntry extends WidgetReminderEntry {
  reminder_id: string;
  stack_id: string;
  type_id: number;
  /** "MAY 22, 8:00 AM" in the phone's language; empty while the reminder is open. */
  last_taken: string;
  /** Earlier entries of the item. */
  data: PastEntry[];
}

interface WidgetRecord {
  text: WidgetReminderEntry[];
  title: string;
  isDark: boolean;
  /** The day of these reminders, "2024-05-22". On any other day, neither widgets nor the watch may show them. */
  date: string;
}

interface WatchSection {
  id: string;
  /** "8:00 AM" */
  title: string;
  /** "Morning", "Noon", "Evening", "Night" or "", in English in all languages: to choose a picture. */
  day: string;
  data: WatchReminderEntry[];
}

interface WidgetRecords {
  /** How many of today's reminders are open. */
  open: number;
  widgetKey: WidgetRecord;
  miniwidgetKey: WidgetRecord;
  watchkey: { isDark: 0 | 1; date: string; data: WatchSection[] };
}

interface WidgetFacts {
  now: Date;
  isDark: boolean;
  /** True if widgets must not name what is due: anybody can read them on a locked phone. */
  isPrivate: boolean;
  /** The keys of the reminders that name their plan. */
  inPlans: ReadonlySet<string>;
  pastOf: (kind: TrackerKind, name: string, planId: unknown) => PastEntry[];
}

const clock = (time: string): string => clockText(dayjs(time).toDate());

const noMedication = {
  dose: '',
  dose_form: 0,
  color: '',
  instr: 0,
  instr_desc: '',
  image: '',
  isCapsule: false,
};

/** Returns the fields that only medications have; empty ones for all other reminders. */
function medicationFields(reminder: DayReminder) {
  if (reminder.reminder_type !== 'supp_reminder') return noMedication;
  const form = Number(reminder.dose_form);
  const { icon } = colors[getColorIndex(reminder.color as string | undefined)];
  return {
    dose: doseToTake(reminder),
    dose_form: reminder.dose_form ?? 0,
    color: reminder.color ?? '',
    instr: reminder.instr ?? 0,
    instr_desc: reminder.instr_desc ?? '',
    image: icon.find(({ path }) => path === form)?.name ?? '',
    isCapsule: (form - 1) % 24 === 0,
  };
}

/**
 * Returns a reminder as the widgets show it. `inPlans` has the keys of the reminders that name their plan.
 * `isTaken` is always false: the widgets show only open ones.
 */
function createWidgetEntry(reminder: DayReminder, inPlans: ReadonlySet<string>): WidgetReminderEntry {
  const planItem = reminder.reminder_type === 'plan_reminder' ? reminder : undefined;
  return {
    ...medicationFields(reminder),
    id: String(reminder.id),
    title: inPlans.has(reminderKey(reminder)) ? nameInPlan(reminder) : reminderName(reminder),
    plan_time: clock(reminder.time),
    reminder_type: reminder.reminder_type,
    type: planItem?.type ?? 0,
    emoji: emoji(planItem?.icon_unicode),
    isTaken: false,
  };
}

/** Returns a reminder as the watch shows it, with its answer and the last entries of its item. */
function createWatchEntry(reminder: DayReminder, { inPlans, pastOf }: WidgetFacts): WatchReminderEntry {
  const entry = {
    ...createWidgetEntry(reminder, inPlans),
    isTaken: !isOpen(reminder),
    stack_id: String(reminder.stack_id ?? ''),
  };
  if (reminder.reminder_type === 'stack_reminder') {
    return { ...entry, reminder_id: '', type_id: 0, last_taken: '', data: [] };
  }
  const isMedication = reminder.reminder_type === 'supp_reminder';
  const kind = trackerOfItemType(reminder.type)?.kind;
  const name = isMedication ? reminder.name : storedDrinkName(reminder.plan_name);
  return {
    ...entry,
    reminder_id: String(reminder.reminder_id),
    type_id: (!isMedication && reminder.type_id) || 0,
    last_taken: reminder.last_taken
      ? dayAndTimeText(shortDateText(reminder.last_taken), clock(reminder.last_taken))
      : '',
    data: kind ? pastOf(kind, name, reminder.stack_id) : [],
  };
}

/**
 * Returns today's reminders for the widgets of the home screen and for the watch, without those of
 * health records. The large widget shows the first three open ones, the small one the next that is due,
 * and the watch all, also answered ones.
 */
export function widgetRecords(sections: readonly DaySection[], facts: WidgetFacts): WidgetRecords {
  const { now, isDark, isPrivate, inPlans } = facts;
  const shown = sections.map((section) => ({
    ...section,
    data: section.data.filter((reminder) => !recordKindOf(reminder)),
  }));
  // True for reminders that don't count as open: nobody has missed those that were added late, and a cycle
  // reminder only tells something, so nothing is left to do once it was due.
  const isAddedLateOrPastCycleReminder = (reminder: DayReminder) =>
    wasAddedLate(reminder) || (isCycleReminder(reminder) && !dayjs(reminder.time).isAfter(now));
  const open = shown
    .flatMap(({ data }) => data)
    .filter((reminder) => isOpen(reminder) && !isAddedLateOrPastCycleReminder(reminder));
  const next = open.find(({ time }) => dayjs(time).isAfter(now));
  const createEntry = (reminder: DayReminder): WidgetReminderEntry => {
    const entry = createWidgetEntry(reminder, inPlans);
    return isPrivate ? { ...entry, ...noMedication, title: translations.Reminder, emoji: '' } : entry;
  };
  const shownDate =
    dayjs.locale() === 'en' ? `${shortMonthName(now)} ${ordinalText(now.getDate())}` : shortDateText(now);
  const date = dayText(now);
  const watchSections = shown.map((section, place) => ({
    id: String(place + 1),
    title: clock(section.title),
    day: section.day ?? '',
    data: section.data.map((reminder) => createWatchEntry(reminder, facts)),
  }));
  return {
    open: open.length,
    widgetKey: {
      text: open.slice(0, 3).map(createEntry),
      title: fill(translations.widget_reminders_for, { date: shownDate }),
      isDark,
      date,
    },
    miniwidgetKey: { text: next ? [createEntry(next)] : [], title: translations.Reminder, isDark, date },
    watchkey: { isDark: isDark ? 1 : 0, date, data: watchSections.filter(({ data }) => data.length > 0) },
  };
}
