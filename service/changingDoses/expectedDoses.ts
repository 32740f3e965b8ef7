import { dayNumberOf, type Person } from './person';

/**
 * A simple list of the doses that a person means to take, kept without the app's code. Each class that
 * implements it covers one kind of schedule and the actions that change it.
 */
export interface ExpectedDoses<Action> {
  readonly person: Person;
  /** The expected doses of a day, as `Person.dosesOn` writes them: "8:00 20", or "nothing". */
  describeExpectedDoses(day: number): string;
  /**
   * Performs an action in the app, and notes in the list what it should change. Returns a description of
   * it, or undefined if the action was impossible or ambiguous and was skipped.
   */
  performAndNote(action: Action, today: number): Promise<string | undefined>;
}

/** A day of January, as all days here: 60 is March 1. */
const lastComparedDay = 60;

/**
 * Performs random actions one after the other. Whenever nothing is left unsaved, compares the doses that
 * the app asks for with the expected ones, for each day. Throws with the list of actions if they differ.
 */
export async function playActions<Action>(
  expected: ExpectedDoses<Action>,
  actions: readonly Action[],
): Promise<void> {
  const { person } = expected;
  const history: string[] = [];
  /** Adds an action to the history, unless it was skipped. Then compares all days, if nothing is unsaved. */
  const logAndCompare = (description: string | undefined, today: number) => {
    if (!description) return;
    history.push(`Jan ${today}: ${description}${person.isOnPage ? '' : ', and saves'}`);
    if (person.isOnPage) return;
    for (let day = 5; day < lastComparedDay; day++)
      if (person.dosesOn(day) !== expected.describeExpectedDoses(day))
        throw new Error(
          [
            ...history,
            `On Jan ${day}: ${person.dosesOn(day)}, in place of ${expected.describeExpectedDoses(day)}`,
          ].join('\n'),
        );
  };
  for (const action of actions) {
    const today = dayNumberOf();
    logAndCompare(await expected.performAndNote(action, today), today);
  }
  const today = dayNumberOf();
  await person.skipTo(today + 1);
  logAndCompare('waits until the next day', today);
}
