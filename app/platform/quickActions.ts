import * as phone from 'expo-quick-actions';
import { Platform } from 'react-native';
import { markHandled, takeUnhandled } from './restart';

export interface QuickAction {
  id: string;
  title: string;
  icon: Record<'ios' | 'android', string>;
}

/** The menu that opens when the user presses the app's icon long. Browsers have none. */
export const quickActions = {
  set: (actions: QuickAction[]): Promise<void> =>
    phone.setItems(actions.map(({ icon, ...action }) => ({ ...action, icon: Platform.select(icon) }))),
  /**
   * Returns the id of the action that started the app. Null if there is none, or if it was already
   * returned.
   */
  takeLaunchAction: async (): Promise<string | null> => takeUnhandled(phone.initial?.id ?? null),
  /**
   * Calls the listener for each action that is chosen while the app is running: `takeLaunchAction`
   * returns the one that started it. Returns a function that unsubscribes.
   */
  onPress(listener: (id: string) => void): () => void {
    const subscription = phone.addListener(({ id }) => {
      markHandled(id);
      listener(id);
    });
    return () => subscription.remove();
  },
};
