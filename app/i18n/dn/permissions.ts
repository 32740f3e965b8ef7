import type english from '../en/permissions';

export default {
  calendar: 'Hav også dine aftaler i telefonens kalender.',
  NSCameraUsageDescription: 'Tag billeder til din dagbog.',
  NSPhotoLibraryUsageDescription: 'Vælg billeder til din dagbog.',
  NSPhotoLibraryAddUsageDescription: 'Gem billeder fra din dagbog blandt dine fotos.',
  NSContactsUsageDescription: 'Føj en, du kender, til dit omsorgsteam.',
  NSFaceIDUsageDescription: 'Lås din dagbog op.',
  NSHealthShareUsageDescription: 'Udfyld din dagbog med det, din telefon allerede ved, f.eks. om din søvn.',
  NSHealthUpdateUsageDescription: 'Din dagbog læser dine sundhedsdata og ændrer ikke noget i dem.',
} satisfies Partial<typeof english>;
