import type { Person } from './person';
import type { ExpectedDoses } from './expectedDoses';

export const weekdayActions = [
  'adds a dose on some weekdays',
  'adds a dose for some days',
  'changes the dose',
  'changes the dose later',
  'moves the dose to other weekdays',
  'deletes the dose',
  'waits',
] as const;

interface WeekdayAction {
  kind: (typeof weekdayActions)[number];
  /** In how many days the new dose starts, or the changed dose is due. */
  daysAhead: number;
  /** 0 is Sunday. */
  weekdays: readonly number[];
  isInList: boolean;
}

/** "7.5 mg on Tuesdays and Thursdays from January 13". Without weekdays, it is for every day. */
interface DoseRule {
  amount: number;
  from: number;
  until: number;
  weekdays?: readonly number[];
  /** True for a temporary dose, such as 10 mg on January 13 and 14. It wins over weekdays. */
  isForDates?: true;
  /** The rule that ends when this one starts. It is resumed if this one is deleted before that. */
  previous?: DoseRule;
}

/** The list of expected doses ends on this day. */
const lastListedDay = 90;
const clock = '20:00';

/** True if the rule includes this day, even if another rule wins. */
const isRuleFor = ({ from, until, weekdays }: DoseRule, day: number) =>
  from <= day && day <= until && (!weekdays || weekdays.includes((day + 3) % 7));

/**
 * The expected doses of a medication with other amounts on some weekdays: "5 mg daily, 7.5 mg on
 * Tuesdays and Thursdays". The last rule for a day wins, and temporary doses win over all others. A
 * changed rule ends, and its replacement is inserted right after it.
 */
export class WeekdayDoses implements ExpectedDoses<WeekdayAction> {
  private amount = 100;

  constructor(
    readonly person: Person,
    private readonly rules: DoseRule[],
  ) {}

  /**
   * Finds the rule that decides the dose of a day. Of all rules for that day, it is the last temporary
   * one, or else the last one.
   */
  private findRule(day: number): DoseRule | undefined {
    const matching = this.rules.filter((rule) => isRuleFor(rule, day));
    return matching.findLast(({ isForDates }) => isForDates) ?? matching.at(-1);
  }

  describeExpectedDoses(day: number): string {
    const rule = this.findRule(day);
    return rule ? `${clock} ${rule.amount}` : 'nothing';
  }

  /**
   * Ends a rule on the day before `from`, and inserts its `replacement`, if any, after it. Rules that
   * would resume the ended one when they are deleted will resume the replacement.
   */
  private endRule(rule: DoseRule, from: number, replacement?: DoseRule) {
    for (const otherRule of this.rules) if (otherRule.previous === rule) otherRule.previous = replacement;
    if (replacement) this.rules.splice(this.rules.indexOf(rule) + 1, 0, replacement);
    rule.until = from - 1;
  }

  /** Performs an action, and notes the expected doses. Returns undefined if it was skipped. */
  async performAndNote(action: WeekdayAction, today: number): Promise<string | undefined> {
    const { kind, daysAhead, isInList } = action;
    const { onPage } = this.person;
    const day = today + daysAhead;
    if (kind === 'waits') {
      await this.person.skipTo(day);
      return `waits until Jan ${day}`;
    }
    if (isInList) await onPage.save();
    const description = kind.startsWith('adds')
      ? this.addDose(action, day)
      : await this.changeDose(action, day, today);
    // Save each change. Otherwise, a further change on the page would correct it instead of following it.
    if (description && kind !== 'deletes the dose') await onPage.save();
    return description;
  }

  /** Adds a dose on some weekdays or for some days. Returns undefined if it was skipped. */
  private addDose({ kind, weekdays }: WeekdayAction, from: number): string | undefined {
    const { person, rules } = this;
    const amount = (this.amount += 1);
    if (kind === 'adds a dose for some days') {
      const until = from + weekdays.length;
      person.onPage.add({ amount, clock, from, until });
      rules.push({ amount, from, until, isForDates: true });
      return `adds ${amount} from Jan ${from} to ${until}`;
    }
    const sameDaysRule = rules.find(
      (rule) => rule.until === lastListedDay && rule.weekdays?.join() === weekdays.join(),
    );
    if (sameDaysRule && sameDaysRule.from >= from) return undefined;
    person.onPage.add({ amount, clock, weekdays, from, until: null });
    if (sameDaysRule) this.endRule(sameDaysRule, from);
    rules.push({ amount, weekdays, from, until: lastListedDay, previous: sameDaysRule });
    return `adds ${amount} on ${weekdays.join()} from Jan ${from}`;
  }

  /**
   * Changes the dose that is taken on `day`, moves it to other weekdays, or deletes it. Returns
   * undefined if that was skipped.
   */
  private async changeDose({ kind, weekdays, isInList }: WeekdayAction, day: number, today: number) {
    const { person, rules } = this;
    const place = isInList ? person.inList : person.onPage;
    const rule = this.findRule(day);
    if (!rule) return undefined;
    const [selector, from] = [{ day, clock }, Math.max(rule.from, today)];
    const newRule = { ...rule, from, previous: rule.from === from ? rule.previous : undefined };
    const description = `${rule.amount} (${rule.weekdays?.join() ?? 'daily'})`;
    if (kind === 'changes the dose') {
      const amount = (this.amount += 1);
      await place.change(selector, { amount });
      this.endRule(rule, from, { ...newRule, amount });
      return `changes ${description} to ${amount}`;
    }
    if (kind === 'changes the dose later') {
      if (rule.from > today || day === today || rule.isForDates) return undefined;
      const amount = (this.amount += 1);
      await place.change(selector, { amount, from: day });
      this.endRule(rule, day, { ...rule, from: day, amount, previous: rule });
      return `changes ${description} to ${amount} from Jan ${day}`;
    }
    if (!rule.weekdays) return undefined;
    if (kind === 'moves the dose to other weekdays') {
      // Skip this: it is ambiguous which of two rules with the same weekday should win.
      const sharesNewWeekday = (otherRule: DoseRule) =>
        otherRule !== rule && otherRule.weekdays?.some((weekday) => weekdays.includes(weekday));
      if (rules.some(sharesNewWeekday)) return undefined;
      await place.change(selector, { weekdays });
      this.endRule(rule, from, { ...newRule, weekdays });
      return `moves ${description} to ${weekdays.join()}`;
    }
    await place.remove(selector);
    // If the deleted rule had not begun before yesterday, the rule before it goes on.
    if (rule.previous && rule.from >= today - 1) rule.previous.until = rule.until;
    this.endRule(rule, from);
    return `deletes ${description}`;
  }
}
