import type { RefObject } from 'react';
import type { View } from 'react-native';
import { files } from './files';

/**
 * Returns the @font-face rule with the font inlined as a data URL. html2canvas renders each SVG as a separate
 * image, which can't load fonts.
 */
async function inlineFont(rule: CSSFontFaceRule): Promise<string> {
  const address = /url\("?([^")]+)/.exec(rule.cssText)![1];
  const font = await (await fetch(address)).blob();
  const dataUrl = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = reject;
    reader.readAsDataURL(font);
  });
  return rule.cssText.replace(address, dataUrl);
}

/** Returns the @font-face rules of all fonts used in the element's charts. */
async function inlineChartFonts(element: HTMLElement): Promise<string> {
  const families = new Set(
    Array.from(element.querySelectorAll('svg text')).map(
      (text) => getComputedStyle(text).fontFamily.split(',')[0],
    ),
  );
  const rules = Array.from(document.styleSheets)
    .flatMap((sheet) => Array.from(sheet.cssRules))
    .filter((rule) => rule instanceof CSSFontFaceRule)
    .filter((rule) => families.has(rule.style.getPropertyValue('font-family')));
  const fonts = await Promise.all(rules.map((rule) => inlineFont(rule).catch(() => '')));
  return fonts.join('\n');
}

/**
 * Prepares the cloned page for html2canvas, which draws shadows as grey bars, misplaces tabular figures and
 * can't handle scaled or rotated parents.
 */
const prepareForCapture = (fonts: string) => (page: Document, element: HTMLElement) => {
  page.querySelectorAll<HTMLElement>('*').forEach((element) => {
    element.style.boxShadow = 'none';
    element.style.fontVariantNumeric = 'normal';
  });
  element.querySelectorAll('svg:has(text)').forEach((chart) => {
    const style = page.createElementNS('http://www.w3.org/2000/svg', 'style');
    style.textContent = fonts;
    chart.prepend(style);
  });
  for (let around: HTMLElement | null = element; around; around = around.parentElement)
    around.style.transform = 'none';
};

/**
 * Saves an image of a rendered element in the browser's storage. Returns its uri, or null if that fails.
 * html2canvas is large, so it is loaded on first use.
 */
export async function captureView(view: RefObject<View | null>, name = 'picture'): Promise<string | null> {
  if (!view.current) return null;
  try {
    const { default: draw } = await import('html2canvas');
    const element = view.current as unknown as HTMLElement;
    const onclone = prepareForCapture(await inlineChartFonts(element));
    const canvas = await draw(element, { backgroundColor: null, useCORS: true, logging: false, onclone });
    const [, picture] = canvas.toDataURL('image/png').split(',');
    return await files.writeBase64(`${name}.png`, picture, 'cache');
  } catch {
    return null;
  }
}
