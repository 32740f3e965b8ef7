import { AppState } from 'react-native';

export type AppStage = 'foreground' | 'background';

const stageOf = (state: string): AppStage => (state === 'active' ? 'foreground' : 'background');

/** Whether the person has the app before them. The same code serves a browser's tab. */
export const appState = {
  current: (): AppStage => stageOf(AppState.currentState),
  /** Gone from the screen; an iPhone's task switcher still shows the app, and it runs on. */
  isAway: (): boolean => AppState.currentState === 'background',
  watch(listener: (stage: AppStage) => void): () => void {
    const subscription = AppState.addEventListener('change', (state) => listener(stageOf(state)));
    return () => subscription.remove();
  },
  /** At once, or when the person has the app before them again. */
  whenInFront(run: () => void): void {
    if (appState.current() === 'foreground') return run();
    const stop = appState.watch((stage) => {
      if (stage === 'background') return;
      stop();
      run();
    });
  },
};
