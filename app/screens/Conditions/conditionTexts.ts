import translations from '@/i18n/translations';

/**
 * Returns the texts that `RecordEditor` shows before a condition is deleted, and after it was saved or
 * deleted.
 */
export const conditionTexts = () => ({
  ask: translations.condition_delete,
  added: translations.condition_added,
  saved: translations.condition_updated,
  deleted: translations.condition_archived,
});
