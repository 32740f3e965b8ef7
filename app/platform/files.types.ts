/** "documents" stay until removed; the system may clear "cache". */
export type Place = 'documents' | 'cache';

export interface StoredFile {
  /** What the other calls, and sharing, take. */
  uri: string;
  name: string;
  /** In bytes. */
  size: number;
}

/** The app's own files. */
export interface Files {
  /** Writes a text and returns its uri; a file of the same name is replaced. */
  write(name: string, text: string, place?: Place): Promise<string>;
  writeBase64(name: string, base64: string, place?: Place): Promise<string>;
  /** Null when there is no such file. */
  read(uri: string): Promise<string | null>;
  readBase64(uri: string): Promise<string | null>;
  remove(uri: string): Promise<void>;
  /** By name. */
  list(place?: Place): Promise<StoredFile[]>;
  /** 0 when there is no such file. */
  size(uri: string): Promise<number>;
  /**
   * Fetches a file. It gets its name when it is whole and its first bytes say that it is the right thing; false for all
   * else.
   */
  download(address: string, name: string, isRight: (beginning: Uint8Array) => boolean): Promise<boolean>;
  /** An address that an image or a web view can show. */
  address(uri: string): Promise<string | null>;
}
