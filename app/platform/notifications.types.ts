/** A notification as it is shown, and as it comes back when the user presses it. */
export interface ShownNotification {
  id: string;
  title: string;
  body: string;
  /** Invisible data that comes back unchanged. */
  data: Record<string, string>;
}

export interface ScheduledNotification extends ShownNotification {
  /** Milliseconds since the epoch. */
  time: number;
  /**
   * Set for reminders at a clock time, such as 8:00 PM: after a flight they ring at the local 8:00 PM. Only
   * iOS supports this.
   */
  followsClock?: boolean;
  /** Don't show the notification late after this time. In milliseconds since the epoch. */
  until?: number;
  /** A sound file of the app, such as "bell.mp3", or "default" or "Mute". */
  sound?: string;
  /** Adds the action buttons that `setCategory` defined under this name. */
  category?: string;
  /** Breaks through Focus and "do not disturb" modes on iOS. */
  isTimeSensitive?: boolean;
  /** Rings on a muted iPhone if Apple permits critical alerts for the build. */
  isCritical?: boolean;
  /** The user can't swipe the notification away. It stays until it is pressed or cancelled. */
  isOngoing?: boolean;
  /** Isn't shown while the app is in the foreground. */
  isHiddenInFront?: boolean;
  /** The address of a picture to attach. */
  picture?: string;
}

export interface NotificationAction {
  id: string;
  title: string;
  /** Opens the app. Otherwise the action runs in the background. */
  opensApp?: boolean;
}

export interface NotificationPress {
  /** "press" if the user pressed the notification itself, otherwise the id of the action. */
  action: string;
  notification: ShownNotification;
}

export type NotificationPermission = 'granted' | 'denied' | 'undetermined';

export interface Notifications {
  /**
   * Call once per run. Shows notifications also in the foreground, and those that came due while the app
   * couldn't show them.
   */
  start(): Promise<void>;
  /** Replaces a scheduled or shown notification with the same id. */
  schedule(notification: ScheduledNotification): Promise<void>;
  /** Cancels scheduled notifications and removes shown ones. */
  cancel(ids: string[]): Promise<void>;
  /** Removes shown notifications. Scheduled ones with the same ids stay. */
  removeShown(ids: string[]): Promise<void>;
  /** Cancels all scheduled notifications and removes all shown ones. */
  cancelAll(): Promise<void>;
  /** Returns the scheduled notifications that aren't shown yet. */
  pending(): Promise<ScheduledNotification[]>;
  /** Returns the notifications that the user hasn't dismissed or pressed yet. */
  shown(): Promise<ShownNotification[]>;
  permission(): Promise<NotificationPermission>;
  requestPermission(): Promise<NotificationPermission>;
  setBadge(count: number): Promise<void>;
  /**
   * Creates the Android channel for a sound and names it in the phone's settings. `schedule` creates channels
   * without a name of their own.
   */
  createChannel(sound: string, name: string): Promise<void>;
  setCategory(name: string, actions: NotificationAction[]): Promise<void>;
  /** Returns the press that started the app. Null if there is none, or if it was already returned. */
  takeLaunchPress(): Promise<NotificationPress | null>;
  /** Calls the listener once per press. Returns a function that unsubscribes. */
  onPress(listener: (press: NotificationPress) => void | Promise<void>): () => void;
  /** Handles actions that the user presses while the app is closed. Call it in the entry module. */
  handleInBackground(handler: (press: NotificationPress) => Promise<void>): void;
}
