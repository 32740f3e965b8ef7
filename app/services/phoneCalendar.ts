import { timeOf } from '@/domain/basics/dates';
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
 * An appointment that stands in this phone's calendar. What other phones wrote into theirs is their own: the same
 * number names some other event here, which nobody may touch.
 */
interface Entry {
  user_id: Id;
  id: Id;
  /** Nothing before it is written. */
  event?: string;
  /** What it said when it was written, as a mark. */
  said?: string;
}

const storedKey = 'calendarEvents';
const read = async (): Promise<Entry[]> => JSON.parse((await storage.get(storedKey)) ?? '[]');
const write = (entries: readonly Entry[]) => storage.setMany({ [storedKey]: JSON.stringify(entries) });

let running: Promise<unknown> = Promise.resolve();
/** Each reads what the one before it has stored. */
function inTurn<T>(work: () => Promise<T>): Promise<T> {
  const done = running.then(work);
  running = done.catch(() => undefined);
  return done;
}

const isOf = (id: Id) => (entry: Entry) => sameId(journal.currentId(entry.id), journal.currentId(id));

export const isInCalendar = (id: Id): Promise<boolean> => inTurn(async () => (await read()).some(isOf(id)));

/** Puts an appointment into this phone's calendar, or takes it out. From then on the event follows the appointment. */
export async function setInCalendar(id: Id, isWanted: boolean): Promise<void> {
  const user = await session.storedUser();
  await inTurn(async () => {
    const entries = await read();
    if (!user || entries.some(isOf(id)) === isWanted) return;
    if (isWanted) return write([...entries, { user_id: user.user_id, id }]);
    await erase(entries.find(isOf(id))!);
    await write(entries.filter((entry) => !isOf(id)(entry)));
  });
  await keepCalendar();
}

/** Brings the events up to date with their appointments, whoever changed or deleted those. */
export const keepCalendar = (): Promise<void> =>
  inTurn(async () => {
    const entries = calendar.isAvailable ? await read() : [];
    const user = entries.length > 0 && (await session.storedUser());
    // Without the list nobody knows what was deleted.
    if (!user || !journal.get(apiEndpoints.GET_ALL_APPOINTMENTS)) return;
    for (const [place, entry] of entries.entries()) {
      if (!sameId(entry.user_id, user.user_id)) continue;
      const next = await follow(entry).catch(reportError);
      if (next === undefined || next === entry) continue;
      entries[place] = next;
      await write(entries.filter(({ id }) => id !== gone));
      if (next.event !== entry.event)
        await healthRecords.edit('appointment', next.id, { event_id: next.event });
    }
  });

const gone = 0;

/**
 * One that the service has numbered while the app was away is known by its event. All others have their number: an event
 * of another phone may be called the same.
 */
function appointmentOf(entry: Entry): Appointment | undefined {
  const appointments = healthRecordsIn(journal, 'appointment');
  const known = appointments.find(({ id }) => isOf(id)(entry));
  if (known || !entry.event || !isLocalId(entry.id)) return known;
  return appointments.find(({ event_id }) => sameId(event_id, entry.event));
}

/** The entry as it is by now; the same one if nothing has changed. */
async function follow(entry: Entry): Promise<Entry> {
  const appointment = appointmentOf(entry);
  if (!appointment) {
    await erase(entry);
    return { ...entry, id: gone };
  }
  const { id, appt_time } = appointment;
  const event = eventOf(appointment);
  // By its own words: on a journey the same time of day would be another moment, and the event would move.
  const said = md5(JSON.stringify(Object.values({ ...event, time: appt_time })));
  if (entry.said === said) return sameId(entry.id, id) ? entry : { ...entry, id };
  if (entry.event && (await calendar.change(entry.event, event))) return { ...entry, id, said };
  return { ...entry, id, event: await calendar.add(event), said };
}

/** An event that can't be removed stops nothing. */
const erase = ({ event }: Entry): Promise<void> =>
  event ? calendar.remove(event).catch(reportError) : Promise.resolve();

const eventOf = ({ title = '', appt_time, location = '', notes = '' }: Appointment): CalendarEvent => ({
  title,
  time: timeOf(appt_time!),
  location,
  notes,
});
