import { initialWindowMetrics } from 'react-native-safe-area-context';

/** The window at the start, with what notch, status bar and home bar take of it. */
export const windowMetrics = () => initialWindowMetrics;
