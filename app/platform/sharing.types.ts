/**
 * The result of sharing: handed to another app, copied or saved instead, cancelled by the user, or failed.
 */
export type Shared = 'shared' | 'copied' | 'saved' | 'cancelled' | 'failed';

export interface Sharing {
  /** Shares a text and a link. Copies them if the system can't share. */
  text(content: { message: string; url?: string; title?: string }): Promise<Shared>;
  /** Shares a file of the app. Browsers that can't share files save it in the downloads. */
  file(uri: string, details?: { dialogTitle?: string; type?: string }): Promise<Shared>;
  /** Copies a text to the clipboard. */
  copy(text: string): Promise<Shared>;
}
