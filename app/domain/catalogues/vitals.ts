import { displayName } from './displayName';
import type { SettingFields, SettingKey } from '../records/settings';

/** How a value is given: from 0 to 10, as a number, or as the two of a blood pressure. */
export type Measure = 'scale' | 'number' | 'pressure';

interface VitalRow {
  /** What plans, reminders and logged values call it. */
  name: string;
  measure: Measure;
  unit: string;
  icon_unicode: string;
  /** Whether the person uses it, and the key that changes it. */
  shownBy: keyof SettingFields;
  settingKey: SettingKey;
  /** What people type who mean it, besides the name that they read. Without any, their words are their own. */
  typed: readonly string[];
  /** Only people of the first years have it in their plans. */
  isEarly?: true;
}

/** By the field of a log, in the order in which a plan gets them. */
// prettier-ignore
const rows = {
  weight: {
    name: 'backend_weight', measure: 'number', unit: 'kg', icon_unicode: '2696',
    shownBy: 'showWeight', settingKey: 'weight', typed: ['weight', 'kg'],
  },
  clarity: {
    name: 'backend_memory', measure: 'scale', unit: 'scale', icon_unicode: '1F9E0',
    shownBy: 'showMemory', settingKey: 'memory', typed: [], isEarly: true,
  },
  energy: {
    name: 'backend_energy', measure: 'scale', unit: 'scale', icon_unicode: '26A1',
    shownBy: 'showEnergy', settingKey: 'energy', typed: ['energy', 'power'],
  },
  pain: {
    name: 'backend_pain', measure: 'scale', unit: 'scale', icon_unicode: '1F623',
    shownBy: 'showPain', settingKey: 'pain', typed: ['pain'],
  },
  calories_burned: {
    name: 'backend_calories_burned', measure: 'number', unit: 'kcal', icon_unicode: '1F525',
    shownBy: 'showCalBurned', settingKey: 'calburned', typed: ['calories burned', 'caloriesburned'],
  },
  calories_consumed: {
    name: 'backend_calories_consumed', measure: 'number', unit: 'kcal', icon_unicode: '1F34E',
    shownBy: 'showCalConsumed', settingKey: 'calconsumed',
    typed: ['calories', 'calories consumed', 'caloriesconsumed'],
  },
  focus: {
    name: 'backend_attention', measure: 'scale', unit: 'scale', icon_unicode: '1F440',
    shownBy: 'showAttention', settingKey: 'attention', typed: [], isEarly: true,
  },
  bp_top: {
    name: 'backend_bp', measure: 'pressure', unit: 'mmhg', icon_unicode: '1F493',
    shownBy: 'showSystolic', settingKey: 'systolic', typed: ['blood pressure', 'bloodpressure', 'bp'],
  },
} satisfies Record<string, VitalRow>;

/** The field of a log that holds the value. A blood pressure has its lower value in `bp_bottom`. */
export type VitalField = keyof typeof rows;

/** A measurement that every plan has. It can be switched off, not removed. */
export interface Vital extends VitalRow {
  field: VitalField;
}

export const vitals: readonly Vital[] = (Object.keys(rows) as VitalField[]).map((field) => ({
  field,
  ...rows[field],
}));

export const vitalOf = (field: VitalField): Vital => vitals.find((one) => one.field === field)!;
export const vitalNamed = (name: unknown): Vital | undefined => vitals.find((one) => one.name === name);
export const isVital = ({ name }: { name: string }): boolean => vitalNamed(name) !== undefined;

/** The one that a person means by what they typed or chose: "bp", or its name in their language. */
export function vitalMeant(text: string): Vital | undefined {
  const said = text.trim().toLowerCase();
  return vitals.find(
    ({ name, typed }) => typed.length > 0 && [...typed, displayName(name).toLowerCase()].includes(said),
  );
}
