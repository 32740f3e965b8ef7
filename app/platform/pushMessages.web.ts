import type { PushMessages } from './pushMessages.types';

/** Browsers receive no push messages: the app asks the web service for changes instead. */
export const pushMessages: PushMessages = {
  token: async () => '',
  onMessage: () => () => undefined,
  onOpened: () => () => undefined,
  takeLaunchPress: async () => null,
  handleInBackground: () => undefined,
};
