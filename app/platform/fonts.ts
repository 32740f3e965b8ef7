import { Montserrat_400Regular } from '@expo-google-fonts/montserrat/400Regular';
import { Montserrat_500Medium } from '@expo-google-fonts/montserrat/500Medium';
import { Montserrat_600SemiBold } from '@expo-google-fonts/montserrat/600SemiBold';
import { Montserrat_700Bold } from '@expo-google-fonts/montserrat/700Bold';
import { useFonts } from 'expo-font';
import type { FontName } from './fonts.types';

const files: Record<FontName, number> = {
  Montserrat_400Regular,
  Montserrat_500Medium,
  Montserrat_600SemiBold,
  Montserrat_700Bold,
};

/**
 * Returns true once the fonts have loaded or failed. They are part of the app, so this takes only a moment.
 */
export function useAppFonts(): boolean {
  const [areLoaded, problem] = useFonts(files);
  return areLoaded || problem !== null;
}
