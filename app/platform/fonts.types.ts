/** The app's type in its weights, as styles name them. */
export type FontName =
  'Montserrat_400Regular' | 'Montserrat_500Medium' | 'Montserrat_600SemiBold' | 'Montserrat_700Bold';

/** A browser takes emoji and other scripts from these (`fonts.web`); phones find them by themselves. */
export const otherFonts = 'Emoji, system-ui, sans-serif';
