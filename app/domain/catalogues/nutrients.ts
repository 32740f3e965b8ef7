/*
 * Unpacks a compact text table into sections of nutrients once, when the module loads, and
 * calculates with maps of nutrient quantities. The flat list is derived from the sections, so both
 * hold the same objects. Scaling and adding pass each quantity through `parseAmount` first, as it
 * may be text, and return new maps without changing the ones they get.
 */
import { parseAmount } from '../basics/doses';

/** A nutrient. Records have its English label, which `nutrientName` translates. */
export interface Nutrient {
  /**
   * Identifies the nutrient, which the label can't: "Folate (food)" is both FOLFD and FOLATE_FOOD.
   * Case matters, as in "k" for potassium.
   */
  key: string;
  label: string;
  unit: string;
}

interface NutrientSection {
  title: string;
  data: readonly Nutrient[];
}

/** The nutrients of a food, except calories and macronutrients, by their keys. */
export type MicronutrientMap = Record<
  string,
  { label: string; quantity: string | number; unit: string; server_key?: string }
>;

/** Written as "label = key, unit". */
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

/**
 * Sections and rows keep the order in which the table is written.
 */
export const nutrientSections: readonly NutrientSection[] = Object.entries(table).map(([title, rows]) => ({
  title,
  data: rows.split(';').map((row) => {
    // Trimming removes the line breaks and indentation inside the template strings. "Calcium = CA,
    // mg" gives the label "Calcium" and the code "CA, mg", which the next line splits into key and
    // unit. The spaces in the separators count: a row without " = ", or an empty one after a
    // trailing semicolon, leaves `code` undefined and throws on load.
    const [label, code] = row.trim().split(' = ');
    const [key, unit] = code.split(', ');
    return { key, label, unit };
  }),
}));

export const allNutrients: readonly Nutrient[] = nutrientSections.flatMap(({ data }) => data);

/** The keys of nutrients that the user has added begin with this. */
export const customPrefix = 'custom_';

/** Multiplies all quantities. Nutrients without a quantity are left out. */
export const multiplyMicronutrients = (map: MicronutrientMap, factor: number): MicronutrientMap =>
  Object.fromEntries(
    Object.entries(map)
      .map(
        ([key, nutrient]) =>
          [key, { ...nutrient, quantity: parseAmount(nutrient.quantity) * factor }] as const,
      )
      .filter(([, { quantity }]) => quantity > 0),
  );

/** Adds up the nutrients of several foods. */
export function sumMicronutrients(maps: readonly MicronutrientMap[]): MicronutrientMap {
  const total: MicronutrientMap = {};
  // Label and unit come from the last food that has the key. Quantities are added without
  // converting units, so a key needs the same unit in all maps. When a key first appears,
  // `parseAmount` gets undefined and has to count it as 0.
  for (const [key, nutrient] of maps.flatMap((map) => Object.entries(map)))
    total[key] = {
      ...nutrient,
      quantity: parseAmount(total[key]?.quantity) + parseAmount(nutrient.quantity),
    };
  return total;
}
