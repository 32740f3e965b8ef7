import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { readLabelLines, type LabelAnswer, type ScannedNutrient } from '@/domain/foodLabel';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { pickPhoto } from '@/platform/photos';
import type { PhotoWish } from '@/platform/photos.types';
import { requestHelpers } from '@/services/requestHelpers';

/** Small enough to be sent soon, large enough to be read. */
const readable = { camera: 'back', width: 1280, height: 1024, quality: 0.8, asJpeg: true } as const;

interface Problem {
  title: string;
  text: string;
  /** The phone's settings are the way on. */
  isForbidden?: boolean;
  /** Another photo won't help today. */
  isFinal?: boolean;
}

/** A photo of a nutrition label: what it says, and what the person takes of it. */
export class LabelScan {
  isOpen = false;
  isReading = false;
  /** Nothing before there was a photo. */
  nutrients: readonly ScannedNutrient[] | null = null;
  chosen: readonly ScannedNutrient[] = [];
  problem: Problem | null = null;
  /** An answer for a photo that is no longer wanted is dropped. */
  private photo = '';

  constructor() {
    makeAutoObservable(
      this,
      { nutrients: observableRef, chosen: observableRef, problem: observableRef },
      { autoBind: true },
    );
  }

  async start(): Promise<void> {
    this.again();
    const isOnline = await connectivity.current();
    if (!isOnline) this.fail(translations.no_internet_lable, translations.no_internet_camera_message);
    runInAction(() => (this.isOpen = true));
  }

  /** Back to where a photo is taken or chosen. */
  again() {
    Object.assign(this, { isReading: false, nutrients: null, chosen: [], problem: null, photo: '' });
  }

  async pick(source: PhotoWish['source']): Promise<void> {
    const photo = await pickPhoto({ source, ...readable });
    if (photo.outcome === 'cancelled') return;
    if (photo.outcome === 'picked') return this.read(photo.picture);
    if (photo.outcome === 'noCamera')
      return this.fail(translations.no_camera_lable, translations.no_camera_message);
    if (photo.outcome === 'notAllowed') {
      const { no_camera_issue: title, no_camera_permission: text } = translations;
      return this.fail(title, text, { isForbidden: true });
    }
    this.fail(translations.no_camera_issue, translations.resize_photo);
  }

  private async read(photo: string): Promise<void> {
    runInAction(() => Object.assign(this, { photo, isReading: true, problem: null }));
    const image = photo.slice(photo.indexOf(',') + 1);
    const asked = await requestHelpers.ask('api/supplements/add_micros', { image });
    if (this.photo !== photo) return;
    if (asked.outcome === 'offline')
      return this.fail(translations.no_internet_lable, translations.no_internet_camera_message);
    this.show(asked.outcome === 'answered' ? asked.data : {});
  }

  private show({ status, content = [], message }: LabelAnswer) {
    if (status !== true) {
      const { nutrient_summary: title, nutrient_photo_error: text } = translations;
      if (message?.includes('Daily quota exceeded')) return this.fail(title, message, { isFinal: true });
      if (message) return this.fail(title, text);
      return this.fail(translations.no_nutrition_title, translations.no_nutrition_message);
    }
    this.nutrients = readLabelLines(content);
    if (this.nutrients.length === 0)
      return this.fail(translations.no_nutrients_title, translations.no_nutrients_message);
    this.chosen = this.nutrients;
    this.isReading = false;
  }

  private fail(title: string, text: string, more: Partial<Problem> = {}) {
    this.isReading = false;
    this.problem = { title, text, ...more };
  }

  toggle(nutrient: ScannedNutrient) {
    this.chosen = this.chosen.includes(nutrient)
      ? this.chosen.filter((other) => other !== nutrient)
      : [...this.chosen, nutrient];
  }

  /** In the order in which they stand. */
  get taken(): ScannedNutrient[] {
    return (this.nutrients ?? []).filter((nutrient) => this.chosen.includes(nutrient));
  }

  close() {
    this.isOpen = false;
    this.photo = '';
  }
}
