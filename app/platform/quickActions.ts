import * as phone from 'expo-quick-actions';
import { Platform } from 'react-native';
import { unlessHandled } from './restart';

export interface QuickAction {
  id: string;
  title: string;
  icon: Record<'ios' | 'android', string>;
}

/** The menu that opens when the user presses the app's icon long. Browsers have none. */
export const quickActions = {
  set: (actions: QuickAction[]): Promise<void> =>
    phone.setItems(actions.map(({ icon, ...action }) => ({ ...action, icon: Platform.select(icon) }))),
  /** Returns the id of the action that started the app. */
  launchedBy: async (): Promise<string | null> => unlessHandled(phone.initial?.id ?? null),
  onPress(listener: (id: string) => void): () => void {
    const subscription = phone.addListener(({ id }) => listener(id));
    return () => subscription.remove();
  },
};
