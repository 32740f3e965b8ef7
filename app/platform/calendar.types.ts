/** An appointment in the phone's calendar. It has no duration and no alarm. */
export interface CalendarEvent {
  title: string;
  time: Date;
  location: string;
  notes: string;
}

export interface PhoneCalendar {
  /** True if the phone has a calendar. */
  isAvailable: boolean;
  /** Asks for calendar access if the user hasn't answered yet. True if it is granted. */
  requestAccess(): Promise<boolean>;
  /** Returns the id of the new event. */
  add(event: CalendarEvent): Promise<string>;
  /** Returns false if the event no longer exists. */
  change(id: string, event: CalendarEvent): Promise<boolean>;
  /** Does nothing if the event no longer exists. */
  remove(id: string): Promise<void>;
}
