import { dayOf, dayText } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import type { ScreenName } from '@/domain/catalogues/route';
import type { Tracker } from '@/domain/catalogues/trackers';
import type { CheckIn } from '@/domain/checkIn/checkIn';
import { enteredDoses, hasDosesOfOthers, type KnownDoses } from '@/domain/checkIn/doseFor';
import { daysOf } from '@/domain/checkIn/logs';
import { countsOf, stepsInUse, type CheckInStep } from '@/domain/checkIn/steps';
import { planOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import type { Id } from '@/domain/records/records';
import type { TakenDose } from '@/domain/reminders/takenIndex';
import translations from '@/i18n/translations';
import type { AppStage } from '@/platform/appState';
import { haptics } from '@/platform/haptics';
import { notifications } from '@/platform/notifications';
import { AnalyticsService } from '@/services/analytics';
import { journal } from '@/services/data';
import { nudge } from '@/services/reminders/nudges';
import type { GlobalStore } from './GlobalStore';
import { OpenCheckIn } from './OpenCheckIn';

/** The notification about an unfinished check-in, and when it comes, in milliseconds. */
const notice = '2006';
const noticeAfter = 3_600_000;

export interface PostedCheckIn {
  planId: Id;
  /** The last day that got an entry. */
  day: string;
  /** A new one of today: it counts for the days in a row. */
  isNewToday: boolean;
  /** It holds doses of other plans, too. */
  hasOtherPlans: boolean;
}

/** The person's check-in, and what it needs to know of them. */
export class CheckIns {
  checkIn = new OpenCheckIn();
  /** A check-in that was just posted, until that was celebrated. */
  posted: PostedCheckIn | null = null;

  /** Brings back the check-in that was under way when the person was here last. */
  async restoreCheckIn(this: GlobalStore): Promise<void> {
    await this.checkIn.restore();
    this.updateCheckInPending(this.checkIn.hasEntries);
  }

  /**
   * After a reload in the browser, or for a plan that was just made for somebody else: the person has entered nothing yet. What
   * the app alone has filled in, such as the weather, is no reason to log a baby's fever in its mother's plan.
   */
  beginCheckInFor(this: GlobalStore, planId: unknown) {
    const { isByHand, isEdit, planId: present } = this.checkIn;
    const plan = this.responses.planlist.find(({ key }) => sameId(key, planId));
    if (plan && !sameId(plan.key, present) && !isByHand && !isEdit) this.checkIn.setPlan(plan.key);
  }

  forgetCheckIn() {
    this.checkIn = new OpenCheckIn();
  }

  /** The plan that a check-in is for: the chosen one while it exists, else the person's default plan. */
  planOfCheckIn(this: GlobalStore, { planId }: Pick<CheckIn, 'planId'>): PlanListEntry | undefined {
    const { planlist } = this.responses;
    const chosen = planlist.find(({ key }) => sameId(key, journal.currentId(planId)));
    return chosen ?? planOrFirst(this.plansToTurnTo, journal.currentId(this.user_default_plan));
  }

  /**
   * The steps that the person uses, in their order, as far as their screens are there. What was entered is never out
   * of sight: not in a saved log, and not when its tracker was switched off since.
   */
  stepsOfCheckIn(this: GlobalStore, hasScreen: (route: ScreenName) => boolean): CheckInStep[] {
    const { checkIn } = this;
    const isUsed = ({ kind, moduleSwitch }: Tracker) =>
      Boolean(this[moduleSwitch]) || checkIn.enteredKinds.includes(kind);
    return stepsInUse(this.trackerOrder, isUsed, hasScreen);
  }

  /**
   * Posts the open check-in, or that of a step that was opened by itself. False when it could not be stored: the
   * entries are still there, and in the open check-in when the person has gone on. Who does so is celebrated, if there is
   * anything to cheer.
   */
  async postCheckIn(
    this: GlobalStore,
    checkIn: OpenCheckIn = this.checkIn,
    goOn?: (posted: PostedCheckIn) => void,
  ): Promise<boolean> {
    const plan = this.planOfCheckIn(checkIn.state);
    if (!plan) return false;
    const { isEdit, state } = checkIn;
    const days = daysOf(state);
    const isNewToday = !isEdit && days.includes(dayText());
    const posted = {
      planId: plan.key,
      day: days.at(-1) ?? dayOf(state.time),
      isNewToday,
      hasOtherPlans: hasDosesOfOthers(state, plan.key, this.knownDoses()),
    };
    if (!(await checkIn.post(plan.key, goOn && (() => goOn(posted))))) {
      if (goOn && checkIn !== this.checkIn) this.checkIn.takeOver(checkIn);
      return false;
    }
    if (this.isVibrate) haptics.success();
    if (!isEdit) {
      AnalyticsService.trackEventWithParams('a_checkin', countsOf(state));
      this.setShowCheckInToast(false);
      if (this.allowCorrelation) void this.updateLogEntryCreated(true);
    }
    this.updateCheckInPending(this.checkIn.hasEntries);
    if (goOn && this.mayCheer(days)) this.setPosted(posted);
    return true;
  }

  /** Doses that were entered, and are in no log yet. The phone may have been put aside in the middle of a step. */
  get unsavedDoses(): readonly TakenDose[] {
    const { state, stepAlone } = this.checkIn;
    return [state, state.waiting, stepAlone?.state]
      .filter((one) => one && !one.opened)
      .flatMap((one) => enteredDoses(one!, { currentId: (id) => journal.currentId(id) }));
  }

  /** What says for which reminder a dose is. */
  knownDoses(this: GlobalStore): KnownDoses {
    const { responseArray: reminders, taken } = this;
    return {
      reminders,
      taken,
      currentId: (id) => journal.currentId(id),
      isSkipped: (reminder) => this.isSkipped(reminder),
    };
  }

  /** Whether a check-in holds amounts without a unit, or doses that somebody took since: the person is asked, and goes on then. */
  asksAboutDoses(this: GlobalStore, checkIn: OpenCheckIn, goOn: () => unknown): boolean {
    return checkIn.doseQuestions.look(this.knownDoses(), goOn);
  }

  /** Gives the open check-in another time. What its doses are for follows. */
  moveCheckIn(this: GlobalStore, move: () => void) {
    const { checkIn } = this;
    const before = checkIn.state;
    move();
    checkIn.followDoses(before, this.knownDoses());
  }

  /** Opens a saved log to change it. False when it is no longer there. */
  editLog(logId: Id): boolean {
    const log = journal.logs.find(logId);
    if (log) this.checkIn.edit(log);
    return log !== undefined;
  }

  /** Nobody knows whether the app comes back from the background: all is stored, and the person is told of it later. */
  async keepCheckIn(this: GlobalStore, stage: AppStage): Promise<void> {
    const { checkIn } = this;
    if (stage === 'foreground') {
      checkIn.dropFilledIn();
      checkIn.lookAtDay();
      checkIn.stepAlone?.lookAtDay();
      return notifications.cancel([notice]);
    }
    const isByHand = checkIn.isByHand || checkIn.stepAlone?.isByHand;
    if (isByHand || checkIn.isToBeKept()) await checkIn.keep();
    // An iPhone says "background" on the way back, too: whoever is here by now needs no notice.
    if (!isByHand || !this.checkin_pending_notif || this.appState === 'foreground') return;
    const { Pending_CheckIn: title, journalMessage: body } = translations;
    await nudge(notice, title, body, Date.now() + noticeAfter, 'Check-In');
  }

  setPosted(posted: PostedCheckIn | null) {
    this.posted = posted;
  }
}
