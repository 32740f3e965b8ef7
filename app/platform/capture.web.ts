import type { RefObject } from 'react';
import type { View } from 'react-native';
import { files } from './files';

/** It draws shadows as grey bars. */
const withoutShadows = (page: Document) => {
  page.querySelectorAll<HTMLElement>('*').forEach((element) => (element.style.boxShadow = 'none'));
};

/** The part that draws the page again is large: it is fetched when a picture is first taken. */
export async function captureView(view: RefObject<View | null>, name = 'picture'): Promise<string | null> {
  if (!view.current) return null;
  try {
    const { default: draw } = await import('html2canvas');
    const element = view.current as unknown as HTMLElement;
    const canvas = await draw(element, { useCORS: true, logging: false, onclone: withoutShadows });
    const [, picture] = canvas.toDataURL('image/png').split(',');
    return await files.writeBase64(`${name}.png`, picture, 'cache');
  } catch {
    return null;
  }
}
