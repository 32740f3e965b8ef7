import { runInAction } from 'mobx';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { showToast } from './Toast';

/**
 * True if the entry was stored. If storing fails, shows an error and calls `restore`, which restores what the
 * user typed.
 */
export async function storeOrRestore(stored: Promise<unknown>, restore?: () => void): Promise<boolean> {
  try {
    await stored;
    return true;
  } catch (error) {
    reportError(error);
    showToast(translations.Oops_Something_Went, { kind: 'error' });
    if (restore) runInAction(restore);
    return false;
  }
}
