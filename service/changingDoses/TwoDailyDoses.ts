import { OneDailyDose, type DailyDoseAction } from './OneDailyDose';
import type { Person } from './person';
import type { ExpectedDoses } from './expectedDoses';

/**
 * The expected doses of a medication that is taken in the morning and in the evening: a list for each. A
 * change of one dose leaves the other as it is.
 */
export class TwoDailyDoses implements ExpectedDoses<DailyDoseAction & { isOfEvening: boolean }> {
  private readonly morning: OneDailyDose;
  private readonly evening: OneDailyDose;

  constructor(readonly person: Person) {
    person.changesOneHourOnly = true;
    this.morning = new OneDailyDose(person, '08:00', 20);
    this.evening = new OneDailyDose(person, '20:00', 50);
  }

  describeExpectedDoses(day: number): string {
    const doses = [this.morning, this.evening].map((doses) => doses.describeExpectedDoses(day));
    return doses.filter((dose) => dose !== 'nothing').join(' + ') || 'nothing';
  }

  /** Performs an action on the morning or the evening dose, and notes what is expected of that dose. */
  async performAndNote(
    action: DailyDoseAction & { isOfEvening: boolean },
    today: number,
  ): Promise<string | undefined> {
    const description = await (action.isOfEvening ? this.evening : this.morning).performAndNote(
      action,
      today,
    );
    return description && `${action.isOfEvening ? 'evening' : 'morning'}: ${description}`;
  }
}
