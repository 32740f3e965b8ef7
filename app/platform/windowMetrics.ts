import { initialWindowMetrics } from 'react-native-safe-area-context';

/** Returns the window's size and safe area insets at the start. */
export const windowMetrics = () => initialWindowMetrics;
