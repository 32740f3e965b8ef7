import { observer } from 'mobx-react';
import { createContext, useContext, useEffect } from 'react';
import { Platform, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { fixedColors, palettes, shades, slate, trackerColors, type TrackerColor } from '@/config/palette';
import { languageOf } from '@/i18n/languages';
import translations from '@/i18n/translations';
import { otherFonts, type FontName } from '@/platform/fonts.types';
import { watchReducedMotion } from './motion';

const space = {
  /** 4: between an icon and its word */
  xs: 4,
  /** 8: between chips */
  s: 8,
  /** 12: inside a row */
  m: 12,
  /** 16: at the screen's edge */
  l: 16,
  /** 24: between groups */
  xl: 24,
  /** 32: around an empty state */
  xxl: 32,
  /** 10: between cards */
  cards: 10,
};

const radius = { card: 16, button: 14, tile: 13, field: 12, sheet: 24, round: 999 };

/** What a toast takes at the foot of a page: the last row can be moved out of its way. */
export const toastRoom = 72;

const size = {
  /** the least a finger hits safely */
  touch: 44,
  tile: 44,
  row: 64,
  button: 52,
  field: 48,
  chip: 34,
  icon: 22,
  /** the app's width in a wide browser window */
  phone: 430,
};

const fontOf = (name: FontName): TextStyle =>
  Platform.OS === 'web'
    ? { fontFamily: `${name}, ${otherFonts}`, fontWeight: name.match(/\d+/)![0] as TextStyle['fontWeight'] }
    : { fontFamily: name };

function letters(face: FontName, fontSize: number, lineHeight: number): TextStyle {
  return { ...fontOf(face), fontSize, lineHeight, fontVariant: ['tabular-nums'] };
}

const latinType = {
  screenTitle: { ...letters('Montserrat_700Bold', 26, 32), letterSpacing: -0.4 },
  sheetTitle: letters('Montserrat_600SemiBold', 17, 23),
  section: letters('Montserrat_600SemiBold', 15, 21),
  row: letters('Montserrat_600SemiBold', 15, 21),
  rowDone: letters('Montserrat_400Regular', 15, 21),
  body: letters('Montserrat_400Regular', 15, 22),
  strongBody: letters('Montserrat_600SemiBold', 15, 22),
  text: letters('Montserrat_400Regular', 14, 20),
  strongText: letters('Montserrat_600SemiBold', 14, 20),
  note: letters('Montserrat_400Regular', 13, 18),
  strongNote: letters('Montserrat_600SemiBold', 13, 18),
  caption: letters('Montserrat_500Medium', 11, 15),
  button: letters('Montserrat_600SemiBold', 16, 22),
  figure: letters('Montserrat_700Bold', 30, 38),
  quote: { ...letters('Montserrat_600SemiBold', 28, 38), letterSpacing: -0.3 },
  wheel: letters('Montserrat_400Regular', 21, 28),
  wheelChosen: letters('Montserrat_600SemiBold', 21, 28),
};
export type TypeName = keyof typeof latinType;

/** The app's type, with lines that the letters of the language fit into. */
function typeFor(tallest: number): Record<TypeName, TextStyle> {
  const type: Record<TypeName, TextStyle> = { ...latinType };
  for (const name of Object.keys(type) as TypeName[]) {
    const { fontSize, lineHeight } = latinType[name] as Required<TextStyle>;
    type[name] = { ...latinType[name], lineHeight: Math.max(lineHeight, Math.ceil(fontSize * tallest)) };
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
    /** fields, quiet buttons, the track of tabs */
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
/** A colour of the theme by name, or any other by value (a tracker's own, a pill's). */
export type AnyColor = ColorName | (string & {});

/** A quarter of the way to white: on a dark card, the deeper ones of the charts' colours would be hard to see. */
const lighter = (color: string): string =>
  color.replace(/[0-9a-f]{2}/gi, (part) => {
    const value = parseInt(part, 16);
    return Math.round(value + (255 - value) / 4).toString(16);
  });

function makeTheme(mode: 'light' | 'dark', lineHeight: number) {
  const colors = colorsFor(mode);
  const tileColor = (tracker?: TrackerColor) => {
    if (!tracker) return colors.accent;
    // Slate can't be seen on a dark card.
    return mode === 'dark' && trackerColors[tracker] === slate ? colors.label : trackerColors[tracker];
  };
  const share = mode === 'dark' ? '38' : '24'; // 22 % and 14 % as two hex digits
  return {
    dark: mode === 'dark',
    colors,
    space,
    radius,
    size,
    type: typeFor(lineHeight),
    /** The ground of a tracker's tile; without a tracker, the accent's. */
    tint: (tracker?: TrackerColor) => tileColor(tracker) + share,
    color: (name: AnyColor) => colors[name as ColorName] ?? name,
    /** What is drawn in a chart, by its colour of the palette. */
    drawn: (color: string) => (mode === 'dark' ? lighter(color) : color),
  };
}
export type Theme = ReturnType<typeof makeTheme>;

const made = new Map<string, Theme>();
/** Each is made once: styles are kept with it. */
function themeFor(mode: 'light' | 'dark', lineHeight = 0): Theme {
  const name = `${mode} ${lineHeight}`;
  if (!made.has(name)) made.set(name, makeTheme(mode, lineHeight));
  return made.get(name)!;
}

/** What is told by its colour alone keeps it where somebody has set colours of their own. */
export const keepsColors =
  Platform.OS === 'web' ? ({ forcedColorAdjust: 'none' } as unknown as ViewStyle) : undefined;

const ThemeContext = createContext(themeFor('light'));

export const useTheme = () => useContext(ThemeContext);

/** Gives everything inside it the light or the dark look. May stand inside another one. */
export const ThemeProvider = observer((props: { dark: boolean; children: React.ReactNode }) => {
  useEffect(watchReducedMotion, []);
  const { lineHeight } = languageOf(translations.getLanguage());
  const theme = themeFor(props.dark ? 'dark' : 'light', lineHeight);
  return <ThemeContext.Provider value={theme}>{props.children}</ThemeContext.Provider>;
});

/**
 * Styles that follow the theme, built once for each look:
 * `const useStyles = themedStyles((theme) => ({ box: { padding: theme.space.m } }))`, then `const styles = useStyles()`.
 */
export function themedStyles<T extends StyleSheet.NamedStyles<T>>(
  create: (theme: Theme) => T & StyleSheet.NamedStyles<T>,
) {
  const built = new Map<Theme, T>();
  return function useStyles(): T {
    const theme = useTheme();
    if (!built.has(theme)) built.set(theme, registeredLater<T>(create(theme)));
    return built.get(theme)!;
  };
}

/** A browser takes long over each rule: a style is registered when it is first drawn. Many never are. */
function registeredLater<T extends StyleSheet.NamedStyles<T>>(styles: T): T {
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
