import * as Clipboard from 'expo-clipboard';
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Platform, Share } from 'react-native';
import { flavourConstants } from '@/config/flavourConstants';
import { mimeTypeOf } from './fileNames';
import type { Sharing } from './sharing.types';

/** The subject, if the user shares by e-mail. */
const subject = flavourConstants.APP_NAME;

/** Joins message and link: only iOS passes the link on separately. */
const asOneText = (message: string, url?: string) => [message, url].filter(Boolean).join(' ');

export const sharing: Sharing = {
  /** Copies message and link if the share dialog fails. */
  async text({ message, url, title }) {
    try {
      const content = Platform.OS === 'ios' && url ? { message, url } : { message: asOneText(message, url) };
      const answer = await Share.share({ ...content, title: subject }, { dialogTitle: title, subject });
      return answer.action === Share.dismissedAction ? 'cancelled' : 'shared';
    } catch {
      return sharing.copy(asOneText(message, url));
    }
  },

  /** Returns "shared" even if the user cancels: `expo-sharing` doesn't report that. */
  async file(uri, { dialogTitle, type = mimeTypeOf(uri) } = {}) {
    try {
      if (!(await isAvailableAsync())) return 'failed';
      await shareAsync(uri, { dialogTitle, mimeType: type });
      return 'shared';
    } catch {
      return 'failed';
    }
  },

  async copy(text) {
    try {
      return (await Clipboard.setStringAsync(text)) ? 'copied' : 'failed';
    } catch {
      return 'failed';
    }
  },
};
