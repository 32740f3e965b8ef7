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

/** Parts of a language that are loaded when they are first read. */
export interface LazyParts {
  quotes: Load<QuoteTexts>;
  help: Load<() => HelpTexts>;
  legal: Load<() => LegalTexts>;
  exercises: Load<ExerciseTexts>;
  /** Created by scripts/emoji.mjs. */
  emoji: Load<{ name: string; emoji: string[][] }[]>;
  assessments: Load<Questionnaires>;
}

/** All parts of a language. Untranslated texts show in English. */
export interface CompleteLanguage extends LazyParts {
  texts: Partial<Texts>;
  lists: ListTexts;
  searchWords?: SearchWords;
}

/** A language whose translation has just begun: missing parts show in English. */
export type LanguageParts = Partial<CompleteLanguage>;

/** Some texts of a part. Lists and questionnaires are only replaced as a whole. */
type PartialPart<Part> = Part extends () => Promise<unknown>
  ? Part
  : Part extends () => infer Texts
    ? () => PartialPart<Texts>
    : Part extends string | readonly unknown[]
      ? Part
      : { [Key in keyof Part]?: PartialPart<Part[Key]> };

/** The texts of a language variant that differ from its base language. */
export type LanguageOverrides = {
  [Name in keyof LazyParts]?: LazyParts[Name] extends Load<infer Part> ? Load<PartialPart<Part>> : never;
} & {
  texts?: Partial<Texts>;
  /** New names for entries of the lists: "Week-end = Fin de semaine". */
  lists?: string;
};

const isPlainObject = (value: unknown): value is Record<string, unknown> =>
  Object.prototype.toString.call(value) === '[object Object]';

/**
 * Returns the texts of a part, some of them replaced. Lists are replaced as a whole. If a function
 * creates the texts, returns a function, too.
 */
export function overrideTexts(texts: any, overrides: any): any {
  if (typeof overrides === 'function') return () => overrideTexts(texts(), overrides());
  if (!isPlainObject(overrides)) return overrides;
  const changed = Object.entries(overrides).map(([key, value]) => [key, overrideTexts(texts[key], value)]);
  return { ...texts, ...Object.fromEntries(changed) };
}

/** Returns the parts of a variant: those of its base language, with the variant's own texts. */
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

/** Loads a language. A variant gets all else from its base language. */
export async function loadLanguageParts(code: string): Promise<LanguageParts> {
  const { basedOn, load } = languageOf(code);
  if (!basedOn) return ((await load?.())?.default as LanguageParts | undefined) ?? {};
  const [baseParts, overrides] = await Promise.all([loadLanguageParts(basedOn), load?.()]);
  return applyOverrides(baseParts, (overrides?.default as LanguageOverrides | undefined) ?? {});
}

/** Returns the functions that load a language's lazy parts. Missing parts are English. */
export async function loadLazyParts(code: string): Promise<LazyParts> {
  return { ...english, ...(await loadLanguageParts(code)) };
}
