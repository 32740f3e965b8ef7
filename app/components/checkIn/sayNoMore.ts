import { showToast } from '../sheets/Toast';
import translations from '@/i18n/translations';

/** A kind of reading was switched off in its row. Whoever wanted only today's value gone has the import back with one touch. */
export const sayNoMore = (again: () => unknown) =>
  showToast(translations.health_no_more, {
    kind: 'info',
    staysOnScreen: true,
    action: { text: translations.today_undo, onPress: () => void again() },
  });
