import type { ChartColor, TrackerColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import type { VitalField } from '../records/records';
import type { SettingFields, SettingKey } from '../records/settings';

interface CommonRow {
  /** The name in plans, reminders and logs. */
  name: string;
  /** The text key of the name that users read. */
  title: TextKey;
  unit: string;
  icon_unicode: string;
  /** The store field that is true if the user has it, and the setting that changes it. */
  shownBy: keyof SettingFields;
  settingKey: SettingKey;
  /** Other names by which typed text is recognised. If empty, typed text never means this measurement. */
  typed: readonly string[];
  /** The section of the log history that shows it. */
  section: string;
  /** True if only plans of early users have it. */
  isEarly?: true;
}

/** The meaning of a number on a scale. */
export interface ScaleMark {
  text: TextKey;
  value: number;
}

/** The scale for the strength of symptoms and pain. */
export const severityMarks: readonly ScaleMark[] = [
  { text: 'none', value: 0 },
  { text: 'poms_options_3', value: 5 },
  { text: 'worst', value: 10 },
];
/** All other scales: the app doesn't know whether high values are good. */
export const defaultMarks: readonly ScaleMark[] = [
  { text: 'scale_lowest', value: 0 },
  { text: 'scale_highest', value: 10 },
];

/** A rating from 0 to 10. All of these share a chart, and look the same in the log history. */
interface ScaleRow extends CommonRow {
  measure: 'scale';
  /** The better end of the scale. */
  best: 'high' | 'low';
  /** The colours of its section in the log history, and of its line in the chart. */
  color: TrackerColor;
  lineColor: ChartColor;
  /** The meaning of its numbers. If missing, they are only low and high. */
  marks?: readonly ScaleMark[];
}

/** A number, or the two of a blood pressure. `historyKinds` and `chartKinds` say how each of these is shown. */
interface NumberRow extends CommonRow {
  measure: 'number' | 'pressure';
}

export type Measure = (ScaleRow | NumberRow)['measure'];

/** All built-in measurements, by their field in logs. Plans get them in this order. */
// prettier-ignore
const rows = {
  weight: {
    name: 'backend_weight', title: 'currentweight', measure: 'number', unit: 'kg', icon_unicode: '2696',
    shownBy: 'showWeight', settingKey: 'weight', typed: ['weight', 'kg'], section: 'weight',
  },
  energy: {
    name: 'backend_energy', title: 'energy_1', measure: 'scale', unit: 'scale', icon_unicode: '26A1',
    shownBy: 'showEnergy', settingKey: 'energy', typed: ['energy', 'power'],
    section: 'energy', best: 'high', color: 'energy', lineColor: '#e47600',
  },
  focus: {
    name: 'backend_attention', title: 'attention_2', measure: 'scale', unit: 'scale', icon_unicode: '1F440',
    shownBy: 'showAttention', settingKey: 'attention', typed: [], isEarly: true,
    section: 'focus', best: 'high', color: 'focus', lineColor: '#2da773',
  },
  clarity: {
    name: 'backend_memory', title: 'memory_1', measure: 'scale', unit: 'scale', icon_unicode: '1F9E0',
    shownBy: 'showMemory', settingKey: 'memory', typed: [], isEarly: true,
    section: 'memory', best: 'high', color: 'memory', lineColor: '#1c69e3',
  },
  pain: {
    name: 'backend_pain', title: 'pain_1', measure: 'scale', unit: 'scale', icon_unicode: '1F623',
    shownBy: 'showPain', settingKey: 'pain', typed: ['pain'],
    section: 'pain', best: 'low', color: 'pain', lineColor: '#d02e1e', marks: severityMarks,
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

export const scaleVitals = vitals.filter((vital) => vital.measure === 'scale');

/** Creates a value for each built-in measurement, by its field in logs. */
export const mapVitals = <Value>(createValue: (vital: Vital) => Value): Record<VitalField, Value> =>
  Object.fromEntries(vitals.map((vital) => [vital.field, createValue(vital)])) as Record<VitalField, Value>;

/** Returns the built-in measurement of a field in logs. */
export const vitalOf = (field: VitalField): Vital => vitals.find((vital) => vital.field === field)!;
/** Finds a built-in measurement by its name in records. */
export const findVital = (name: unknown): Vital | undefined => vitals.find((vital) => vital.name === name);
export const isVital = ({ name }: { name: string }): boolean => findVital(name) !== undefined;
