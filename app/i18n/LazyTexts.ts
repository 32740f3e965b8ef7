import { observable, runInAction } from 'mobx';
import type { LanguageCode } from './languages';
import { loadLazyParts, type LazyParts } from './languageParts';
import translations from './translations';

/** Long texts, fetched in the person's language when they are first to be read: most people never need another one's. */
export class LazyTexts<Texts> {
  private readonly textsByLanguage = observable.map<LanguageCode, Texts>({}, { deep: false });

  constructor(private readonly loadPart: (parts: LazyParts) => Promise<{ default: Texts }>) {}

  /** Fetches them in the person's language, once. */
  load = async (): Promise<void> => {
    const code = translations.getLanguage();
    if (this.textsByLanguage.has(code)) return;
    const texts = await this.loadPart(await loadLazyParts(code));
    runInAction(() => this.textsByLanguage.set(code, texts.default));
  };

  /** Nothing until they are fetched. */
  get current(): Texts | undefined {
    return this.textsByLanguage.get(translations.getLanguage());
  }
}
