/** The system may delete files in "cache". */
export type Place = 'documents' | 'cache';

export interface StoredFile {
  /** Identifies the file in the calls below and in `sharing`. */
  uri: string;
  name: string;
}

/** The files of the app. */
export interface Files {
  /** Writes a text file and returns its uri. Replaces an existing file of that name. */
  write(name: string, text: string, place?: Place): Promise<string>;
  writeBase64(name: string, base64: string, place?: Place): Promise<string>;
  /** Returns null if the file doesn't exist. */
  read(uri: string): Promise<string | null>;
  readBase64(uri: string): Promise<string | null>;
  remove(uri: string): Promise<void>;
  /** Returns the files sorted by name. */
  list(place?: Place): Promise<StoredFile[]>;
  /** Returns 0 if the file doesn't exist. */
  size(uri: string): Promise<number>;
  /**
   * Downloads a file. `isExpectedFile` checks its first 16 bytes. Returns false, and keeps nothing, if
   * the download or the check fails.
   */
  download(
    address: string,
    name: string,
    isExpectedFile: (beginning: Uint8Array) => boolean,
  ): Promise<boolean>;
  /** Returns an address that an image or web view can load. */
  address(uri: string): Promise<string | null>;
}
