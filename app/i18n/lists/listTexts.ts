import type { LanguageCode } from '../languages';

/** The reference lists that are translated, each as one text with a line a row. */
export interface ListTexts {
  conditions: string;
  symptoms: string;
  measurements: string;
  therapies: string;
  activities: string;
  fluids: string;
  /** The English name in front, for those that have another one. */
  nutrients: string;
  /** Substances, in the same way. */
  medications: string;
  /** Symptoms, activities and therapies, in the same way. */
  names: string;
  /** Each with its code in front: "DE Deutschland". */
  countries: string;
}

const texts = new Map<string, ListTexts>();

/** Lists come with the texts of their language, so the app carries English and one more at most. */
export function addListTexts(code: LanguageCode, lists: ListTexts): void {
  texts.set(code, lists);
}

export const listText = (code: string, kind: keyof ListTexts): string | undefined => texts.get(code)?.[kind];
