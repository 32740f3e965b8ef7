import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none = { top: 0, right: 0, bottom: 0, left: 0 };

/** What notch, status bar and home bar take of the screen. */
export const useScreenEdges = () => useContext(SafeAreaInsetsContext) ?? none;
