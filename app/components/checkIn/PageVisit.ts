import type { ItemParams } from '@/domain/catalogues/route';
import { entriesOf, type CheckInEntry } from '@/domain/checkIn/checkIn';
import { wasDueAt } from '@/domain/checkIn/newItems';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { changesBetween, isSame, sameId, sameName } from '@/domain/basics/same';
import { logKindOf } from '@/domain/logKinds';
import type { ItemKind } from '@/domain/logs/itemEntries';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { findItem } from '@/domain/planItems/itemViews';
import type { ReminderTime } from '@/domain/records/records';
import { journal } from '@/services/data';
import { records } from '@/store/records';
import type { ChangedItem } from './itemRules';
import type { ItemsStep } from './ItemsStep';

/** The state of the step when the user opened the page. */
interface StepSnapshot {
  names: ReadonlySet<string>;
  /** The row from which the page was opened, and the entries of its item. */
  line?: ItemLine;
  entries: readonly CheckInEntry[];
  /** The parameters of the page. */
  pageParams: Partial<ItemParams>;
}

/** Follows the user to an item's page and back, and applies the changes made there to the entries. */
export class PageVisit {
  private snapshot: StepSnapshot | null = null;

  constructor(private readonly step: ItemsStep) {}

  /**
   * Called when the page opens. Returns its parameters. Stores in the plan what the row's entry says
   * about the item, and unticks the row if the last tap was only the way to the page.
   */
  start(openedLine: ItemLine | undefined, isFromAmount: boolean): Partial<ItemParams> {
    const { step } = this;
    // Store what the entry says about the item first, so that the page shows it.
    if (openedLine) step.storeItemChange(openedLine);
    const line = openedLine && step.findLine(openedLine.key);
    const pageParams = (line && step.rules.pageParams?.(line, isFromAmount, step)) ?? {};
    if (line && !isFromAmount) step.undoTap(line);
    const { lines, entries } = step;
    // Items of other plans don't count: the user may add the same item to this plan.
    const linesOfPlan = lines.filter(
      (knownLine) => knownLine.otherPlan === undefined || knownLine.key === line?.key,
    );
    const linesOfItem = lines.filter(({ item, place }) => line?.item && item === line.item && place >= 0);
    this.snapshot = {
      names: new Set(linesOfPlan.map(({ name }) => name)),
      line,
      entries: linesOfItem.map(({ place }) => entries[place]),
      pageParams,
    };
    return pageParams;
  }

  /**
   * Called when the user returns. Ticks added items, removes the entries of deleted ones, and updates those
   * of changed ones.
   */
  finish() {
    const { snapshot, step } = this;
    this.snapshot = null;
    if (!snapshot) return;
    this.tickAdded(snapshot);
    const { line, pageParams } = snapshot;
    if (!line?.item) return;
    this.removeDeleted(snapshot);
    // True for the row from which the page was opened, if it still has its name and item.
    const isOpenedLine = (candidate: ItemLine) =>
      sameName(candidate.name, line.name) && this.showsSameItem(candidate, line);
    const item = step.lines.find(isOpenedLine)?.item;
    if (item && item !== line.item) step.updateFromPage(line, { item, itemBefore: line.item, pageParams });
  }

  /** Ticks the items that were added on the page, unless they are due at another time. */
  private tickAdded({ names }: StepSnapshot) {
    // True if this plan had no item of that name when the page opened.
    const isAdded = ({ name, otherPlan }: ItemLine) => otherPlan === undefined && !names.has(name);
    for (const { key } of this.step.lines.filter(isAdded)) {
      const line = this.step.findLine(key);
      if (line && this.shouldTick(line)) this.step.tick(line);
    }
  }

  /**
   * True if a new item should be ticked: something is left to log for it now, and it has no reminders or
   * one that was just due.
   */
  private shouldTick(line: ItemLine): boolean {
    const { step } = this;
    const times: readonly ReminderTime[] = line.item?.[formOf(step.kind).times] ?? [];
    return !step.isSettled(line) && (times.length === 0 || wasDueAt(times, step.now));
  }

  /**
   * True if a row still has an item. Where two items can have the same name (`isOfItem`), it must be the
   * same one.
   */
  private showsSameItem({ item }: ItemLine, lineBefore: ItemLine): boolean {
    if (!item || !this.step.rules.isOfItem) return item !== undefined;
    // The service may have replaced a temporary id.
    return sameId(item.id, journal.currentId(lineBefore.item!.id));
  }

  /** True if the item was moved to another plan. Its entries stay in this one. */
  private isInOtherPlan({ item, otherPlan }: ItemLine): boolean {
    const { kind, planId } = this.step;
    const now: ItemRow | undefined = findItem(records, kind, journal.currentId(item![formOf(kind).id]));
    return now?.stack_id !== undefined && !sameId(now.stack_id, otherPlan ?? planId);
  }

  /**
   * Removes the entries of an item that the user has deleted on its page. If it was only moved to
   * another plan, they stay.
   */
  private removeDeleted({ line, entries }: StepSnapshot) {
    const { step } = this;
    if (this.isInOtherPlan(line!)) return;
    // True for a row with an entry of the item, if the row doesn't show that item any more.
    const hasLostItem = (candidate: ItemLine) =>
      entries.includes(step.entries[candidate.place]) && !this.showsSameItem(candidate, line!);
    const placesToRemove = step.lines.filter(hasLostItem).map(({ place }) => place);
    if (placesToRemove.length > 0)
      step.setEntries(step.entries.filter((_, place) => !placesToRemove.includes(place)));
  }
}

/**
 * Returns how the entries of an item change after it was edited on its page; those of a saved log don't.
 * They take over all changes, except fields in which the user had entered another value than the plan's.
 * `findOwnValues` returns these fields.
 */
export function findEntryChanges<Kind extends ItemKind>(
  { kind, checkIn, lines, entries }: ItemsStep<Kind>,
  { item, itemBefore }: ChangedItem,
  findOwnValues: (
    entry: CheckInEntry<Kind>,
    oldValues: CheckInEntry<Kind>,
    newValues: CheckInEntry<Kind>,
  ) => object,
): { place: number; changes: Partial<CheckInEntry<Kind>> }[] {
  const { opened } = checkIn.state;
  const saved = opened ? entriesOf(opened, kind) : [];
  // Saved entries don't change, because they say what was really taken.
  const isSaved = (entry: CheckInEntry<Kind>) => saved.some((known) => isSame(known, entry));
  const [oldValues, newValues] = [itemBefore, item].map(
    (version) => logKindOf(kind).fromItem!(version) as CheckInEntry<Kind>,
  );
  const itemChanges = changesBetween(oldValues, newValues);
  if (Object.keys(itemChanges).length === 0) return [];
  return lines
    .filter((line) => line.item === item && line.place >= 0 && !isSaved(entries[line.place]))
    .map(({ place }) => {
      const ownValues = findOwnValues(entries[place], oldValues, newValues);
      // Clear `joined`: saving the entry must not write the user's own value into the item, whose page now
      // says something else.
      const hasOwnValue = Object.keys(itemChanges).some((field) => field in ownValues);
      return { place, changes: { ...itemChanges, ...ownValues, ...(hasOwnValue && { joined: undefined }) } };
    });
}
