import { allowNotifications } from '@/components/schedule/NotificationsOffHint';
import type { SettingKey } from '@/domain/records/settings';
import { plural } from '@/i18n/plural';
import translations, { type TextKey } from '@/i18n/translations';
import GlobalStore, { type GlobalStore as Store } from '@/store/GlobalStore';
import type { PhoneChoices, WeightUnit } from '@/store/phoneChoices';
import { areAllRemindersOff, countActiveReminders } from '@/store/ringingReminders';
import { hasBothOrders } from '@/i18n/dates';

interface Answer {
  value: boolean | number | string;
  text: TextKey;
  /** What to know before it is chosen. */
  note?: TextKey;
}

/** What of the phone's own a choice changes: the key that it is stored under, its field, and how. */
interface OfPhone {
  key: string;
  field: keyof PhoneChoices;
  change(value: never): Promise<unknown>;
}

/** Something that the person decides about the app. */
export interface Choice {
  emoji: string;
  /** What is asked. */
  name: TextKey;
  /** What comes of it, in one line. */
  note?: TextKey;
  /** In its place, how things stand. */
  state?: () => string;
  /** Without any, it is a switch. */
  answers?: readonly Answer[];
  /** Where the answer is kept: it goes with the person to all phones, or stays on this one. */
  setting?: SettingKey & keyof Store;
  phone?: OfPhone;
  /** Whether there is anything to choose in the person's language. */
  isOffered?: () => boolean;
  /** A switch that is kept as a number, 0 for off. */
  whenOn?: () => number;
}

const ofSetting = (
  setting: Choice['setting'],
  emoji: string,
  name: TextKey,
  others: Partial<Choice> = {},
): Choice => ({ setting, emoji, name, ...others });

const remind: OfPhone = {
  key: 'allowNotification',
  field: 'isLocalNotificationAllowFromWeb',
  // Whoever wants them is asked to let the phone notify.
  change: (isOn: boolean) =>
    isOn ? allowNotifications() : GlobalStore.changeLocalNotificationFromApp(false),
};
const repeat: OfPhone = {
  key: 'persistReminder',
  field: 'isPersistNotification',
  change: (isOn: boolean) => GlobalStore.updatePersistReminder(isOn),
};

/** How many reminders ring, of all plans. */
export function remindersText(): string {
  if (areAllRemindersOff()) return translations.all_reminders_off;
  const count = countActiveReminders();
  return count > 0 ? plural('count_reminders', count) : translations.none_yet;
}

/** What the notifications' page asks. */
export const notificationChoices = {
  told: [
    ofSetting('showNudge', '👋', 'app_nudge', { note: 'app_nudge_note' }),
    ofSetting('checkin_pending_notif', '📝', 'pending_checkin', { note: 'pending_checkin_note' }),
    ofSetting('allowCorrelation', '💡', 'correlations', { note: 'correlations_note' }),
  ],
  phone: [
    { emoji: '⏰', name: 'reminder_1', phone: remind, state: remindersText },
    { emoji: '🔁', name: 'persistentreminders', note: 'persistentreminders_note', phone: repeat },
  ],
  private: [ofSetting('isGenericNotification', '🙈', 'genericreminders', { note: 'genericreminders_note' })],
} satisfies Record<string, Choice[]>;

/** "kg and ml", or "lbs and oz": weights, drinks, ways and degrees follow. */
const units: OfPhone = {
  key: 'measurementUnit',
  field: 'mesurementUnit',
  change: (unit: WeightUnit) => GlobalStore.updateMeasurementUnit(unit),
};

/** What the customization page asks. */
export const customizationChoices = {
  app: [
    ofSetting('initialRoute', '🚪', 'open_app_on', {
      answers: [
        { value: true, text: 'checkintab' },
        { value: false, text: 'today' },
      ],
    }),
    ofSetting('isUSDate', '📅', 'date_format', {
      isOffered: hasBothOrders,
      answers: [
        { value: false, text: 'date_day_first' },
        { value: true, text: 'date_month_first' },
      ],
    }),
    {
      emoji: '⚖️',
      name: 'measurement_unit',
      phone: units,
      answers: [
        { value: 'kg', text: 'unit_metric' },
        { value: 'lbs', text: 'unit_imperial' },
      ],
    },
    ofSetting('isPlanTab', '🗂️', 'show_plan_tab'),
  ],
  today: [
    ofSetting('showLesson', '🎓', 'show_lessons', { note: 'show_lessons_note' }),
    ofSetting('isQuote', '💬', 'show_quote'),
    ofSetting('today_dependent', '🤝', 'show_dependents', { note: 'show_dependents_note' }),
  ],
  checkIn: [
    ofSetting('showStreak', '🔥', 'show_streak', { note: 'show_streak_note' }),
    ofSetting('swipeCheckin', '👆', 'swipe_checkin'),
    ofSetting('isCheckinAdd', '❓', 'ask_before_adding'),
    ofSetting('isVibrate', '📳', 'vibrate_on_save'),
    // Nights that come in from phone and watch are measured by it, too.
    ofSetting('sleep_stage', '🌙', 'sleep_counted', {
      isOffered: () => GlobalStore.showSleepTracker,
      answers: [
        { value: 1, text: 'inbed_from' },
        { value: 0, text: 'asleep_from', note: 'asleep_needs_watch' },
      ],
    }),
  ],
  reports: [
    ofSetting('isLog', '📊', 'open_reports_on', {
      answers: [
        { value: 1, text: 'timeline' },
        { value: 0, text: 'charts' },
        { value: 2, text: 'stay_after_checkin' },
      ],
    }),
    ofSetting('chart_duration', '↔️', 'keep_chart_range', {
      note: 'keep_chart_range_note',
      whenOn: () => (GlobalStore.chart_duration > 0 ? GlobalStore.chart_duration : 7),
    }),
    ofSetting('isHiddenCharts', '🙈', 'hidden_charts', { note: 'hidden_charts_note' }),
  ],
} satisfies Record<string, Choice[]>;

export function answerOf({ setting, phone, whenOn }: Choice): Answer['value'] {
  const value = GlobalStore[(setting ?? phone?.field) as keyof Store] as Answer['value'];
  return whenOn ? Boolean(value) : value;
}

/** What the chosen answer says; nothing for a switch. */
export function answerText(choice: Choice): string | undefined {
  const chosen = choice.answers?.find(({ value }) => value === answerOf(choice));
  return chosen && translations[chosen.text];
}

export async function decide({ setting, phone, whenOn }: Choice, value: Answer['value']): Promise<void> {
  const kept = whenOn ? (value ? whenOn() : 0) : value;
  if (phone) await phone.change(kept as never);
  else await GlobalStore.updateEnableModule(setting!, kept);
}
