import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { photoProblem, type PhotoProblem } from './photoProblem';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import type { Route } from '@/domain/catalogues/route';
import type { PhotoOptions } from '@/platform/photos.types';
import { takePhotoForScan, pickPhotoFor } from '@/services/photoFor';

export interface ScanProblem extends PhotoProblem {
  /** Another photo wouldn't help today, for example after a daily limit. */
  isFinal?: boolean;
}

/** The state of scanning a photo: a service reads it, and the user chooses from the results. */
export abstract class PhotoScan<Found> {
  isOpen = false;
  isReading = false;
  /** Null until a photo was read. */
  found: readonly Found[] | null = null;
  chosen: readonly Found[] = [];
  problem: ScanProblem | null = null;
  /** The current photo. Results of earlier photos are ignored. */
  private photo = '';

  /** `page` is the screen to reopen if Android ends the app while the camera is open. */
  constructor(private readonly page?: Route) {
    makeObservable<this, 'openSheet' | 'fail' | 'show'>(this, {
      isOpen: observable,
      isReading: observable,
      found: observableRef,
      chosen: observableRef,
      problem: observableRef,
      toggle: action,
      openSheet: action,
      fail: action,
      show: action,
    });
  }

  /** Reads the photo, given as a data URL. Returns the results or the reason for a failure. */
  protected abstract read(photo: string): Promise<readonly Found[] | ScanProblem>;

  readonly start = async (): Promise<void> => {
    if (await connectivity.current()) this.openSheet();
    else this.fail(this.offlineProblem);
  };

  /** Asks the user to take or choose a photo. */
  protected openSheet() {
    this.reset('');
    this.isOpen = true;
  }

  /** Clears the results, and starts reading `photo` if there is one. */
  private reset(photo: string) {
    Object.assign(this, { isReading: photo !== '', found: null, chosen: [], problem: null, photo });
  }

  protected get offlineProblem(): ScanProblem {
    return { title: translations.no_internet_lable, text: translations.no_internet_camera_message };
  }

  async pickPhoto(source: PhotoOptions['source']): Promise<void> {
    const photo = await pickPhotoFor('scan', source, this.page);
    if (photo.outcome === 'picked') return this.readPhoto(photo.picture);
    const problem = photoProblem(photo);
    if (problem) this.fail(problem);
  }

  /** Continues with a photo that was taken before Android ended the app. */
  readonly resume = (): void => {
    const photo = takePhotoForScan(this.page?.name);
    if (photo) void this.readPhoto(photo);
  };

  /** Reads a photo and shows the results in the sheet. */
  private async readPhoto(photo: string): Promise<void> {
    runInAction(() => {
      this.reset(photo);
      this.isOpen = true;
    });
    const read = await this.read(photo);
    if (this.photo !== photo) return;
    if ('title' in read) this.fail(read);
    else this.show(read);
  }

  protected show(found: readonly Found[]) {
    this.found = found;
    this.isReading = false;
  }

  /** Shows in the sheet why no photo could be read. */
  private fail(problem: ScanProblem) {
    this.isOpen = true;
    this.isReading = false;
    this.problem = problem;
  }

  toggle(result: Found) {
    this.chosen = this.chosen.includes(result)
      ? this.chosen.filter((other) => other !== result)
      : [...this.chosen, result];
  }

  /** The chosen results in their original order. */
  get chosenInOrder(): Found[] {
    return (this.found ?? []).filter((result) => this.chosen.includes(result));
  }

  readonly close = () => {
    this.photo = '';
    runInAction(() => (this.isOpen = false));
  };
}
