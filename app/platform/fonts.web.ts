import type { FontName } from './fonts.types';
import { isLazyCodeCached } from './lazyCode';

type Part = 'latin' | 'latin_ext' | 'cyrillic';

const characters: Record<Part, string> = require('../../assets/fonts/characters.json');

/** The addresses of the font's subsets, which `scripts/fonts.mjs` creates. */
const files: Record<FontName, Record<Part, string>> = {
  Montserrat_400Regular: {
    latin: require('../../assets/fonts/400Regular_latin.woff2'),
    latin_ext: require('../../assets/fonts/400Regular_latin_ext.woff2'),
    cyrillic: require('../../assets/fonts/400Regular_cyrillic.woff2'),
  },
  Montserrat_500Medium: {
    latin: require('../../assets/fonts/500Medium_latin.woff2'),
    latin_ext: require('../../assets/fonts/500Medium_latin_ext.woff2'),
    cyrillic: require('../../assets/fonts/500Medium_cyrillic.woff2'),
  },
  Montserrat_600SemiBold: {
    latin: require('../../assets/fonts/600SemiBold_latin.woff2'),
    latin_ext: require('../../assets/fonts/600SemiBold_latin_ext.woff2'),
    cyrillic: require('../../assets/fonts/600SemiBold_cyrillic.woff2'),
  },
  Montserrat_700Bold: {
    latin: require('../../assets/fonts/700Bold_latin.woff2'),
    latin_ext: require('../../assets/fonts/700Bold_latin_ext.woff2'),
    cyrillic: require('../../assets/fonts/700Bold_cyrillic.woff2'),
  },
};

const weightOf = (name: string) => name.match(/\d+/)![0];

/**
 * Returns the @font-face rule of a subset. `fallback` hides text for a moment, in which cached fonts arrive.
 * After that, a system font is shown until the font has loaded.
 */
const fontFaceRule = (name: string, part: Part, address: string): string =>
  `@font-face { font-family: ${name}; font-weight: ${weightOf(name)}; ` +
  `src: url("${address}") format("woff2"); ` +
  `unicode-range: ${characters[part]}; font-display: fallback }`;

/**
 * The system's emoji font. The range leaves out digits and spaces: emoji fonts contain these, too, and draw
 * them illegibly in dark mode.
 */
const emojiRule =
  '@font-face { font-family: Emoji; ' +
  'src: local("Apple Color Emoji"), local("Segoe UI Emoji"), local("Noto Color Emoji"); ' +
  'unicode-range: U+200D, U+203C-3299, U+FE0F, U+1F000-1FAFF, U+E0020-E007F }';

/** Loads the Latin subsets right away if they are cached: the first screen is then laid out only once. */
function loadCachedFonts(): void {
  for (const name of Object.keys(files))
    void document.fonts.load(`${weightOf(name)} 1em ${name}`).catch(() => undefined);
}

let areRulesAdded = false;

/**
 * Adds the @font-face rules and returns true at once. The browser loads fonts when they are needed, and no
 * screen waits for them.
 */
export function useAppFonts(): boolean {
  if (areRulesAdded) return true;
  areRulesAdded = true;
  const rules = Object.entries(files).flatMap(([name, parts]) =>
    Object.entries(parts).map(([part, file]) => fontFaceRule(name, part as Part, file)),
  );
  const style = document.createElement('style');
  style.textContent = [emojiRule, ...rules].join('\n');
  document.head.append(style);
  if (isLazyCodeCached()) loadCachedFonts();
  return true;
}
