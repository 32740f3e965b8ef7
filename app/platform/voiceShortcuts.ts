import { nativeModule } from './nativeModules';

export interface VoiceShortcut {
  activityType: string;
  title: string;
  userInfo: Record<string, string>;
  [detail: string]: unknown;
}

/** Siri shortcuts, which open a screen by a spoken phrase. */
export const voiceShortcuts = {
  /** True if this build contains the native module. */
  canAdd: (): boolean => nativeModule('VoiceShortcuts') !== null,
  /** Shows the system's dialog. Returns "added", "updated", "deleted" or "cancelled". */
  present: async (shortcut: VoiceShortcut): Promise<string> =>
    (await nativeModule('VoiceShortcuts')?.present(shortcut)) ?? 'cancelled',
  /** Replaces the shortcuts that the system suggests. */
  async suggest(shortcuts: VoiceShortcut[]): Promise<void> {
    await nativeModule('VoiceShortcuts')?.suggest(shortcuts);
  },
  async removeAll(): Promise<void> {
    await nativeModule('VoiceShortcuts')?.removeAll();
  },
  /** Returns the shortcut that started the app. */
  launchedBy: async (): Promise<VoiceShortcut | null> =>
    ((await nativeModule('VoiceShortcuts')?.launchShortcut()) as VoiceShortcut | null | undefined) ?? null,
  /**
   * Calls the listener for each shortcut that is used while the app is running: `launchedBy` returns the one
   * that started it. Returns a function that unsubscribes.
   */
  onInvoked(listener: (shortcut: VoiceShortcut) => void): () => void {
    const subscription = nativeModule('VoiceShortcuts')?.addListener('invoked', listener);
    return () => subscription?.remove();
  },
};
