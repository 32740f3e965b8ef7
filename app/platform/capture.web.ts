import type { RefObject } from 'react';
import type { View } from 'react-native';
import { files } from './files';

/** Its rule with the font inside: a chart is drawn as a file of its own, which may fetch nothing. */
async function withFont(rule: CSSFontFaceRule): Promise<string> {
  const address = /url\("?([^")]+)/.exec(rule.cssText)![1];
  const font = await (await fetch(address)).blob();
  const inside = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = reject;
    reader.readAsDataURL(font);
  });
  return rule.cssText.replace(address, inside);
}

/** The fonts in which the element's charts are written, as far as they are here. */
async function chartFonts(element: HTMLElement): Promise<string> {
  const families = new Set(
    Array.from(element.querySelectorAll('svg text')).map(
      (text) => getComputedStyle(text).fontFamily.split(',')[0],
    ),
  );
  const rules = Array.from(document.styleSheets)
    .flatMap((sheet) => Array.from(sheet.cssRules))
    .filter((rule) => rule instanceof CSSFontFaceRule)
    .filter((rule) => families.has(rule.style.getPropertyValue('font-family')));
  const fonts = await Promise.all(rules.map((rule) => withFont(rule).catch(() => '')));
  return fonts.join('\n');
}

/**
 * It draws shadows as grey bars, digits narrower than the place that they take in a column, and gets lost in what stands
 * turned or smaller on the screen.
 */
const drawable = (fonts: string) => (page: Document, element: HTMLElement) => {
  page.querySelectorAll<HTMLElement>('*').forEach((one) => {
    one.style.boxShadow = 'none';
    one.style.fontVariantNumeric = 'normal';
  });
  element.querySelectorAll('svg:has(text)').forEach((chart) => {
    const style = page.createElementNS('http://www.w3.org/2000/svg', 'style');
    style.textContent = fonts;
    chart.prepend(style);
  });
  for (let around: HTMLElement | null = element; around; around = around.parentElement)
    around.style.transform = 'none';
};

/** The part that draws the page again is large: it is fetched when a picture is first taken. */
export async function captureView(view: RefObject<View | null>, name = 'picture'): Promise<string | null> {
  if (!view.current) return null;
  try {
    const { default: draw } = await import('html2canvas');
    const element = view.current as unknown as HTMLElement;
    const onclone = drawable(await chartFonts(element));
    const canvas = await draw(element, { useCORS: true, logging: false, onclone });
    const [, picture] = canvas.toDataURL('image/png').split(',');
    return await files.writeBase64(`${name}.png`, picture, 'cache');
  } catch {
    return null;
  }
}
