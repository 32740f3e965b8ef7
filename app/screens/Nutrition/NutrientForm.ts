import { makeAutoObservable, observableRef } from 'mobx';
import { Mistakes } from '@/components/fields/mistakes';
import { isSame } from '@/domain/basics/same';
import { splitNutrients, type ScannedNutrient } from '@/domain/logs/foodLabel';
import type { NutrientField } from '@/domain/logKinds/nutrition';
import { allNutrients, customPrefix, type MicronutrientMap } from '@/domain/catalogues/nutrients';

/** A nutrient that the user has added, because the app's list doesn't have it. */
interface CustomNutrient {
  rowId: number;
  /** Empty until it is saved. The key is then made from its label. */
  key: string;
  label: string;
  quantity: string;
  unit: string;
}

/** The food whose nutrients the page shows. */
export interface NutrientsPageParams {
  /** The name of the food. */
  name: string;
  nutrients?: MicronutrientMap | '' | null;
  /** The food's calories and macronutrients, to show them with the others. */
  values?: Partial<Record<NutrientField, number>>;
  /**
   * Called with the nutrients, and with the calories and macronutrients that were read from a label. If
   * missing, the page is read-only.
   */
  onSave?: (nutrients: MicronutrientMap, values: Partial<Record<NutrientField, string>>) => void;
}

const isCustom = (nutrientKey: string) => nutrientKey.includes(customPrefix);
const isBlank = ({ label, quantity, unit }: CustomNutrient) =>
  ![label, quantity, unit].some((text) => text.trim());
export const isComplete = ({ label, quantity, unit }: CustomNutrient): boolean =>
  [label, quantity, unit].every((text) => text.trim());

/** The state of the form for a food's nutrients, which are typed or read from a label. */
export class NutrientForm {
  quantities: Readonly<Record<string, string>> = {};
  custom: readonly CustomNutrient[] = [];
  values: Partial<Record<NutrientField, string>> = {};
  /** From then on, the form shows what is missing. */
  hasTriedToSave = false;
  readonly mistakes = new Mistakes();
  private createdRows = 0;
  private savedNutrients: MicronutrientMap;

  constructor(private readonly params: NutrientsPageParams) {
    this.fillIn(params.nutrients || {});
    this.savedNutrients = this.nutrientMap;
    makeAutoObservable<this, 'params' | 'createdRows'>(
      this,
      {
        params: false,
        createdRows: false,
        mistakes: false,
        quantities: observableRef,
        custom: observableRef,
        values: observableRef,
      },
      { autoBind: true },
    );
  }

  /** Fills in these nutrients. The others keep their values. */
  private fillIn(map: MicronutrientMap) {
    const toText = (value: unknown) => String(value ?? '');
    const knownQuantities = allNutrients
      .filter(({ key }) => map[key])
      .map(({ key }) => [key, toText(map[key].quantity)]);
    this.quantities = { ...this.quantities, ...Object.fromEntries(knownQuantities) };
    const customNutrients = Object.entries(map)
      .filter(([key]) => isCustom(key))
      .map(([key, { label, quantity, unit }]) => ({
        rowId: this.createdRows++,
        key,
        label: toText(label),
        quantity: toText(quantity),
        unit: toText(unit),
      }));
    const others = this.custom.filter(({ key }) => !key || !map[key]);
    this.custom = [...customNutrients, ...others];
  }

  addFromLabel(nutrients: readonly ScannedNutrient[]) {
    const { map, values } = splitNutrients(nutrients);
    this.fillIn(map);
    this.values = { ...this.values, ...values };
  }

  setQuantity(key: string, quantity: string) {
    this.quantities = { ...this.quantities, [key]: quantity };
  }

  addCustom() {
    const blank = { rowId: this.createdRows++, key: '', label: '', quantity: '', unit: '' };
    this.custom = [blank, ...this.custom];
  }

  changeCustom(rowId: number, changes: Partial<CustomNutrient>) {
    this.custom = this.custom.map((nutrient) =>
      nutrient.rowId === rowId ? { ...nutrient, ...changes } : nutrient,
    );
  }

  removeCustom(rowId: number) {
    this.custom = this.custom.filter((nutrient) => nutrient.rowId !== rowId);
  }

  /** The nutrients with an amount, in the form that foods store. */
  get nutrientMap(): MicronutrientMap {
    const customEntries = this.custom
      .filter((nutrient) => (nutrient.key ? nutrient.quantity !== '' : isComplete(nutrient)))
      .map(({ key, label, quantity, unit }) => [key || customPrefix + label, { label, quantity, unit }]);
    const knownEntries = allNutrients
      .filter(({ key }) => this.quantities[key])
      .map(({ key, label, unit }) => [key, { label, quantity: this.quantities[key], unit }]);
    return Object.fromEntries([...customEntries, ...knownEntries]);
  }

  private get incompleteNutrients(): CustomNutrient[] {
    return this.custom.filter((nutrient) => !nutrient.key && !isBlank(nutrient) && !isComplete(nutrient));
  }

  /** True if there are unsaved changes. */
  get canSave(): boolean {
    const hasValues = Object.keys(this.values).length > 0;
    return hasValues || this.incompleteNutrients.length > 0 || !isSame(this.nutrientMap, this.savedNutrients);
  }

  /** Saves the form. Resolves to false if the user has to correct something first. */
  async save(): Promise<boolean> {
    this.hasTriedToSave = true;
    if (this.incompleteNutrients.length > 0) {
      void this.mistakes.showAfter(null);
      return false;
    }
    if (this.mistakes.showFirst()) return false;
    const { nutrientMap, values } = this;
    this.savedNutrients = nutrientMap;
    this.values = {};
    this.custom = this.custom.filter((nutrient) => !isBlank(nutrient));
    this.params.onSave?.(nutrientMap, values);
    return true;
  }
}
