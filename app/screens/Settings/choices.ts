import { allowNotifications } from '@/components/schedule/NotificationsOffHint';
import type { SettingKey } from '@/domain/records/settings';
import { plural } from '@/i18n/plural';
import translations, { type TextKey } from '@/i18n/translations';
import GlobalStore, { type GlobalStore as Store } from '@/store/GlobalStore';
import type { PhoneChoices, WeightUnit } from '@/store/phoneChoices';
import { areAllRemindersOff, countActiveReminders } from '@/store/ringingReminders';
import { canPutMonthFirst } from '@/i18n/dates';

interface Answer {
  value: boolean | number | string;
  text: TextKey;
  /** A hint below the answer. */
  note?: TextKey;
}

/**
 * A setting that is stored on this phone only: its storage key, its field in the store, and how to change it.
 */
interface PhoneSetting {
  key: string;
  field: keyof PhoneChoices;
  change(value: never): Promise<unknown>;
}

/** A setting of the app, as a row shows it. */
export interface Choice {
  emoji: string;
  /** The setting's name. */
  name: TextKey;
  /** A line that explains the setting. */
  note?: TextKey;
  /** Replaces `note` by the current state. */
  state?: () => string;
  /** Without answers, the row has a switch. */
  answers?: readonly Answer[];
  /** Where the value is stored: `setting` syncs to all phones, `phone` stays on this one. */
  setting?: SettingKey & keyof Store;
  phone?: PhoneSetting;
  /** False hides the row, for example if the user's language has only one date format. */
  isOffered?: () => boolean;
  /** Set for a switch that is stored as a number: returns the number for on. Off is 0. */
  numberWhenOn?: () => number;
}

/** Returns a setting that syncs to all phones. */
const createChoice = (
  setting: Choice['setting'],
  emoji: string,
  name: TextKey,
  rest: Partial<Choice> = {},
): Choice => ({ setting, emoji, name, ...rest });

const remindersSetting: PhoneSetting = {
  key: 'allowNotification',
  field: 'isLocalNotificationAllowFromWeb',
  // Switching reminders on also asks the phone for permission.
  change: (isOn: boolean) =>
    isOn ? allowNotifications() : GlobalStore.changeLocalNotificationFromApp(false),
};
const repeatSetting: PhoneSetting = {
  key: 'persistReminder',
  field: 'isPersistNotification',
  change: (isOn: boolean) => GlobalStore.updatePersistReminder(isOn),
};

/** Returns how many reminders are active in all plans, such as "5 reminders". */
export function remindersText(): string {
  if (areAllRemindersOff()) return translations.all_reminders_off;
  const count = countActiveReminders();
  return count > 0 ? plural('count_reminders', count) : translations.none_yet;
}

/** The settings on the page for notifications. */
export const notificationChoices = {
  byApp: [
    createChoice('showNudge', '👋', 'app_nudge', { note: 'app_nudge_note' }),
    createChoice('checkin_pending_notif', '📝', 'pending_checkin', { note: 'pending_checkin_note' }),
    createChoice('allowCorrelation', '💡', 'correlations', { note: 'correlations_note' }),
  ],
  phone: [
    { emoji: '⏰', name: 'reminder_1', phone: remindersSetting, state: remindersText },
    { emoji: '🔁', name: 'persistentreminders', note: 'persistentreminders_note', phone: repeatSetting },
  ],
  onLockScreen: [
    createChoice('isGenericNotification', '🙈', 'genericreminders', { note: 'genericreminders_note' }),
  ],
} satisfies Record<string, Choice[]>;

/** "kg and ml", or "lbs and oz". Distances and temperatures follow this setting, too. */
const unitsSetting: PhoneSetting = {
  key: 'measurementUnit',
  field: 'mesurementUnit',
  change: (unit: WeightUnit) => GlobalStore.updateMeasurementUnit(unit),
};

/** The settings on the customization page. */
export const customizationChoices = {
  app: [
    createChoice('initialRoute', '🚪', 'open_app_on', {
      answers: [
        { value: true, text: 'checkintab' },
        { value: false, text: 'today' },
      ],
    }),
    createChoice('isUSDate', '📅', 'date_format', {
      isOffered: canPutMonthFirst,
      answers: [
        { value: false, text: 'date_day_first' },
        { value: true, text: 'date_month_first' },
      ],
    }),
    {
      emoji: '⚖️',
      name: 'measurement_unit',
      phone: unitsSetting,
      answers: [
        { value: 'kg', text: 'unit_metric' },
        { value: 'lbs', text: 'unit_imperial' },
      ],
    },
    createChoice('isPlanTab', '🗂️', 'show_plan_tab'),
  ],
  today: [
    createChoice('showLesson', '🎓', 'show_lessons', { note: 'show_lessons_note' }),
    createChoice('isQuote', '💬', 'show_quote'),
    createChoice('today_dependent', '🤝', 'show_dependents', { note: 'show_dependents_note' }),
  ],
  checkIn: [
    createChoice('showStreak', '🔥', 'show_streak', { note: 'show_streak_note' }),
    createChoice('swipeCheckin', '👆', 'swipe_checkin'),
    createChoice('isCheckinAdd', '❓', 'ask_before_adding'),
    createChoice('isVibrate', '📳', 'vibrate_on_save'),
    // Also applies to nights that are imported from the phone or a watch.
    createChoice('sleep_stage', '🌙', 'sleep_counted', {
      isOffered: () => GlobalStore.showSleepTracker,
      answers: [
        { value: 1, text: 'inbed_from' },
        { value: 0, text: 'asleep_from', note: 'asleep_needs_watch' },
      ],
    }),
  ],
  reports: [
    createChoice('isLog', '📊', 'open_reports_on', {
      answers: [
        { value: 1, text: 'timeline' },
        { value: 0, text: 'charts' },
        { value: 2, text: 'stay_after_checkin' },
      ],
    }),
    createChoice('chart_duration', '↔️', 'keep_chart_range', {
      note: 'keep_chart_range_note',
      numberWhenOn: () => (GlobalStore.chart_duration > 0 ? GlobalStore.chart_duration : 7),
    }),
    createChoice('isHiddenCharts', '🙈', 'hidden_charts', { note: 'hidden_charts_note' }),
  ],
} satisfies Record<string, Choice[]>;

/**
 * Returns the current value of a setting as its row shows it. For a switch that is stored as a number,
 * any number but 0 is true.
 */
export function currentValue({ setting, phone, numberWhenOn }: Choice): Answer['value'] {
  const value = GlobalStore[(setting ?? phone?.field) as keyof Store] as Answer['value'];
  return numberWhenOn ? Boolean(value) : value;
}

/** Returns the text of the current answer, or undefined for a switch. */
export function currentAnswerText(choice: Choice): string | undefined {
  const chosen = choice.answers?.find(({ value }) => value === currentValue(choice));
  return chosen && translations[chosen.text];
}

/**
 * Changes and stores the value of a setting. For a switch that is stored as a number, `value` is true or
 * false.
 */
export async function saveChoice(
  { setting, phone, numberWhenOn }: Choice,
  value: Answer['value'],
): Promise<void> {
  const storedValue = numberWhenOn ? (value ? numberWhenOn() : 0) : value;
  if (phone) await phone.change(storedValue as never);
  else await GlobalStore.updateEnableModule(setting!, storedValue);
}
