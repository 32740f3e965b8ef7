import { nativeModule } from './nativeModules';

export interface VoiceShortcut {
  activityType: string;
  title: string;
  userInfo: Record<string, string>;
  [detail: string]: unknown;
}

/** Screens that open at a spoken phrase. */
export const voiceShortcuts = {
  /** Whether the phone's shell has the part that they need. */
  canAdd: (): boolean => nativeModule('VoiceShortcuts') !== null,
  /** Shows the system's sheet. Tells what the person did: "added", "updated", "deleted" or "cancelled". */
  present: async (shortcut: VoiceShortcut): Promise<string> =>
    (await nativeModule('VoiceShortcuts')?.present(shortcut)) ?? 'cancelled',
  /** Lets the system offer these by itself, in place of those it offered before. */
  async suggest(shortcuts: VoiceShortcut[]): Promise<void> {
    await nativeModule('VoiceShortcuts')?.suggest(shortcuts);
  },
  async removeAll(): Promise<void> {
    await nativeModule('VoiceShortcuts')?.removeAll();
  },
  /** The shortcut that started the app. */
  launchedBy: async (): Promise<VoiceShortcut | null> =>
    ((await nativeModule('VoiceShortcuts')?.launchShortcut()) as VoiceShortcut | null | undefined) ?? null,
  onInvoked(listener: (shortcut: VoiceShortcut) => void): () => void {
    const subscription = nativeModule('VoiceShortcuts')?.addListener('invoked', listener);
    return () => subscription?.remove();
  },
};
