import translations from '@/i18n/translations';
import type { PhotoOutcome } from '@/platform/photos.types';

export interface PhotoProblem {
  title: string;
  text: string;
  /** The phone's settings are the way on. */
  isForbidden?: boolean;
}

/** Why no photo came, in words. Nothing to say when the person didn't want one after all. */
export function photoProblem({ outcome }: Pick<PhotoOutcome, 'outcome'>): PhotoProblem | null {
  const { no_camera_issue: title, no_camera_permission, resize_photo } = translations;
  if (outcome === 'noCamera')
    return { title: translations.no_camera_lable, text: translations.no_camera_message };
  if (outcome === 'notAllowed') return { title, text: no_camera_permission, isForbidden: true };
  return outcome === 'failed' ? { title, text: resize_photo } : null;
}
