import type { RefObject } from 'react';
import type { View } from 'react-native';
import { files } from './files';

/** It draws shadows as grey bars, and gets lost in what stands turned or smaller on the screen. */
const drawable = (page: Document, element: HTMLElement) => {
  page.querySelectorAll<HTMLElement>('*').forEach((one) => (one.style.boxShadow = 'none'));
  for (let around: HTMLElement | null = element; around; around = around.parentElement)
    around.style.transform = 'none';
};

/** The part that draws the page again is large: it is fetched when a picture is first taken. */
export async function captureView(view: RefObject<View | null>, name = 'picture'): Promise<string | null> {
  if (!view.current) return null;
  try {
    const { default: draw } = await import('html2canvas');
    const element = view.current as unknown as HTMLElement;
    const canvas = await draw(element, { useCORS: true, logging: false, onclone: drawable });
    const [, picture] = canvas.toDataURL('image/png').split(',');
    return await files.writeBase64(`${name}.png`, picture, 'cache');
  } catch {
    return null;
  }
}
