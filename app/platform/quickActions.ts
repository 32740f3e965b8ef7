import * as phone from 'expo-quick-actions';
import { Platform } from 'react-native';
import { firstTime } from './restart';

export interface QuickAction {
  id: string;
  title: string;
  icon: Record<'ios' | 'android', string>;
}

/** What a long press on the app's icon offers. A browser has none. */
export const quickActions = {
  set: (actions: QuickAction[]): Promise<void> =>
    phone.setItems(actions.map(({ icon, ...action }) => ({ ...action, icon: Platform.select(icon) }))),
  /** The action that started the app. */
  launchedBy: async (): Promise<string | null> => firstTime(phone.initial?.id ?? null),
  onPress(listener: (id: string) => void): () => void {
    const subscription = phone.addListener(({ id }) => listener(id));
    return () => subscription.remove();
  },
};
