import { displayName, nameKey, hasSameMeaning } from '@/domain/catalogues/displayName';
import { unitKey } from '@/domain/catalogues/unitConversion';
import { listedItems } from '@/domain/planItems/listedItems';
import type { Id } from '@/domain/records/records';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { findTypedVital } from '@/domain/catalogues/findTypedVital';
import { vitals, type Vital } from '@/domain/catalogues/vitals';
import { findMeasurement, measurementList, type MeasurementListItem } from '@/i18n/lists/measurements';
import translations from '@/i18n/translations';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { ownUnit } from '@/store/units';

/** The built-in measurement that goes by this name. Some people's plans have two more. */
export const builtInNamed = (planId: Id, name: string): Vital | undefined =>
  findTypedVital(name) ?? vitals.find((one) => hasSameMeaning(one.name, name) && isInPlan(planId, one));

const isInPlan = (planId: Id, vital: Vital): boolean =>
  listedItems(records, 'measurement', planId).some((item) => item.name === vital.name);

/** Nothing is left to do when it is chosen. */
export const isInUse = (planId: Id, vital: Vital): boolean => isVitalOn(vital) && isInPlan(planId, vital);

/** A blood pressure has a switch for each of its values. */
export const isVitalOn = ({ shownBy, measure }: Vital): boolean =>
  Boolean(GlobalStore[shownBy]) && (measure !== 'pressure' || GlobalStore.showDiSystolic);

/** Switches a built-in measurement on or off. A plan that lacks it gets it when it is switched on. */
export async function switchVital(vital: Vital, isOn: boolean, planId?: Id | null): Promise<void> {
  if (isVitalOn(vital) !== isOn) await GlobalStore.updateEnableModule(vital.settingKey, isOn);
  if (isOn && planId) await planItems.addVitals(Number(planId), GlobalStore.mesurementUnit);
}

/** A value is one measurement, whatever the unit: who chooses "Vitamin D (ng/mL)" means "Vitamin D", in that. */
export function chosenInUnit(name: string): { name: string; unit?: string } | undefined {
  const { plainName, unit } = findMeasurement(nameKey(name)) ?? {};
  return plainName ? { name: plainName, unit } : undefined;
}

/** It has a row of its own, and an American's "Body Temperature" is in degrees Fahrenheit. */
const inFahrenheit = 'body temperature (fahrenheit)';

/** Of what has a row for each unit, the plain one has the person's: the same in another row would be offered twice. */
function withoutTwins(rows: readonly MeasurementListItem[]): MeasurementListItem[] {
  const plain = new Map(
    rows.filter(({ plainName }) => !plainName).map(({ name, unit }) => [nameKey(name), unitKey(unit)]),
  );
  const findPlainName = ({ plainName, name }: MeasurementListItem) =>
    plainName?.toLowerCase() ?? (nameKey(name) === inFahrenheit ? 'body temperature' : undefined);
  return rows.filter((row) => {
    const name = findPlainName(row);
    return name === undefined || plain.get(name) !== unitKey(row.unit);
  });
}

/** All that has a name in the person's language, each once: the built-in ones go by their own. */
export function measurementCatalogue(planId: Id | undefined): TypeaheadItem[] {
  const isBuiltIn = (name: string) => planId !== undefined && builtInNamed(planId, name) !== undefined;
  const builtIn = vitals.filter(({ name }) => isBuiltIn(displayName(name)));
  const unitOf = ownUnit();
  const listed = measurementList(translations.getLanguage())
    .filter(({ name }) => !isBuiltIn(name))
    .map((item) => ({ ...item, unit: unitOf(item) }));
  return [
    ...builtIn.map(({ name, unit, icon_unicode, typed }) => ({
      name: displayName(name),
      unit,
      icon_unicode,
      tradenames: typed.join('_'),
    })),
    ...withoutTwins(listed),
  ].map((item, place) => ({ ...item, id: place + 1 }));
}
