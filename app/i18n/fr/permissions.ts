/*
 * Gives the French sentences that tell people why the app wants access to the calendar, camera,
 * photos, contacts, Face ID and health data. The import is there for its type alone and is gone at
 * run time.
 */
import type english from '../en/permissions';

/**
 * The keys that begin with NS are names iOS itself looks up for its permission prompts, so they
 * must stay letter for letter. `Partial` lets a key be left out, while one that the English object
 * lacks fails to compile.
 */
export default {
  calendar: 'Garder vos rendez-vous aussi dans le calendrier de votre téléphone.',
  NSCameraUsageDescription: 'Prendre des photos pour votre journal.',
  NSPhotoLibraryUsageDescription: 'Choisir des photos pour votre journal.',
  NSPhotoLibraryAddUsageDescription: 'Garder des images de votre journal parmi vos photos.',
  NSContactsUsageDescription: 'Ajouter quelqu’un que vous connaissez à votre équipe de soins.',
  NSFaceIDUsageDescription: 'Déverrouiller votre journal.',
  NSHealthShareUsageDescription:
    'Remplir votre journal avec ce que votre téléphone sait déjà, comme votre sommeil.',
  NSHealthUpdateUsageDescription: 'Votre journal lit vos données de santé et n’y change rien.',
} satisfies Partial<typeof english>;
