import { showToast } from '@/components/sheets/Toast';
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import { csvOf } from '@/domain/logHistory/csv';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { keepExport, shareExport } from '@/services/exports';
import GlobalStore from '@/store/GlobalStore';
import type { LogHistory } from './LogHistory';

const { website } = outsideServices.pages;
const title = `${flavourConstants.APP_NAME} App${website && ` (${website})`}`;

/** Puts what the list shows into a file and hands it to another app. False when nothing came of it. */
export async function exportLogs(history: LogHistory): Promise<boolean> {
  const { scope } = history;
  try {
    if (GlobalStore.isConnected) await scope.fetchMissing();
    const text = csvOf(history.history, { title, range: scope.range, filters: history.filterWords });
    await keepExport(text);
    const answer = await shareExport(text, translations.export_logs);
    if (answer === 'failed') throw new Error('The export could not be shared');
    return answer !== 'cancelled';
  } catch (error) {
    reportError(error);
    showToast(translations.Something_Went_Wrong, { kind: 'error' });
    return false;
  }
}
