import type english from '../en/permissions';

export default {
  calendar: 'Ha avtalene dine i kalenderen på telefonen også.',
  NSCameraUsageDescription: 'Ta bilder til dagboken din.',
  NSPhotoLibraryUsageDescription: 'Velg bilder til dagboken din.',
  NSPhotoLibraryAddUsageDescription: 'Lagre bilder fra dagboken din blant bildene dine.',
  NSContactsUsageDescription: 'Legg til noen du kjenner, i omsorgsteamet ditt.',
  NSFaceIDUsageDescription: 'Lås opp dagboken din.',
  NSHealthShareUsageDescription: 'Fyll dagboken med det telefonen allerede vet, for eksempel søvnen din.',
  NSHealthUpdateUsageDescription: 'Dagboken leser helsedataene dine og endrer ingenting i dem.',
} satisfies Partial<typeof english>;
