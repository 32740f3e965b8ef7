import { computed, makeObservable } from 'mobx';
import { daysIn, monthUpTo } from '@/domain/basics/dateRange';
import { dayOf } from '@/domain/basics/dates';
import { logKindOf } from '@/domain/logKinds';
import type { ItemKind } from '@/domain/logs/itemEntries';
import { findNewestPerName, type LoggedRow } from '@/domain/logs/loggedLists';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import { logBook } from '@/services/logBook';
import { observeLogs } from '@/store/records';
import type { ItemRules } from './itemRules';
import { ItemsStep } from './ItemsStep';
import type { TrackerParams } from '@/domain/catalogues/route';

/** If the plan has more items, recently logged names replace the general suggestions. */
const fewItems = 3;
const maxChips = 6;

/** Fills the step from the phone's health data. */
interface HealthImport {
  /** Cancels a running request. */
  cancel(): void;
}

/** A step that suggests recently logged items and can be filled from the phone's health data. */
export abstract class RecentStep<Kind extends ItemKind = ItemKind> extends ItemsStep<Kind> {
  abstract readonly healthImport: HealthImport;
  private readonly suggestsRecent: boolean;

  constructor(kind: Kind, rules: ItemRules<Kind, any>, params?: TrackerParams) {
    const { answersNothing } = logKindOf(kind);
    // Don't show a watch's steps of a whole day as the last walk.
    const isShownAsLastTime = (entry: LoggedRow) =>
      !answersNothing?.(entry) && (rules.isShownAsLastTime?.(entry) ?? true);
    super(kind, { ...rules, isShownAsLastTime }, params);
    makeObservable<this, 'recentItems'>(this, { recentItems: computed });
    this.suggestsRecent = this.lines.filter(({ item }) => item).length > fewItems;
  }

  /**
   * Returns recently logged items if the plan has more than `fewItems`, otherwise the general
   * suggestions.
   */
  get suggestions(): SuggestedItem[] {
    const candidates = this.suggestsRecent ? this.recentItems : super.suggestions;
    return candidates.filter(({ name }) => !this.isListedName(name)).slice(0, maxChips);
  }

  clear() {
    this.healthImport.cancel();
    super.clear();
  }

  /**
   * True if there is nothing to keep when the user leaves. Outside the check-in, values that the app has
   * filled in don't count.
   */
  get isUntouched(): boolean {
    return super.isUntouched || (this.isStandalone && !this.hasManualEntry);
  }

  /** True if the step already lists this name. */
  protected isListedName(name: string): boolean {
    return this.findLineNamed(name) !== undefined;
  }

  /** Returns the items that were logged in the last month. */
  private get recentItems(): SuggestedItem[] {
    observeLogs();
    const { kind } = this.step;
    const days = daysIn(monthUpTo(dayOf(this.now)));
    return findNewestPerName(logBook, kind, this.planId, days).map((entry) => ({
      name: logKindOf(kind).name(entry as never),
      icon_unicode: entry.icon_unicode,
    }));
  }
}
