import type { NutrientsOf } from './NutrientForm';

/** For whom the page is open. After a reload nobody waits for what it says. */
let opened: NutrientsOf | null = null;

export const openedNutrients = (): NutrientsOf | null => opened;

/** Opens the page with a food's nutrients. */
export function editNutrients(navigation: { navigate(name: string): void }, of: NutrientsOf) {
  opened = of;
  navigation.navigate('MicroNutrients');
}
