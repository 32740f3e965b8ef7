/*
 * Collects the edits of one lab report until they are stored. RecordDraft takes care of the plain
 * fields, and the pages are kept beside them as a difference to the record's images. Reading
 * `pages` applies that difference, and each edit builds a full list and turns it back into a
 * difference. The edits so far go along to the photo picker, and the constructor can restore them
 * from the route params.
 */
import { makeObservable, observable, observableRef, runInAction } from 'mobx';
import { photoProblem, type PhotoProblem } from '@/components/pictures/photoProblem';
import { RecordDraft, type Problems } from '@/components/records/RecordDraft';
import { hasSameMeaning } from '@/domain/catalogues/displayName';
import type { ScreenParams } from '@/domain/catalogues/route';
import {
  findPageChanges,
  applyPageChanges,
  type LabReport,
  type PageChanges,
} from '@/domain/records/healthRecords/labReport';
import type { Id } from '@/domain/records/records';
import { ReportListProvider } from '@/i18n/lists/providers';
import translations from '@/i18n/translations';
import type { PhotoOptions } from '@/platform/photos.types';
import { journal } from '@/services/data';
import { pickPhotosFor, type UnsavedReport } from '@/services/photoFor';
import GlobalStore from '@/store/GlobalStore';

/** Returns the English name of a listed report, so that it is translated in every language. */
const toStoredName = (name: string): string =>
  ReportListProvider.reportsData().find((report) => hasSameMeaning(report.name, name))?.name ?? name;

/** The unsaved changes of a lab report. Stores added and removed pages, not the whole list. */
export class ReportDraft extends RecordDraft<'labReport'> {
  /**
   * Undefined until the pages are edited. `setPages` replaces the object as a whole, so observing
   * the reference is enough.
   */
  private changedPages: PageChanges | undefined = undefined;
  /**
   * True from before the picker opens until its photos are stored and added.
   */
  isPreparing = false;
  photoProblem: PhotoProblem | null = null;

  constructor(private readonly params: NonNullable<ScreenParams['AddReport']> = {}) {
    super('labReport', params.id, {
      name: '',
      // Runs at each access to this property, not once when the object is built.
      get date() {
        return GlobalStore.today;
      },
      notes: '',
      images: [],
    });
    // The private field is named as a type argument, because MobX's types can't see it otherwise.
    makeObservable<this, 'changedPages'>(this, {
      changedPages: observableRef,
      isPreparing: observable,
      photoProblem: observable,
    });
    if (!params.unsaved) return;
    const { changes, pages } = JSON.parse(params.unsaved) as UnsavedReport;
    this.change(changes);
    this.changedPages = pages;
  }

  get pages(): string[] {
    return applyPageChanges(this.record.images, this.changedPages);
  }

  /**
   * Tells RecordDraft about the page edits, which are not among its own `changes`.
   */
  protected get isOtherwiseChanged(): boolean {
    return this.changedPages !== undefined;
  }

  /**
   * Also called after an `await`, where MobX needs a new action for the assignment.
   */
  private setPages(pages: string[]) {
    runInAction(() => (this.changedPages = findPageChanges(this.record.images, pages)));
  }

  removePage(page: string) {
    this.setPages(this.pages.filter((other) => other !== page));
  }

  /** Adds photos from the camera or the library after the existing pages. */
  async addPages(source: PhotoOptions['source']): Promise<void> {
    if (this.isPreparing) return;
    runInAction(() => Object.assign(this, { photoProblem: null, isPreparing: true }));
    // Has the `changes` and `pages` that the constructor reads back.
    const unsaved = { id: this.params.id, changes: this.changes, pages: this.changedPages };
    const photos = await pickPhotosFor('report', source, unsaved);
    // A picture that the journal fails to store is kept as picked. Without that catch, one failure
    // would reject the whole Promise.all and lose the others.
    if (photos.outcome === 'picked') {
      const added = await Promise.all(
        photos.pictures.map((picture) => journal.storePhoto(picture).catch(() => picture)),
      );
      // Reads the pages only now, so one that was removed during the wait stays removed. The Set
      // drops repeats: a, b plus b, c gives a, b, c. ReportPages uses the pages as keys, so they
      // must be unique.
      this.setPages([...new Set([...this.pages, ...added])]);
    }
    // The readable photos are already added by now. The unread ones are still reported as a
    // failure.
    const hasUnreadPhotos = photos.outcome === 'picked' && photos.unread > 0;
    const problem = photoProblem(hasUnreadPhotos ? { outcome: 'failed' } : photos);
    runInAction(() => Object.assign(this, { photoProblem: problem, isPreparing: false }));
  }

  /**
   * A name of nothing but spaces counts as missing.
   */
  protected problemsIn({ name }: Partial<LabReport>): Problems<LabReport> {
    return name?.trim() ? {} : { name: translations.report_alert_message_3 };
  }

  /**
   * The later spreads win over `changes`. The difference is turned into a full `images` list here,
   * and only if the pages were edited.
   */
  protected store(changes: Partial<LabReport>): Promise<Id> {
    return super.store({
      ...changes,
      ...(changes.name && { name: toStoredName(changes.name) }),
      ...(this.changedPages && { images: this.pages }),
    });
  }
}
