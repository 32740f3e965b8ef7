import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { takeIn } from './files';

/** Takes a picture of a drawn view. Returns its uri in the app's cache, under the name; null when it can't be taken. */
export async function captureView(view: RefObject<View | null>, name = 'picture'): Promise<string | null> {
  if (!view.current) return null;
  try {
    const picture = await captureRef(view, { format: 'png', result: 'tmpfile', fileName: name });
    return await takeIn(picture.startsWith('/') ? `file://${picture}` : picture, 'cache');
  } catch {
    return null;
  }
}
