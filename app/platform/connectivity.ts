import NetInfo from '@react-native-community/netinfo';

// The phone itself knows whether it is connected. By default a company's server would be asked all the time.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Whether the phone is connected. Its browser form listens to the browser's own events. */
export const connectivity = {
  current: async (): Promise<boolean> => (await NetInfo.fetch()).isConnected === true,
  /** Tells how it is and every change. Returns the way to stop. */
  watch: (listener: (connected: boolean) => void): (() => void) =>
    NetInfo.addEventListener((state) => listener(state.isConnected === true)),
};
