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

/** All that the same appointment says, today at its time of day. It is none of the phone's calendar yet. */
function copyOf(id: Id | string): Partial<Appointment> {
  const copied = healthRecordsIn(records, 'appointment').find((one) => sameId(one.id, currentId(Number(id))));
  if (!copied) return {};
  const said = Object.fromEntries(appointmentFields.map((field) => [field, copied[field]]));
  return { ...said, event_id: 0, appt_time: `${dayText()}${copied.appt_time!.slice(10)}` };
}

/** An appointment while it is made or changed, and whether it stands in the phone's calendar, too. */
export class AppointmentDraft extends RecordDraft<'appointment'> {
  private wasInCalendar = false;
  isInCalendar = false;
  /** The phone doesn't let the app write there. */
  isRefused = false;

  constructor({ id, copy }: NonNullable<ScreenParams['AddAppointment']> = {}) {
    super('appointment', id, {
      location: '',
      notes: '',
      event_id: 0,
      caregiver_id: '',
      caregiver_name: '',
      patient_id: GlobalStore.user_id as Id,
      patient_name: 'Myself',
      ...(copy !== undefined && copyOf(copy)),
    });
    makeObservable<this, 'wasInCalendar'>(this, {
      wasInCalendar: observable,
      isInCalendar: observable,
      isRefused: observable,
    });
    if (id !== undefined) void this.lookIntoCalendar(Number(id));
  }

  private async lookIntoCalendar(id: Id): Promise<void> {
    const isThere = await isInCalendar(id);
    runInAction(() => (this.wasInCalendar = this.isInCalendar = isThere));
  }

  protected get isOtherwiseChanged(): boolean {
    return this.isInCalendar !== this.wasInCalendar;
  }

  protected problemsIn({ title, appt_time }: Partial<Appointment>): Problems<Appointment> {
    return {
      ...(!title?.trim() && { title: translations.appointment_message }),
      ...(!appt_time && { appt_time: translations.appointment_message_2 }),
    };
  }

  /** Only who may write there can switch it on. */
  async switchCalendar(): Promise<void> {
    const isWanted = !this.isInCalendar;
    const isAllowed = !isWanted || (await calendar.isAllowed().catch(() => false));
    runInAction(() => {
      this.isInCalendar = isWanted && isAllowed;
      this.isRefused = !isAllowed;
    });
  }

  protected async store(changes: Partial<Appointment>): Promise<Id> {
    const { isInCalendar: isWanted, isOtherwiseChanged } = this;
    const isTakenOut = isOtherwiseChanged && !isWanted;
    const id = await super.store(isTakenOut ? { ...changes, event_id: 0 } : changes);
    // The appointment is saved, whatever becomes of its event.
    if (isOtherwiseChanged) void setInCalendar(id, isWanted).catch(reportError);
    return id;
  }
}
