import { kindOfReminder } from '@/domain/logKinds/answers';
import type { LogKindName } from '@/domain/logKinds';
import type { DayReminder } from '@/domain/reminders/types';
import { trackerOfItemType, type Tracker } from '@/domain/trackers';

export interface Navigation {
  navigate(name: string, params?: object): unknown;
  addListener(event: 'focus' | 'blur' | 'tabPress', listener: () => void): () => void;
  isFocused(): boolean;
  getParent(): { getState(): { routeNames: string[] } } | undefined;
}

/** Only an entry that their own screens make answers these. */
const ownEntries: (LogKindName | undefined)[] = ['diary', 'sleep', 'stool', 'weather', 'mood', 'assessment'];

/** Which screens lead on from here. A tracker is offered when its screen exists. */
export class Ways {
  constructor(readonly navigation: Navigation) {}

  has(route: string): boolean {
    return this.navigation.getParent()?.getState().routeNames.includes(route) ?? false;
  }

  hasTracker = ({ route }: Tracker): boolean => this.has(route);

  needsScreen = (reminder: DayReminder): boolean => ownEntries.includes(kindOfReminder(reminder));

  /** Whether it can be answered here. Appointments and cycle reminders only tell something. */
  canAnswer(reminder: DayReminder): boolean {
    if (reminder.reminder_type === 'stack_reminder') return true;
    const kind = kindOfReminder(reminder);
    return kind !== undefined && (!this.needsScreen(reminder) || this.hasScreen(reminder));
  }

  /** The screen behind the row. Medications and whole plans have none: all of their row is the tick. */
  hasScreen(reminder: DayReminder): boolean {
    if (reminder.reminder_type !== 'plan_reminder') return false;
    if (reminder.isAppointment) return this.has('Appointments');
    const tracker = trackerOfItemType(reminder.type);
    return tracker !== undefined && this.hasTracker(tracker);
  }
}
