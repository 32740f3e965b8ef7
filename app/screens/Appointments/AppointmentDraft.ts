import { makeObservable, observable, runInAction } from 'mobx';
import { RecordDraft, type Problems } from '@/components/records/RecordDraft';
import { dayText } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import type { ScreenParams } from '@/domain/catalogues/route';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import { appointmentFields, type Appointment } from '@/domain/records/healthRecords/appointment';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { calendar } from '@/platform/calendar';
import { reportError } from '@/services/analytics';
import { isInCalendar, setInCalendar } from '@/services/phoneCalendar';
import GlobalStore from '@/store/GlobalStore';
import { currentId, records } from '@/store/records';

/**
 * Returns the fields of a copy: the same time today, without its calendar event. Empty if the appointment was
 * deleted.
 */
function createCopy(id: Id | string): Partial<Appointment> {
  const copied = healthRecordsIn(records, 'appointment').find((appointment) =>
    sameId(appointment.id, currentId(Number(id))),
  );
  if (!copied) return {};
  const copiedFields = Object.fromEntries(appointmentFields.map((field) => [field, copied[field]]));
  return { ...copiedFields, event_id: 0, appt_time: `${dayText()}${copied.appt_time!.slice(10)}` };
}

/** An appointment that is being added or edited, and whether it is in the phone's calendar. */
export class AppointmentDraft extends RecordDraft<'appointment'> {
  private wasInCalendar = false;
  isInCalendar = false;
  /** True if the app has no permission for the calendar. */
  isCalendarDenied = false;

  constructor({ id, copy, unsaved }: NonNullable<ScreenParams['AddAppointment']> = {}) {
    super('appointment', id, {
      location: '',
      notes: '',
      event_id: 0,
      caregiver_id: '',
      caregiver_name: '',
      patient_id: GlobalStore.user_id as Id,
      patient_name: 'Myself',
      ...(copy !== undefined && createCopy(copy)),
    });
    makeObservable<this, 'wasInCalendar'>(this, {
      wasInCalendar: observable,
      isInCalendar: observable,
      isCalendarDenied: observable,
    });
    if (unsaved) this.change(JSON.parse(unsaved));
    if (id !== undefined) void this.checkCalendar(Number(id));
  }

  /**
   * The user's changes. Opens the page again with them: an iPhone ends the app when the user allows access to the
   * calendar in its settings.
   */
  get unsaved(): string {
    return JSON.stringify(this.changes);
  }

  /** Sets the switch for the calendar to whether the appointment is there now. */
  private async checkCalendar(id: Id): Promise<void> {
    const isFound = await isInCalendar(id);
    runInAction(() => (this.wasInCalendar = this.isInCalendar = isFound));
  }

  protected get isOtherwiseChanged(): boolean {
    return this.isInCalendar !== this.wasInCalendar;
  }

  /** Returns the errors by field: an appointment needs a title and a time. */
  protected problemsIn({ title, appt_time }: Partial<Appointment>): Problems<Appointment> {
    return {
      ...(!title?.trim() && { title: translations.appointment_message }),
      ...(!appt_time && { appt_time: translations.appointment_message_2 }),
    };
  }

  /**
   * Switches the event in the phone's calendar on or off. Switching on needs permission. The calendar itself
   * changes when the appointment is saved.
   */
  async toggleCalendar(): Promise<void> {
    const isWanted = !this.isInCalendar;
    const isAllowed = !isWanted || (await calendar.requestAccess().catch(() => false));
    runInAction(() => {
      this.isInCalendar = isWanted && isAllowed;
      this.isCalendarDenied = !isAllowed;
    });
  }

  /**
   * Saves the appointment. Then adds it to the phone's calendar or removes it, if the user has switched
   * that.
   */
  protected async store(changes: Partial<Appointment>): Promise<Id> {
    const { isInCalendar: isWanted, isOtherwiseChanged } = this;
    const isRemovedFromCalendar = isOtherwiseChanged && !isWanted;
    const id = await super.store(isRemovedFromCalendar ? { ...changes, event_id: 0 } : changes);
    // A failed change of the calendar doesn't affect the saved appointment.
    if (isOtherwiseChanged) void setInCalendar(id, isWanted).catch(reportError);
    return id;
  }
}
