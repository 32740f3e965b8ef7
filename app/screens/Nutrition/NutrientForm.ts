import { makeAutoObservable, observableRef } from 'mobx';
import { Mistakes } from '@/components/fields/mistakes';
import { isSame } from '@/domain/basics/same';
import { splitNutrients, type ScannedNutrient } from '@/domain/logs/foodLabel';
import type { NutrientField } from '@/domain/logKinds/nutrition';
import { allNutrients, customPrefix, type MicronutrientMap } from '@/domain/catalogues/nutrients';

/** A nutrient that the catalogue lacks. */
interface CustomNutrient {
  place: number;
  /** Empty for one that the person is making: it is named after its label. */
  key: string;
  label: string;
  quantity: string;
  unit: string;
}

/** What the page was opened for. */
export interface NutrientsOf {
  /** The food. */
  name: string;
  nutrients?: MicronutrientMap | '' | null;
  /** Its calories and macros, to read them with the others. */
  values?: Partial<Record<NutrientField, number>>;
  /** Gets the values of the food too that a label told. Without it, the page is only read. */
  onSave?: (nutrients: MicronutrientMap, values: Partial<Record<NutrientField, string>>) => void;
}

const isCustom = (key: string) => key.includes(customPrefix);
const isBlank = ({ label, quantity, unit }: CustomNutrient) =>
  ![label, quantity, unit].some((text) => text.trim());
export const isWhole = ({ label, quantity, unit }: CustomNutrient): boolean =>
  [label, quantity, unit].every((text) => text.trim());

/** The nutrients of a food while they are typed, or taken from a label. */
export class NutrientForm {
  quantities: Readonly<Record<string, string>> = {};
  custom: readonly CustomNutrient[] = [];
  values: Partial<Record<NutrientField, string>> = {};
  /** The person has tried to save: what is missing is said from then on. */
  isTried = false;
  readonly mistakes = new Mistakes();
  private made = 0;
  private before: MicronutrientMap;

  constructor(private readonly of: NutrientsOf) {
    this.take(of.nutrients || {});
    this.before = this.map;
    makeAutoObservable<this, 'of' | 'made'>(
      this,
      {
        of: false,
        made: false,
        mistakes: false,
        quantities: observableRef,
        custom: observableRef,
        values: observableRef,
      },
      { autoBind: true },
    );
  }

  private take(map: MicronutrientMap) {
    const textOf = (value: unknown) => String(value ?? '');
    const known = allNutrients
      .filter(({ key }) => map[key])
      .map(({ key }) => [key, textOf(map[key].quantity)]);
    this.quantities = { ...this.quantities, ...Object.fromEntries(known) };
    const taken = Object.entries(map)
      .filter(([key]) => isCustom(key))
      .map(([key, { label, quantity, unit }]) => ({
        place: this.made++,
        key,
        label: textOf(label),
        quantity: textOf(quantity),
        unit: textOf(unit),
      }));
    const others = this.custom.filter(({ key }) => !key || !map[key]);
    this.custom = [...taken, ...others];
  }

  takeLabel(nutrients: readonly ScannedNutrient[]) {
    const { map, values } = splitNutrients(nutrients);
    this.take(map);
    this.values = { ...this.values, ...values };
  }

  setQuantity(key: string, quantity: string) {
    this.quantities = { ...this.quantities, [key]: quantity };
  }

  addCustom() {
    const blank = { place: this.made++, key: '', label: '', quantity: '', unit: '' };
    this.custom = [blank, ...this.custom];
  }

  changeCustom(place: number, changes: Partial<CustomNutrient>) {
    this.custom = this.custom.map((one) => (one.place === place ? { ...one, ...changes } : one));
  }

  removeCustom(place: number) {
    this.custom = this.custom.filter((one) => one.place !== place);
  }

  /** What is filled in, as foods keep it. */
  get map(): MicronutrientMap {
    const own = this.custom
      .filter((one) => (one.key ? one.quantity !== '' : isWhole(one)))
      .map(({ key, label, quantity, unit }) => [key || customPrefix + label, { label, quantity, unit }]);
    const known = allNutrients
      .filter(({ key }) => this.quantities[key])
      .map(({ key, label, unit }) => [key, { label, quantity: this.quantities[key], unit }]);
    return Object.fromEntries([...own, ...known]);
  }

  private get unfinished(): CustomNutrient[] {
    return this.custom.filter((one) => !one.key && !isBlank(one) && !isWhole(one));
  }

  /** There is something to save, or to lose. */
  get canSave(): boolean {
    const hasValues = Object.keys(this.values).length > 0;
    return hasValues || this.unfinished.length > 0 || !isSame(this.map, this.before);
  }

  /** False when something has to be mended first. */
  async save(): Promise<boolean> {
    this.isTried = true;
    if (this.unfinished.length > 0) {
      void this.mistakes.showAfter(null);
      return false;
    }
    if (this.mistakes.showFirst()) return false;
    const { map, values } = this;
    this.before = map;
    this.values = {};
    this.custom = this.custom.filter((one) => !isBlank(one));
    this.of.onSave?.(map, values);
    return true;
  }
}
