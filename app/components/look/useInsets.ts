import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * Returns the safe area insets: the room taken by notch, status bar and home indicator. All 0 without a
 * provider.
 */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? none;
