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

/**
 * True if the log of the entry has no entry of that name any more. Entries without a name of their own,
 * such as movements, are recognized by their time.
 */
function isDeleted(item: HistoryItem): boolean {
  const log = logOf(item);
  const isNameless = historyKinds[item.kind].label !== undefined;
  const isSameEntry = ({ name, time }: HistoryItem) =>
    name === item.name || (isNameless && time === item.time);
  return isLoggedKind(item.kind) && !(log && findItems(log, item.kind, item.units).some(isSameEntry));
}

/**
 * Returns the current log of the entry, and the check-in step that shows the entry. Returns undefined if
 * the entry is deleted.
 */
function findCheckInStep(item: HistoryItem) {
  try {
    const log = logOf(item);
    return log && { log, ...findStepOfItem(log, item) };
  } catch (error) {
    if (error instanceof NotLogged) return undefined;
    throw error;
  }
}

/** Returns the page of a health record, such as a vaccine, or undefined for an entry of a log. */
const findRecordPage = ({ kind, logId }: HistoryItem): Route | undefined =>
  isLoggedKind(kind) ? undefined : recordRoute(recordKinds[kind].record, logId);

const showErrorToast = () => showToast(translations.Oops_Something_Went, { kind: 'error' });

/** The entry of the timeline that the user has tapped, and the actions of its sheet. */
export class OpenEntry {
  /**
   * The entry as it was when the user tapped it. It stays after the sheet has closed, for its closing
   * animation.
   */
  private pressedItem: HistoryItem | null = null;
  /**
   * True if no other entry of its log had the same name and kind. Only then can its new version be found
   * after a change.
   */
  private hadUniqueName = false;
  isOpen = false;
  canEdit = false;
  openQuestion: 'delete' | 'edit' | null = null;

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

  /** The current entries with the same kind, name and log. */
  private get namesakes(): HistoryItem[] {
    const { pressedItem, history } = this;
    if (!pressedItem) return [];
    const { kind, name, logId } = pressedItem;
    const isNamesake = (item: HistoryItem) => item.name === name && sameId(item.logId, currentId(logId));
    return history.loggedDays.days
      .flatMap(({ sections }) => sections)
      .flatMap((section) => (section.kind === kind ? section.items.filter(isNamesake) : []));
  }

  /** The current version of the entry, which another phone may have edited. */
  get item(): HistoryItem | null {
    const { pressedItem, hadUniqueName, namesakes } = this;
    return hadUniqueName && namesakes.length === 1 ? namesakes[0] : pressedItem;
  }

  /** True for the user's own logs. Those of others are read-only. */
  get isOwn(): boolean {
    return this.history.scope.isOwn;
  }

  /**
   * The name of the entry's plan, if the user has several. It lets them notice an entry in the wrong
   * plan.
   */
  get planName(): string | undefined {
    const { scope, medicines } = this.history;
    const { plans } = scope.source;
    return this.item && plans.length > 1 ? findPlanName(this.item, { plans, medicines }) : undefined;
  }

  /** Opens the sheet of the entry. */
  open(item: HistoryItem) {
    const page = findRecordPage(item);
    const step = page || !this.isOwn ? undefined : findCheckInStep(item);
    this.pressedItem = item;
    this.hadUniqueName = this.namesakes.length === 1;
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

  private closeThen(next: () => void) {
    this.isOpen = false;
    sheetFlow.afterwards(next);
  }

  setQuestion(question: 'delete' | 'edit' | null) {
    this.openQuestion = question;
  }

  /**
   * Closes the sheet and edits the entry. Asks first if there is an unsaved check-in, which has to wait
   * meanwhile.
   */
  handleEditPress() {
    const isInLog = !findRecordPage(this.item!);
    this.closeThen(() =>
      isInLog && GlobalStore.isCheckInPending ? this.setQuestion('edit') : this.openForEditing(),
    );
  }

  /**
   * Opens the entry in its check-in step, or on the page of its health record. Doesn't ask about an
   * unsaved check-in: `handleEditPress` does that before.
   */
  openForEditing() {
    const item = this.item!;
    const page = findRecordPage(item);
    if (page) return void this.navigation.navigate(page.name, page.params);
    const step = findCheckInStep(item);
    if (!step) return showErrorToast();
    this.showMeasurement(item.kind);
    this.history.startEditingEntry();
    openLog(this.navigation, 'Reports', step.log.log_id, step.tracker, step.place);
  }

  /** Switches on the measurement of the entry in the settings: the check-in shows only those that are on. */
  private showMeasurement(kind: HistoryKind) {
    const missing = (historyKinds[kind].vitals ?? []).filter(({ shownBy }) => !GlobalStore[shownBy]);
    GlobalStore.changeSettings(Object.fromEntries(missing.map(({ settingKey }) => [settingKey, true])));
  }

  handleDeletePress() {
    this.closeThen(() => this.setQuestion('delete'));
  }

  /** Deletes the entry. Called when the user has confirmed it. */
  async delete() {
    try {
      const item = this.item!;
      // Another phone may have deleted the entry already. Report success then, too.
      if (!isDeleted(item)) await deleteHistoryItem(item);
      showToast(deletedText(item));
    } catch (error) {
      reportError(error);
      showErrorToast();
    }
  }

  /** The chart that shows the entry, or null if its kind has none. */
  get chart(): number | null {
    return this.item && chartIdOf(this.item.kind);
  }

  showChart() {
    const { chart } = this;
    if (chart !== null) this.closeThen(() => this.view.showChart(chart));
  }

  /** Opens the page with the food's nutrients. */
  showNutrients() {
    const { name, nutrients } = this.item!;
    if (nutrients) this.closeThen(() => this.openNutrients(name, nutrients));
  }

  /** Opens the page with the nutrients of all foods of a day. */
  showDayNutrients({ nutrients }: SectionTotal) {
    if (nutrients) this.openNutrients(translations.nutrients_of_day, nutrients);
  }

  private openNutrients(name: string, { values, micros }: Nutrients) {
    showNutrients(this.navigation, { name, values, nutrients: micros });
  }

  /** Filters the timeline to entries of the same kind and name. */
  showSimilarEntries() {
    const { kind, name } = this.item!;
    const hasOwnName = !historyKinds[kind].label;
    this.closeThen(() => this.history.filterByName(kind, hasOwnName ? name : ''));
  }
}
