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
  /** A severity that can be taken over. */
  isWorthShowing: ({ scale }) => Number(scale) > 0,
};

/** What bothers the person, and how much: from 0 to 10, or not at all. */
export class SymptomStep extends ItemsStep<'symptom'> {
  constructor(params?: TrackerParams) {
    super('symptom', symptomRules, params);
  }

  isNotFelt({ place }: ItemLine): boolean {
    return place >= 0 && this.entries[place].scale === notFelt;
  }

  /** Whoever rates in the evening what they ticked in the morning says how it is by then. */
  rate(line: ItemLine, scale: number) {
    if (line.place >= 0) this.refreshTime(line);
    this.tick(line, { scale: toStoredStrength(scale) });
  }

  /** As strong as the last time. */
  takeLast(line: ItemLine) {
    AnalyticsService.trackSingleEvent('a_last_symptom');
    this.rate(line, Number(this.findLastLogged(line)!.scale));
  }

  /** There is nothing more to say about it: the card stays folded. */
  toggleNotFelt(line: ItemLine) {
    if (this.isNotFelt(line)) this.remove(line.place);
    else this.tick(line, { scale: notFelt }, false);
  }
}

/** All symptoms that have a name in the person's language, the common ones with their emoji. */
export function symptomCatalogue(): TypeaheadItem[] {
  const common = WizardSymptomListProvider.symptomsData().flatMap(({ data }) => data);
  const icons = new Map(common.map(({ id, icon_unicode }) => [id, icon_unicode]));
  return SymptomListProvider.symptomsData().map((symptom) => ({
    ...symptom,
    icon_unicode: icons.get(symptom.id),
  }));
}
