import { observable, runInAction } from 'mobx';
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
  /** Units, in the same way. */
  units: string;
  /** Symptoms, measurements, drinks, activities, therapies, vaccines, lab reports and factors, in the same way. */
  names: string;
  /** What some of them were called before, in the same way: read where it was recorded, and never shown. */
  formerNames: string;
  /** Cities, in the same way. They stand by themselves: "Florence" may also be somebody. */
  cities: string;
  /** Each with its code in front: "DE Deutschland". */
  countries: string;
}

/** Observed: names that a language brings may mean what records have by now. */
const texts = observable.map<string, ListTexts>({}, { deep: false });

/** Lists come with the texts of their language, so the app carries English and one more at most. */
export function addListTexts(code: LanguageCode, lists: ListTexts): void {
  runInAction(() => texts.set(code, lists));
}

/** Those of one kind in all languages that are here. */
export const listTexts = (kind: keyof ListTexts): string[] => [...texts.values()].map((lists) => lists[kind]);

export const listText = (code: string, kind: keyof ListTexts): string | undefined => texts.get(code)?.[kind];
