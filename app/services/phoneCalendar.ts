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
 * An appointment that the user has added to this phone's calendar. The phone stores a list of them. Only
 * their events may be changed: the `event_id` of an appointment may come from another phone, and belong
 * to an unrelated event here.
 */
interface AddedAppointment {
  user_id: Id;
  id: Id;
  /** The id of the calendar event, once it is created. */
  event?: string;
  /** A hash of the appointment when the event was last written. */
  said?: string;
}

const storedKey = 'calendarEvents';
const readAddedAppointments = async (): Promise<AddedAppointment[]> =>
  JSON.parse((await storage.get(storedKey)) ?? '[]');
const writeAddedAppointments = (allAdded: readonly AddedAppointment[]) =>
  storage.setMany({ [storedKey]: JSON.stringify(allAdded) });

let running: Promise<unknown> = Promise.resolve();
/** Runs tasks one by one, as each reads the list that the former one has stored. */
function runInSequence<T>(work: () => Promise<T>): Promise<T> {
  const done = running.then(work);
  running = done.catch(() => undefined);
  return done;
}

/**
 * Returns a function that is true for an added appointment with this id, be it the local id or that of
 * the service.
 */
const isForAppointment = (id: Id) => (added: AddedAppointment) =>
  sameId(journal.currentId(added.id), journal.currentId(id));

/** True if the user has added the appointment to this phone's calendar. */
export const isInCalendar = (id: Id): Promise<boolean> =>
  runInSequence(async () => (await readAddedAppointments()).some(isForAppointment(id)));

/**
 * Adds an appointment to this phone's calendar, or removes it. Later changes of the appointment update the
 * event.
 */
export async function setInCalendar(id: Id, isWanted: boolean): Promise<void> {
  const user = await session.storedUser();
  await runInSequence(async () => {
    const allAdded = await readAddedAppointments();
    if (!user || allAdded.some(isForAppointment(id)) === isWanted) return;
    if (isWanted) return writeAddedAppointments([...allAdded, { user_id: user.user_id, id }]);
    await removeEvent(allAdded.find(isForAppointment(id))!);
    await writeAddedAppointments(allAdded.filter((added) => !isForAppointment(id)(added)));
  });
  await updateCalendar();
}

/**
 * Creates, updates or removes this phone's calendar events, after appointments were added to the
 * calendar, or were changed or deleted on any phone.
 */
export const updateCalendar = (): Promise<void> =>
  runInSequence(async () => {
    const allAdded = calendar.isAvailable ? await readAddedAppointments() : [];
    const user = allAdded.length > 0 && (await session.storedUser());
    // If the appointments aren't loaded, none of them counts as deleted.
    if (!user || !journal.get(apiEndpoints.GET_ALL_APPOINTMENTS)) return;
    for (const [place, added] of allAdded.entries()) {
      if (!sameId(added.user_id, user.user_id)) continue;
      const next = await updateEvent(added).catch(reportError);
      if (next === undefined || next === added) continue;
      allAdded[place] = next;
      await writeAddedAppointments(allAdded.filter(({ id }) => id !== deletedId));
      if (next.event !== added.event)
        await healthRecords.edit('appointment', next.id, { event_id: next.event });
    }
  });

const deletedId = 0;

/**
 * Finds the current form of an added appointment by its id. If the service has replaced a local id while
 * the app was closed, finds it by its event. Not in other cases: another phone's event may have the same
 * id.
 */
function findAppointment(added: AddedAppointment): Appointment | undefined {
  const appointments = healthRecordsIn(journal, 'appointment');
  const known = appointments.find(({ id }) => isForAppointment(id)(added));
  if (known || !added.event || !isLocalId(added.id)) return known;
  return appointments.find(({ event_id }) => sameId(event_id, added.event));
}

/**
 * Creates or updates the event of an added appointment, or removes it if the appointment was deleted:
 * the result then has `deletedId`. Returns the same object if nothing has changed.
 */
async function updateEvent(added: AddedAppointment): Promise<AddedAppointment> {
  const appointment = findAppointment(added);
  if (!appointment) {
    await removeEvent(added);
    return { ...added, id: deletedId };
  }
  const { id, appt_time } = appointment;
  const event = toCalendarEvent(appointment);
  // Hash the local time and not the moment: otherwise, a change of the time zone would move the event.
  const hash = md5(JSON.stringify(Object.values({ ...event, time: appt_time })));
  if (added.said === hash) return sameId(added.id, id) ? added : { ...added, id };
  if (added.event && (await calendar.change(added.event, event))) return { ...added, id, said: hash };
  return { ...added, id, event: await calendar.add(event), said: hash };
}

/** Removes the event, and ignores failures. */
const removeEvent = ({ event }: AddedAppointment): Promise<void> =>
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
