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
  /** Leads to the file. */
  onMade: () => void;
}

/** Says what the file will hold before it is made. */
export const ExportSheet = observer((props: ExportSheetProps) => {
  const { history, visible, close, onMade } = props;
  const [isBusy, setBusy] = useState(false);
  const { scope, filterWords } = history;
  // What is missing is fetched first. Behind a closed sheet nobody asks.
  const isEmpty = visible && !scope.days.incompleteRange && countEntries(history.history) === 0;
  const start = async () => {
    setBusy(true);
    const isMade = await exportLogs(history);
    setBusy(false);
    if (!isMade) return;
    sheetFlow.afterwards(onMade);
    close();
  };
  return (
    <Sheet
      visible={visible}
      onClose={close}
      title={translations.export_logs}
      action={
        <Button icon="download" text={translations.export} busy={isBusy} disabled={isEmpty} onPress={start} />
      }
    >
      <AppText type="row" style={{ textAlign: 'center' }}>
        {[rangeText(scope.range), ...filterWords].join(' · ')}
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
