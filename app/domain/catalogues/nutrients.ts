import { doseAmount } from '../basics/doses';

/** A nutrient of the catalogue. Records keep its English label, which `nutrientName` makes readable. */
export interface Nutrient {
  key: string;
  label: string;
  unit: string;
}

interface NutrientSection {
  title: string;
  data: readonly Nutrient[];
}

/** What a food holds besides its calories and macros, by the nutrient's key. */
export type MicronutrientMap = Record<
  string,
  { label: string; quantity: string | number; unit: string; server_key?: string }
>;

/** "label = key, unit" */
const table = {
  General: 'Alcohol = ALCOHOL, g; Caffeine = CAFFEINE, mg; Water = WATER, g',
  Vitamins: `B1 (Thiamine) = THIA, mg; B2 (Riboflavin) = RIBF, mg; B3 (Niacin) = NIA, mg;
    B5 (Pantothenic Acid) = B5_PANTOTHENIC_ACID, mg; B6 (Pyridoxine) = VITB6A, mg; B7 (Biotin) = VITB7, mg;
    B12 (Cobalamin) = VITB12, μg; Folate = FOLDFE, μg; Folate (food) = FOLFD, μg; Folic Acid = FOLAC, μg;
    Vitamin A = VITA_RAE, μg; Vitamin C = VITC, mg; Vitamin D = VITD, IU; Vitamin E = TOCPHA, mg;
    Vitamin K = VITK1, μg`,
  Minerals: `Calcium = CA, mg; Iron = FE, mg; Magnesium = MG, mg; Manganese = MANGANESE, mg; Phosphorus = P, mg;
    Potassium = k, mg; Selenium = SELENIUM, μg; Sodium = NA, mg; Zinc = ZN, mg`,
  Carbohydrates: `Net Carbs = CHOCDF.net, g; Starch = STARCH, g; Sugars = SUGAR, g; Added Sugars = SUGAR.added, g;
    Sugar Alcohols = SUGAR.alcohol, g`,
  Lipids: `Cholesterol = CHOLE, mg; Fat = FAT, g; Monounsaturated = FAMS, g; Polyunsaturated = FAPU, g;
    Omega-3 = OMEGA_3, g; Omega-6 = OMEGA_6, g; Saturated = FASAT, g; Trans-Fats = FATRN, g`,
  Protein: `Cystine = CYSTINE, g; Histidine = HISTIDINE, g; Isoleucine = ISO_LEUCINE, g; Leucine = LEUCINE, g;
    Lysine = LYSINE, g; Methionine = METHIONINE, g; Phenylalanine = PHENYLALANINE, g; Threonine = THREONINE, g;
    Tryptophan = TRYPTOPHAN, g; Tyrosine = TYROSINE, g; Valine = VALINE, g; Folate (food) = FOLATE_FOOD, μg;
    Folic Acid = FOLIC_ACID, μg; B12 (Cobalamin) = B12_COBALAMIN, μg`,
};

export const nutrientSections: readonly NutrientSection[] = Object.entries(table).map(([title, rows]) => ({
  title,
  data: rows.split(';').map((row) => {
    const [label, code] = row.trim().split(' = ');
    const [key, unit] = code.split(', ');
    return { key, label, unit };
  }),
}));

export const allNutrients: readonly Nutrient[] = nutrientSections.flatMap(({ data }) => data);

/** The keys of nutrients that the catalogue lacks begin with it. */
export const customKey = 'custom_';

/** The quantities so many times. What has none is left out. */
export const multipliedBy = (map: MicronutrientMap, factor: number): MicronutrientMap =>
  Object.fromEntries(
    Object.entries(map)
      .map(([key, one]) => [key, { ...one, quantity: doseAmount(one.quantity) * factor }] as const)
      .filter(([, { quantity }]) => quantity > 0),
  );

/** What all of them hold together. */
export function addedUp(maps: readonly MicronutrientMap[]): MicronutrientMap {
  const total: MicronutrientMap = {};
  for (const [key, one] of maps.flatMap((map) => Object.entries(map)))
    total[key] = { ...one, quantity: doseAmount(total[key]?.quantity) + doseAmount(one.quantity) };
  return total;
}
