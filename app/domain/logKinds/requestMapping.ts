import { localIdAt, isLocalId } from '../records/localIds';
import type { CreateLogRequest, FromSource, Id, LogEntry } from '../records/records';
import type { LogIds, RequestMapping } from './types';

/** Converts one entry between a log and a request. */
interface ItemMapping<Sent, Kept> {
  toLog(sent: Sent, ids: LogIds, place: number): Kept;
  toRequest(kept: Kept): Sent;
}

/** Maps a list in a log to a list in a request. */
export const createListMapping = <Sent, Kept>(
  list: keyof LogEntry,
  sentList: keyof CreateLogRequest,
  mapping: ItemMapping<Sent, Kept>,
): RequestMapping => ({
  empty: () => ({ [sentList]: [] }),
  toLog: (request, ids) => ({
    // Requests that were queued before an update may lack newer lists.
    [list]: ((request[sentList] ?? []) as Sent[]).map((item, place) => mapping.toLog(item, ids, place)),
  }),
  toRequest: (log) => ({ [sentList]: ((log[list] ?? []) as Kept[]).map(mapping.toRequest) }),
});

/**
 * Returns the entry's id. Until the service assigns one, it is a local id made from the index in the list.
 */
export const entryIdOf = ({ id }: { id?: Id | null }, place: number): Id => id || localIdAt(place);
/** Returns the id that the service assigned, or null for a local one. */
export const serviceIdOf = ({ id }: { id?: Id | null }): Id | null => (id && !isLocalId(id) ? id : null);

interface IconFields {
  icon_type?: number | string | null;
  icon_name?: string | null;
  icon_unicode?: string | null;
}
export const iconFieldsOf = ({ icon_type, icon_name, icon_unicode }: IconFields) => ({
  icon_type: icon_type ?? null,
  icon_name: icon_name ?? null,
  icon_unicode: icon_unicode ?? null,
});

interface AnswerFields {
  reminder_id?: Id | null;
  reminder_id_index?: number | null;
  reminder_day?: string;
}
export const answerFieldsOf = ({ reminder_id, reminder_id_index, ...dayField }: AnswerFields) => ({
  reminder_id: reminder_id ?? null,
  reminder_id_index: reminder_id_index ?? null,
  ...reminderDayFieldOf(dayField),
});

/** Leaves out a missing `reminder_day`: most entries answer a reminder of their own day. */
export const reminderDayFieldOf = ({
  reminder_day,
}: Pick<AnswerFields, 'reminder_day'>): Pick<AnswerFields, 'reminder_day'> =>
  reminder_day ? { reminder_day } : {};

/** Returns the fields of imported entries. Other entries don't have them. */
export const sourceFieldsOf = ({ source_total, logged_as }: FromSource): FromSource => ({
  ...(source_total !== undefined && { source_total }),
  ...(logged_as !== undefined && { logged_as }),
});

export const trimNotes = (notes: string | null | undefined): string => String(notes ?? '').trim();

/** All fields in which activities and therapies store their start and end. */
export const exerciseTimeFields = [
  'date',
  'date_end',
  'timefrom',
  'timeto',
  'start_time',
  'end_time',
  'date_time',
] as const;

/** Returns "08:30:00" for "08:30", "08:30:00" or a full time. */
export function toClockTime(time: string): string {
  const text = time.length > 8 ? time.slice(11) : time;
  return text.length === 5 ? `${text}:00` : text;
}

/** Returns the date with a time of day, or `time` itself if it is a full time. */
export const toFullTime = (date: string | null | undefined, time: string): string =>
  time.length > 8 ? time : `${date} ${toClockTime(time)}`;
