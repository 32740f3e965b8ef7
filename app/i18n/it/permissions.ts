import type english from '../en/permissions';

export default {
  calendar: 'Tieni i tuoi appuntamenti anche nel calendario del telefono.',
  NSCameraUsageDescription: 'Scatta foto per il tuo diario.',
  NSPhotoLibraryUsageDescription: 'Scegli foto per il tuo diario.',
  NSPhotoLibraryAddUsageDescription: 'Salva le foto del tuo diario tra le tue foto.',
  NSContactsUsageDescription: 'Aggiungi qualcuno che conosci al tuo team di cura.',
  NSFaceIDUsageDescription: 'Sblocca il tuo diario.',
  NSHealthShareUsageDescription: 'Completa il tuo diario con ciò che il telefono sa già, come il tuo sonno.',
  NSHealthUpdateUsageDescription: 'Il tuo diario legge i tuoi dati sulla salute e non vi cambia nulla.',
} satisfies Partial<typeof english>;
