import { readLabelLines, type LabelAnswer, type ScannedNutrient } from '@/domain/logs/foodLabel';
import translations from '@/i18n/translations';
import { requestHelpers } from '@/services/requestHelpers';
import { PhotoScan, type ScanProblem } from '@/components/pictures/PhotoScan';

/** Why a label could not be read. */
function refusalOf(message: string | undefined): ScanProblem {
  const { nutrient_summary: title, nutrient_photo_error: text } = translations;
  if (message?.includes('Daily quota exceeded')) return { title, text: message, isFinal: true };
  if (message) return { title, text };
  return { title: translations.no_nutrition_title, text: translations.no_nutrition_message };
}

/** A photo of a nutrition label. */
export class LabelScan extends PhotoScan<ScannedNutrient> {
  protected async read(photo: string): Promise<readonly ScannedNutrient[] | ScanProblem> {
    const image = photo.slice(photo.indexOf(',') + 1);
    const asked = await requestHelpers.ask('api/supplements/add_micros', { image });
    if (asked.outcome === 'offline') return this.offlineProblem;
    const { status, content = [], message }: LabelAnswer = asked.outcome === 'answered' ? asked.data : {};
    if (status !== true) return refusalOf(message);
    const nutrients = readLabelLines(content);
    if (nutrients.length > 0) return nutrients;
    return { title: translations.no_nutrients_title, text: translations.no_nutrients_message };
  }

  /** All of it, until the person says otherwise. */
  protected show(found: readonly ScannedNutrient[]) {
    super.show(found);
    this.chosen = found;
  }
}
