import type { ItemRules } from '@/components/checkIn/itemRules';
import { ItemsStep } from '@/components/checkIn/ItemsStep';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { TrackerParams } from '@/domain/catalogues/route';
import { notFelt, toStoredStrength } from '@/domain/logKinds/symptom';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { AnalyticsService } from '@/services/analytics';
import { SymptomListProvider, WizardSymptomListProvider } from '@/i18n/lists/providers';

const symptomRules: ItemRules<'symptom'> = {
  catalogue: symptomCatalogue,
  /** Only rated symptoms are offered as the last value. */
  isShownAsLastTime: ({ scale }) => Number(scale) > 0,
};

/** The check-in step for symptoms. Each is ticked, rated from 0 to 10, or marked as not felt. */
export class SymptomStep extends ItemsStep<'symptom'> {
  constructor(params?: TrackerParams) {
    super('symptom', symptomRules, params);
  }

  isNotFelt({ place }: ItemLine): boolean {
    return place >= 0 && this.entries[place].scale === notFelt;
  }

  /**
   * Rates a symptom. Sets its time to now unless the user has chosen one, as it may have been ticked
   * hours ago.
   */
  rate(line: ItemLine, scale: number) {
    if (line.place >= 0) this.refreshTime(line);
    this.tick(line, { scale: toStoredStrength(scale) });
  }

  /** Rates a symptom as it was rated the last time. */
  repeatLastSeverity(line: ItemLine) {
    AnalyticsService.trackSingleEvent('a_last_symptom');
    this.rate(line, Number(this.findLastLogged(line)!.scale));
  }

  /**
   * Marks a symptom as not felt, or removes the mark. Keeps the card closed, as there is nothing else to
   * enter.
   */
  toggleNotFelt(line: ItemLine) {
    if (this.isNotFelt(line)) this.remove(line.place);
    else this.tick(line, { scale: notFelt }, false);
  }
}

/** Returns all symptoms that can be added, with an emoji for the common ones. */
export function symptomCatalogue(): TypeaheadItem[] {
  const common = WizardSymptomListProvider.symptomsData().flatMap(({ data }) => data);
  const icons = new Map(common.map(({ id, icon_unicode }) => [id, icon_unicode]));
  return SymptomListProvider.symptomsData().map((symptom) => ({
    ...symptom,
    icon_unicode: icons.get(symptom.id),
  }));
}
