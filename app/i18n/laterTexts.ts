import { observable, runInAction } from 'mobx';
import translations from './translations';

type Code = 'en' | 'gr';

/**
 * Long texts, a file for each language: most people never need another one's. Each is fetched when the texts are first
 * to be read. English stands in for a language that has none.
 */
export class LaterTexts<Texts> {
  private readonly fetched = observable.map<Code, Texts>({}, { deep: false });

  constructor(readonly files: Record<Code, () => Promise<{ default: Texts }>>) {}

  private get code(): Code {
    const code = translations.getLanguage();
    return code in this.files ? (code as Code) : 'en';
  }

  /** Fetches them in the person's language, once. */
  load = async (): Promise<void> => {
    const { code } = this;
    if (this.fetched.has(code)) return;
    const texts = await this.files[code]();
    runInAction(() => this.fetched.set(code, texts.default));
  };

  /** Nothing until they are fetched. */
  get current(): Texts | undefined {
    return this.fetched.get(this.code);
  }
}
