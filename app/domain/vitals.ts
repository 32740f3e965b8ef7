import { vitalNames, type VitalField } from './logKinds/vitals';
import { addItems } from './planItems/itemChanges';
import { itemsOf, ownerOf } from './planItems/itemViews';
import type { Tap } from './planItems/waitingSaves';
import type { Id } from './records';
import type { SettingFields, SettingKey } from './settings';

/** A measurement that every plan has. It can be switched off, not removed. */
export interface Vital {
  /** The log's field; `name` is what plans and reminders call it. */
  field: VitalField;
  name: string;
  unit: string;
  icon_unicode: string;
  /** Whether the person uses it, and the key that changes it. */
  shownBy: keyof SettingFields;
  settingKey: SettingKey;
  /** Only people of the first years have it in their plans. */
  isEarly?: true;
}

const vital = (
  field: VitalField,
  unit: string,
  icon_unicode: string,
  shownBy: keyof SettingFields,
  settingKey: SettingKey,
): Vital => ({ field, name: vitalNames[field], unit, icon_unicode, shownBy, settingKey });

/** In the order in which a plan gets them. */
export const vitals: readonly Vital[] = [
  vital('weight', 'kg', '2696', 'showWeight', 'weight'),
  { ...vital('clarity', 'scale', '1F9E0', 'showMemory', 'memory'), isEarly: true },
  vital('energy', 'scale', '26A1', 'showEnergy', 'energy'),
  vital('pain', 'scale', '1F623', 'showPain', 'pain'),
  vital('calories_burned', 'kcal', '1F525', 'showCalBurned', 'calburned'),
  vital('calories_consumed', 'kcal', '1F34E', 'showCalConsumed', 'calconsumed'),
  { ...vital('focus', 'scale', '1F440', 'showAttention', 'attention'), isEarly: true },
  vital('bp_top', 'mmhg', '1F493', 'showSystolic', 'systolic'),
];

export const vitalNamed = (name: unknown): Vital | undefined => vitals.find((one) => one.name === name);

/** The first number of people who never had the early ones. */
const firstWithoutEarly = 170_000;

/** Those that the plan lacks. An archived one counts as missing. */
function missingIn(tap: Tap, planId: Id): Vital[] {
  const known = itemsOf(tap, 'measurement', planId).filter(({ is_active }) => Number(is_active ?? 1) !== 0);
  const isEarlyPerson = Number(ownerOf(tap, planId) ?? firstWithoutEarly) < firstWithoutEarly;
  return vitals.filter(
    ({ name, isEarly }) => !known.some((item) => item.name === name) && (isEarlyPerson || !isEarly),
  );
}

/** Gives a plan the built-in measurements that it lacks. The weight comes in the person's own unit. */
export function addMissingVitals(tap: Tap, planId: Id, weightUnit: string): void {
  const missing = missingIn(tap, planId);
  const items = missing.map(({ name, unit, icon_unicode, field }) => ({
    name,
    stack_id: planId,
    unit: field === 'weight' ? weightUnit : unit,
    icon_unicode,
    icon_type: 1,
    notes: '',
  }));
  addItems(tap, 'measurement', items, new Date());
}
