import type { RefObject } from 'react';
import type { View } from 'react-native';
import { files } from './files';

/** The part that draws the page again is large: it is fetched when a picture is first taken. */
export async function captureView(view: RefObject<View | null>): Promise<string | null> {
  if (!view.current) return null;
  try {
    const { captureRef } = await import('react-native-view-shot');
    const picture = await captureRef(view, { format: 'png', result: 'base64' });
    return await files.writeBase64('picture.png', picture, 'cache');
  } catch {
    return null;
  }
}
