import { apiEndpoints } from '@/config/apiEndpoints';
import type { TrackerColor } from '@/config/palette';
import translations, { fill } from '@/i18n/translations';
import { isIn } from '../basics/dateRange';
import { dayIn } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { healthRecordsIn, recordForm, type HealthRecordKind } from '../records/healthRecords';
import type { RecordWords } from '../records/healthRecords/form';
import type { HistoryRow, Records } from '../logKinds/types';
import { notesOf } from '../logKinds/wording';
import type { CaregiverRecord } from '../records/records';
import { sameId, sameName } from '../basics/same';
import type { Row } from '../records/rows';
import { byName } from '../logKinds/summaries';
import type { HistoryItem, LoggedQuery, RecordSection } from './types';
import type { HistoryDetail, HistoryWords } from '../logKinds/entryWords';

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
  const team = records.get(apiEndpoints.GET_CAREGIVERS_ENDPOINT);
  const people = [...(team?.caregivers ?? []), ...(team?.dependents ?? [])];
  const isNamed = ({ user, fullname }: CaregiverRecord) => sameName(user, name) || sameName(fullname, name);
  return displayName(String(people.find(isNamed)?.fullname || name));
}

/** What somebody looks for besides the name: "West", "Freiburg". */
function wordsToFind(row: Row, more: string | undefined, records: Records): string {
  const { patient_name, caregiver_name } = row;
  const people = [patient_name !== 'Myself' && patient_name, caregiver_name].filter(Boolean);
  return [...people.map((name) => personNamed(name, records)), more && row[more]].filter(Boolean).join('\n');
}

/** "Appointment for Anna with Dr. West" */
function peopleIn(row: Row, { people }: RecordWords<Row>, records: Records): HistoryDetail[] {
  if (!people) return [];
  const { patient_name, caregiver_name } = row;
  // One's own say "Myself" in every language.
  const isOwn = !patient_name || patient_name === 'Myself';
  const what = isOwn
    ? translations[people.own]
    : fill(translations[people.patient], { name: personNamed(patient_name, records) });
  if (!caregiver_name) return [{ text: what }];
  return [{ text: fill(translations[people.helper], { what, name: personNamed(caregiver_name, records) }) }];
}

function rowFor(record: HealthRecordKind): RecordKindRow {
  const { name, day, words } = recordForm(record);
  const { title, color, icon, hasTime, more } = words!;
  return {
    record,
    title,
    color,
    icon,
    summary: byName,
    words(row, records) {
      const details = [
        ...peopleIn(row, words!, records),
        ...(more && row[more] ? [{ text: String(row[more]) }] : []),
      ];
      return {
        name: displayName(row[name]),
        time: hasTime ? row[day!] : (dayIn(row[day!]) ?? ''),
        ...(details.length > 0 && { details, foundBy: wordsToFind(row, more, records) }),
        ...notesOf(row.notes),
      };
    },
  };
}

export const recordKinds: Readonly<Record<RecordSection, RecordKindRow>> = {
  appointments: rowFor('appointment'),
  labs: rowFor('labReport'),
  immunizations: rowFor('dose'),
};

export const recordKindNames = Object.keys(recordKinds) as RecordSection[];

/** What is kept for somebody whom the person looks after; without anybody, all of it: each record names whom it is for. */
function recordsFor(records: Records, kind: HealthRecordKind, person: string): Row[] {
  const rows: Row[] = healthRecordsIn(records, kind);
  if (!person) return rows;
  const { dependents = [] } = records.get(apiEndpoints.GET_CAREGIVERS_ENDPOINT) ?? {};
  const member = dependents.find(({ id }) => sameId(id, person));
  return rows.filter(({ patient_id }) => sameId(patient_id, member?.user_id));
}

/** What there is of these days. */
export const recordedIn = (records: Records, { units, person = '', ...range }: LoggedQuery): HistoryItem[] =>
  recordKindNames.flatMap((kind) => {
    const { record, words } = recordKinds[kind];
    return recordsFor(records, record, person).flatMap((row): HistoryItem[] => {
      const said = words(row, records);
      const day = dayIn(said.time);
      if (!day || !isIn(day, range)) return [];
      return [{ ...said, kind, logId: row.id, logDate: said.time, planId: 0, place: 0, units }];
    });
  });
