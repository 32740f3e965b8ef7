import { OneADay, type Deed } from './OneADay';
import type { Person } from './person';
import type { PlainList } from './plainList';

/** One dose in the morning and another one in the evening: two lists. What is said of one of them leaves the other as it is. */
export class TwoADay implements PlainList<Deed & { isOfEvening: boolean }> {
  private readonly morning: OneADay;
  private readonly evening: OneADay;

  constructor(readonly person: Person) {
    person.meansOneHour = true;
    this.morning = new OneADay(person, '08:00', 20);
    this.evening = new OneADay(person, '20:00', 50);
  }

  on(day: number): string {
    const doses = [this.morning, this.evening].map((list) => list.on(day));
    return doses.filter((dose) => dose !== 'nothing').join(' + ') || 'nothing';
  }

  async act(deed: Deed & { isOfEvening: boolean }, today: number): Promise<string | undefined> {
    const words = await (deed.isOfEvening ? this.evening : this.morning).act(deed, today);
    return words && `${deed.isOfEvening ? 'evening' : 'morning'}: ${words}`;
  }
}
