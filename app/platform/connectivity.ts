import NetInfo from '@react-native-community/netinfo';

/** Whether the phone is connected. Its browser form listens to the browser's own events. */
export const connectivity = {
  current: async (): Promise<boolean> => (await NetInfo.fetch()).isConnected === true,
  /** Tells how it is and every change. Returns the way to stop. */
  watch: (listener: (connected: boolean) => void): (() => void) =>
    NetInfo.addEventListener((state) => listener(state.isConnected === true)),
};
