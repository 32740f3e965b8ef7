import { AppState, Platform } from 'react-native';

export type AppStage = 'foreground' | 'background';

const stageOf = (state: string): AppStage => (state === 'active' ? 'foreground' : 'background');

/** Tells whether the app is in the foreground, on phones and in browser tabs. */
export const appState = {
  current: (): AppStage => stageOf(AppState.currentState),
  /**
   * True if the app is off screen. Unlike `current`, it stays false in the iPhone's task switcher, where the
   * app is visible and running.
   */
  isOffScreen: (): boolean => AppState.currentState === 'background',
  /**
   * Calls the listener when the app enters or leaves the foreground. Returns a function that unsubscribes.
   */
  watch(listener: (stage: AppStage) => void): () => void {
    const subscription = AppState.addEventListener('change', (state) => listener(stageOf(state)));
    return () => subscription.remove();
  },
  /** Calls the listener before a browser leaves the page. Once it has left, Safari stores nothing more. */
  beforeLeaving(listener: () => void): void {
    if (Platform.OS === 'web') window.addEventListener('beforeunload', listener);
  },
  /** Runs now, or when the app returns to the foreground. */
  whenInForeground(run: () => void): void {
    if (appState.current() === 'foreground') return run();
    const stop = appState.watch((stage) => {
      if (stage === 'background') return;
      stop();
      run();
    });
  },
};
