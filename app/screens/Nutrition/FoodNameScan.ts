import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { detectText } from '@/services/textDetection';
import { PhotoScan, type ScanProblem } from '@/components/pictures/PhotoScan';

const maxNames = 20;
const wordPattern = /\p{L}{3}/u;

/** Reads the words on a photo of a food's package, to find its name. */
export class FoodNameScan extends PhotoScan<string> {
  /** Returns the lines and words on the photo that may be a name, at most 20, or why there are none. */
  protected async read(photo: string): Promise<readonly string[] | ScanProblem> {
    const { no_supplement_medicine_title: title, no_supplement_medicine_message: text } = translations;
    try {
      const [allText = '', ...words] = await detectText(photo);
      const names = [...allText.split('\n'), ...words].map((name) => name.trim());
      const found = [...new Set(names)].filter((name) => wordPattern.test(name) && name.length <= 40);
      return found.length > 0 ? found.slice(0, maxNames) : { title, text };
    } catch (error) {
      reportError(error);
      return { title, text };
    }
  }
}
