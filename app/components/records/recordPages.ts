import type { InfoTopic } from '../choices/InfoSheet';
import type { ScreenName } from '@/domain/catalogues/route';
import type { HealthRecordKind } from '@/domain/records/healthRecords';
import type { SettingKey } from '@/domain/records/settings';
import type { TextKey } from '@/i18n/translations';

/** The texts of the page that lists all records of a kind. */
export interface RecordPage {
  route: ScreenName;
  title: TextKey;
  emoji: string;
  /** The explanation behind the info button. */
  info: { topic: InfoTopic; setting: Extract<SettingKey, `info_pop_${string}`> };
  /** A hint above the list, until the user closes it. */
  hint?: { text: TextKey; setting: Extract<SettingKey, `lbl_${string}`> };
  empty: { title: TextKey; subTitle: TextKey };
  add: TextKey;
  /** The texts for another person's records. */
  others?: { title: TextKey; empty: TextKey };
}

/** In the order of the More screen. */
export const recordPages = {
  appointment: {
    route: 'Appointments',
    title: 'appointments',
    emoji: '🏥',
    info: { topic: 'appointment', setting: 'info_pop_appointments' },
    hint: { text: 'appointment_header', setting: 'lbl_appo' },
    empty: { title: 'placeholder_appointment_title', subTitle: 'placeholder_appointment_subtitle' },
    add: 'placeholder_appointment_btnText',
    others: { title: 'others_appointments', empty: 'placeholder_appointment_title' },
  },
  condition: {
    route: 'ConditionsSettingsScreen',
    title: 'my_conditions',
    emoji: '🩺',
    info: { topic: 'condition', setting: 'info_pop_condition' },
    hint: { text: 'condition_header', setting: 'lbl_cond' },
    empty: { title: 'placeholder_condition_title1', subTitle: 'placeholder_condition_subtitle' },
    add: 'placeholder_condition_btnText',
    others: { title: 'others_conditions', empty: 'placeholder_condition_title' },
  },
  dose: {
    route: 'ImmunizationScreen',
    title: 'immunizations',
    emoji: '💉',
    info: { topic: 'immunization', setting: 'info_pop_immunization' },
    empty: { title: 'placeholder_immunization_title', subTitle: 'placeholder_immunization_subtitle' },
    add: 'Add_Immunization',
  },
  labReport: {
    route: 'Labs',
    title: 'labs_header',
    emoji: '🧪',
    info: { topic: 'lab', setting: 'info_pop_labs' },
    hint: { text: 'labs_header_1', setting: 'lbl_labs' },
    empty: { title: 'placeholder_lab_title', subTitle: 'placeholder_lab_subtitle' },
    add: 'placeholder_lab_btnText',
  },
} as const satisfies Partial<Record<HealthRecordKind, RecordPage>>;
export type ListedRecord = keyof typeof recordPages;
