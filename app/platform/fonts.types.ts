/** The app's type in its weights, as styles name them. */
export type FontName =
  'Montserrat_400Regular' | 'Montserrat_500Medium' | 'Montserrat_600SemiBold' | 'Montserrat_700Bold';
