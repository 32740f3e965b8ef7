/** An appointment as the phone's calendar shows it: a moment, without an end and without an alarm of its own. */
export interface CalendarEvent {
  title: string;
  time: Date;
  location: string;
  notes: string;
}

export interface PhoneCalendar {
  /** Whether there is one to write into. */
  isThere: boolean;
  /** Whether the app may write. Asks the person, if nobody has yet. */
  isAllowed(): Promise<boolean>;
  /** Gives the event's id in this calendar. */
  add(event: CalendarEvent): Promise<string>;
  /** False when it isn't there any more. */
  change(id: string, event: CalendarEvent): Promise<boolean>;
  remove(id: string): Promise<void>;
}
