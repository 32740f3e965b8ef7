// The values that the screens should show, computed only from what the user entered and not with the app's
// code. The keys are labels, as in `Screen`: "pill 3 notes".

import { isDoseLabel, isLogLabel } from './screen';

/** A value that a label may have, and the phone on which it was entered ('' once all phones agree). */
interface PossibleValue {
  value: string;
  phone: string;
  /** Earlier values that this one has replaced. */
  overwritten?: string[];
}

/** The number of pills left, as the user entered it, and the doses in the log at that time. */
interface PillCount extends PossibleValue {
  dosesBefore: number;
  /** Doses that another phone added or removed around that time. They may be counted or not. */
  uncertainDoses: number;
}

type ShownValues = ReadonlyMap<string, string>;

/** True for what exists only in logs: notes, cups of tea, and readings of the watch. */
const isLogSubject = (subject: string): boolean =>
  /^(note|tea|steps|weight|night|nap|pulse|run|water|ride|way) /.test(subject);

/** Returns the subject of a label: "pill 3" of "pill 3 at 08:00 on 2024-05-20". */
export const subjectOf = (label: string): string => label.split(' ').slice(0, 2).join(' ');

/** True for drinks: two ticks of the same reminder count as one. Doses of medications are counted each. */
const isDrink = (subject: string): boolean => subject.startsWith('drink ');

/** Returns how many of the item's reminders the screen shows as taken, as text. */
const countTicks = (subject: string, shown: ShownValues): string =>
  String(
    [...shown].filter(([label, value]) => label.startsWith(`${subject} at `) && value === 'taken').length,
  );

/** Returns how many doses of the item are in the log, by the screen. */
const countDoses = (subject: string, shown: ShownValues): number =>
  Number(shown.get(`${subject} doses in the log`) ?? 0);

/** Returns how many pills should be left: the entered number without the doses that were logged since. */
const pillsLeft = (pillCount: PillCount, subject: string, shown: ShownValues): number =>
  Number(pillCount.value) - (countDoses(subject, shown) - pillCount.dosesBefore);

/**
 * If two phones change the same label without knowing of each other, either value is right. A value that
 * a phone has shown and then overwritten must not return, and neither must deleted things.
 */
export class ExpectedValues {
  private readonly possibleValues = new Map<string, PossibleValue[]>();
  private readonly pillCounts = new Map<string, PillCount[]>();
  private readonly orders = new Map<string, PossibleValue[]>();
  private readonly planOf = new Map<string, string>();
  /** Labels and subjects whose value is unpredictable, for example after a refused write. */
  private readonly uncertain = new Set<string>();
  /** Deleted subjects. "perhaps" if another phone has changed the subject meanwhile, so that it may stay. */
  private readonly deleted = new Map<string, 'surely' | 'perhaps'>();
  private readonly delayedLabels = new Set<string>();
  /** Items that were moved to another plan since all phones last agreed. */
  private readonly movedItems = new Set<string>();
  /** Items that were moved at any time. Their doses may still be in the old plan. */
  private readonly itemsEverMoved = new Set<string>();
  /** Items whose reminder times were changed. Doses of deleted times are only in the log. */
  private readonly rescheduled = new Set<string>();
  private doses: { subject: string; phone: string }[] = [];

  /**
   * Notes a value that the user entered. `shown` is the screen before that. Ignores values of items that
   * were surely deleted.
   */
  enterValue(phone: string, label: string, value: string, shown: ShownValues): void {
    const subject = subjectOf(label);
    // An item whose plan was deleted on another phone may still be moved out of it.
    if (this.deleted.get(subject) === 'surely' && !isLogSubject(subject) && !isLogLabel(label)) return;
    if (this.deleted.has(subject) && !isLogLabel(label)) this.deleted.set(subject, 'perhaps');
    if (label.endsWith(' left')) return this.setPillCount(phone, subject, value, shown);
    if (label.endsWith(' in the log')) return this.countDose(phone, subject, shown);
    if (label.endsWith(' plan')) this.planOf.set(subject, value);
    const known = this.possibleValues.get(label) ?? [];
    const shownValue = shown.get(label);
    // The shown value may be this phone's own, and equal to that of the other phone by chance.
    const isEnteredHere = known.some((entry) => entry.phone === phone && entry.value === shownValue);
    /** True if the phone showed this value from another phone before the user overwrote it. */
    const wasShownHere = (entry: PossibleValue) =>
      entry.value === shownValue && !isEnteredHere && !entry.overwritten?.includes(entry.value);
    const unread = known.filter((entry) => entry.phone !== phone && !wasShownHere(entry));
    const overwrittenValues = known.filter((entry) => !unread.includes(entry));
    const overwritten = [
      shownValue ?? '',
      ...overwrittenValues.flatMap((entry) => [...(entry.overwritten ?? []), entry.value]),
    ];
    this.possibleValues.set(label, [...unread, { phone, value, overwritten }]);
  }

  /** Notes the order of a list, as the phone shows it after a change. */
  setOrder(phone: string, label: string, value: string): void {
    const others = (this.orders.get(label) ?? []).filter(
      (entry) => entry.phone !== phone && entry.phone !== '',
    );
    this.orders.set(label, [...others, { phone, value }]);
  }

  /**
   * Notes that a subject was deleted on a phone. A log entry may stay if another phone has changed it
   * meanwhile.
   */
  delete(phone: string, subject: string, shown: ShownValues): void {
    const hasUnreadValue = ([label, entries]: [string, PossibleValue[]]) =>
      subjectOf(label) === subject &&
      entries.some((entry) => entry.phone !== phone && entry.value !== shown.get(label));
    // Something that another phone has added or changed without this one's knowledge may stay.
    const mayStay =
      this.uncertain.has(subject) || (isLogSubject(subject) && [...this.possibleValues].some(hasUnreadValue));
    this.deleted.set(subject, mayStay ? 'perhaps' : 'surely');
    // If the subject stays because of the other phone, this phone's values may be kept or not.
    for (const [label, entries] of this.possibleValues)
      if (subjectOf(label) === subject && entries.some((entry) => entry.phone === phone))
        this.uncertain.add(label);
  }

  /**
   * Marks labels or subjects whose value is unpredictable until all phones agree again. They may exist
   * again, even if they were deleted.
   */
  markUncertain(labels: (string | undefined)[]): void {
    for (const label of labels) {
      if (label) this.uncertain.add(label);
      if (label) this.deleted.delete(label);
    }
  }

  /**
   * Notes that an item was moved to another plan. The other phone may still change or delete that plan,
   * but the item's doses stay as long as the item does.
   */
  moveItem(subject: string): void {
    this.movedItems.add(subject);
    this.itemsEverMoved.add(subject);
    this.planOf.delete(subject);
  }

  /**
   * Notes that an item's reminder times were changed: its logged doses may then be more than its ticked
   * reminders.
   */
  reschedule(subject: string): void {
    this.rescheduled.add(subject);
  }

  /** Marks labels whose value is entered with a delay: they have to be shown, but may have another value. */
  markDelayed(labels: string[]): void {
    for (const label of labels) this.delayedLabels.add(label);
  }

  /**
   * True if the value of a label is unpredictable: the label, its subject or its plan is marked as
   * uncertain, or the item was moved. Of a moved item, only the reminders on the screen are predictable,
   * and these only while no plan is uncertain.
   */
  private isUncertain(label: string, shown?: ShownValues): boolean {
    const subject = subjectOf(label);
    const isShownReminder = label.includes(' at ') && shown?.has(label);
    const isAnyPlanUncertain = [...this.uncertain].some((uncertainLabel) =>
      uncertainLabel.startsWith('plan '),
    );
    if (this.movedItems.has(subject) && (!isShownReminder || isAnyPlanUncertain)) return true;
    return [label, subject, this.planOf.get(subject) ?? ''].some((key) => this.uncertain.has(key));
  }

  /**
   * True if the subject was deleted, by itself or with its plan. If another phone may have kept it, true
   * only if `shown` is given and has no value of it.
   */
  private isDeleted(subject: string, shown?: ShownValues): boolean {
    const isPerhapsDeleted = this.deleted.get(subject) === 'perhaps';
    const isGoneFromScreen =
      isPerhapsDeleted && shown && ![...shown.keys()].some((label) => subjectOf(label) === subject);
    return isGoneFromScreen || this.deleted.get(subject) === 'surely' || this.isPlanDeleted(subject);
  }

  private isPlanDeleted(subject: string): boolean {
    return this.deleted.has(this.planOf.get(subject) ?? '');
  }

  /** Notes the number of pills left that the user entered. */
  private setPillCount(phone: string, subject: string, value: string, shown: ShownValues): void {
    const unread = (this.pillCounts.get(subject) ?? []).filter(
      (pillCount) => !this.isRead(pillCount, subject, phone, shown),
    );
    const uncertainDoses = this.doses.filter(
      (dose) => dose.subject === subject && dose.phone !== phone,
    ).length;
    this.pillCounts.set(subject, [
      ...unread,
      { phone, value, dosesBefore: countDoses(subject, shown), uncertainDoses },
    ]);
  }

  /** Notes a logged or removed dose, which pill counts from other phones may or may not include. */
  private countDose(phone: string, subject: string, shown: ShownValues): void {
    this.doses.push({ subject, phone });
    for (const pillCount of this.pillCounts.get(subject) ?? [])
      if (!this.isRead(pillCount, subject, phone, shown)) pillCount.uncertainDoses++;
  }

  /** True if the phone knows this pill count: the user entered it there, or the phone shows it. */
  private isRead(pillCount: PillCount, subject: string, phone: string, shown: ShownValues): boolean {
    return (
      pillCount.phone === phone ||
      pillCount.phone === '' ||
      pillsLeft(pillCount, subject, shown) === Number(shown.get(`${subject} left`))
    );
  }

  /** Returns the differences between a synced phone's screen and the expected values, as text. */
  compare(shown: ShownValues): string[] {
    const wrong: string[] = [];
    /** Notes a wrong value, unless it is unpredictable. */
    const addMismatch = (label: string, expected: string) => {
      if (!this.isUncertain(label, shown) && !(this.delayedLabels.has(label) && shown.has(label)))
        wrong.push(`${label}: shows ${shown.get(label) ?? 'nothing'}, should be ${expected}`);
    };
    for (const [label, entries] of this.possibleValues) {
      if (isDoseLabel(label) ? this.isPlanDeleted(subjectOf(label)) : this.isDeleted(subjectOf(label), shown))
        continue;
      const values = entries.map(({ value }) => value);
      if (!values.includes(shown.get(label) ?? '')) addMismatch(label, values.join(' or '));
    }
    for (const [subject, counts] of this.pillCounts) {
      if (this.isDeleted(subject)) continue;
      const label = `${subject} left`;
      /** True if the number on the screen can follow from this pill count. */
      const isPossible = (pillCount: PillCount) =>
        Math.abs(pillsLeft(pillCount, subject, shown) - Number(shown.get(label))) <= pillCount.uncertainDoses;
      if (!counts.some(isPossible))
        addMismatch(label, counts.map((pillCount) => pillsLeft(pillCount, subject, shown)).join(' or '));
    }
    for (const [label, orders] of this.orders) {
      if (this.isDeleted(subjectOf(label))) continue;
      /** Leaves deleted items out of a list of names, which is a text. */
      const withoutDeleted = (names: string) =>
        names
          .split(', ')
          .filter((name) => !this.isDeleted(name))
          .join(', ');
      // If two phones have changed the order, any order is right.
      if (
        orders.length === 1 &&
        this.uncertain.size + this.movedItems.size === 0 &&
        shown.get(label) !== withoutDeleted(orders[0].value)
      )
        addMismatch(label, withoutDeleted(orders[0].value));
    }
    for (const label of shown.keys()) {
      const subject = subjectOf(label);
      const isDeletedWithPlan = this.isPlanDeleted(subject);
      if (isLogLabel(label)) {
        // Doses stay in the log after their item was deleted.
        if (isDeletedWithPlan && this.itemsEverMoved.has(subject)) continue;
        if (isDeletedWithPlan) addMismatch(label, 'gone with its plan');
        else if (isDoseLabel(label) && !this.possibleValues.has(label)) addMismatch(label, 'nothing');
        else if (this.rescheduled.has(subject)) continue;
        else if (
          isDrink(subject) &&
          !this.deleted.has(subject) &&
          shown.get(label) !== countTicks(subject, shown)
        )
          addMismatch(label, countTicks(subject, shown));
      } else if (this.isDeleted(subject)) addMismatch(label, 'gone');
      else if (label.includes(' at ') && !this.possibleValues.has(label) && shown.get(label) !== 'open')
        addMismatch(label, 'open');
    }
    return wrong;
  }

  /** Takes the shown values as the expected ones, once all phones agree. */
  acceptShownValues(shown: ShownValues): void {
    for (const [subject, certainty] of this.deleted) {
      if (certainty === 'surely') continue;
      if (this.isDeleted(subject, shown)) this.deleted.set(subject, 'surely');
      else this.deleted.delete(subject);
    }
    for (const map of [
      this.possibleValues,
      this.pillCounts,
      this.orders,
      this.uncertain,
      this.delayedLabels,
      this.movedItems,
    ])
      map.clear();
    for (const [label, value] of shown) {
      const subject = subjectOf(label);
      // Only the doses of this item are left.
      if (label.endsWith(' doses in the log') && !shown.has(`${subject} plan`))
        this.deleted.set(subject, 'surely');
      if (label.endsWith(' doses in the log')) continue;
      if (label.endsWith(' plan')) this.planOf.set(subject, value);
      if (label.endsWith(' left'))
        this.pillCounts.set(subject, [
          { phone: '', value, dosesBefore: countDoses(subject, shown), uncertainDoses: 0 },
        ]);
      else
        (label.includes(' order of ') ? this.orders : this.possibleValues).set(label, [{ phone: '', value }]);
    }
    this.doses = [];
  }
}
