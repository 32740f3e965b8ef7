import { requireOptionalNativeModule } from 'expo';

interface Emitter {
  addListener(event: string, listener: (value: any) => void): { remove(): void };
}

/**
 * Parts of a phone's app that are built into its shell, not into this code. Where one is missing, on a browser or in a
 * shell without it, the abilities that need it do nothing. No Expo package that is kept up serves these: where one comes,
 * take it, as `quickActions` does.
 */
export interface NativeModules {
  /** The store that app, widgets and watch share. */
  SharedRecords: {
    read(group: string, key: string): Promise<string | null>;
    write(group: string, key: string, text: string): Promise<void>;
    reloadWidgets(): Promise<void>;
  };
  WatchLink: Emitter & {
    state(): Promise<{ isPaired: boolean; isAppInstalled: boolean; isReachable: boolean }>;
    sendMessage(message: object): Promise<void>;
    transferUserInfo(info: object): Promise<void>;
    reply(replyId: string, message: object): Promise<void>;
  };
  SystemSearch: Emitter & {
    index(items: object[]): Promise<void>;
    removeAll(): Promise<void>;
    launchItem(): Promise<string | null>;
  };
  VoiceShortcuts: Emitter & {
    present(shortcut: object): Promise<string>;
    suggest(shortcuts: object[]): Promise<void>;
    removeAll(): Promise<void>;
    launchShortcut(): Promise<object | null>;
  };
  /**
   * Android's list of running apps, with a picture of each. Hidden, the app shows an empty one, open sheets included.
   * Not by `expo-screen-capture`: that one would also keep people from taking pictures of their own journal.
   */
  TaskSwitcher: {
    hide(isHidden: boolean): Promise<void>;
  };
}

export const nativeModule = <Name extends keyof NativeModules>(name: Name): NativeModules[Name] | null =>
  requireOptionalNativeModule<NativeModules[Name]>(name);
