/** What became of it: handed to another app, copied for want of one, given up by the person, or impossible. */
export type Shared = 'shared' | 'copied' | 'saved' | 'cancelled' | 'failed';

export interface Sharing {
  text(content: { message: string; url?: string; title?: string }): Promise<Shared>;
  /** A file of the app, by its uri. Where files cannot be shared, it is saved among the person's downloads. */
  file(uri: string, details?: { title?: string; type?: string }): Promise<Shared>;
  copy(text: string): Promise<Shared>;
}
