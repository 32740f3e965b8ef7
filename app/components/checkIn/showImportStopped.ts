import { showToast } from '../sheets/Toast';
import translations from '@/i18n/translations';

/**
 * Shown after the user has switched off the import of a kind of readings. "Undo" switches it on again, for
 * users who only wanted to remove today's value.
 */
export const showImportStopped = (switchOnAgain: () => unknown) =>
  showToast(translations.health_no_more, {
    kind: 'info',
    staysOnScreen: true,
    action: { text: translations.today_undo, onPress: () => void switchOnAgain() },
  });
