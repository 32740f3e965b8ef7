/** A notification as the person sees it and as a press hands it back. */
export interface ShownNotification {
  id: string;
  title: string;
  body: string;
  /** Carried along unseen; unchanged when it comes back. */
  data: Record<string, string>;
}

export interface ScheduledNotification extends ShownNotification {
  /** Milliseconds since the epoch. */
  time: number;
  /** It is about an hour of the day: after a flight it comes at that hour of the place, where the phone can do that. */
  followsClock?: boolean;
  /** Nobody makes up for what it is about after that. In milliseconds since the epoch. */
  until?: number;
  /** A sound file of the app ("bell.mp3"), "default", or "Mute". */
  sound?: string;
  /** Offers the actions that `setCategory` gave this name. */
  category?: string;
  /** Comes through although the phone is told to be quiet. */
  isTimeSensitive?: boolean;
  /** Rings even on a muted phone, where the phone's maker lets the app do that. */
  isCritical?: boolean;
  /** Stays until it is pressed or cancelled. */
  isOngoing?: boolean;
  /** Not shown at all while the person has the app before them. */
  isHiddenInFront?: boolean;
  /** Address of a picture to go with it. */
  picture?: string;
}

export interface NotificationAction {
  id: string;
  title: string;
  /** Without it the action is carried out behind the scenes. */
  opensApp?: boolean;
}

export interface NotificationPress {
  /** "press" for the notification itself, else the id of the action. */
  action: string;
  notification: ShownNotification;
}

export type NotificationPermission = 'granted' | 'denied' | 'undetermined';

export interface Notifications {
  /** Once per run: shows notifications also while the app is in front, and what came due while nobody could. */
  start(): Promise<void>;
  /** What was scheduled or shown under the same id is replaced. */
  schedule(notification: ScheduledNotification): Promise<void>;
  /** Scheduled and shown ones alike. */
  cancel(ids: string[]): Promise<void>;
  cancelAll(): Promise<void>;
  pending(): Promise<ScheduledNotification[]>;
  shown(): Promise<ShownNotification[]>;
  permission(): Promise<NotificationPermission>;
  requestPermission(): Promise<NotificationPermission>;
  setBadge(count: number): Promise<void>;
  /** Makes the channel that plays a sound, and names it in the phone's settings. `schedule` makes it without a name. */
  createChannel(sound: string, name: string): Promise<void>;
  setCategory(name: string, actions: NotificationAction[]): Promise<void>;
  /** The press that started the app, once. */
  launchedBy(): Promise<NotificationPress | null>;
  /** Every press is told once, to all listeners. Returns the way to stop. */
  onPress(listener: (press: NotificationPress) => void | Promise<void>): () => void;
  /** For the entry module: actions pressed while no screen runs, and so no listener. */
  handleInBackground(handler: (press: NotificationPress) => Promise<void>): void;
}
