import { computedStruct, makeAutoObservable, runInAction } from 'mobx';
import {
  atPicked,
  entriesOf,
  entryTime,
  followClock,
  freshCheckIn,
  isFromBefore,
  onNextDay,
  settled,
  withEntries,
  withNumbersNow,
  withTime,
  type CheckIn,
  type CheckInEntry,
} from '@/domain/checkIn/checkIn';
import {
  clashOf,
  isChanged,
  joinCheckIns,
  leftOf,
  withSavedValues,
  type Clash,
} from '@/domain/checkIn/joined';
import { keepNotes, saveCheckIn } from '@/domain/changes/checkInChanges';
import {
  enteredDoses,
  hasDosesOfOthers,
  doseInUnit,
  withDose,
  withDosesFollowing,
  type CheckInDose,
  type KnownDoses,
} from '@/domain/checkIn/doseFor';
import { withSizes } from '@/domain/checkIn/earlierDoses';
import { checkInFrom, daysOf } from '@/domain/checkIn/logs';
import { takenSince, withFurther, withoutTaken, type TakenSince } from '@/domain/checkIn/takenSince';
import { withWeightsIn } from '@/domain/checkIn/weights';
import type { KnownFactor } from '@/domain/catalogues/factors/catalogue';
import {
  countsOf,
  enteredKinds,
  hasEntries,
  isByHand,
  stepsInUse,
  withFactorNames,
  type CheckInStep,
} from '@/domain/checkIn/steps';
import { doseAmount } from '@/domain/basics/doses';
import { addDays, dayOf, dayText, isInNight, timeText } from '@/domain/basics/dates';
import { planOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import type { Id, LogEntry } from '@/domain/records/records';
import type { TakenDose } from '@/domain/reminders/takenIndex';
import type { ScreenName } from '@/domain/catalogues/route';
import { sameId } from '@/domain/basics/same';
import type { Tracker, TrackerKind } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import type { AppStage } from '@/platform/appState';
import { haptics } from '@/platform/haptics';
import { notifications } from '@/platform/notifications';
import { AnalyticsService, reportError } from '@/services/analytics';
import { journal } from '@/services/data';
import { setPhotosAside } from '@/services/journal/photos';
import { offlineWrite } from '@/services/offlineWrite';
import { nudge } from '@/services/reminders/nudges';
import type { GlobalStore } from './GlobalStore';
import { readStored } from './stored';

const storedKey = 'pendingCheckIn';
/** Long enough for a word to be typed, in milliseconds. */
const pause = 1000;
const oneFrame = 16;
/** The notification about an unfinished check-in, and when it comes, in milliseconds. */
const notice = '2006';
const noticeAfter = 3_600_000;

const isNightAfter = (evening: string, now: Date): boolean =>
  dayText(now) === addDays(dayOf(evening), 1) && isInNight(timeText(now));

/**
 * As it is stored; nothing when there is nothing to go on with. The next start knows plans, items and reminders only by the numbers
 * that they have by now.
 */
function textOf(checkIn: CheckIn): string | null {
  const left = leftOf(checkIn);
  const asOfNow = (_: string, value: unknown) =>
    typeof value === 'number' ? journal.currentId(value) : value;
  return left ? JSON.stringify({ ...left, hasSizes: true }, asOfNow) : null;
}

/**
 * A check-in under way. The store holds the person's, which outlasts the app; a step that was opened by itself has one
 * of its own.
 */
export class OpenCheckIn {
  state: CheckIn;
  /** Entries of an earlier run of the app, until the person says whether to go on with them. */
  isLeftOver = false;
  /** It was begun on another day, and the person has come back to it: until they say for which day it goes on. */
  isFromBefore = false;
  isSaving = false;
  /** Doses that were taken since they were ticked here. They stay while the question about them goes down. */
  takenSince: readonly TakenSince[] = [];
  /** The dose of which the person says what its amount is of. It stays, too, while that question goes down. */
  ofWhichUnit: CheckInDose | null = null;
  /** Until the person says of what that amount is, or whether those that were taken are further ones. */
  asksAboutDoses: 'unit' | 'taken' | null = null;
  /** What the person was about to do when they were asked. */
  private goOnWith: (() => unknown) | null = null;
  /** That of the last step that was opened by itself: what it still holds is stored with this one. */
  stepAlone: OpenCheckIn | null = null;
  private timer: ReturnType<typeof setTimeout> | null = null;

  constructor(
    state: CheckIn = freshCheckIn(new Date()),
    /** The person's check-in, for that of a step. */
    private readonly main: OpenCheckIn | null = null,
    /** When the reminder was due that led here. */
    private readonly due?: string,
    /** It asks for a night, and was opened on its own day: in the morning, the next night is over. */
    private readonly endsInMorning = false,
  ) {
    this.state = state;
    makeAutoObservable<this, 'main' | 'due' | 'endsInMorning' | 'timer' | 'goOnWith'>(
      this,
      {
        main: false,
        due: false,
        endsInMorning: false,
        timer: false,
        goOnWith: false,
        entryTime: false,
        enteredKinds: computedStruct,
      },
      { autoBind: true, deep: false },
    );
    if (due) this.followClock();
  }

  // Whoever shows one of these is not drawn again at every entry.
  get time(): string {
    return this.state.time;
  }

  get planId(): Id | null {
    return this.state.planId;
  }

  get hasEntries(): boolean {
    return hasEntries(this.state);
  }

  /** The person has entered something, not only the app. */
  get isByHand(): boolean {
    return isByHand(this.state);
  }

  get enteredKinds(): TrackerKind[] {
    return enteredKinds(this.state);
  }

  /** Something in the opened log was changed. */
  get isChanged(): boolean {
    return isChanged(this.state);
  }

  get isEdit(): boolean {
    return this.state.opened !== null;
  }

  entriesOf<Kind extends TrackerKind>(kind: Kind): readonly CheckInEntry<Kind>[] {
    return entriesOf(this.state, kind);
  }

  /**
   * What a step holds now. The other steps keep theirs. From the first entry on, the check-in is for this plan, whatever
   * becomes the default one meanwhile.
   */
  onSelect<Kind extends TrackerKind>(
    kind: Kind,
    entries: readonly CheckInEntry<Kind>[],
    planId: Id | null = null,
  ) {
    this.followClock();
    const { state } = this;
    const settledOn = this.hasEntries ? state.settledOn : dayText();
    const planNow = journal.currentId(state.planId ?? planId);
    this.change(withEntries({ ...state, settledOn, planId: planNow }, kind, entries));
  }

  /** Why what a step has can't join without a question. */
  clashWith(added: CheckIn): Clash | undefined {
    return clashOf(this.state, added);
  }

  /** Takes over what a step holds that was opened by itself. Nothing of it stays there. */
  takeOver(step: OpenCheckIn) {
    this.join(step.state);
    step.clear();
  }

  join(added: CheckIn) {
    this.change(joinCheckIns(this.state, added));
  }

  /** `stood`: a time with the hour that was there before anybody turned it. */
  setTime(time: string, stood?: string) {
    this.change({ ...atPicked(this.state, time, stood), settledOn: dayText() });
  }

  /** One day earlier or later, at the same time of day. */
  moveDay(step: 1 | -1) {
    this.change({ ...onNextDay(this.state, step), settledOn: dayText() });
  }

  /** It was moved from another time. */
  followDoses(before: CheckIn, known: KnownDoses) {
    const followed = withDosesFollowing(before, this.state, known);
    if (followed !== this.state) this.change(followed);
  }

  /** The person comes back to it. With nothing entered, the one that waits goes on. */
  resume() {
    this.dropFilledIn();
    const { waiting } = this.state;
    if (!this.isEdit && !this.hasEntries && waiting) this.change(waiting);
    this.followClock();
    this.lookAtDay();
  }

  /** Nobody has begun what the app alone had filled in on another day. */
  dropFilledIn() {
    if (this.hasEntries && !this.isByHand && isFromBefore(this.state, dayText())) this.clear();
  }

  /** Whether the person has to say first for which day it goes on. */
  lookAtDay(): boolean {
    this.isFromBefore = this.hasEntries && isFromBefore(this.state, dayText());
    return this.isFromBefore;
  }

  /** In which unit an amount was typed. Then the person goes on with what they were about to do. */
  askForUnit(dose: CheckInDose, goOn: (() => unknown) | null = null) {
    this.ofWhichUnit = dose;
    this.goOnWith = goOn;
    this.asksAboutDoses = 'unit';
  }

  takeUnit(unit: string, known: KnownDoses): unknown {
    const { state, goOnWith } = this;
    const dose = this.ofWhichUnit!;
    this.closeDoses();
    const place = entriesOf(state, 'medication').indexOf(dose);
    this.change(withDose(state, place, doseInUnit(dose.typed ?? doseAmount(dose.dose), unit)));
    this.followDoses(state, known);
    return goOnWith?.();
  }

  /** Whether the person has to say first how much a dose was, or which doses are further ones. Then they go on. */
  lookAtDoses(known: KnownDoses, goOn: () => unknown): boolean {
    const ofNoUnit = entriesOf(this.state, 'medication').find(({ typed }) => typed);
    if (ofNoUnit) {
      this.askForUnit(ofNoUnit, goOn);
      return true;
    }
    const found = takenSince(this.state, known);
    if (found.length === 0) return false;
    this.takenSince = found;
    this.goOnWith = goOn;
    this.asksAboutDoses = 'taken';
    return true;
  }

  /** They saved nothing, and said nothing. */
  closeDoses() {
    this.asksAboutDoses = null;
  }

  /** Those doses were taken besides. */
  takeFurther(doses: readonly TakenSince[]): unknown {
    this.change(withFurther(this.state, doses));
    return this.goOnWith?.();
  }

  /** They are in the journal already: only what was noted for them is still to be kept. */
  async leaveOut(doses: readonly TakenSince[]): Promise<unknown> {
    const { state } = this;
    await offlineWrite({ patches: (changes) => keepNotes(changes, doses) });
    if (this.state === state) this.change(withoutTaken(state, doses));
    return this.goOnWith?.();
  }

  /** It goes on for the day on which it was begun. */
  settle() {
    this.change(settled(this.state, dayText()));
    this.isFromBefore = false;
  }

  /** Factors were renamed, and some may be chosen here. Nobody has gone on with a left check-in by that. */
  followFactors(known: readonly KnownFactor[]) {
    this.state = withFactorNames(this.state, known);
    this.stepAlone?.followFactors(known);
    if (this.hasEntries) void this.keep();
  }

  /** The unit beside the typed weights was put right. Nobody has gone on with a left check-in by that, either. */
  followWeightUnit(unit: string) {
    this.state = withWeightsIn(this.state, unit);
    this.stepAlone?.followWeightUnit(unit);
    if (this.hasEntries) void this.keep();
  }

  /** The service may have numbered a plan or log that was made on this phone, or what it holds: that is stored under its new number. */
  followPlans() {
    const { state } = this;
    this.state = withNumbersNow(state, (id) => journal.currentId(id));
    this.stepAlone?.followPlans();
    if (this.state !== state || this.hasEntries) void this.keep();
  }

  /** Nothing entered yet: it is a check-in of now. Whose reminder was due on another day answers that, at its time. */
  followClock() {
    this.state = this.asOf(new Date());
  }

  private asOf(now: Date): CheckIn {
    const { state, due } = this;
    const isChosen = state.hasOwnTime && state.time !== due;
    if (this.hasEntries || isChosen) return state;
    const isStillDue = due && dayOf(due) !== dayText(now) && (!this.endsInMorning || isNightAfter(due, now));
    return isStillDue ? withTime(state, due) : followClock({ ...state, hasOwnTime: false }, now);
  }

  /** The time that a new entry gets: now, or that of a check-in of another day. */
  entryTime(): string {
    const now = new Date();
    return entryTime(this.asOf(now), now);
  }

  /** Another plan has other items: what was entered for the former one goes. Without a number, it is the current one. */
  setPlan(planId: Id | null) {
    const { time, hasOwnTime, hasOnlyDay, waiting } = this.state;
    this.change({ ...freshCheckIn(new Date()), time, hasOwnTime, hasOnlyDay, planId, waiting });
  }

  /** Opens a saved log. What is under way waits until that is done: a check-in, or changes of another log. */
  edit(log: LogEntry) {
    const { opened, waiting } = this.state;
    if (this.isChanged && sameId(opened?.log_id, log.log_id)) return;
    const isUnderWay = this.isEdit ? this.isChanged : this.hasEntries;
    this.change({ ...checkInFrom(log), waiting: isUnderWay ? this.state : waiting });
  }

  /** The person turns to something else. A saved log that was only looked at is closed: the next entry is a new one. */
  leave() {
    if (this.isEdit && !this.isChanged) this.clear();
  }

  /** Gives up what was entered, or what was changed in a saved log. */
  clear() {
    this.finish(this.next);
    void this.keep();
  }

  private get next(): CheckIn {
    return this.state.waiting ?? freshCheckIn(new Date());
  }

  goOn() {
    this.isLeftOver = false;
  }

  /**
   * Posts the check-in. It shows in the journal at once and goes to the service later; what is entered from then on
   * belongs to the next one. False when the phone could not store it: the entries are back then, and posting again is
   * the way on.
   *
   * `goOn` is called as soon as it shows in the journal, so that a slow phone draws what comes next at once, and not
   * what is left behind. The button that was pressed has answered by then.
   */
  async post(planId: Id, goOn?: () => void): Promise<boolean> {
    if (this.isSaving) return false;
    this.isSaving = true;
    if (goOn) await new Promise((resolve) => setTimeout(resolve, oneFrame));
    const { state, next } = this;
    let logId: Id | undefined;
    const write = () =>
      offlineWrite({
        patches: (changes) => {
          logId = saveCheckIn(changes, state, planId, new Date());
          // Stored with the log: whenever the app is killed, there is one of the two.
          changes.rows[storedKey] = textOf(changes.keepPhotos(this.main ? this.main.state : next));
        },
      });
    try {
      await runInAction(() => {
        const stored = write();
        this.finish(next);
        goOn?.();
        return stored;
      });
      return true;
    } catch (error) {
      reportError(error);
      // The log is made, only not stored. From here on it is changed, so that nothing is logged twice.
      const log = logId && journal.logs.find(logId);
      if (log) this.change(joinCheckIns(checkInFrom(log), this.state));
      else if (this.state !== state) this.change(joinCheckIns({ ...state, waiting: undefined }, this.state));
      return false;
    } finally {
      runInAction(() => (this.isSaving = false));
    }
  }

  private finish(state: CheckIn) {
    this.stopTimer();
    this.isLeftOver = false;
    this.isFromBefore = false;
    this.state = state;
  }

  private change(state: CheckIn) {
    this.state = state;
    // Whoever changes it goes on with it. Asked later, a "no" would take the new entries too.
    this.isLeftOver = false;
    if (this.main) this.main.stepAlone = this;
    this.stopTimer();
    const { timesCleared } = journal;
    // After a sign-out there is nothing to keep.
    this.timer = setTimeout(() => timesCleared === journal.timesCleared && void this.keep(), pause);
  }

  private stopTimer() {
    if (this.timer) clearTimeout(this.timer);
    this.timer = null;
  }

  /** Something was entered or taken back a moment ago. Else an empty one may only wait for what is stored. */
  isToBeKept(): boolean {
    return Boolean(this.timer ?? this.stepAlone?.timer);
  }

  /** Stores what is entered, now. */
  async keep(): Promise<void> {
    this.stopTimer();
    if (this.main) return this.main.keep();
    const { state, stepAlone } = this;
    const whole = stepAlone?.hasEntries ? joinCheckIns(state, stepAlone.state) : state;
    const { value, rows } = setPhotosAside(whole);
    await journal.store({ ...rows, [storedKey]: textOf(value) }).catch(reportError);
  }

  /** Brings back what an earlier run of the app left. */
  async restore(): Promise<void> {
    if (this.hasEntries) return;
    const text = await readStored<CheckIn & { hasSizes?: true }>(storedKey);
    if (!text || typeof text !== 'object' || !text.entries) return;
    const { hasSizes, ...stored } = text;
    const left = leftOf(withSavedValues(hasSizes ? stored : withSizes(stored, journal)));
    if (!left) return;
    runInAction(() => {
      this.state = left;
      this.isLeftOver = true;
      this.lookAtDay();
    });
  }
}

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

  /** After a reload in the browser: nothing was entered yet, but for this plan. */
  beginCheckInFor(this: GlobalStore, planId: unknown) {
    const plan = this.responses.planlist.find(({ key }) => sameId(key, planId));
    if (plan && !this.checkIn.hasEntries) this.checkIn.setPlan(plan.key);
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
    return checkIn.lookAtDoses(this.knownDoses(), goOn);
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
      checkIn.followClock();
      checkIn.lookAtDay();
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

  /** Whether the person reads temperatures in Celsius. They are always logged so. */
  readsCelsius(this: GlobalStore): boolean {
    return this.mesurementUnit === 'kg' || this.country?.country === 'CA';
  }
}
