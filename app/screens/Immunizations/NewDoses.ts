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

/** New doses of different vaccines that are saved together, the newest first. */
export class NewDoses {
  drafts: readonly DoseDraft[] = [];
  /** The dose whose fields are open. */
  openDraft?: DoseDraft = undefined;
  /** The text in the search field for vaccines. */
  searchText = '';
  /** The error below the search field. */
  problem?: string = undefined;
  /**
   * The dose that the screen began with, a further one of `previousDoseId`. It isn't an unsaved change
   * until the user edits it.
   */
  private readonly initialDraft?: DoseDraft;

  constructor(
    readonly vaccines: readonly TypeaheadItem[],
    /** An existing dose. The screen begins with a new one of the same vaccine and person. */
    previousDoseId?: Id | string,
  ) {
    const id = previousDoseId === undefined ? undefined : currentId(Number(previousDoseId));
    const previousDose = healthRecordsIn(records, 'dose').find((dose) => sameId(dose.id, id));
    if (previousDose) {
      const { immun_name, patient_id, patient_name } = previousDose;
      this.initialDraft = this.openDraft = new DoseDraft({ immun_name, patient_id, patient_name });
      this.drafts = [this.initialDraft];
    }
    makeAutoObservable<this, 'initialDraft'>(
      this,
      { drafts: observableRef, openDraft: observableRef, initialDraft: false, vaccines: false },
      { autoBind: true },
    );
  }

  /** Sets the text in the search field, and removes the error below it. */
  setSearchText(name: string) {
    this.searchText = name;
    this.problem = undefined;
  }

  setOpen(draft: DoseDraft | undefined) {
    this.openDraft = draft;
  }

  /**
   * Adds a dose of the vaccine to the form, and opens its fields. Sets `problem` if the form has a dose of
   * this vaccine already.
   */
  addVaccine(name: string) {
    this.setSearchText('');
    const listed = this.vaccines.find((vaccine) => hasSameMeaning(vaccine.name, name));
    const immun_name = englishName(listed?.name ?? name.trim());
    if (!immun_name) return;
    if (this.drafts.some(({ record }) => hasSameMeaning(record.immun_name, immun_name))) {
      this.problem = fill(translations.already_exist, { name: name.trim() });
      return;
    }
    this.openDraft = new DoseDraft({ immun_name });
    this.drafts = [this.openDraft, ...this.drafts];
  }

  /** Removes an unsaved dose from the form. */
  remove(draft: DoseDraft) {
    this.drafts = this.drafts.filter((other) => other !== draft);
  }

  get isEmpty(): boolean {
    return this.drafts.length === 0 && !this.searchText.trim();
  }

  /** True if there are unsaved changes. */
  get canSave(): boolean {
    return (
      !this.isEmpty &&
      (!!this.searchText.trim() || this.drafts.some((draft) => draft !== this.initialDraft || draft.canSave))
    );
  }

  /**
   * Saves all doses, also of a vaccine whose name is only typed in the search field. Returns false if
   * the user has to correct something, whose fields then open, or if saving fails.
   */
  async save(): Promise<boolean> {
    const name = this.searchText.trim();
    if (isPartOfListedNames(name, findMatches(createSearchIndex(this.vaccines), name))) {
      this.problem = fill(translations.item_name_open, { name });
      return false;
    }
    if (name) this.addVaccine(name);
    const { drafts } = this;
    // If the name in the search field was refused, the doses are saved nevertheless.
    if (drafts.length === 0) return false;
    const invalid = drafts.filter((draft) => !draft.validate());
    if (invalid.length > 0) {
      this.openDraft = invalid[0];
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
