import translations from '@/i18n/translations';

/** Said after a condition was saved or deleted, and before it is. */
export const texts = () => ({
  ask: translations.condition_delete,
  added: translations.condition_added,
  saved: translations.condition_updated,
  deleted: translations.condition_archived,
});
