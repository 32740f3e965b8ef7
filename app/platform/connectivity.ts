import NetInfo from '@react-native-community/netinfo';

// Use only the system's connection state. By default, NetInfo would keep polling a server of another company.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Whether the phone is online. The browser version uses the browser's own events. */
export const connectivity = {
  current: async (): Promise<boolean> => (await NetInfo.fetch()).isConnected === true,
  /** Calls the listener with the current state and on each change. Returns a function that unsubscribes. */
  watch: (listener: (connected: boolean) => void): (() => void) =>
    NetInfo.addEventListener((state) => listener(state.isConnected === true)),
};
