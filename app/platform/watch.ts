import { nativeModule } from './nativeModules';

export interface WatchState {
  isPaired: boolean;
  isAppInstalled: boolean;
  isReachable: boolean;
}

const noWatch: WatchState = { isPaired: false, isAppInstalled: false, isReachable: false };

/** The connection to the app on the user's watch. */
export const watch = {
  state: async (): Promise<WatchState> => (await nativeModule('WatchLink')?.state()) ?? noWatch,

  /**
   * Sends a message now, or queues it until the watch is reachable. Does nothing without a watch that has the
   * app.
   */
  async send(message: object): Promise<void> {
    const link = nativeModule('WatchLink');
    const { isPaired, isAppInstalled, isReachable } = await watch.state();
    if (!isPaired || !isAppInstalled) return;
    if (isReachable) await link?.sendMessage(message);
    else await link?.transferUserInfo(message);
  },

  /** Calls the listener for each message of the watch. Returns a function that unsubscribes. */
  onMessage(listener: (message: Record<string, any>, reply: (answer: object) => void) => void): () => void {
    const link = nativeModule('WatchLink');
    const subscription = link?.addListener('message', ({ message, replyId }) =>
      listener(message, (answer) => void (replyId && link.reply(replyId, answer))),
    );
    return () => subscription?.remove();
  },
};
