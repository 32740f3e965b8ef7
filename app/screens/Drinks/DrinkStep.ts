import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { ItemRules } from '@/components/checkIn/itemRules';
import { findEntryChanges } from '@/components/checkIn/PageVisit';
import { RecentStep } from '@/components/checkIn/RecentStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import { isForCurrentDay, type CheckInEntry } from '@/domain/checkIn/checkIn';
import { parseAmount } from '@/domain/basics/doses';
import { isWater, storedDrinkName } from '@/domain/logKinds/fluid';
import { quarterGlass, shortUnit, waterAmount } from '@/domain/catalogues/drinkUnits';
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
import { drinks, newDrink } from './catalogue';
import { HealthWater } from './HealthWater';

const isWaterItem = ({ type_name = '' }: ItemRow): boolean => isWater({ name: type_name });
const meansWater = (name: string): boolean => isWater({ name: storedDrinkName(name) });

/** As much as was drunk, where that isn't what was planned. It is told in another unit when the plan's, in which it was, is. */
function ownAmount(
  { dose_quant, dose_unit }: FluidLogItem,
  was: FluidLogItem,
  now: FluidLogItem,
): Partial<FluidLogItem> {
  const amount = parseAmount(dose_quant);
  const isInPlansUnit = dose_unit === was.dose_unit;
  if (amount === 0 || (isInPlansUnit && amount === was.dose_quant)) return {};
  if (!isInPlansUnit) return { dose_quant, dose_unit };
  const [from, to] = [was.dose_unit, now.dose_unit].map(shortUnit);
  return { dose_quant: convertDrink(from, to, amount, true) };
}

const drinkRules: ItemRules<'fluid', DrinkStep> = {
  isUsed: (item) => !isWaterItem(item),
  /** What can be taken over. */
  isWorthShowing: ({ dose_quant, calories }) => parseAmount(dose_quant) > 0 || parseAmount(calories) > 0,
  catalogue: drinks,
  newItem: (chosen, { defaultItem }) => ({ ...defaultItem, ...newDrink(chosen) }),
  updateFromPage(changed, step) {
    const taken = findEntryChanges(step, changed, (entry, was, now) => ({
      ...ownAmount(entry, was, now),
      ...(entry.calories !== was.calories && { calories: entry.calories }),
    }));
    for (const { place, changes } of taken) step.change(place, changes);
  },
};

/** What the person drank: the plan's drinks to tick, and water, which is counted. */
export class DrinkStep extends RecentStep<'fluid'> {
  readonly health: HealthWater;

  constructor(params: TrackerParams = {}) {
    super('fluid', drinkRules, params);
    this.health = new HealthWater(this);
    const { waterItem } = this;
    if (this.checkIn.isEdit || this.water > 0 || !waterItem || !this.isOpenedFor(waterItem, params.item_id))
      return;
    // The reminder said how much.
    const planned = this.createEntry(waterItem);
    const isSaid = parseAmount(planned.dose_quant) > 0;
    this.add(-1, isSaid ? planned : { ...planned, ...this.inOwnUnit(4 * quarterGlass) });
    this.initialEntries = this.entries;
  }

  // ---------------------------------------------------------------- water

  private get waterItem(): ItemRow | undefined {
    return listedItems(records, 'fluid', this.planId).find(isWaterItem);
  }

  /** Water has no row that could say its day: each day has its own glasses. */
  protected isListed(entry: CheckInEntry<'fluid'>): boolean {
    return !isWater(entry) || isForCurrentDay(this.checkIn, entry);
  }

  /** In millilitres. Joined check-ins may each have brought some. */
  get water(): number {
    return sumWater(this.entries);
  }

  /** With what the person's other check-ins of that day have. */
  get waterOfDay(): number {
    const { opened } = this.checkIn.state;
    const others = logsOf(this.planId)
      .entriesOn(dayOf(this.now))
      .filter(({ log_id }) => !sameId(log_id, opened?.log_id));
    return this.water + sumWater(others.flatMap(({ fluids_data }) => fluids_data ?? []));
  }

  get inOunces(): boolean {
    return GlobalStore.mesurementUnit !== 'kg';
  }

  private inOwnUnit(count: number) {
    return waterAmount(count, this.inOunces);
  }

  addWater(count = quarterGlass) {
    haptics.press();
    this.health.cancel();
    const place = this.entries.findLastIndex(isWater);
    if (place < 0) this.takeWater(count);
    else this.change(place, this.inOwnUnit(sumWater([this.entries[place]]) + count));
  }

  removeWater() {
    haptics.press();
    this.health.cancel();
    this.pourAway(quarterGlass);
  }

  private pourAway(count: number) {
    const place = this.entries.findLastIndex(isWater);
    if (place < 0) return;
    const left = sumWater([this.entries[place]]) - count;
    const amount = this.inOwnUnit(left);
    if (amount.dose_quant > 0) return this.change(place, amount);
    this.remove(place);
    if (left < 0) this.pourAway(-left);
  }

  /** The first water of the check-in, and how many millilitres of it the phone had told. */
  takeWater(count: number, told: Pick<CheckInEntry<'fluid'>, 'logged_as' | 'byItself'> = {}) {
    this.add(-1, {
      ...this.createEntry(this.waterItem ?? { type_name: 'backend_water' }),
      ...this.inOwnUnit(count),
      ...told,
    });
  }

  // ---------------------------------------------------------------- the other drinks

  get lines(): ItemLine[] {
    return super.lines.filter((line) => !isWater(line));
  }

  protected isListedName(name: string): boolean {
    return meansWater(name) || super.isListedName(name);
  }

  async tickByName(chosen: SuggestedItem, unfolds?: boolean): Promise<string | undefined> {
    if (!meansWater(chosen.name)) return super.tickByName(chosen, unfolds);
    this.addWater(4 * quarterGlass);
    return undefined;
  }

  /** As much of it as the last time. */
  takeLast(line: ItemLine) {
    const { dose_quant, dose_unit, calories } = this.findLastLogged(line) as FluidLogItem;
    AnalyticsService.trackSingleEvent('a_last_fluid');
    const changes: Partial<CheckInEntry<'fluid'>> = {
      ...(parseAmount(dose_quant) > 0 && { dose_quant, dose_unit }),
      ...(parseAmount(calories) > 0 && { calories }),
    };
    this.change(line.place, changes);
  }
}
