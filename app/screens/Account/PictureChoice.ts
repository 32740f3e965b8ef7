import { makeAutoObservable, runInAction } from 'mobx';
import { isOwnPhoto, offeredImages } from '@/domain/account/avatars';
import translations from '@/i18n/translations';
import type { PhotoOptions } from '@/platform/photos.types';
import { pickPhotoFor } from '@/services/photoFor';
import GlobalStore from '@/store/GlobalStore';

/** What a person gets who removes their photo. */
const afterPhoto = offeredImages[6].path;

const problems = {
  noCamera: 'no_camera_message',
  notAllowed: 'no_camera_permission',
  failed: 'resize_photo',
} as const;

/** Choosing the profile picture. Nothing changes before the person says so. */
export class PictureChoice {
  isOpen = false;
  marked: number | string = '';
  problem: string | null = null;
  /** The phone's settings are the way on. */
  isForbidden = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  open() {
    this.marked = GlobalStore.userAvatar;
    this.problem = null;
    this.isOpen = true;
  }

  close() {
    this.isOpen = false;
  }

  mark(picture: number | string) {
    this.marked = picture;
  }

  confirm() {
    this.isOpen = false;
    // A photo was sent when it was chosen.
    if (isOwnPhoto(this.marked) || this.marked === GlobalStore.userAvatar) return;
    void GlobalStore.updateAvatar(Number(this.marked));
  }

  removePhoto() {
    this.marked = afterPhoto;
    void GlobalStore.updateAvatar(afterPhoto);
  }

  async pick(source: PhotoOptions['source']): Promise<void> {
    this.problem = null;
    const photo = await pickPhotoFor('profile', source);
    if (photo.outcome === 'cancelled') return;
    if (photo.outcome === 'picked') {
      await GlobalStore.updateImage(photo.picture);
      runInAction(() => (this.isOpen = false));
    } else {
      runInAction(() => {
        this.problem = translations[problems[photo.outcome]];
        this.isForbidden = photo.outcome === 'notAllowed';
      });
    }
  }
}
