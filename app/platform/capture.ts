import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { moveToAppFolder } from './files';

/** Saves an image of a rendered view in the app's cache. Returns its uri, or null if that fails. */
export async function captureView(view: RefObject<View | null>, name = 'picture'): Promise<string | null> {
  if (!view.current) return null;
  try {
    const picture = await captureRef(view, { format: 'png', result: 'tmpfile', fileName: name });
    return await moveToAppFolder(picture.startsWith('/') ? `file://${picture}` : picture, 'cache');
  } catch {
    return null;
  }
}
