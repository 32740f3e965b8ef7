import { observer } from 'mobx-react';
import { useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { Sheet } from '@/components/sheets/Sheet';
import { AppText } from '@/components/look/texts';
import { countEntries } from '@/domain/logHistory/history';
import { rangeText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { exportLogs } from './exportLogs';
import type { LogHistory } from './LogHistory';

interface ExportSheetProps {
  history: LogHistory;
  visible: boolean;
  close: () => void;
  /** Called when the file is saved. */
  onExported: () => void;
}

/** Asks before the export, and names its days and filters. */
export const ExportSheet = observer((props: ExportSheetProps) => {
  const { history, visible, close, onExported } = props;
  const [isBusy, setBusy] = useState(false);
  const { scope, filterNames } = history;
  // Missing days are fetched by the export, so don't call it empty yet. Don't count while the sheet is
  // closed.
  const isEmpty = visible && !scope.days.incompleteRange && countEntries(history.filtered) === 0;
  const startExport = async () => {
    setBusy(true);
    const isExported = await exportLogs(history);
    setBusy(false);
    if (!isExported) return;
    sheetFlow.afterwards(onExported);
    close();
  };
  return (
    <Sheet
      visible={visible}
      onClose={close}
      title={translations.export_logs}
      action={
        <Button
          icon="download"
          text={translations.export}
          busy={isBusy}
          disabled={isEmpty}
          onPress={startExport}
        />
      }
    >
      <AppText type="row" style={{ textAlign: 'center' }}>
        {[rangeText(scope.range), ...filterNames].join(' · ')}
      </AppText>
      <AppText type="body" color="label" style={{ textAlign: 'center' }}>
        {isEmpty ? translations.insights_empty_text : translations.export_logs_text}
      </AppText>
      {scope.missing && (
        <AppText type="note" color="attention" style={{ textAlign: 'center' }}>
          {fill(translations.days_not_here, { days: rangeText(scope.missing) })}
        </AppText>
      )}
    </Sheet>
  );
});
