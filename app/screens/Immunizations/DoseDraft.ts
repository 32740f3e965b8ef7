import { RecordDraft, type Problems } from '@/components/records/RecordDraft';
import { timeText } from '@/domain/basics/dates';
import { displayName, hasSameMeaning } from '@/domain/catalogues/displayName';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Dose } from '@/domain/records/healthRecords/dose';
import type { Id } from '@/domain/records/records';
import { hasLaterDose, otherDosesOf, findReminderEndedBy } from '@/domain/records/sameVaccine';
import { dateWithoutNearYear } from '@/i18n/dates';
import { VaccineListProvider } from '@/i18n/lists/providers';
import { joinSentences } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** A dose that is being added or edited. */
export class DoseDraft extends RecordDraft<'dose'> {
  /** A new dose gets its vaccine here, and may get its patient. */
  constructor({ id, ...start }: Partial<Omit<Dose, 'id'>> & { id?: Id | string }) {
    super('dose', id, {
      get date_admin() {
        return GlobalStore.today;
      },
      drug_brand: '',
      date_time: null,
      caregiver_id: '',
      caregiver_name: '',
      patient_id: GlobalStore.user_id as Id,
      patient_name: 'Myself',
      ...start,
    });
  }

  /** True for the last dose of a vaccine, which holds the reminder of the next one. */
  get canSetReminder(): boolean {
    return !hasLaterDose(healthRecordsIn(records, 'dose'), this.record, GlobalStore.user_id);
  }

  /**
   * A note which reminder ends when this new dose is saved, with a hint for doses of another child.
   * Undefined if none ends.
   */
  get endedReminderText(): string | undefined {
    const doses = healthRecordsIn(records, 'dose');
    const next = this.isNew && findReminderEndedBy(doses, this.record, GlobalStore.user_id, timeText());
    if (!next) return undefined;
    return addChildHint(
      fill(translations.dose_ends_reminder, { day: dateWithoutNearYear(next) }),
      this.record,
    );
  }

  /** Returns the errors by field: a person can have a vaccine only once a day. */
  protected problemsIn(record: Partial<Dose>): Problems<Dose> {
    const others = otherDosesOf(healthRecordsIn(records, 'dose'), record, GlobalStore.user_id);
    const hasDoseOnDay = others.some(({ date_admin }) => date_admin === record.date_admin);
    return hasDoseOnDay ? { date_admin: addChildHint(translations.dose_exists, record) } : {};
  }
}

/**
 * Adds the hint how to separate a child's doses. A child without an account shares the user's list, so
 * that its name must follow the vaccine: "MMRV, Mia".
 */
const addChildHint = (text: string, { immun_name }: Partial<Dose>): string =>
  joinSentences(text, fill(translations.dose_for_child, { name: shortVaccineName(immun_name) }));

/**
 * Returns "MMRV" for "MMRV (MMR and chickenpox)" and for "MMRV, Ben". Names of the catalogue can have a
 * comma of their own, which stays.
 */
function shortVaccineName(vaccine: string | undefined): string {
  const isListed = VaccineListProvider.getData().some(({ name }) => hasSameMeaning(name, vaccine));
  const name = displayName(vaccine);
  return (isListed ? name : name.replace(/[,，、][^,，、]*$/, '')).replace(/ ?[(（].*$/, '');
}
