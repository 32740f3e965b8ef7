import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigate, ScreenName } from '@/domain/catalogues/route';
import { wantedAnswer } from '@/domain/today/wantedAnswer';
import { recordPageOf } from '@/domain/waysIn/recordRoute';
import type { DayReminder } from '@/domain/records/dayReminders';
import { trackerOfItemType, type Tracker } from '@/domain/catalogues/trackers';

export interface Navigation {
  navigate: Navigate;
  addListener(event: 'focus' | 'blur' | 'tabPress', listener: () => void): () => void;
  isFocused(): boolean;
}

/** Which screens lead on from here. A tracker is offered when its screen exists. */
export class Ways {
  constructor(readonly navigation: Navigation) {}

  has(route: ScreenName): boolean {
    return hasScreen(route);
  }

  hasTracker = ({ route }: Tracker): boolean => this.has(route);

  /** Nobody is asked for what they can't enter yet. */
  isOffered(reminder: DayReminder): boolean {
    return wantedAnswer(reminder) !== 'screen' || this.hasScreen(reminder);
  }

  /** The screen behind the row. Medications and whole plans have none: all of their row is the tick. */
  hasScreen(reminder: DayReminder): boolean {
    if (reminder.reminder_type !== 'plan_reminder') return false;
    const page = recordPageOf(reminder);
    if (page) return this.has(page.name);
    const tracker = trackerOfItemType(reminder.type);
    return tracker !== undefined && this.hasTracker(tracker);
  }
}
