import { observer } from 'mobx-react';
import { useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { Sheet } from '@/components/sheets/Sheet';
import { AppText } from '@/components/look/texts';
import { rangeText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { exportLogs } from './exportLogs';
import type { LogHistory } from './LogHistory';

interface ExportSheetProps {
  history: LogHistory;
  visible: boolean;
  close: () => void;
}

/** Says what the file will hold before it is made. */
export const ExportSheet = observer(({ history, visible, close }: ExportSheetProps) => {
  const [isBusy, setBusy] = useState(false);
  const { scope, filterWords } = history;
  const start = async () => {
    setBusy(true);
    if (await exportLogs(history)) close();
    setBusy(false);
  };
  return (
    <Sheet
      visible={visible}
      onClose={close}
      title={translations.export_logs}
      action={<Button icon="share" text={translations.export} busy={isBusy} onPress={start} />}
    >
      <AppText type="row" style={{ textAlign: 'center' }}>
        {[rangeText(scope.range), ...filterWords].join(' · ')}
      </AppText>
      <AppText type="body" color="label" style={{ textAlign: 'center' }}>
        {translations.export_logs_text}
      </AppText>
      {scope.missing && (
        <AppText type="note" color="attention" style={{ textAlign: 'center' }}>
          {fill(translations.days_not_here, { days: rangeText(scope.missing) })}
        </AppText>
      )}
    </Sheet>
  );
});
