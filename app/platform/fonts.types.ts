/** The app's font in its weights, by the names that styles use. */
export type FontName =
  'Montserrat_400Regular' | 'Montserrat_500Medium' | 'Montserrat_600SemiBold' | 'Montserrat_700Bold';

/** Fallback fonts in browsers for emoji and other scripts. Phones choose them automatically. */
export const fallbackFonts = 'Emoji, system-ui, sans-serif';
