import { readLabelLines, type LabelAnswer, type ScannedNutrient } from '@/domain/logs/foodLabel';
import translations from '@/i18n/translations';
import { requestHelpers } from '@/services/requestHelpers';
import { PhotoScan, type ScanProblem } from '@/components/pictures/PhotoScan';

/** Returns the explanation of why the label couldn't be read. */
function problemOf(message: string | undefined): ScanProblem {
  const { nutrient_summary: title, nutrient_photo_error: text } = translations;
  if (message?.includes('Daily quota exceeded')) return { title, text: message, isFinal: true };
  if (message) return { title, text };
  return { title: translations.no_nutrition_title, text: translations.no_nutrition_message };
}

/** Reads the nutrients on a photo of a nutrition label. */
export class LabelScan extends PhotoScan<ScannedNutrient> {
  /** Sends the photo to the service, which reads it. Returns the nutrients, or why there are none. */
  protected async read(photo: string): Promise<readonly ScannedNutrient[] | ScanProblem> {
    const image = photo.slice(photo.indexOf(',') + 1);
    const answer = await requestHelpers.ask('api/supplements/add_micros', { image });
    if (answer.outcome === 'offline') return this.offlineProblem;
    const { status, content = [], message }: LabelAnswer = answer.outcome === 'answered' ? answer.data : {};
    if (status !== true) return problemOf(message);
    const nutrients = readLabelLines(content);
    if (nutrients.length > 0) return nutrients;
    return { title: translations.no_nutrients_title, text: translations.no_nutrients_message };
  }

  /** Selects all nutrients at first. */
  protected show(found: readonly ScannedNutrient[]) {
    super.show(found);
    this.chosen = found;
  }
}
