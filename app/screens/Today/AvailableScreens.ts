import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigate, ScreenName } from '@/domain/catalogues/route';
import { getAnswerMethod } from '@/domain/today/getAnswerMethod';
import { findRecordPage } from '@/domain/waysIn/recordRoute';
import type { DayReminder } from '@/domain/records/dayReminders';
import { trackerOfItemType, type Tracker } from '@/domain/catalogues/trackers';

export interface Navigation {
  navigate: Navigate;
  addListener(event: 'focus' | 'blur' | 'tabPress', listener: () => void): () => void;
  isFocused(): boolean;
}

/** Tells which screens Today can open, and holds the navigation to open them. */
export class AvailableScreens {
  constructor(readonly navigation: Navigation) {}

  has(route: ScreenName): boolean {
    return hasScreen(route);
  }

  hasTrackerScreen = ({ route }: Tracker): boolean => this.has(route);

  /** False if the reminder can only be answered on a screen that the app doesn't have. */
  isSupported(reminder: DayReminder): boolean {
    return getAnswerMethod(reminder) !== 'screen' || this.hasReminderScreen(reminder);
  }

  /** True if pressing the row opens a screen. Medications and whole plans have none: pressing their row ticks them. */
  hasReminderScreen(reminder: DayReminder): boolean {
    if (reminder.reminder_type !== 'plan_reminder') return false;
    const page = findRecordPage(reminder);
    if (page) return this.has(page.name);
    const tracker = trackerOfItemType(reminder.type);
    return tracker !== undefined && this.hasTrackerScreen(tracker);
  }
}
