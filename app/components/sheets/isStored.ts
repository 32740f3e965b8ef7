import { runInAction } from 'mobx';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { showToast } from './Toast';

/** Whether the phone could store it. If not, the person is told, and `putBack` brings back what was typed. */
export async function isStored(stored: Promise<unknown>, putBack?: () => void): Promise<boolean> {
  try {
    await stored;
    return true;
  } catch (error) {
    reportError(error);
    showToast(translations.Oops_Something_Went, { kind: 'error' });
    if (putBack) runInAction(putBack);
    return false;
  }
}
