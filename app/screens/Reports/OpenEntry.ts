import { makeAutoObservable } from 'mobx';
import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigation } from '@/components/pages/navigation';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { showToast } from '@/components/sheets/Toast';
import { sameId } from '@/domain/basics/same';
import { chartIdOf } from '@/domain/charts/historyKindsOfChart';
import { findItems } from '@/domain/logHistory/history';
import { historyKinds, isLoggedKind } from '@/domain/logHistory/historyKinds';
import { recordKinds } from '@/domain/logHistory/recordKinds';
import { findPlanName } from '@/domain/logHistory/withPlanNames';
import { deletedText, canEditHistoryItem, findStepOfItem } from '@/domain/changes/historyChanges';
import type { HistoryItem, HistoryKind } from '@/domain/logHistory/types';
import type { Nutrients, SectionTotal } from '@/domain/logKinds/entryDescription';
import { findLog } from '@/domain/changes/logChanges';
import type { Route } from '@/domain/catalogues/route';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import { recordRoute } from '@/domain/waysIn/recordRoute';
import translations from '@/i18n/translations';
import { showNutrients } from '@/screens/Nutrition/nutrientsPage';
import { reportError } from '@/services/analytics';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { deleteHistoryItem, NotLogged } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { openLog } from '@/store/openLog';
import { currentId } from '@/store/records';
import type { LogHistory } from './LogHistory';
import type { ReportView } from './ReportView';

const logs = {
  find: (id: number) => logBook.find(id),
  on: (day: string) => logBook.entriesOn(day),
};

const logOf = ({ logId, logDate }: HistoryItem) => findLog({ logs }, { log_id: logId, log_date: logDate });

/** Whether its log has nothing of that name any more. A movement that was put right may be a large one by now. */
function isGone(item: HistoryItem): boolean {
  const log = logOf(item);
  const isNameless = historyKinds[item.kind].label !== undefined;
  const isIt = ({ name, time }: HistoryItem) => name === item.name || (isNameless && time === item.time);
  return isLoggedKind(item.kind) && !(log && findItems(log, item.kind, item.units).some(isIt));
}

/** The entry's log as it is now, and where the check-in shows the entry; nothing when it has gone meanwhile. */
function stepIn(item: HistoryItem) {
  try {
    const log = logOf(item);
    return log && { log, ...findStepOfItem(log, item) };
  } catch (error) {
    if (error instanceof NotLogged) return undefined;
    throw error;
  }
}

/** The page of a health record, which stands in no log. */
const pageOf = ({ kind, logId }: HistoryItem): Route | undefined =>
  isLoggedKind(kind) ? undefined : recordRoute(recordKinds[kind].record, logId);

const sayFailed = () => showToast(translations.Oops_Something_Went, { kind: 'error' });

/** The entry that was pressed, and what becomes of it. */
export class OpenEntry {
  /** As it was pressed. Stays while its sheet goes down. */
  private pressed: HistoryItem | null = null;
  /** Of two doses in one log, nobody could tell which one has changed. */
  private isOnlyOne = false;
  isOpen = false;
  canEdit = false;
  asks: 'delete' | 'edit' | null = null;

  constructor(
    private readonly history: LogHistory,
    private readonly navigation: Navigation,
    private readonly view: ReportView,
  ) {
    makeAutoObservable<this, 'history' | 'navigation' | 'view'>(
      this,
      { history: false, navigation: false, view: false },
      { autoBind: true, deep: false },
    );
  }

  /** What its log has of that name by now. */
  private get namesakes(): HistoryItem[] {
    const { pressed, history } = this;
    if (!pressed) return [];
    const { kind, name, logId } = pressed;
    const isIt = (item: HistoryItem) => item.name === name && sameId(item.logId, currentId(logId));
    return history.logged.days
      .flatMap(({ sections }) => sections)
      .flatMap((section) => (section.kind === kind ? section.items.filter(isIt) : []));
  }

  /** As it is now: while it is read here, somebody may put it right on another phone. */
  get item(): HistoryItem | null {
    const { pressed, isOnlyOne, namesakes } = this;
    return isOnlyOne && namesakes.length === 1 ? namesakes[0] : pressed;
  }

  /** Nobody changes what somebody else has logged. */
  get isOwn(): boolean {
    return this.history.scope.isOwn;
  }

  /** Always there where the person has several plans: a fever that was logged for the wrong child is noticed here. */
  get plan(): string | undefined {
    const { scope, medicines } = this.history;
    const { plans } = scope.source;
    return this.item && plans.length > 1 ? findPlanName(this.item, { plans, medicines }) : undefined;
  }

  open(item: HistoryItem) {
    const page = pageOf(item);
    const step = page || !this.isOwn ? undefined : stepIn(item);
    this.pressed = item;
    this.isOnlyOne = this.namesakes.length === 1;
    this.isOpen = true;
    this.canEdit = page
      ? hasScreen(page.name)
      : step !== undefined &&
        hasScreen(trackerOfKind(step.tracker).route) &&
        canEditHistoryItem(journal, item);
  }

  close() {
    this.isOpen = false;
  }

  private closeAnd(next: () => void) {
    this.isOpen = false;
    sheetFlow.afterwards(next);
  }

  ask(question: 'delete' | 'edit' | null) {
    this.asks = question;
  }

  askToEdit() {
    const isInLog = !pageOf(this.item!);
    this.closeAnd(() => (isInLog && GlobalStore.isCheckInPending ? this.ask('edit') : this.edit()));
  }

  edit() {
    const item = this.item!;
    const page = pageOf(item);
    if (page) return void this.navigation.navigate(page.name, page.params);
    const step = stepIn(item);
    if (!step) return sayFailed();
    this.switchOn(item.kind);
    this.history.leaveToEdit();
    openLog(this.navigation, 'Reports', step.log.log_id, step.tracker, step.place);
  }

  /** The check-in shows a built-in measurement only while it is switched on. */
  private switchOn(kind: HistoryKind) {
    const missing = (historyKinds[kind].vitals ?? []).filter(({ shownBy }) => !GlobalStore[shownBy]);
    GlobalStore.changeSettings(Object.fromEntries(missing.map(({ settingKey }) => [settingKey, true])));
  }

  askToDelete() {
    this.closeAnd(() => this.ask('delete'));
  }

  async delete() {
    try {
      const item = this.item!;
      // Two who see the same slip may both delete it.
      if (!isGone(item)) await deleteHistoryItem(item);
      showToast(deletedText(item));
    } catch (error) {
      reportError(error);
      sayFailed();
    }
  }

  /** The chart that it is in; null when its kind has none. */
  get chart(): number | null {
    return this.item && chartIdOf(this.item.kind);
  }

  showChart() {
    const { chart } = this;
    if (chart !== null) this.closeAnd(() => this.view.showChart(chart));
  }

  showNutrients() {
    const { name, nutrients } = this.item!;
    if (nutrients) this.closeAnd(() => this.openNutrients(name, nutrients));
  }

  /** What all foods of a day hold together. */
  showTotal({ nutrients }: SectionTotal) {
    if (nutrients) this.openNutrients(translations.nutrients_of_day, nutrients);
  }

  private openNutrients(name: string, { values, micros }: Nutrients) {
    showNutrients(this.navigation, { name, values, nutrients: micros });
  }

  /** What else was logged of its kind, and under its name. */
  showEarlier() {
    const { kind, name } = this.item!;
    const hasOwnName = !historyKinds[kind].label;
    this.closeAnd(() => this.history.showOnly(kind, hasOwnName ? name : ''));
  }
}
