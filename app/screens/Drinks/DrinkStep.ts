import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { ItemRules } from '@/components/checkIn/itemRules';
import { findEntryChanges } from '@/components/checkIn/PageVisit';
import { RecentStep } from '@/components/checkIn/RecentStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import { isForCurrentDay, type CheckInEntry } from '@/domain/checkIn/checkIn';
import { parseAmount } from '@/domain/basics/doses';
import { isWater, storedDrinkName } from '@/domain/logKinds/fluid';
import { millilitresIn, quarterGlass, shortUnit, waterAmount } from '@/domain/catalogues/drinkUnits';
import { convertDrink, sumWater } from '@/domain/logs/water';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { listedItems } from '@/domain/planItems/listedItems';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import type { FluidLogItem } from '@/domain/records/records';
import { dayOf } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { haptics } from '@/platform/haptics';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { logsOf } from '@/store/logsOf';
import { records } from '@/store/records';
import { listDrinks, createDrink, splitNameAndAmount, usualAmount } from './drinkCatalogue';
import { WaterImport } from './WaterImport';

const isWaterItem = ({ type_name = '' }: ItemRow): boolean => isWater({ name: type_name });
const isWaterName = (name: string): boolean => isWater({ name: storedDrinkName(name) });

/**
 * Returns the entry's amount if the user has changed it in the check-in, so that a new amount in the
 * plan doesn't replace it. If it has the plan's old unit, it is converted to the new one.
 */
function findChangedAmount(
  { dose_quant, dose_unit }: FluidLogItem,
  oldValues: FluidLogItem,
  newValues: FluidLogItem,
): Partial<FluidLogItem> {
  const amount = parseAmount(dose_quant);
  const hasPlannedUnit = dose_unit === oldValues.dose_unit;
  if (amount === 0 || (hasPlannedUnit && amount === oldValues.dose_quant)) return {};
  if (!hasPlannedUnit) return { dose_quant, dose_unit };
  const [fromUnit, toUnit] = [oldValues.dose_unit, newValues.dose_unit].map(shortUnit);
  return { dose_quant: convertDrink(fromUnit, toUnit, amount, true) };
}

const drinkRules: ItemRules<'fluid', DrinkStep> = {
  isUsed: (item) => !isWaterItem(item),
  isShownAsLastTime: ({ dose_quant, calories }) => parseAmount(dose_quant) > 0 || parseAmount(calories) > 0,
  catalogue: listDrinks,
  // Of "coffee 2" and "2 cups of tea", the plan keeps a single cup. Otherwise, "coffee 2" would be four cups on the next
  // day.
  newItem: (chosen, { defaultItem }) => ({
    ...defaultItem,
    ...createDrink(chosen),
    ...(splitNameAndAmount(chosen).count && usualAmount(chosen)),
  }),
  findTypedFields(chosen, { line }) {
    const { amount, count } = splitNameAndAmount(chosen);
    if (!amount && !count) return undefined;
    const { dose_q1, dose_u1 } = usualAmount(line.item ?? {});
    const single = shortUnit(dose_u1) === 'c' ? 1 : parseAmount(dose_q1);
    return {
      dose_quant: amount?.dose_q1 ?? count! * single,
      dose_unit: amount?.dose_u1 ?? String(dose_u1),
      // With `joined`, saving the check-in would store all cups in the plan.
      ...(count && { joined: undefined }),
    };
  },
  /**
   * Takes over changes of the drink's page, except where the user has entered another amount or other
   * calories.
   */
  updateFromPage(changed, step) {
    const entryChanges = findEntryChanges(step, changed, (entry, oldValues, newValues) => ({
      ...findChangedAmount(entry, oldValues, newValues),
      ...(entry.calories !== oldValues.calories && { calories: entry.calories }),
    }));
    for (const { place, changes } of entryChanges) step.change(place, changes);
  },
};

/**
 * The check-in step of drinks. The plan's drinks are ticked, and water is counted in quarters of a
 * glass.
 */
export class DrinkStep extends RecentStep<'fluid'> {
  readonly healthImport: WaterImport;

  constructor(params: TrackerParams = {}) {
    super('fluid', drinkRules, params);
    this.healthImport = new WaterImport(this);
    const { waterItem } = this;
    if (this.checkIn.isEdit || this.water > 0 || !waterItem || !this.isOpenedFor(waterItem, params.item_id))
      return;
    // Opened from the water's reminder or page: fill in the planned amount, or else a glass.
    const plannedEntry = this.createEntry(waterItem);
    const hasAmount = parseAmount(plannedEntry.dose_quant) > 0;
    this.add(-1, hasAmount ? plannedEntry : { ...plannedEntry, ...this.toUserUnit(4 * quarterGlass) });
    this.initialEntries = this.entries;
  }

  // ---------------------------------------------------------------- water

  private get waterItem(): ItemRow | undefined {
    return listedItems(records, 'fluid', this.planId).find(isWaterItem);
  }

  /** Water isn't shown in rows, which have a day. So only this day's water counts. */
  protected isListed(entry: CheckInEntry<'fluid'>): boolean {
    return !isWater(entry) || isForCurrentDay(this.checkIn, entry);
  }

  /**
   * The water of this check-in, in millilitres. There may be several entries, because two check-ins can
   * be merged.
   */
  get water(): number {
    return sumWater(this.entries);
  }

  /** The day's water in millilitres, with that of the day's other logs. */
  get waterOfDay(): number {
    const { opened } = this.checkIn.state;
    const otherLogs = logsOf(this.planId)
      .entriesOn(dayOf(this.now))
      .filter(({ log_id }) => !sameId(log_id, opened?.log_id));
    return this.water + sumWater(otherLogs.flatMap(({ fluids_data }) => fluids_data ?? []));
  }

  get inOunces(): boolean {
    return GlobalStore.mesurementUnit !== 'kg';
  }

  private toUserUnit(millilitres: number) {
    return waterAmount(millilitres, this.inOunces);
  }

  /** Adds water to the last water entry. The result of a running import is then ignored. */
  addWater(millilitres = quarterGlass) {
    haptics.press();
    this.healthImport.cancel();
    const place = this.entries.findLastIndex(isWater);
    if (place < 0) this.addWaterEntry(millilitres);
    else this.change(place, this.toUserUnit(sumWater([this.entries[place]]) + millilitres));
  }

  removeQuarterGlass() {
    haptics.press();
    this.healthImport.cancel();
    this.subtractWater(quarterGlass);
  }

  /** Subtracts water from the last entry, and the rest from the entries before. */
  private subtractWater(millilitres: number) {
    const place = this.entries.findLastIndex(isWater);
    if (place < 0) return;
    const remaining = sumWater([this.entries[place]]) - millilitres;
    const amount = this.toUserUnit(remaining);
    if (amount.dose_quant > 0) return this.change(place, amount);
    this.remove(place);
    if (remaining < 0) this.subtractWater(-remaining);
  }

  /** Adds an entry for water. `importedFields` mark an amount that was imported from health data. */
  addWaterEntry(
    millilitres: number,
    importedFields: Pick<CheckInEntry<'fluid'>, 'logged_as' | 'byItself'> = {},
  ) {
    this.add(-1, {
      ...this.createEntry(this.waterItem ?? { type_name: 'backend_water' }),
      ...this.toUserUnit(millilitres),
      ...importedFields,
    });
  }

  // ---------------------------------------------------------------- other drinks

  get lines(): ItemLine[] {
    return super.lines.filter((line) => !isWater(line));
  }

  /** True if the step already lists this name, or counts it as water. Suggestions leave it out. */
  protected isListedName(name: string): boolean {
    return isWaterName(name) || super.isListedName(name);
  }

  /** Returns how much water a chosen name means, in millilitres: a glass, or the typed amount. Undefined for other drinks. */
  private findChosenWater(chosen: SuggestedItem): number | undefined {
    const { name, amount, count = 1 } = splitNameAndAmount(chosen);
    // Typing "water 1.5 l" also finds "Lemon water".
    if (!isWaterName(chosen.typedText ? chosen.name : name)) return undefined;
    return amount ? amount.dose_q1 * millilitresIn(amount.dose_u1) : count * 4 * quarterGlass;
  }

  /** Ticks the drink of that name like any item. Water has no row: it is added, and the result is undefined. */
  async tickByName(chosen: SuggestedItem, opensCard?: boolean): Promise<string | undefined> {
    const water = this.findChosenWater(chosen);
    if (water === undefined) return super.tickByName(chosen, opensCard);
    this.addWater(water);
    return undefined;
  }

  previewByName(chosen: SuggestedItem): CheckInEntry<'fluid'> | undefined {
    const entry = super.previewByName(chosen);
    const water = this.findChosenWater(chosen);
    return entry && { ...entry, ...(water !== undefined && this.toUserUnit(water)) };
  }

  /** Copies the amount and the calories of the last entry. */
  copyLastEntry(line: ItemLine) {
    const { dose_quant, dose_unit, calories } = this.findLastLogged(line) as FluidLogItem;
    AnalyticsService.trackSingleEvent('a_last_fluid');
    const changes: Partial<CheckInEntry<'fluid'>> = {
      ...(parseAmount(dose_quant) > 0 && { dose_quant, dose_unit }),
      ...(parseAmount(calories) > 0 && { calories }),
    };
    this.change(line.place, changes);
  }
}
