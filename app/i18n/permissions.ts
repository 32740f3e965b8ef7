const calendar = (text: string) => ({
  NSCalendarsFullAccessUsageDescription: text,
  // Before iOS 17
  NSCalendarsUsageDescription: text,
});

/**
 * Why the app asks for something, as an iPhone says it in its own language: by the phone's names for languages and for
 * what is asked.
 */
const en = {
  ...calendar('Keep your appointments in your phone’s calendar, too.'),
  NSCameraUsageDescription: 'Take pictures for your journal.',
  NSPhotoLibraryUsageDescription: 'Choose pictures for your journal.',
  NSPhotoLibraryAddUsageDescription: 'Keep pictures from your journal among your photos.',
  NSContactsUsageDescription: 'Add somebody you know to your care team.',
  NSFaceIDUsageDescription: 'Unlock your journal.',
  NSHealthShareUsageDescription: 'Fill your journal with what your phone already knows, such as your sleep.',
  // Nothing is ever written. The store wants to be told all the same.
  NSHealthUpdateUsageDescription: 'Your journal reads your health data and changes nothing in it.',
};

const de: typeof en = {
  ...calendar('Trag deine Termine auch in den Kalender deines Telefons ein.'),
  NSCameraUsageDescription: 'Mach Fotos für dein Tagebuch.',
  NSPhotoLibraryUsageDescription: 'Wähl Fotos für dein Tagebuch aus.',
  NSPhotoLibraryAddUsageDescription: 'Behalte Bilder aus deinem Tagebuch bei deinen Fotos.',
  NSContactsUsageDescription: 'Nimm jemanden, den du kennst, in dein Betreuungsteam auf.',
  NSFaceIDUsageDescription: 'Entsperre dein Tagebuch.',
  NSHealthShareUsageDescription:
    'Fülle dein Tagebuch mit dem, was dein Telefon schon weiß, etwa mit deinem Schlaf.',
  NSHealthUpdateUsageDescription: 'Dein Tagebuch liest deine Gesundheitsdaten und ändert nichts daran.',
};

export const permissionTexts = { en, de };
