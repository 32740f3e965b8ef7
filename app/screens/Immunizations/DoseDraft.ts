import { RecordDraft, type Problems } from '@/components/records/RecordDraft';
import { timeText } from '@/domain/basics/dates';
import { displayName, hasSameMeaning } from '@/domain/catalogues/displayName';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Dose } from '@/domain/records/healthRecords/dose';
import type { Id } from '@/domain/records/records';
import { hasLaterDose, otherDosesOf, findEndedReminder } from '@/domain/records/sameVaccine';
import { dateWithoutNearYear } from '@/i18n/dates';
import { VaccineListProvider } from '@/i18n/lists/providers';
import { joinSentences } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** One dose while it is noted or changed. */
export class DoseDraft extends RecordDraft<'dose'> {
  /** A new one begins with its vaccine. */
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

  /** Only the last dose says when the next one is due. */
  get canRemind(): boolean {
    return !hasLaterDose(healthRecordsIn(records, 'dose'), this.record, GlobalStore.user_id);
  }

  /** What nobody will be reminded of any more once this new dose is there, and the way for who has noted another child's. */
  get endsReminder(): string | undefined {
    const doses = healthRecordsIn(records, 'dose');
    const next = this.isNew && findEndedReminder(doses, this.record, GlobalStore.user_id, timeText());
    if (!next) return undefined;
    return withWayForChild(
      fill(translations.dose_ends_reminder, { day: dateWithoutNearYear(next) }),
      this.record,
    );
  }

  protected problemsIn(record: Partial<Dose>): Problems<Dose> {
    const others = otherDosesOf(healthRecordsIn(records, 'dose'), record, GlobalStore.user_id);
    const isThere = others.some(({ date_admin }) => date_admin === record.date_admin);
    return isThere ? { date_admin: withWayForChild(translations.dose_exists, record) } : {};
  }
}

/** Doses of a child without an account stand apart by their name: "MMRV, Mia". */
const withWayForChild = (text: string, { immun_name }: Partial<Dose>): string =>
  joinSentences(text, fill(translations.dose_for_child, { name: briefName(immun_name) }));

/** "MMRV" for "MMRV (MMR and chickenpox)", and for "MMRV, Ben". Listed ones may have commas of their own. */
function briefName(vaccine: string | undefined): string {
  const isListed = VaccineListProvider.getData().some(({ name }) => hasSameMeaning(name, vaccine));
  const name = displayName(vaccine);
  return (isListed ? name : name.replace(/[,，、][^,，、]*$/, '')).replace(/ ?[(（].*$/, '');
}
