import { when } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import { createCsv } from '@/domain/logHistory/csv';
import { countEntries } from '@/domain/logHistory/history';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { storeExport } from '@/services/exports';
import GlobalStore from '@/store/GlobalStore';
import type { LogHistory } from './LogHistory';

const { website } = outsideServices.pages;
const title = `${flavourConstants.APP_NAME} App${website && ` (${website})`}`;

/**
 * Saves the entries in the timeline as a CSV file in the list of exports, and schedules a reminder to
 * share it. Resolves to false if that fails.
 */
export async function exportLogs(history: LogHistory): Promise<boolean> {
  const { scope } = history;
  try {
    if (GlobalStore.isConnected) await scope.days.fetchMissing();
    // Right after the app has started, the logs of earlier days are still being read.
    await when(() => !scope.isLoading);
    const text = createCsv(history.filtered, { title, range: scope.range, filters: history.filterNames });
    await storeExport(text, countEntries(history.filtered), scope.range, scope.plan?.key);
    // Remind the user of the export until they share it.
    await GlobalStore.scheduleBackupNotification();
    return true;
  } catch (error) {
    reportError(error);
    showToast(translations.Something_Went_Wrong, { kind: 'error' });
    return false;
  }
}
