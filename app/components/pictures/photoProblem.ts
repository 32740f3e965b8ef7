import translations from '@/i18n/translations';
import type { PhotoOutcome } from '@/platform/photos.types';

export interface PhotoProblem {
  title: string;
  text: string;
  /** The user has to allow access in the phone's settings. */
  isForbidden?: boolean;
}

/** Returns an error message if taking or choosing a photo has failed. Null if the user cancelled. */
export function photoProblem({ outcome }: Pick<PhotoOutcome, 'outcome'>): PhotoProblem | null {
  const { no_camera_issue: title, no_camera_permission, resize_photo } = translations;
  if (outcome === 'noCamera')
    return { title: translations.no_camera_lable, text: translations.no_camera_message };
  if (outcome === 'notAllowed') return { title, text: no_camera_permission, isForbidden: true };
  return outcome === 'failed' ? { title, text: resize_photo } : null;
}
