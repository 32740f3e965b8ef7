import type { Questionnaires } from './assessments';
import english from './en';
import type { Texts } from './en/texts';
import type { ExerciseTexts } from './exercises';
import type { HelpTexts } from './help';
import { languageOf } from './languages';
import type { LegalTexts } from './legal';
import type { ListTexts } from './lists/listTexts';
import type { QuoteTexts } from './quotes';

type Load<Part> = () => Promise<{ default: Part }>;

/** What most people don't need at once: each is a file of its own, fetched when it is first read. */
export interface LaterParts {
  quotes: Load<QuoteTexts>;
  help: Load<() => HelpTexts>;
  legal: Load<() => LegalTexts>;
  exercises: Load<ExerciseTexts>;
  /** Made by scripts/emoji.mjs. */
  emoji: Load<{ name: string; emoji: string[][] }[]>;
  assessments: Load<Questionnaires>;
}

/** All that a language has in its folder. */
export interface WholeLanguage extends LaterParts {
  texts: Texts;
  lists: ListTexts;
}

/** While somebody translates it, English stands in for what is missing. */
export type OwnParts = Partial<WholeLanguage>;

/** A language's parts that come later, in English where it has none. */
export async function laterParts(code: string): Promise<LaterParts> {
  return { ...english, ...(await languageOf(code).load?.())?.default };
}
