import type english from '../en/permissions';

export default {
  calendar: 'Trag deine Termine auch in den Kalender deines Telefons ein.',
  NSCameraUsageDescription: 'Mach Fotos für dein Tagebuch.',
  NSPhotoLibraryUsageDescription: 'Wähl Fotos für dein Tagebuch aus.',
  NSPhotoLibraryAddUsageDescription: 'Behalte Bilder aus deinem Tagebuch bei deinen Fotos.',
  NSContactsUsageDescription: 'Nimm jemanden, den du kennst, in dein Betreuungsteam auf.',
  NSFaceIDUsageDescription: 'Entsperre dein Tagebuch.',
  NSHealthShareUsageDescription:
    'Fülle dein Tagebuch mit dem, was dein Telefon schon weiß, etwa mit deinem Schlaf.',
  NSHealthUpdateUsageDescription: 'Dein Tagebuch liest deine Gesundheitsdaten und ändert nichts daran.',
} satisfies Partial<typeof english>;
