import { idAtPlace, isLocalId } from '../records/localIds';
import type { CreateLogRequest, FromSource, Id, LogEntry } from '../records/records';
import type { Holder, Travelling } from './types';

/** One item, as a request carries it and as the log keeps it. */
interface ItemForm<Sent, Kept> {
  kept(sent: Sent, holder: Holder, place: number): Kept;
  sent(kept: Kept): Sent;
}

/** Items that travel in a list of their own. */
export const asList = <Sent, Kept>(
  list: keyof LogEntry,
  sentList: keyof CreateLogRequest,
  form: ItemForm<Sent, Kept>,
): Travelling => ({
  none: () => ({ [sentList]: [] }),
  kept: (request, holder) => ({
    // Requests that waited while the app was updated say nothing of newer kinds.
    [list]: ((request[sentList] ?? []) as Sent[]).map((item, place) => form.kept(item, holder, place)),
  }),
  sent: (log) => ({ [sentList]: ((log[list] ?? []) as Kept[]).map(form.sent) }),
});

/** An item's own number. Until the service gives one, its place in the list. */
export const keptId = ({ id }: { id?: Id | null }, place: number): Id => id || idAtPlace(place);
/** Only the service's numbers mean something to it. */
export const sentId = ({ id }: { id?: Id | null }): Id | null => (id && !isLocalId(id) ? id : null);

interface Icons {
  icon_type?: number | string | null;
  icon_name?: string | null;
  icon_unicode?: string | null;
}
export const icons = ({ icon_type, icon_name, icon_unicode }: Icons) => ({
  icon_type: icon_type ?? null,
  icon_name: icon_name ?? null,
  icon_unicode: icon_unicode ?? null,
});

interface Answer {
  reminder_id?: Id | null;
  reminder_id_index?: number | null;
  reminder_day?: string;
}
export const answer = ({ reminder_id, reminder_id_index, ...ofDay }: Answer) => ({
  reminder_id: reminder_id ?? null,
  reminder_id_index: reminder_id_index ?? null,
  ...reminderDay(ofDay),
});

/** Most entries are of the reminder's own day, and have no such field. */
export const reminderDay = ({ reminder_day }: Pick<Answer, 'reminder_day'>): Pick<Answer, 'reminder_day'> =>
  reminder_day ? { reminder_day } : {};

/** Entries of which no source has told stay without these fields. */
export const fromSource = ({ source_total, logged_as }: FromSource): FromSource => ({
  ...(source_total !== undefined && { source_total }),
  ...(logged_as !== undefined && { logged_as }),
});

export const trimmed = (notes: string | null | undefined): string => String(notes ?? '').trim();

/** From when to when an activity or a therapy was, in all the fields that say so. */
export const spanFields = [
  'date',
  'date_end',
  'timefrom',
  'timeto',
  'start_time',
  'end_time',
  'date_time',
] as const;

/** "08:30", "08:30:00" and a full time as "08:30:00". */
export function clock(time: string): string {
  const text = time.length > 8 ? time.slice(11) : time;
  return text.length === 5 ? `${text}:00` : text;
}

/** "08:30" and "08:30:00" on a date, or a full time as it is. */
export const fullTime = (date: string | null | undefined, time: string): string =>
  time.length > 8 ? time : `${date} ${clock(time)}`;
