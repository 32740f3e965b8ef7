import { RecordDraft, type Problems } from '@/components/records/RecordDraft';
import { dayText } from '@/domain/basics/dates';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Dose } from '@/domain/records/healthRecords/dose';
import type { Id } from '@/domain/records/records';
import { isFollowed, othersOf } from '@/domain/records/sameVaccine';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** One dose while it is noted or changed. */
export class DoseDraft extends RecordDraft<'dose'> {
  /** A new one begins with its vaccine. */
  constructor({ id, ...start }: Partial<Omit<Dose, 'id'>> & { id?: Id | string }) {
    super('dose', id, {
      date_admin: dayText(),
      drug_brand: '',
      date_time: null,
      caregiver_id: '',
      caregiver_name: '',
      patient_id: GlobalStore.user_id as Id,
      patient_name: 'Myself',
      ...start,
    });
  }

  /** Only the last dose says when the next one is due. */
  get canRemind(): boolean {
    return !isFollowed(healthRecordsIn(records, 'dose'), this.record, GlobalStore.user_id);
  }

  protected problemsIn(record: Partial<Dose>): Problems<Dose> {
    const others = othersOf(healthRecordsIn(records, 'dose'), record, GlobalStore.user_id);
    const isThere = others.some(({ date_admin }) => date_admin === record.date_admin);
    return isThere ? { date_admin: translations.dose_exists } : {};
  }
}
