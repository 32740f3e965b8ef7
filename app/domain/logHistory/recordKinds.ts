import { apiEndpoints } from '@/config/apiEndpoints';
import type { TrackerColor } from '@/config/palette';
import translations from '@/i18n/translations';
import { isIn, type DateRange } from '../basics/dateRange';
import { dayIn } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { healthRecordsIn, type HealthRecordKind } from '../records/healthRecords';
import type { HistoryRow, Records } from '../logKinds/types';
import { notesOf } from '../logKinds/wording';
import type { CaregiverLists, CaregiverRecord } from '../records/records';
import { sameName } from '../basics/same';
import type { Row } from '../records/rows';
import { byName } from '../logKinds/summaries';
import type { HistoryItem, RecordSection } from './types';
import type { HistoryWords } from '../logKinds/entryWords';

/** What the person keeps apart from the logs, and what happened on a day all the same. */
export interface RecordKindRow extends HistoryRow {
  record: HealthRecordKind;
  color: TrackerColor;
  icon: string;
  words(row: Row, records: Records): HistoryWords;
  /** They stand after what the trackers have. */
  tracker?: undefined;
  vitals?: undefined;
}

/** Somebody of the care team, by their full name where it is known. */
function personNamed(name: unknown, records: Records): string {
  const team = records.get<Partial<CaregiverLists>>(apiEndpoints.GET_CAREGIVERS_ENDPOINT);
  const people = [...(team?.caregivers ?? []), ...(team?.dependents ?? [])];
  const isNamed = ({ user, fullname }: CaregiverRecord) => sameName(user, name) || sameName(fullname, name);
  return displayName(String(people.find(isNamed)?.fullname || name));
}

/** "for myself", "for Anna": one's own say "Myself" in every language. */
const patientOf = ({ patient_name: name }: Row, records: Records): string =>
  !name || name === 'Myself' ? translations.myself : personNamed(name, records);

/** Who went along or gave the dose stands behind the patient. */
const forWhom = (start: string, row: Row, before: string, records: Records): string => {
  const helper = row.caregiver_name ? [before, personNamed(row.caregiver_name, records)] : [];
  return [start, patientOf(row, records), ...helper].join(' ');
};

export const recordKinds: Readonly<Record<RecordSection, RecordKindRow>> = {
  appointments: {
    title: 'Appointments',
    color: 'appointments',
    icon: '🏥',
    record: 'appointment',
    words: (row, records) => ({
      name: displayName(row.title),
      time: row.appt_time,
      details: [
        { text: forWhom(translations.appointmentfor, row, translations.with, records) },
        ...(row.location ? [{ text: String(row.location) }] : []),
      ],
      ...notesOf(row.notes),
    }),
    summary: byName,
  },
  labs: {
    title: 'labs_header',
    color: 'labs',
    icon: '🧪',
    record: 'labReport',
    words: ({ name, date, notes }) => ({
      name: displayName(name),
      time: dayIn(date) ?? '',
      ...notesOf(notes),
    }),
    summary: byName,
  },
  immunizations: {
    title: 'immunizations',
    color: 'immunizations',
    icon: '💉',
    record: 'dose',
    words: (row, records) => ({
      name: displayName(row.immun_name),
      time: dayIn(row.date_admin) ?? '',
      details: [{ text: forWhom(translations.immunizationfor, row, translations.by, records) }],
    }),
    summary: byName,
  },
};

export const recordKindNames = Object.keys(recordKinds) as RecordSection[];

/** What there is of these days. */
export const recordedIn = (records: Records, range: DateRange): HistoryItem[] =>
  recordKindNames.flatMap((kind) => {
    const { record, words } = recordKinds[kind];
    return healthRecordsIn(records, record).flatMap((row): HistoryItem[] => {
      const said = words(row, records);
      const day = dayIn(said.time);
      if (!day || !isIn(day, range)) return [];
      return [{ ...said, kind, logId: row.id, logDate: said.time, planId: 0, place: 0 }];
    });
  });
