import * as Haptics from 'expo-haptics';

const quietly = (feel: Promise<void>): void => void feel.catch(() => undefined);

/** What the hand feels. Silent where the phone has no haptics or the person switched them off. */
export const haptics = {
  /** Something was ticked, chosen or turned. */
  tap: () => quietly(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light)),
  /** A tab was changed. */
  press: () => quietly(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Medium)),
  success: () => quietly(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success)),
  warning: () => quietly(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Warning)),
};
