/*
 * Gives the Spanish sentences that tell a person why the app asks for access to the calendar,
 * camera, photos, contacts, Face ID and health data. The English texts are imported as a type
 * alone, so they check the keys at compile time and add nothing at run time.
 */
import type english from '../en/permissions';

/**
 * The names that start with NS are the keys under which iOS looks up these sentences, so they must
 * stay letter for letter. `Partial` lets a key be missing here, but one that English doesn't have
 * is a compile error. Photos have two keys because iOS treats reading the library and adding to it
 * as separate permissions. The sentences are also promises: the one for
 * NSHealthUpdateUsageDescription says that nothing in the health data is changed, so it has to be
 * reworded if the app ever writes there.
 */
export default {
  calendar: 'Guarda tus citas también en el calendario de tu teléfono.',
  NSCameraUsageDescription: 'Toma fotos para tu diario.',
  NSPhotoLibraryUsageDescription: 'Elige fotos para tu diario.',
  NSPhotoLibraryAddUsageDescription: 'Guarda fotos de tu diario entre tus fotos.',
  NSContactsUsageDescription: 'Añade a alguien que conoces a tu equipo de cuidado.',
  NSFaceIDUsageDescription: 'Desbloquea tu diario.',
  NSHealthShareUsageDescription: 'Completa tu diario con lo que tu teléfono ya sabe, como tu sueño.',
  NSHealthUpdateUsageDescription: 'Tu diario lee tus datos de salud y no cambia nada en ellos.',
} satisfies Partial<typeof english>;
