import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { detectText } from '@/services/textDetection';
import { PhotoScan, type ScanProblem } from '@/components/pictures/PhotoScan';

const mostNames = 20;
const hasWord = /\p{L}{3}/u;

/** The words on a photo of a food's package: one of them may be its name. */
export class FoodNameScan extends PhotoScan<string> {
  protected async read(photo: string): Promise<readonly string[] | ScanProblem> {
    const { no_supplement_medicine_title: title, no_supplement_medicine_message: text } = translations;
    try {
      const [whole = '', ...words] = await detectText(photo);
      const names = [...whole.split('\n'), ...words].map((name) => name.trim());
      const found = [...new Set(names)].filter((name) => hasWord.test(name) && name.length <= 40);
      return found.length > 0 ? found.slice(0, mostNames) : { title, text };
    } catch (error) {
      reportError(error);
      return { title, text };
    }
  }
}
