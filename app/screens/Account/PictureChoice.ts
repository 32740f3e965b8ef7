import { makeAutoObservable, runInAction } from 'mobx';
import { isPhoto, selectableImages } from '@/domain/account/avatars';
import translations from '@/i18n/translations';
import type { PhotoOptions } from '@/platform/photos.types';
import { pickPhotoFor } from '@/services/photoFor';
import GlobalStore from '@/store/GlobalStore';

/** The picture after the photo is removed. */
const defaultPicture = selectableImages[6].path;

const problems = {
  noCamera: 'no_camera_message',
  notAllowed: 'no_camera_permission',
  failed: 'resize_photo',
} as const;

/** The choice of the profile picture. Drawn pictures are only saved on "Done". */
export class PictureChoice {
  isOpen = false;
  selected: number | string = '';
  problem: string | null = null;
  /** True if the phone doesn't allow access to photos. The user can change that in its settings. */
  needsPermission = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Opens the sheet, with the current picture selected. */
  open() {
    this.selected = GlobalStore.userAvatar;
    this.problem = null;
    this.isOpen = true;
  }

  close() {
    this.isOpen = false;
  }

  select(picture: number | string) {
    this.selected = picture;
  }

  /**
   * Closes the sheet, and saves the selected picture if it is another drawn one. Photos are saved as soon as
   * they are picked.
   */
  confirm() {
    this.isOpen = false;
    // A photo was already saved when it was picked.
    if (isPhoto(this.selected) || this.selected === GlobalStore.userAvatar) return;
    void GlobalStore.updateAvatar(Number(this.selected));
  }

  /** Replaces the photo by a drawn picture, and saves that at once. */
  removePhoto() {
    this.selected = defaultPicture;
    void GlobalStore.updateAvatar(defaultPicture);
  }

  /**
   * Takes or picks a photo, and saves it at once. If that fails, the sheet stays open and shows `problem`.
   */
  async pickPhoto(source: PhotoOptions['source']): Promise<void> {
    this.problem = null;
    const photo = await pickPhotoFor('profile', source);
    if (photo.outcome === 'cancelled') return;
    if (photo.outcome === 'picked') {
      await GlobalStore.updateImage(photo.picture);
      runInAction(() => (this.isOpen = false));
    } else {
      runInAction(() => {
        this.problem = translations[problems[photo.outcome]];
        this.needsPermission = photo.outcome === 'notAllowed';
      });
    }
  }
}
