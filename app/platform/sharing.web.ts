import { files, storedFile } from './files.web';
import type { Shared, Sharing } from './sharing.types';

/** Opens the browser's share dialog. Returns null if the browser can't share this content, or fails to. */
async function openShareDialog(content: ShareData): Promise<Shared | null> {
  if (!navigator.canShare?.(content)) return null;
  try {
    await navigator.share(content);
    return 'shared';
  } catch (error) {
    return (error as Error).name === 'AbortError' ? 'cancelled' : null;
  }
}

async function saveToDownloads(uri: string, name: string): Promise<Shared> {
  const link = document.createElement('a');
  link.href = (await files.address(uri)) ?? uri;
  link.download = name;
  link.click();
  return 'saved';
}

/** Fallback for pages without https, which have no clipboard API. Loaded only when needed. */
async function copyWithoutClipboardApi(text: string): Promise<Shared> {
  try {
    const { setStringAsync } = await import('expo-clipboard');
    return (await setStringAsync(text)) ? 'copied' : 'failed';
  } catch {
    return 'failed';
  }
}

export const sharing: Sharing = {
  /** Copies message and link if the browser can't share. */
  async text({ message, url, title }) {
    const answer = await openShareDialog({ text: message, url, title });
    return answer ?? sharing.copy([message, url].filter(Boolean).join(' '));
  },

  /** Saves the file in the downloads if the browser can't share it. */
  async file(uri, { dialogTitle } = {}) {
    const file = await storedFile(uri);
    if (!file) return 'failed';
    return (await openShareDialog({ files: [file], title: dialogTitle })) ?? saveToDownloads(uri, file.name);
  },

  async copy(text) {
    try {
      await navigator.clipboard.writeText(text);
      return 'copied';
    } catch {
      return copyWithoutClipboardApi(text);
    }
  },
};
