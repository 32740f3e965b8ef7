import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { CatalogueMedication } from '@/domain/medicationFrom';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { pickPhoto } from '@/platform/photos';
import { reportError } from '@/services/analytics';
import { medicationsOn } from '@/services/packagePhoto';
import { medicationCatalogue } from './catalogue';

/** Small enough to be sent soon, large enough to be read. */
const photoWish = {
  source: 'camera',
  camera: 'back',
  width: 1280,
  height: 1024,
  quality: 0.8,
  asJpeg: true,
} as const;

interface Problem {
  title: string;
  text: string;
  /** The phone's settings are the way on. */
  isForbidden?: boolean;
}

/** What a photo of a package offers, and what the person takes of it. */
export class PackageScan {
  isOpen = false;
  isReading = false;
  rows: readonly CatalogueMedication[] = [];
  chosen: readonly CatalogueMedication[] = [];
  problem: Problem | null = null;
  /** An answer for a photo that is no longer wanted is dropped. */
  private photo = '';

  constructor() {
    makeAutoObservable(
      this,
      { rows: observableRef, chosen: observableRef, problem: observableRef },
      { autoBind: true },
    );
  }

  async start(): Promise<void> {
    if (!(await connectivity.current()))
      return this.fail(translations.no_internet_lable, translations.no_internet_camera_message);
    const photo = await pickPhoto(photoWish);
    if (photo.outcome === 'cancelled') return;
    if (photo.outcome === 'picked') return this.read(photo.picture);
    if (photo.outcome === 'noCamera')
      return this.fail(translations.no_camera_lable, translations.no_camera_message);
    const isForbidden = photo.outcome === 'notAllowed';
    const why = isForbidden ? translations.no_camera_permission : translations.resize_photo;
    this.fail(translations.no_camera_issue, why, isForbidden);
  }

  private async read(photo: string): Promise<void> {
    runInAction(() => {
      Object.assign(this, { isOpen: true, isReading: true, problem: null, rows: [], chosen: [], photo });
    });
    try {
      const rows = await medicationsOn(photo, medicationCatalogue());
      if (this.photo === photo) this.show(rows);
    } catch (error) {
      reportError(error);
      if (this.photo !== photo) return;
      if (await connectivity.current())
        this.fail(translations.Something_Went_Wrong, translations.scan_failed_hint);
      else this.fail(translations.no_internet_lable, translations.no_internet_camera_message);
    }
  }

  private show(rows: readonly CatalogueMedication[] | null) {
    if (!rows) {
      this.fail(translations.no_supplement_medicine_title, translations.no_supplement_medicine_message);
    } else if (rows.length === 0) this.fail(translations.sorry, translations.no_supplement_message);
    else {
      this.rows = rows;
      this.isReading = false;
    }
  }

  private fail(title: string, text: string, isForbidden = false) {
    this.isOpen = true;
    this.isReading = false;
    this.problem = { title, text, isForbidden };
  }

  toggle(row: CatalogueMedication) {
    this.chosen = this.chosen.includes(row)
      ? this.chosen.filter((other) => other !== row)
      : [...this.chosen, row];
  }

  /** In the order of the package. */
  get taken(): CatalogueMedication[] {
    return this.rows.filter((row) => this.chosen.includes(row));
  }

  close() {
    this.isOpen = false;
    this.photo = '';
  }
}
