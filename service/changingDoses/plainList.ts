import { dayOfJanuary, type Person } from './person';

/** What somebody takes, as they would write it on paper, and what they do. */
export interface PlainList<Deed> {
  readonly person: Person;
  /** "8:00 20": what they expect on a day. */
  on(day: number): string;
  /** Says it in their words; nothing where nobody can do that then. */
  act(deed: Deed, today: number): Promise<string | undefined>;
}

/** Until then, what comes is compared with the list. */
const lastDay = 60;

/** Somebody does all of that, one after the other, and sleeps. Whenever it is saved, what comes has to be what stands on their list. */
export async function live<Deed>(list: PlainList<Deed>, deeds: readonly Deed[]): Promise<void> {
  const { person } = list;
  const story: string[] = [];
  const tell = (words: string | undefined, today: number) => {
    if (!words) return;
    story.push(`Jan ${today}: ${words}${person.isOnPage ? '' : ', and saves'}`);
    if (person.isOnPage) return;
    for (let day = 5; day < lastDay; day++)
      if (person.on(day) !== list.on(day))
        throw new Error(
          [...story, `On Jan ${day}: ${person.on(day)}, in place of ${list.on(day)}`].join('\n'),
        );
  };
  for (const deed of deeds) {
    const today = dayOfJanuary();
    tell(await list.act(deed, today), today);
  }
  const today = dayOfJanuary();
  await person.wakesOn(today + 1);
  tell('sleeps', today);
}
