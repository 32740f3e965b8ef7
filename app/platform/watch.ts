import { nativeModule } from './nativeModules';

export interface WatchState {
  isPaired: boolean;
  isAppInstalled: boolean;
  isReachable: boolean;
}

const noWatch: WatchState = { isPaired: false, isAppInstalled: false, isReachable: false };

/** The person's watch and the app on it. */
export const watch = {
  state: async (): Promise<WatchState> => (await nativeModule('WatchLink')?.state()) ?? noWatch,

  /** At once when the watch listens, else as soon as it does. Without a watch or its app, not at all. */
  async send(message: object): Promise<void> {
    const link = nativeModule('WatchLink');
    const { isPaired, isAppInstalled, isReachable } = await watch.state();
    if (!isPaired || !isAppInstalled) return;
    if (isReachable) await link?.sendMessage(message);
    else await link?.transferUserInfo(message);
  },

  onMessage(listener: (message: Record<string, any>, reply: (answer: object) => void) => void): () => void {
    const link = nativeModule('WatchLink');
    const subscription = link?.addListener('message', ({ message, replyId }) =>
      listener(message, (answer) => void (replyId && link.reply(replyId, answer))),
    );
    return () => subscription?.remove();
  },
};
