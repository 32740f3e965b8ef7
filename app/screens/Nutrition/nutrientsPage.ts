import type { Navigation } from '@/components/pages/navigation';
import type { NutrientsPageParams } from './NutrientForm';

/** The food for which the page was opened. Null after the browser has reloaded the page. */
let currentParams: NutrientsPageParams | null = null;

export const nutrientsPageParams = (): NutrientsPageParams | null => currentParams;

/** Opens the page with logged nutrients, which can't be changed. */
export function showNutrients(
  navigation: Pick<Navigation, 'navigate'>,
  params: Omit<NutrientsPageParams, 'onSave'>,
): void {
  editNutrients(navigation, params);
}

/** Opens the page on which the user edits a food's nutrients. */
export function editNutrients(navigation: Pick<Navigation, 'navigate'>, params: NutrientsPageParams) {
  currentParams = params;
  navigation.navigate('MicroNutrients');
}
