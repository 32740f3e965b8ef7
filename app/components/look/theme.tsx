import { observer } from 'mobx-react';
import { createContext, useContext, useEffect } from 'react';
import { Platform, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import {
  faceColors,
  phaseColors,
  fixedColors,
  palettes,
  shades,
  slate,
  trackerColors,
  type TrackerColor,
} from '@/config/palette';
import { languageOf } from '@/i18n/languages';
import translations from '@/i18n/translations';
import { fallbackFonts, type FontName } from '@/platform/fonts.types';
import { watchReducedMotion } from './motion';

const space = {
  /** between an icon and its label */
  xs: 4,
  /** between chips */
  s: 8,
  /** inside a row */
  m: 12,
  /** at the screen's edges */
  l: 16,
  /** between groups */
  xl: 24,
  /** around an empty state */
  xxl: 32,
  /** between cards */
  cards: 10,
};

const radius = { card: 16, button: 14, tile: 13, field: 12, sheet: 24, round: 999 };

/**
 * The height of a toast. Lists add it below their last row, so that the row can be scrolled above the toast.
 */
export const toastRoom = 72;

const size = {
  /** minimum size of a touch target */
  touch: 44,
  tile: 44,
  row: 64,
  button: 52,
  field: 48,
  chip: 34,
  icon: 22,
  /** maximum width of the app in a browser window */
  phone: 430,
};

const fontFamilyStyle = (name: FontName): TextStyle =>
  Platform.OS === 'web'
    ? {
        fontFamily: `${name}, ${fallbackFonts}`,
        fontWeight: name.match(/\d+/)![0] as TextStyle['fontWeight'],
      }
    : { fontFamily: name };

function fontStyle(face: FontName, fontSize: number, lineHeight: number): TextStyle {
  return { ...fontFamilyStyle(face), fontSize, lineHeight, fontVariant: ['tabular-nums'] };
}

const typeStyles = {
  screenTitle: { ...fontStyle('Montserrat_700Bold', 26, 32), letterSpacing: -0.4 },
  sheetTitle: fontStyle('Montserrat_600SemiBold', 17, 23),
  section: fontStyle('Montserrat_600SemiBold', 15, 21),
  row: fontStyle('Montserrat_600SemiBold', 15, 21),
  rowDone: fontStyle('Montserrat_400Regular', 15, 21),
  body: fontStyle('Montserrat_400Regular', 15, 22),
  strongBody: fontStyle('Montserrat_600SemiBold', 15, 22),
  text: fontStyle('Montserrat_400Regular', 14, 20),
  strongText: fontStyle('Montserrat_600SemiBold', 14, 20),
  note: fontStyle('Montserrat_400Regular', 13, 18),
  strongNote: fontStyle('Montserrat_600SemiBold', 13, 18),
  caption: fontStyle('Montserrat_500Medium', 11, 15),
  button: fontStyle('Montserrat_600SemiBold', 16, 22),
  figure: fontStyle('Montserrat_700Bold', 30, 38),
  quote: { ...fontStyle('Montserrat_600SemiBold', 28, 38), letterSpacing: -0.3 },
  wheel: fontStyle('Montserrat_400Regular', 21, 28),
  wheelChosen: fontStyle('Montserrat_600SemiBold', 21, 28),
};
export type TypeName = keyof typeof typeStyles;

/**
 * Returns the type styles with line heights that fit the script of the language. `minLineHeight` is
 * relative to the font size.
 */
function typeFor(minLineHeight: number): Record<TypeName, TextStyle> {
  const type: Record<TypeName, TextStyle> = { ...typeStyles };
  for (const name of Object.keys(type) as TypeName[]) {
    const { fontSize, lineHeight } = typeStyles[name] as Required<TextStyle>;
    type[name] = {
      ...typeStyles[name],
      lineHeight: Math.max(lineHeight, Math.ceil(fontSize * minLineHeight)),
    };
  }
  return type;
}

function colorsFor(mode: 'light' | 'dark') {
  const palette = palettes[mode];
  return {
    ...shades[mode],
    onAccent: fixedColors.white,
    ground: palette.BACKGROUND_COLOR,
    card: palette.CARD_COLOR,
    /** background of fields, secondary buttons and tab bars */
    tint: palette.HEADER_BACKGROUND_COLOR,
    inner: palette.CARD_INNER_COLOR,
    switchOn: palette.TOGGLE_ON_COLOR,
    white: fixedColors.white,
    /** a button on a picture */
    glass: fixedColors.glass,
    errorToast: fixedColors.errorToast,
    toastMark: fixedColors.toastMark,
  };
}
export type ColorName = keyof ReturnType<typeof colorsFor>;
/** A colour of the theme by name, or any other colour by value, such as a pill's. */
export type AnyColor = ColorName | (string & {});

/** Mixes a colour with a share of white (255) or black (0). */
const mixWith = (color: string, other: 0 | 255, share: number): string =>
  color.replace(/[0-9a-f]{2}/gi, (part) => {
    const value = parseInt(part, 16);
    return Math.round(value + (other - value) * share)
      .toString(16)
      .padStart(2, '0');
  });

const lightChartColors: readonly string[] = [...faceColors, ...Object.values(phaseColors)];
/** True for the colours of the mood faces and of the cycle's phases, which are the same in both modes. */
const isLightColor = (color: string): boolean => lightChartColors.includes(color);

function makeTheme(mode: 'light' | 'dark', lineHeight: number) {
  const colors = colorsFor(mode);
  const tileColor = (tracker?: TrackerColor) => {
    if (!tracker) return colors.accent;
    // Slate is invisible on a dark card.
    return mode === 'dark' && trackerColors[tracker] === slate ? colors.label : trackerColors[tracker];
  };
  const tintOpacity = mode === 'dark' ? '38' : '24'; // opacity as two hex digits: 22 % and 14 %
  return {
    dark: mode === 'dark',
    colors,
    space,
    radius,
    size,
    type: typeFor(lineHeight),
    /** Returns the background of a tracker's tile. Without a tracker, a tint of the accent colour. */
    tint: (tracker?: TrackerColor) => tileColor(tracker) + tintOpacity,
    color: (name: AnyColor) => colors[name as ColorName] ?? name,
    /** Returns a chart colour. In dark mode, it is lightened unless it is light already. */
    chartColor: (color: string) =>
      mode === 'dark' && !isLightColor(color) ? mixWith(color, 255, 0.25) : color,
    /** Returns the outline of shapes in light colours, which are pale on a white card. */
    chartEdge: (color: string) =>
      mode === 'light' && isLightColor(color) ? mixWith(color, 0, 0.33) : undefined,
  };
}
export type Theme = ReturnType<typeof makeTheme>;

const themes = new Map<string, Theme>();
/** Returns the same theme object each time: `themedStyles` caches by it. */
function themeFor(mode: 'light' | 'dark', lineHeight = 0): Theme {
  const name = `${mode} ${lineHeight}`;
  if (!themes.has(name)) themes.set(name, makeTheme(mode, lineHeight));
  return themes.get(name)!;
}

/** Keeps colours that carry meaning on paper, and when Windows' high-contrast mode replaces all others. */
export const keepsColorsInHighContrast =
  Platform.OS === 'web'
    ? ({ forcedColorAdjust: 'none', printColorAdjust: 'exact' } as unknown as ViewStyle)
    : undefined;

const ThemeContext = createContext(themeFor('light'));

export const useTheme = () => useContext(ThemeContext);

/** Sets the light or dark theme for its children. Can be nested. */
export const ThemeProvider = observer((props: { dark: boolean; children: React.ReactNode }) => {
  useEffect(watchReducedMotion, []);
  const { lineHeight } = languageOf(translations.getLanguage());
  const theme = themeFor(props.dark ? 'dark' : 'light', lineHeight);
  return <ThemeContext.Provider value={theme}>{props.children}</ThemeContext.Provider>;
});

/**
 * Creates styles that depend on the theme, built once per theme:
 * `const useStyles = themedStyles((theme) => ({ box: { padding: theme.space.m } }))`, then `const styles = useStyles()`.
 */
export function themedStyles<T extends StyleSheet.NamedStyles<T>>(
  create: (theme: Theme) => T & StyleSheet.NamedStyles<T>,
) {
  const built = new Map<Theme, T>();
  return function useStyles(): T {
    const theme = useTheme();
    if (!built.has(theme)) built.set(theme, registerLazily<T>(create(theme)));
    return built.get(theme)!;
  };
}

/**
 * Registers each style on first use. Browsers take long to insert a CSS rule, and many styles are never
 * drawn.
 */
function registerLazily<T extends StyleSheet.NamedStyles<T>>(styles: T): T {
  const registered = {} as T;
  for (const name of Object.keys(styles) as (keyof T)[]) {
    Object.defineProperty(registered, name, {
      configurable: true,
      get() {
        const value = StyleSheet.create({ style: styles[name] as ViewStyle }).style;
        Object.defineProperty(registered, name, { value });
        return value;
      },
    });
  }
  return registered;
}
