import { apiEndpoints } from '@/config/apiEndpoints';
import { dayOf, dayText } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import type { ScreenName } from '@/domain/catalogues/route';
import type { Tracker } from '@/domain/catalogues/trackers';
import type { CheckIn } from '@/domain/checkIn/checkIn';
import { toTakenDoses, hasDosesOfOtherPlans, type KnownDoses } from '@/domain/checkIn/assignDoses';
import { daysOfLogs } from '@/domain/checkIn/logs';
import { countUsage, stepsInUse, type CheckInStep } from '@/domain/checkIn/steps';
import { createSamePersonCheck } from '@/domain/plans/persons';
import { findPlanOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import type { DayReminder } from '@/domain/records/dayReminders';
import type { Id } from '@/domain/records/records';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import type { TakenDose } from '@/domain/reminders/takenIndex';
import translations from '@/i18n/translations';
import type { AppStage } from '@/platform/appState';
import { haptics } from '@/platform/haptics';
import { notifications } from '@/platform/notifications';
import { AnalyticsService } from '@/services/analytics';
import { journal } from '@/services/data';
import { scheduleNudge } from '@/services/reminders/nudges';
import type { GlobalStore } from './GlobalStore';
import { OpenCheckIn } from './OpenCheckIn';
import { record } from './records';

/** The id of the notification about an unfinished check-in, and its delay in milliseconds. */
const unfinishedNoticeId = '2006';
const unfinishedNoticeDelay = 3_600_000;

export interface PostedCheckIn {
  planId: Id;
  /** The last day with an entry. */
  day: string;
  /** True for a new check-in of today, which extends the streak. */
  isNewToday: boolean;
  /** True if it contains doses of other plans. */
  hasOtherPlans: boolean;
}

/** The main check-in, and how it is saved. */
export class CheckIns {
  checkIn = new OpenCheckIn();
  /** The check-in that was just saved, until its success screen was shown. */
  posted: PostedCheckIn | null = null;

  /** Restores the draft of the last run of the app. */
  async restoreCheckIn(this: GlobalStore): Promise<void> {
    await this.checkIn.restore();
    this.updateCheckInPending(this.checkIn.hasEntries);
  }

  /**
   * Changes the plan of the main check-in, but only if the user has entered nothing and no log is open.
   * Entries that the app filled in, such as the weather, are dropped: otherwise a baby's fever would be
   * logged in its mother's plan.
   */
  beginCheckInFor(this: GlobalStore, planId: unknown) {
    const { hasManualEntry, isEdit, planId: present } = this.checkIn;
    const plan = this.responses.planlist.find(({ key }) => sameId(key, planId));
    if (plan && !sameId(plan.key, present) && !hasManualEntry && !isEdit) this.checkIn.setPlan(plan.key);
  }

  /** Replaces the main check-in by an empty one. The stored draft stays. */
  resetCheckIn() {
    this.checkIn = new OpenCheckIn();
  }

  /**
   * Returns the plan of a check-in: the chosen one if it still exists, or else the default plan.
   * Undefined if there is no plan.
   */
  planOfCheckIn(this: GlobalStore, { planId }: Pick<CheckIn, 'planId'>): PlanListEntry | undefined {
    const { planlist } = this.responses;
    const chosen = planlist.find(({ key }) => sameId(key, journal.currentId(planId)));
    return chosen ?? findPlanOrFirst(this.defaultPlanChoices, journal.currentId(this.user_default_plan));
  }

  /** The reminders of the check-in's day, from all plans of its person. */
  get remindersOfCheckIn(): readonly DayReminder[] {
    const store = this as unknown as GlobalStore;
    const day = dayOf(this.checkIn.time);
    const isSelectedDay = day === dayText(store.calendarDate);
    const reminders = isSelectedDay ? store.REMINDERS : occurrencesOn(day, store.reminderBook);
    const planId = store.planOfCheckIn(this.checkIn)?.key;
    const isForOnePerson = createSamePersonCheck(record(apiEndpoints.GET_PLAN_LIST_STACK));
    return reminders.filter(({ stack_id }) => isForOnePerson(stack_id, planId));
  }

  /**
   * Returns the steps of the trackers that are switched on, in the user's order. Includes steps with entries
   * whose tracker was switched off since, so that no entry is hidden.
   */
  stepsOfCheckIn(this: GlobalStore, hasScreen: (route: ScreenName) => boolean): CheckInStep[] {
    const { checkIn } = this;
    /** True if the tracker is on, or the check-in has entries of it. */
    const isOnOrEntered = ({ kind, moduleSwitch }: Tracker) =>
      Boolean(this[moduleSwitch]) || checkIn.enteredKinds.includes(kind);
    return stepsInUse(this.trackerOrder, isOnOrEntered, hasScreen);
  }

  /**
   * Saves the main check-in or a standalone step. Returns false if there is no plan, or if nothing could be
   * saved: the entries come back then, in the main check-in if the user has already left the step. `goOn` opens the
   * next screen. Only with it, the success screen comes, and not on hard days (`mayCheer`).
   */
  async postCheckIn(
    this: GlobalStore,
    checkIn: OpenCheckIn = this.checkIn,
    goOn?: (posted: PostedCheckIn) => void,
  ): Promise<boolean> {
    const plan = this.planOfCheckIn(checkIn.state);
    if (!plan) return false;
    const { isEdit, state } = checkIn;
    const days = daysOfLogs(state);
    const isNewToday = !isEdit && days.includes(dayText());
    const posted = {
      planId: plan.key,
      day: days.at(-1) ?? dayOf(state.time),
      isNewToday,
      hasOtherPlans: hasDosesOfOtherPlans(state, plan.key, this.knownDoses()),
    };
    if (!(await checkIn.post(plan.key, goOn && (() => goOn(posted))))) {
      if (goOn && checkIn !== this.checkIn) this.checkIn.takeEntriesFrom(checkIn);
      return false;
    }
    if (this.isVibrate) haptics.success();
    if (!isEdit) {
      AnalyticsService.trackEventWithParams('a_checkin', countUsage(state));
      this.setShowCheckInToast(false);
      if (this.allowCorrelation) void this.updateLogEntryCreated(true);
    }
    this.updateCheckInPending(this.checkIn.hasEntries);
    if (goOn && this.mayCheer(days)) this.setPosted(posted);
    return true;
  }

  /** The doses that are entered in a check-in which isn't saved yet. */
  get unsavedDoses(): readonly TakenDose[] {
    const { state, standaloneStep } = this.checkIn;
    return [state, state.waiting, standaloneStep?.state]
      .filter((draft) => draft && !draft.opened)
      .flatMap((draft) => toTakenDoses(draft!, { currentId: (id) => journal.currentId(id) }));
  }

  /** Returns all reminders and taken doses. By them, a dose in a check-in is assigned to its reminder. */
  knownDoses(this: GlobalStore): KnownDoses {
    const { responseArray: reminders, taken } = this;
    return {
      reminders,
      taken,
      currentId: (id) => journal.currentId(id),
      isSkipped: (reminder) => this.isSkipped(reminder),
    };
  }

  /**
   * Asks the user about amounts without a unit and about doses that may be logged already. Returns true if
   * there was a question: `goOn` is then called after the answer. Returns false if the check-in can be saved
   * at once.
   */
  asksAboutDoses(this: GlobalStore, checkIn: OpenCheckIn, goOn: () => unknown): boolean {
    return checkIn.doseQuestions.askIfNeeded(this.knownDoses(), goOn);
  }

  /** Moves the main check-in with `move`, and assigns its doses to the reminders of the new time. */
  moveCheckIn(this: GlobalStore, move: () => void) {
    const { checkIn } = this;
    const before = checkIn.state;
    move();
    checkIn.updateDosesAfterMove(before, this.knownDoses());
  }

  /**
   * Opens a saved log in the main check-in, without showing a screen. Returns false if the log was deleted.
   */
  editLog(logId: Id): boolean {
    const log = journal.logs.find(logId);
    if (log) this.checkIn.edit(log);
    return log !== undefined;
  }

  /**
   * Stores the draft when the app goes to the background, and schedules a notification about it. On
   * return, cancels that, and checks whether the draft is from an earlier day now.
   */
  async keepCheckIn(this: GlobalStore, stage: AppStage): Promise<void> {
    const { checkIn } = this;
    if (stage === 'foreground') {
      checkIn.discardAutofilled();
      checkIn.checkDay();
      checkIn.standaloneStep?.checkDay();
      return this.cancelUnfinishedNotice();
    }
    const hasManualEntry = checkIn.hasManualEntry || checkIn.standaloneStep?.hasManualEntry;
    if (hasManualEntry || checkIn.hasUnsavedEdit()) await checkIn.persist();
    // iOS also reports "background" while the app returns: don't schedule the notification then.
    if (!hasManualEntry || !this.checkin_pending_notif || this.appState === 'foreground') return;
    const { Pending_CheckIn: title, journalMessage: body } = translations;
    await scheduleNudge(unfinishedNoticeId, title, body, Date.now() + unfinishedNoticeDelay, 'Check-In');
  }

  /** Cancels the notification about an unfinished check-in, as the user is back. */
  cancelUnfinishedNotice(): Promise<void> {
    return notifications.cancel([unfinishedNoticeId]);
  }

  setPosted(posted: PostedCheckIn | null) {
    this.posted = posted;
  }
}
