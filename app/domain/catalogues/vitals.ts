import type { ChartColor, TrackerColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import type { VitalField } from '../records/records';
import type { SettingFields, SettingKey } from '../records/settings';

interface CommonRow {
  /** What plans, reminders and logged values call it. */
  name: string;
  /** What people read. */
  title: TextKey;
  unit: string;
  icon_unicode: string;
  /** Whether the person uses it, and the key that changes it. */
  shownBy: keyof SettingFields;
  settingKey: SettingKey;
  /** What people type who mean it, besides the name that they read. Without any, their words are their own. */
  typed: readonly string[];
  /** Its section of the log history. */
  section: string;
  /** Only people of the first years have it in their plans. */
  isEarly?: true;
}

/** What a number of a scale means. */
export interface ScaleMark {
  text: TextKey;
  value: number;
}

/** How strong a symptom or pain is. */
export const severityMarks: readonly ScaleMark[] = [
  { text: 'none', value: 0 },
  { text: 'poms_options_3', value: 5 },
  { text: 'worst', value: 10 },
];
/** Of most scales, and of people's own, the app doesn't know whether much of it is good. */
export const usualMarks: readonly ScaleMark[] = [
  { text: 'scale_lowest', value: 0 },
  { text: 'scale_highest', value: 10 },
];

/** Rated from 0 to 10. All of these share a chart, and the log history shows them alike. */
interface ScaleRow extends CommonRow {
  measure: 'scale';
  /** Which end of the scale people wish for. */
  best: 'high' | 'low';
  /** Of its section, and of its line in the chart. */
  color: TrackerColor;
  lineColor: ChartColor;
  /** What its numbers mean, where that is more than little and much. */
  marks?: readonly ScaleMark[];
}

/** A number, or the two of a blood pressure. `historyKinds` and `chartKinds` say how each of these is shown. */
interface NumberRow extends CommonRow {
  measure: 'number' | 'pressure';
}

export type Measure = (ScaleRow | NumberRow)['measure'];

/** By the field of a log, in the order in which a plan gets them. */
// prettier-ignore
const rows = {
  weight: {
    name: 'backend_weight', title: 'currentweight', measure: 'number', unit: 'kg', icon_unicode: '2696',
    shownBy: 'showWeight', settingKey: 'weight', typed: ['weight', 'kg'], section: 'weight',
  },
  energy: {
    name: 'backend_energy', title: 'energy_1', measure: 'scale', unit: 'scale', icon_unicode: '26A1',
    shownBy: 'showEnergy', settingKey: 'energy', typed: ['energy', 'power'],
    section: 'energy', best: 'high', color: 'energy', lineColor: '#b09050',
  },
  focus: {
    name: 'backend_attention', title: 'attention_2', measure: 'scale', unit: 'scale', icon_unicode: '1F440',
    shownBy: 'showAttention', settingKey: 'attention', typed: [], isEarly: true,
    section: 'focus', best: 'high', color: 'focus', lineColor: '#108010',
  },
  clarity: {
    name: 'backend_memory', title: 'memory_1', measure: 'scale', unit: 'scale', icon_unicode: '1F9E0',
    shownBy: 'showMemory', settingKey: 'memory', typed: [], isEarly: true,
    section: 'memory', best: 'high', color: 'memory', lineColor: '#40a0a8',
  },
  pain: {
    name: 'backend_pain', title: 'pain_1', measure: 'scale', unit: 'scale', icon_unicode: '1F623',
    shownBy: 'showPain', settingKey: 'pain', typed: ['pain'],
    section: 'pain', best: 'low', color: 'pain', lineColor: '#c83060', marks: severityMarks,
  },
  calories_burned: {
    name: 'backend_calories_burned', title: 'caloriesburned', measure: 'number', unit: 'kcal', icon_unicode: '1F525',
    shownBy: 'showCalBurned', settingKey: 'calburned', typed: ['calories burned', 'caloriesburned'],
    section: 'calories',
  },
  calories_consumed: {
    name: 'backend_calories_consumed', title: 'caloriesconsumed', measure: 'number', unit: 'kcal', icon_unicode: '1F34E',
    shownBy: 'showCalConsumed', settingKey: 'calconsumed',
    typed: ['calories', 'calories consumed', 'caloriesconsumed'], section: 'calories',
  },
  bp_top: {
    name: 'backend_bp', title: 'bloodpressure_1', measure: 'pressure', unit: 'mmhg', icon_unicode: '1F493',
    shownBy: 'showSystolic', settingKey: 'systolic', typed: ['blood pressure', 'bloodpressure', 'bp', 'tensión'],
    section: 'bp',
  },
} as const satisfies Record<VitalField, ScaleRow | NumberRow>;

type Rows = typeof rows;
type SectionOf<Measured extends Measure> = Extract<Rows[VitalField], { measure: Measured }>['section'];
export type ScaleSection = SectionOf<'scale'>;
export type NumberSection = SectionOf<Exclude<Measure, 'scale'>>;

/** A measurement that every plan has. It can be switched off, not removed. */
export type Vital = (ScaleRow | NumberRow) & { field: VitalField };

export const vitals: readonly Vital[] = (Object.keys(rows) as VitalField[]).map((field) => ({
  field,
  ...rows[field],
}));

export const scales = vitals.filter((vital) => vital.measure === 'scale');

/** Something of each, by its field. */
export const ofVitals = <Value>(say: (vital: Vital) => Value): Record<VitalField, Value> =>
  Object.fromEntries(vitals.map((vital) => [vital.field, say(vital)])) as Record<VitalField, Value>;

export const vitalOf = (field: VitalField): Vital => vitals.find((one) => one.field === field)!;
export const vitalNamed = (name: unknown): Vital | undefined => vitals.find((one) => one.name === name);
export const isVital = ({ name }: { name: string }): boolean => vitalNamed(name) !== undefined;
