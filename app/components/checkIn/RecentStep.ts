import { computed, makeObservable } from 'mobx';
import { daysIn, monthUpTo } from '@/domain/basics/dateRange';
import { dayOf } from '@/domain/basics/dates';
import { logKindOf } from '@/domain/logKinds';
import type { ItemKind } from '@/domain/logs/itemEntries';
import { findLoggedNames, type LoggedRow } from '@/domain/logs/loggedLists';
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
interface FromHealth {
  /** Cancels a running request. */
  forget(): void;
}

/** A step that suggests recently logged items and can be filled from the phone's health data. */
export abstract class RecentStep<Kind extends ItemKind = ItemKind> extends ItemsStep<Kind> {
  abstract readonly health: FromHealth;
  private readonly offersRecent: boolean;

  constructor(kind: Kind, rules: ItemRules<Kind, any>, params?: TrackerParams) {
    const { answersNothing } = logKindOf(kind);
    // A watch's steps of a whole day can't be logged again as a walk.
    const isTelling = (entry: LoggedRow) => !answersNothing?.(entry) && (rules.isTelling?.(entry) ?? true);
    super(kind, { ...rules, isTelling }, params);
    makeObservable<this, 'recent'>(this, { recent: computed });
    this.offersRecent = this.lines.filter(({ item }) => item).length > fewItems;
  }

  get suggestions(): SuggestedItem[] {
    const offered = this.offersRecent ? this.recent : super.suggestions;
    return offered.filter(({ name }) => !this.has(name)).slice(0, maxChips);
  }

  clear() {
    this.health.forget();
    super.clear();
  }

  get isUntouched(): boolean {
    return super.isUntouched || (this.isAlone && !this.isByHand);
  }

  /** True if the step already lists this name. */
  protected has(name: string): boolean {
    return this.lineNamed(name) !== undefined;
  }

  /** Returns the items that were logged in the last month. */
  private get recent(): SuggestedItem[] {
    observeLogs();
    const { kind } = this.step;
    const days = daysIn(monthUpTo(dayOf(this.now)));
    return findLoggedNames(logBook, kind, this.planId, days).map((entry) => ({
      name: logKindOf(kind).name(entry as never),
      icon_unicode: entry.icon_unicode,
    }));
  }
}
