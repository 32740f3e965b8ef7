import { apiEndpoints } from '@/config/apiEndpoints';
import type { TrackerColor } from '@/config/palette';
import translations, { fill } from '@/i18n/translations';
import { isInRange } from '../basics/dateRange';
import { dayIn } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { healthRecordsIn, recordForm, type HealthRecordKind } from '../records/healthRecords';
import type { RecordDisplay } from '../records/healthRecords/form';
import type { HistorySectionRules, Records } from '../logKinds/types';
import { describeNotes } from '../logKinds/descriptionParts';
import type { CaregiverRecord } from '../records/records';
import { sameId, sameName } from '../basics/same';
import type { Row } from '../records/rows';
import { countByName } from '../logKinds/summaries';
import type { HistoryItem, HistoryQuery, RecordSection } from './types';
import type { HistoryDetail, EntryDescription } from '../logKinds/entryDescription';

/** A section of the log history whose entries are health records, such as appointments, and not in logs. */
export interface RecordKind extends HistorySectionRules {
  record: HealthRecordKind;
  color: TrackerColor;
  icon: string;
  describe(row: Row, records: Records): EntryDescription;
  /** Records have no tracker. Their sections come last. */
  tracker?: undefined;
  vitals?: undefined;
}

/** Returns the full name of somebody in the care team, or `name` if it isn't known. */
function findFullName(name: unknown, records: Records): string {
  const team = records.get(apiEndpoints.GET_CAREGIVERS_ENDPOINT);
  const people = [...(team?.caregivers ?? []), ...(team?.dependents ?? [])];
  const isNamed = ({ user, fullname }: CaregiverRecord) => sameName(user, name) || sameName(fullname, name);
  return displayName(String(people.find(isNamed)?.fullname || name));
}

/** Returns further words by which a search finds the record, such as the doctor and the city. */
function getSearchWords(row: Row, detailField: string | undefined, records: Records): string {
  const { patient_name, caregiver_name } = row;
  const people = [patient_name !== 'Myself' && patient_name, caregiver_name].filter(Boolean);
  return [...people.map((name) => findFullName(name, records)), detailField && row[detailField]]
    .filter(Boolean)
    .join('\n');
}

/** "Appointment for Anna with Dr. West" */
function describePeople(row: Row, { people }: RecordDisplay<Row>, records: Records): HistoryDetail[] {
  if (!people) return [];
  const { patient_name, caregiver_name } = row;
  // Stored as "Myself" in every language.
  const isForUser = !patient_name || patient_name === 'Myself';
  const title = isForUser
    ? translations[people.own]
    : fill(translations[people.patient], { name: findFullName(patient_name, records) });
  if (!caregiver_name) return [{ text: title }];
  return [
    { text: fill(translations[people.helper], { what: title, name: findFullName(caregiver_name, records) }) },
  ];
}

function createRecordKind(record: HealthRecordKind): RecordKind {
  const { name, day, display } = recordForm(record);
  const { title, color, icon, hasTime, detail } = display!;
  return {
    record,
    title,
    color,
    icon,
    summary: countByName,
    describe(row, records) {
      const details = [
        ...describePeople(row, display!, records),
        ...(detail && row[detail] ? [{ text: String(row[detail]) }] : []),
      ];
      return {
        name: displayName(row[name]),
        time: hasTime ? row[day!] : (dayIn(row[day!]) ?? ''),
        ...(details.length > 0 && { details, searchWords: getSearchWords(row, detail, records) }),
        ...describeNotes(row.notes),
      };
    },
  };
}

export const recordKinds: Readonly<Record<RecordSection, RecordKind>> = {
  appointments: createRecordKind('appointment'),
  labs: createRecordKind('labReport'),
  immunizations: createRecordKind('dose'),
};

export const recordKindNames = Object.keys(recordKinds) as RecordSection[];

/**
 * Returns the records of a person. Without `person`, returns those of all people, as each record shows
 * whom it is for.
 */
function findRecordsOfPerson(records: Records, kind: HealthRecordKind, person: string): Row[] {
  const rows: Row[] = healthRecordsIn(records, kind);
  if (!person) return rows;
  const { dependents = [] } = records.get(apiEndpoints.GET_CAREGIVERS_ENDPOINT) ?? {};
  const member = dependents.find(({ id }) => sameId(id, person));
  return rows.filter(({ patient_id }) => sameId(patient_id, member?.user_id));
}

/**
 * Returns the health records of these days, such as appointments, as entries of the log history. With
 * `person`, only those of this person.
 */
export const findRecordItems = (
  records: Records,
  { units, person = '', ...range }: HistoryQuery,
): HistoryItem[] =>
  recordKindNames.flatMap((kind) => {
    const { record, describe } = recordKinds[kind];
    return findRecordsOfPerson(records, record, person).flatMap((row): HistoryItem[] => {
      const description = describe(row, records);
      const day = dayIn(description.time);
      if (!day || !isInRange(day, range)) return [];
      return [{ ...description, kind, logId: row.id, logDate: description.time, planId: 0, place: 0, units }];
    });
  });
