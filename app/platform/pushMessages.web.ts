import type { PushMessages } from './pushMessages.types';

/** No message reaches a page: it asks the web service for changes itself. */
export const pushMessages: PushMessages = {
  token: async () => '',
  onMessage: () => () => undefined,
  onOpened: () => () => undefined,
  launchedBy: async () => null,
  handleInBackground: () => undefined,
};
