import translations from '@/i18n/translations';

/** Said after a condition was saved or deleted. */
export const texts = () => ({
  added: translations.condition_added,
  saved: translations.condition_updated,
  deleted: translations.condition_archived,
});
