import { displayName } from '@/domain/displayName';
import { listedItems } from '@/domain/planItems/listedItems';
import { addMissingVitals } from '@/domain/planItems/missingVitals';
import type { Id } from '@/domain/records';
import { sameName } from '@/domain/same';
import type { TypeaheadItem } from '@/domain/typeahead';
import { vitalMeant, vitals, type Vital } from '@/domain/vitals';
import { MeasurementListProvider } from '@/i18n/lists/providers';
import { offlineWrite } from '@/services/offlineWrite';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** The built-in measurement that goes by this name. Some people's plans have two more. */
export function builtInNamed(planId: Id, name: string): Vital | undefined {
  const isHere = (vital: Vital) =>
    listedItems(records, 'measurement', planId).some((item) => item.name === vital.name);
  return vitalMeant(name) ?? vitals.find((one) => sameName(displayName(one.name), name) && isHere(one));
}

/** A blood pressure has a switch for each of its values. */
export const isVitalOn = ({ shownBy, measure }: Vital): boolean =>
  Boolean(GlobalStore[shownBy]) && (measure !== 'pressure' || GlobalStore.showDiSystolic);

/** Switches a built-in measurement on or off. A plan that lacks it gets it when it is switched on. */
export async function switchVital(vital: Vital, isOn: boolean, planId?: Id | null): Promise<void> {
  if (isVitalOn(vital) !== isOn) await GlobalStore.updateEnableModule(vital.settingKey, isOn);
  if (!isOn || !planId) return;
  const unit = GlobalStore.mesurementUnit;
  await offlineWrite({ patches: (changes) => addMissingVitals(changes, Number(planId), unit) });
}

/** All that has a name in the person's language, each once: the built-in ones go by their own. */
export function measurementCatalogue(planId: Id | undefined): TypeaheadItem[] {
  const isBuiltIn = (name: string) => planId !== undefined && builtInNamed(planId, name) !== undefined;
  const builtIn = vitals.filter(({ name }) => isBuiltIn(displayName(name)));
  return [
    ...builtIn.map(({ name, unit, icon_unicode }) => ({ name: displayName(name), unit, icon_unicode })),
    ...MeasurementListProvider.measurementData().filter(({ name }) => !isBuiltIn(name)),
  ].map((item, place) => ({ ...item, id: place + 1 }));
}
