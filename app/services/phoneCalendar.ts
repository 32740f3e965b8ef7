import { parseTime } from '@/domain/basics/dates';
import { md5 } from '@/domain/basics/md5';
import { sameId } from '@/domain/basics/same';
import { apiEndpoints } from '@/config/apiEndpoints';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Appointment } from '@/domain/records/healthRecords/appointment';
import { isLocalId } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import { calendar } from '@/platform/calendar';
import type { CalendarEvent } from '@/platform/calendar.types';
import { storage } from '@/platform/storage';
import { reportError } from './analytics';
import { journal, session } from './data';
import { healthRecords } from './healthRecords';

/**
 * An appointment that is in this phone's calendar. Only events in this list may be changed: the `event_id` of
 * an appointment may come from another phone, and belong to an unrelated event here.
 */
interface Entry {
  user_id: Id;
  id: Id;
  /** The id of the calendar event, once it is created. */
  event?: string;
  /** A hash of the appointment when the event was last written. */
  said?: string;
}

const storedKey = 'calendarEvents';
const readEntries = async (): Promise<Entry[]> => JSON.parse((await storage.get(storedKey)) ?? '[]');
const writeEntries = (entries: readonly Entry[]) => storage.setMany({ [storedKey]: JSON.stringify(entries) });

let running: Promise<unknown> = Promise.resolve();
/** Runs tasks one by one, as each reads the list that the former one has stored. */
function runInSequence<T>(work: () => Promise<T>): Promise<T> {
  const done = running.then(work);
  running = done.catch(() => undefined);
  return done;
}

/** Returns a check whether an entry is about this appointment. */
const isEntryOf = (id: Id) => (entry: Entry) => sameId(journal.currentId(entry.id), journal.currentId(id));

/** True if the user has added the appointment to this phone's calendar. */
export const isInCalendar = (id: Id): Promise<boolean> =>
  runInSequence(async () => (await readEntries()).some(isEntryOf(id)));

/**
 * Adds an appointment to this phone's calendar, or removes it. Later changes of the appointment update the
 * event.
 */
export async function setInCalendar(id: Id, isWanted: boolean): Promise<void> {
  const user = await session.storedUser();
  await runInSequence(async () => {
    const entries = await readEntries();
    if (!user || entries.some(isEntryOf(id)) === isWanted) return;
    if (isWanted) return writeEntries([...entries, { user_id: user.user_id, id }]);
    await removeEvent(entries.find(isEntryOf(id))!);
    await writeEntries(entries.filter((entry) => !isEntryOf(id)(entry)));
  });
  await updateCalendar();
}

/** Updates the calendar events of appointments that were changed or deleted, on any phone. */
export const updateCalendar = (): Promise<void> =>
  runInSequence(async () => {
    const entries = calendar.isAvailable ? await readEntries() : [];
    const user = entries.length > 0 && (await session.storedUser());
    // If the appointments aren't loaded, none of them counts as deleted.
    if (!user || !journal.get(apiEndpoints.GET_ALL_APPOINTMENTS)) return;
    for (const [place, entry] of entries.entries()) {
      if (!sameId(entry.user_id, user.user_id)) continue;
      const next = await updateEvent(entry).catch(reportError);
      if (next === undefined || next === entry) continue;
      entries[place] = next;
      await writeEntries(entries.filter(({ id }) => id !== deletedId));
      if (next.event !== entry.event)
        await healthRecords.edit('appointment', next.id, { event_id: next.event });
    }
  });

const deletedId = 0;

/**
 * Finds the appointment of an entry by its id. If the service has replaced a local id while the app was
 * closed, finds it by its event. Not in other cases: another phone's event may have the same id.
 */
function appointmentOf(entry: Entry): Appointment | undefined {
  const appointments = healthRecordsIn(journal, 'appointment');
  const known = appointments.find(({ id }) => isEntryOf(id)(entry));
  if (known || !entry.event || !isLocalId(entry.id)) return known;
  return appointments.find(({ event_id }) => sameId(event_id, entry.event));
}

/** Updates the event of an entry. Returns the new entry, or the same object if nothing has changed. */
async function updateEvent(entry: Entry): Promise<Entry> {
  const appointment = appointmentOf(entry);
  if (!appointment) {
    await removeEvent(entry);
    return { ...entry, id: deletedId };
  }
  const { id, appt_time } = appointment;
  const event = toCalendarEvent(appointment);
  // Hash the local time and not the moment: otherwise, a change of the time zone would move the event.
  const said = md5(JSON.stringify(Object.values({ ...event, time: appt_time })));
  if (entry.said === said) return sameId(entry.id, id) ? entry : { ...entry, id };
  if (entry.event && (await calendar.change(entry.event, event))) return { ...entry, id, said };
  return { ...entry, id, event: await calendar.add(event), said };
}

/** Removes the event, and ignores failures. */
const removeEvent = ({ event }: Entry): Promise<void> =>
  event ? calendar.remove(event).catch(reportError) : Promise.resolve();

const toCalendarEvent = ({
  title = '',
  appt_time,
  location = '',
  notes = '',
}: Appointment): CalendarEvent => ({
  title,
  time: parseTime(appt_time!),
  location,
  notes,
});
