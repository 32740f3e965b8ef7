/**
 * The result of sharing: handed to another app, copied or saved instead, cancelled by the user, or failed.
 */
export type Shared = 'shared' | 'copied' | 'saved' | 'cancelled' | 'failed';

export interface Sharing {
  text(content: { message: string; url?: string; title?: string }): Promise<Shared>;
  /** Shares a file of the app. If the system can't share files, saves it in the downloads. */
  file(uri: string, details?: { title?: string; type?: string }): Promise<Shared>;
  copy(text: string): Promise<Shared>;
}
