import { observable, runInAction } from 'mobx';
import type { LanguageCode } from './languages';
import { laterParts, type LaterParts } from './parts';
import translations from './translations';

/** Long texts, fetched in the person's language when they are first to be read: most people never need another one's. */
export class LaterTexts<Texts> {
  private readonly fetched = observable.map<LanguageCode, Texts>({}, { deep: false });

  constructor(private readonly fetchFrom: (parts: LaterParts) => Promise<{ default: Texts }>) {}

  /** Fetches them in the person's language, once. */
  load = async (): Promise<void> => {
    const code = translations.getLanguage();
    if (this.fetched.has(code)) return;
    const texts = await this.fetchFrom(await laterParts(code));
    runInAction(() => this.fetched.set(code, texts.default));
  };

  /** Nothing until they are fetched. */
  get current(): Texts | undefined {
    return this.fetched.get(translations.getLanguage());
  }
}
