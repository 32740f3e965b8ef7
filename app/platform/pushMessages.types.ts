/** A message of the web service, shown by the system or for the app alone. */
export interface PushMessage {
  /** The shown notification's id. */
  id: string;
  title: string;
  body: string;
  data: Record<string, string>;
}

export interface PushMessages {
  /** Under this the web service reaches the phone; empty when it can't. */
  token(): Promise<string>;
  /** Arrived while the app was in front. */
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** The person pressed it. */
  onOpened(listener: (message: PushMessage) => void): () => void;
  /** The one whose press started the app, once. */
  launchedBy(): Promise<PushMessage | null>;
  /** For the entry module: messages that arrive while the app is in the background or not running. */
  handleInBackground(handler: (message: PushMessage) => Promise<void>): void;
}
