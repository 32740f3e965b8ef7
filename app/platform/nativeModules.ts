import { requireOptionalNativeModule } from 'expo';

interface Emitter {
  addListener(event: string, listener: (value: any) => void): { remove(): void };
}

/**
 * Native modules that are part of the phone apps but have no maintained Expo package. Browsers and builds
 * without a module skip the feature. When a package appears, use it instead, as `quickActions` does.
 */
export interface NativeModules {
  /** The storage shared by the app and its widgets. */
  SharedRecords: {
    read(group: string, key: string): Promise<string | null>;
    write(group: string, key: string, text: string): Promise<void>;
    reloadWidgets(): Promise<void>;
  };
  /**
   * Emits "message" with `{ message, replyId }`. Messages also start the app: keep them until it listens, which it
   * does once it has loaded the journal.
   */
  WatchLink: Emitter & {
    state(): Promise<{ isPaired: boolean; isAppInstalled: boolean; isReachable: boolean }>;
    sendMessage(message: object): Promise<void>;
    transferUserInfo(info: object): Promise<void>;
    reply(replyId: string, message: object): Promise<void>;
  };
  /** Emits "opened" with `{ id }` of a search result. */
  SystemSearch: Emitter & {
    index(items: object[]): Promise<void>;
    removeDomain(domain: string): Promise<void>;
    removeAll(): Promise<void>;
    /** Returns the id of the search result that started the app, but only once: the app may reload itself. */
    launchItem(): Promise<string | null>;
  };
  /** Emits "invoked" with the shortcut, as the app has passed it. */
  VoiceShortcuts: Emitter & {
    present(shortcut: object): Promise<string>;
    suggest(shortcuts: object[]): Promise<void>;
    removeAll(): Promise<void>;
    /** Returns the shortcut that started the app, but only once. */
    launchShortcut(): Promise<object | null>;
  };
  /**
   * Android's list of recent apps, which shows a screenshot of each. `hide` makes that screenshot blank,
   * including open sheets.
   *
   * `expo-screen-capture` would also stop users from taking screenshots of their own journal.
   */
  TaskSwitcher: {
    hide(isHidden: boolean): Promise<void>;
  };
}

export const nativeModule = <Name extends keyof NativeModules>(name: Name): NativeModules[Name] | null =>
  requireOptionalNativeModule<NativeModules[Name]>(name);
