import { displayName, nameKey, hasSameMeaning } from '@/domain/catalogues/displayName';
import { unitKey } from '@/domain/catalogues/unitConversion';
import { listedItems } from '@/domain/planItems/listedItems';
import type { Id } from '@/domain/records/records';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { findTypedVital } from '@/domain/catalogues/findTypedVital';
import { vitals, type Vital } from '@/domain/catalogues/vitals';
import {
  findListedMeasurement,
  measurementList,
  otherNamesOfBuiltIn,
  type MeasurementListItem,
} from '@/i18n/lists/measurements';
import translations from '@/i18n/translations';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { ownUnit } from '@/store/units';

/**
 * Finds a built-in measurement by a name in any language. Some of them are offered only if the plan has
 * them.
 */
export const findVitalByName = (planId: Id, name: string): Vital | undefined =>
  findTypedVital(name) ?? vitals.find((vital) => hasSameMeaning(vital.name, name) && isInPlan(planId, vital));

const isInPlan = (planId: Id, vital: Vital): boolean =>
  listedItems(records, 'measurement', planId).some((item) => item.name === vital.name);

/** True if the measurement is switched on, and the plan has it. */
export const isVitalInUse = (planId: Id, vital: Vital): boolean =>
  isVitalOn(vital) && isInPlan(planId, vital);

/** Blood pressure has two settings, which must both be on. */
export const isVitalOn = ({ shownBy, measure }: Vital): boolean =>
  Boolean(GlobalStore[shownBy]) && (measure !== 'pressure' || GlobalStore.showDiSystolic);

/** Switches a built-in measurement on or off. Adds it to the plan if needed. */
export async function switchVital(vital: Vital, isOn: boolean, planId?: Id | null): Promise<void> {
  if (isVitalOn(vital) !== isOn) await GlobalStore.updateEnableModule(vital.settingKey, isOn);
  if (isOn && planId) await planItems.addVitals(Number(planId), GlobalStore.mesurementUnit);
}

/** Splits "Vitamin D (ng/mL)" into name and unit. Returns undefined for names without a unit. */
export function splitNameAndUnit(name: string): { name: string; unit?: string } | undefined {
  const { plainName, unit } = findListedMeasurement(nameKey(name)) ?? {};
  return plainName ? { name: plainName, unit } : undefined;
}

/** This row has no `plainName`, but repeats "Body Temperature" for users who measure in Fahrenheit. */
const fahrenheitRow = 'body temperature (fahrenheit)';

/**
 * Some measurements have a row for each unit, "Vitamin D (ng/mL)", besides the plain one in the user's
 * unit. Removes the row that would repeat the plain one.
 */
function removeDuplicateRows(rows: readonly MeasurementListItem[]): MeasurementListItem[] {
  const plainUnits = new Map(
    rows.filter(({ plainName }) => !plainName).map(({ name, unit }) => [nameKey(name), unitKey(unit)]),
  );
  /** Returns the name of the plain row of the same measurement. Undefined for plain rows themselves. */
  const findNameOfPlainRow = ({ plainName, name }: MeasurementListItem) =>
    plainName?.toLowerCase() ?? (nameKey(name) === fahrenheitRow ? 'body temperature' : undefined);
  return rows.filter((row) => {
    const name = findNameOfPlainRow(row);
    return name === undefined || plainUnits.get(name) !== unitKey(row.unit);
  });
}

/**
 * Returns the measurements that can be added, by their names in the user's language. Built-in ones come
 * first.
 */
export function measurementCatalogue(planId: Id | undefined): TypeaheadItem[] {
  const isBuiltIn = (name: string) => planId !== undefined && findVitalByName(planId, name) !== undefined;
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
      // The list shows the first that matches, so those in the user's language come first.
      tradenames: [otherNamesOfBuiltIn(nameKey(name)), ...typed].filter(Boolean).join('_'),
    })),
    ...removeDuplicateRows(listed),
  ].map((item, place) => ({ ...item, id: place + 1 }));
}
