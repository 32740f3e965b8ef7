import { observable, runInAction } from 'mobx';
import type { LanguageCode } from './languages';
import { loadLazyParts, type LazyParts } from './languageParts';
import translations from './translations';

/**
 * Long texts that are loaded in the chosen language when they are first read. Most users never need
 * another one.
 */
export class LazyTexts<Texts> {
  private readonly textsByLanguage = observable.map<LanguageCode, Texts>({}, { deep: false });

  constructor(private readonly loadPart: (parts: LazyParts) => Promise<{ default: Texts }>) {}

  /** Loads the texts in the current language, once. */
  load = async (): Promise<void> => {
    const code = translations.getLanguage();
    if (this.textsByLanguage.has(code)) return;
    const texts = await this.loadPart(await loadLazyParts(code));
    runInAction(() => this.textsByLanguage.set(code, texts.default));
  };

  /** The texts in the current language. Undefined until they are loaded. */
  get current(): Texts | undefined {
    return this.textsByLanguage.get(translations.getLanguage());
  }
}
