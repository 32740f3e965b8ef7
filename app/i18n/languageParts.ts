import type { Questionnaires } from './assessments';
import english from './en';
import type { Texts } from './en/texts';
import type { ExerciseTexts } from './exercises';
import type { HelpTexts } from './help';
import { languageOf } from './languages';
import type { LegalTexts } from './legal';
import type { ListTexts } from './lists/listTexts';
import { renameInLists } from './lists/renameInLists';
import type { QuoteTexts } from './quotes';
import type { SearchWords } from './searchWords';

type Load<Part> = () => Promise<{ default: Part }>;

/** What most people don't need at once: each is a file of its own, fetched when it is first read. */
export interface LazyParts {
  quotes: Load<QuoteTexts>;
  help: Load<() => HelpTexts>;
  legal: Load<() => LegalTexts>;
  exercises: Load<ExerciseTexts>;
  /** Made by scripts/emoji.mjs. */
  emoji: Load<{ name: string; emoji: string[][] }[]>;
  assessments: Load<Questionnaires>;
}

/** All that a language has in its folder. English stands in for texts that nobody has translated yet. */
export interface CompleteLanguage extends LazyParts {
  texts: Partial<Texts>;
  lists: ListTexts;
  searchWords?: SearchWords;
}

/** While somebody begins with it, English stands in for whole parts, too. */
export type LanguageParts = Partial<CompleteLanguage>;

/** Some of a part's texts. A list, or a whole questionnaire, stands for itself. */
type PartialPart<Part> = Part extends () => Promise<unknown>
  ? Part
  : Part extends () => infer Texts
    ? () => PartialPart<Texts>
    : Part extends string | readonly unknown[]
      ? Part
      : { [Key in keyof Part]?: PartialPart<Part[Key]> };

/** What a language says otherwise than the one that it stands on. */
export type LanguageOverrides = {
  [Name in keyof LazyParts]?: LazyParts[Name] extends Load<infer Part> ? Load<PartialPart<Part>> : never;
} & {
  texts?: Partial<Texts>;
  /** Names in the lists: "Week-end = Fin de semaine". */
  lists?: string;
};

const isPlainObject = (value: unknown): value is Record<string, unknown> =>
  Object.prototype.toString.call(value) === '[object Object]';

/** The texts of a part, with others in place of some. */
export function overrideTexts(texts: any, overrides: any): any {
  if (typeof overrides === 'function') return () => overrideTexts(texts(), overrides());
  if (!isPlainObject(overrides)) return overrides;
  const changed = Object.entries(overrides).map(([key, value]) => [key, overrideTexts(texts[key], value)]);
  return { ...texts, ...Object.fromEntries(changed) };
}

function applyOverrides(
  { lists, ...parts }: LanguageParts,
  { lists: renamed, texts, ...lazyOverrides }: LanguageOverrides,
): LanguageParts {
  const overriddenParts = Object.entries(lazyOverrides).map(([name, load]) => {
    const loadAll =
      (parts as Partial<LazyParts>)[name as keyof LazyParts] ?? english[name as keyof LazyParts];
    const loadBoth = async () => {
      const [whole, some] = await Promise.all([loadAll(), load()]);
      return { default: overrideTexts(whole.default, some.default) };
    };
    return [name, loadBoth];
  });
  return {
    ...parts,
    ...Object.fromEntries(overriddenParts),
    texts: { ...parts.texts, ...texts },
    lists: lists && renamed ? renameInLists(lists, renamed) : lists,
  };
}

/** What a language has, with all that it takes from the one it stands on. */
export async function loadLanguageParts(code: string): Promise<LanguageParts> {
  const { basedOn, load } = languageOf(code);
  if (!basedOn) return ((await load?.())?.default as LanguageParts | undefined) ?? {};
  const [baseParts, overrides] = await Promise.all([loadLanguageParts(basedOn), load?.()]);
  return applyOverrides(baseParts, (overrides?.default as LanguageOverrides | undefined) ?? {});
}

/** A language's parts that come later, in English where it has none. */
export async function loadLazyParts(code: string): Promise<LazyParts> {
  return { ...english, ...(await loadLanguageParts(code)) };
}
