import { Asset } from 'expo-asset';
import type { FontName } from './fonts.types';
import { hasLaterCode } from './laterCode';

type Part = 'latin' | 'latin_ext' | 'cyrillic';

const characters: Record<Part, string> = require('../../assets/fonts/characters.json');

/** Made by `scripts/fonts.mjs`. */
const files: Record<FontName, Record<Part, number>> = {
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

/** Kept fonts come within the moment that a browser holds text back; else it shows another one until they are here. */
const ruleOf = (name: string, part: Part, file: number): string =>
  `@font-face { font-family: ${name}; font-weight: ${weightOf(name)}; ` +
  `src: url("${Asset.fromModule(file).uri}") format("woff2"); ` +
  `unicode-range: ${characters[part]}; font-display: fallback }`;

/**
 * The browser's own emoji. Their fonts have digits and spaces, too, which look like nothing in the dark: until ours are
 * here, those have to come from the system's letters.
 */
const emojiRule =
  '@font-face { font-family: Emoji; ' +
  'src: local("Apple Color Emoji"), local("Segoe UI Emoji"), local("Noto Color Emoji"); ' +
  'unicode-range: U+200D, U+203C-3299, U+FE0F, U+1F000-1FAFF, U+E0020-E007F }';

/** Those for most texts. Kept ones are read in a moment: the first screen is then laid out with them, and only once. */
function readKept(): void {
  for (const name of Object.keys(files))
    void document.fonts.load(`${weightOf(name)} 1em ${name}`).catch(() => undefined);
}

let areKnown = false;

/** Tells the browser where the fonts are. It fetches what a page needs, and no screen waits for it. */
export function useAppFonts(): boolean {
  if (areKnown) return true;
  areKnown = true;
  const rules = Object.entries(files).flatMap(([name, parts]) =>
    Object.entries(parts).map(([part, file]) => ruleOf(name, part as Part, file)),
  );
  const style = document.createElement('style');
  style.textContent = [emojiRule, ...rules].join('\n');
  document.head.append(style);
  if (hasLaterCode()) readKept();
  return true;
}
