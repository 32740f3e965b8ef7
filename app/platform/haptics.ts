import * as Haptics from 'expo-haptics';

const quietly = (feel: Promise<void>): void => void feel.catch(() => undefined);

/** Vibrates briefly. Does nothing if the phone has no haptics or the user has switched them off. */
export const haptics = {
  /** For ticking, choosing and turning. */
  tap: () => quietly(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light)),
  /** For changing the tab. */
  press: () => quietly(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Medium)),
  success: () => quietly(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success)),
  warning: () => quietly(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Warning)),
};
