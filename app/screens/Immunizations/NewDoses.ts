import { makeAutoObservable, observableRef } from 'mobx';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import { hasSameMeaning } from '@/domain/catalogues/displayName';
import {
  isPartOfListedNames,
  findMatches,
  createSearchIndex,
  type TypeaheadItem,
} from '@/domain/catalogues/typeahead';
import { sameId } from '@/domain/basics/same';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Id } from '@/domain/records/records';
import { englishName } from '@/i18n/lists/translatedNames';
import translations, { fill } from '@/i18n/translations';
import { startTrace } from '@/services/analytics';
import { healthRecords } from '@/services/healthRecords';
import { currentId, records } from '@/store/records';
import { DoseDraft } from './DoseDraft';

/** Several doses, each of another vaccine, that are saved together. The newest stands first. */
export class NewDoses {
  drafts: readonly DoseDraft[] = [];
  /** The one whose fields are shown. */
  open?: DoseDraft = undefined;
  /** In the field for vaccines, and no dose yet. */
  name = '';
  /** Why the last name was not taken, in words. */
  problem?: string = undefined;
  /** Nothing was done with it yet. */
  private readonly first?: DoseDraft;

  constructor(
    readonly vaccines: readonly TypeaheadItem[],
    /** A dose of the same vaccine, for the same person. */
    after?: Id | string,
  ) {
    const id = after === undefined ? undefined : currentId(Number(after));
    const former = healthRecordsIn(records, 'dose').find((dose) => sameId(dose.id, id));
    if (former) {
      const { immun_name, patient_id, patient_name } = former;
      this.first = this.open = new DoseDraft({ immun_name, patient_id, patient_name });
      this.drafts = [this.first];
    }
    makeAutoObservable<this, 'first'>(
      this,
      { drafts: observableRef, open: observableRef, first: false, vaccines: false },
      { autoBind: true },
    );
  }

  setName(name: string) {
    this.name = name;
    this.problem = undefined;
  }

  setOpen(draft: DoseDraft | undefined) {
    this.open = draft;
  }

  /** Makes a dose of the vaccine, unless there is one: then `problem` says so. */
  take(name: string) {
    this.setName('');
    const listed = this.vaccines.find((vaccine) => hasSameMeaning(vaccine.name, name));
    const immun_name = englishName(listed?.name ?? name.trim());
    if (!immun_name) return;
    if (this.drafts.some(({ record }) => hasSameMeaning(record.immun_name, immun_name))) {
      this.problem = fill(translations.already_exist, { name: name.trim() });
      return;
    }
    this.open = new DoseDraft({ immun_name });
    this.drafts = [this.open, ...this.drafts];
  }

  remove(draft: DoseDraft) {
    this.drafts = this.drafts.filter((other) => other !== draft);
  }

  get isEmpty(): boolean {
    return this.drafts.length === 0 && !this.name.trim();
  }

  /** There is something to lose. */
  get canSave(): boolean {
    return (
      !this.isEmpty && (!!this.name.trim() || this.drafts.some((one) => one !== this.first || one.canSave))
    );
  }

  /** False when something has to be mended first; all that was typed stays. */
  async save(): Promise<boolean> {
    const name = this.name.trim();
    if (isPartOfListedNames(name, findMatches(createSearchIndex(this.vaccines), name))) {
      this.problem = fill(translations.item_name_open, { name });
      return false;
    }
    if (name) this.take(name);
    const { drafts } = this;
    // A name that was refused is no dose: the others are saved.
    if (drafts.length === 0) return false;
    const wrong = drafts.filter((draft) => !draft.check());
    if (wrong.length > 0) {
      this.open = wrong[0];
      return false;
    }
    const trace = startTrace('immunity_add');
    this.drafts = [];
    const stored = healthRecords.add('dose', drafts.map(({ record }) => record).reverse());
    const isDone = await storeOrRestore(stored, () => (this.drafts = drafts));
    trace.stop();
    return isDone;
  }
}
