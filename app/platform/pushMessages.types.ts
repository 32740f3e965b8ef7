/** A message from the web service. Some are shown to the user, others only inform the app. */
export interface PushMessage {
  /** The id of the shown notification. */
  id: string;
  title: string;
  body: string;
  data: Record<string, string>;
}

export interface PushMessages {
  /** Returns the token by which the web service reaches this phone. Empty if push isn't available. */
  token(): Promise<string>;
  /** Called for messages that arrive in the foreground. */
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** Called when the user presses a message. */
  onOpened(listener: (message: PushMessage) => void): () => void;
  /**
   * Returns the message whose press started the app. Null if there is none, or if it was already returned.
   */
  takeLaunchPress(): Promise<PushMessage | null>;
  /**
   * Handles messages that arrive while the app is in the background or closed. Call it in the entry module.
   */
  handleInBackground(handler: (message: PushMessage) => Promise<void>): void;
}
