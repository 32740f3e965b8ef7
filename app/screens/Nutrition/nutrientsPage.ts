import type { Navigation } from '@/components/pages/navigation';
import type { NutrientsOf } from './NutrientForm';

/** For whom the page is open. After a reload nobody waits for what it says. */
let opened: NutrientsOf | null = null;

export const openedNutrients = (): NutrientsOf | null => opened;

/** Shows what was eaten, with nothing to fill in. */
export function showNutrients(
  navigation: Pick<Navigation, 'navigate'>,
  of: Omit<NutrientsOf, 'onSave'>,
): void {
  editNutrients(navigation, of);
}

/** Opens the page with a food's nutrients. */
export function editNutrients(navigation: Pick<Navigation, 'navigate'>, of: NutrientsOf) {
  opened = of;
  navigation.navigate('MicroNutrients');
}
