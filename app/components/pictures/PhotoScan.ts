import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { photoProblem, type PhotoProblem } from './photoProblem';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import type { Route } from '@/domain/catalogues/route';
import type { PhotoOptions } from '@/platform/photos.types';
import { photoLeftFor, pickPhotoFor } from '@/services/photoFor';

export interface ScanProblem extends PhotoProblem {
  /** Another photo won't help today. */
  isFinal?: boolean;
}

/** A photo that a service reads: what was found on it, and what the person takes of that. */
export abstract class PhotoScan<Found> {
  isOpen = false;
  isReading = false;
  /** Nothing before there was a photo. */
  found: readonly Found[] | null = null;
  chosen: readonly Found[] = [];
  problem: ScanProblem | null = null;
  /** An answer for a photo that is no longer wanted is dropped. */
  private photo = '';

  /** `page` is where the scan goes on when the phone ends the app behind its camera; nowhere without it. */
  constructor(private readonly page?: Route) {
    makeObservable<this, 'ask' | 'fail' | 'show'>(this, {
      isOpen: observable,
      isReading: observable,
      found: observableRef,
      chosen: observableRef,
      problem: observableRef,
      toggle: action,
      ask: action,
      fail: action,
      show: action,
    });
  }

  /** What is on the photo, given as a data address, or why it says nothing. */
  protected abstract read(photo: string): Promise<readonly Found[] | ScanProblem>;

  readonly start = async (): Promise<void> => {
    if (await connectivity.current()) this.ask();
    else this.fail(this.offline);
  };

  /** Has the person take or choose a photo. */
  protected ask() {
    this.begin('');
    this.isOpen = true;
  }

  private begin(photo: string) {
    Object.assign(this, { isReading: photo !== '', found: null, chosen: [], problem: null, photo });
  }

  protected get offline(): ScanProblem {
    return { title: translations.no_internet_lable, text: translations.no_internet_camera_message };
  }

  async pick(source: PhotoOptions['source']): Promise<void> {
    const photo = await pickPhotoFor('scan', source, this.page);
    if (photo.outcome === 'picked') return this.take(photo.picture);
    const problem = photoProblem(photo);
    if (problem) this.fail(problem);
  }

  /** Reads the photo for which the phone had ended the app. */
  readonly resume = (): void => {
    const photo = photoLeftFor(this.page?.name);
    if (photo) void this.take(photo);
  };

  private async take(photo: string): Promise<void> {
    runInAction(() => {
      this.begin(photo);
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

  private fail(problem: ScanProblem) {
    this.isOpen = true;
    this.isReading = false;
    this.problem = problem;
  }

  toggle(one: Found) {
    this.chosen = this.chosen.includes(one)
      ? this.chosen.filter((other) => other !== one)
      : [...this.chosen, one];
  }

  /** In the order in which they stand. */
  get taken(): Found[] {
    return (this.found ?? []).filter((one) => this.chosen.includes(one));
  }

  readonly close = () => {
    this.photo = '';
    runInAction(() => (this.isOpen = false));
  };
}
