import type english from '../en/permissions';

/** Why the app asks for something, as an iPhone says it, by the phone's names for what is asked. Only the build reads this. */
export default {
  calendar: 'Хранить визиты к врачу и в календаре телефона.',
  NSCameraUsageDescription: 'Делать снимки для дневника.',
  NSPhotoLibraryUsageDescription: 'Выбирать фотографии для дневника.',
  NSPhotoLibraryAddUsageDescription: 'Сохранять снимки из дневника среди ваших фотографий.',
  NSContactsUsageDescription: 'Добавить знакомого человека в вашу команду.',
  NSFaceIDUsageDescription: 'Открывать дневник.',
  NSHealthShareUsageDescription: 'Заполнять дневник тем, что телефон уже знает, например о сне.',
  // Nothing is ever written. The store wants to be told all the same.
  NSHealthUpdateUsageDescription: 'Дневник читает данные о здоровье и ничего в них не меняет.',
} satisfies Partial<typeof english>;
