import { nativeModule } from './nativeModules';

export interface QuickAction {
  type: string;
  title: string;
  icon?: string;
}

/** What a long press on the app's icon offers. */
export const quickActions = {
  async set(items: QuickAction[]): Promise<void> {
    await nativeModule('QuickActions')?.setItems(items);
  },
  /** The type of the action that started the app. */
  launchedBy: async (): Promise<string | null> => (await nativeModule('QuickActions')?.launchItem()) ?? null,
  onPress(listener: (type: string) => void): () => void {
    const subscription = nativeModule('QuickActions')?.addListener('pressed', ({ type }) => listener(type));
    return () => subscription?.remove();
  },
};
