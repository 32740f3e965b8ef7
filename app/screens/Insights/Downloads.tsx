/*
 * Lists the stored exports and shares the one that is tapped. `useExports` loads the list on each
 * focus. The first file gets a large card with a button, and the others become rows below it. Both
 * report a tap through the same `share` callback, which leads to `shareStoredExport`, where
 * failures and the backup reminder are handled. Starting a new export is left to the Reports
 * screen.
 */
import { useIsFocused } from '@react-navigation/native';
import dayjs from 'dayjs';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { InfoButton } from '@/components/choices/InfoButton';
import { EmptyState } from '@/components/lists/EmptyState';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { Icon } from '@/components/look/Icon';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import { sameId } from '@/domain/basics/same';
import { planName } from '@/domain/plans/planList';
import { clockText } from '@/i18n/clock';
import { capitalize, dateText, rangeWithoutNearYear, weekdayDateText } from '@/i18n/dates';
import { numberText } from '@/i18n/numbers';
import { plural } from '@/i18n/plural';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { listExports, shareExport, type StoredExport } from '@/services/exports';
import GlobalStore from '@/store/GlobalStore';
import { currentId } from '@/store/records';
import { KeyFigure } from './KeyFigure';

/** The list of exported files, the newest first. A tap shares the file. */
const Downloads = observer(({ navigation }: ScreenProps<'Downloads'>) => {
  const exports = useExports();
  const startNewExport = () => navigation.navigate('Reports', { export: true });
  // While the list is loading, `exports` is undefined: `newest` is then undefined and `earlier` is
  // empty, so neither cards nor the empty state appear. The empty state needs a loaded list of
  // length 0. Nothing is sorted here, so the first file must already be the newest.
  const [newest, ...earlier] = exports ?? [];
  // Comparing by identity works because the cards hand back the very objects they got from this
  // list.
  const share = (file: StoredExport) => void shareStoredExport(file, file === newest);
  return (
    <Screen
      back
      title={translations.export}
      subtitle={translations.exports_here}
      actions={<InfoButton isDelayed topic="download" setting="info_pop_downloads" />}
      action={newest && <Button text={translations.export_new} onPress={startNewExport} />}
    >
      {newest && GlobalStore.lbl_downloads && (
        <Hint
          text={translations.downloads_text}
          onClose={() => void GlobalStore.updateEnableModule('lbl_downloads', false)}
        />
      )}
      {newest && <NewestExportCard file={newest} onShare={share} />}
      {earlier.length > 0 && <EarlierExports exports={earlier} onShare={share} />}
      {exports?.length === 0 && (
        <EmptyState
          emoji="📤"
          title={translations.placeholder_download_title}
          subTitle={translations.placeholder_download_subtitle}
          btnText={translations.placeholder_download_btnText}
          btnPress={startNewExport}
        />
      )}
    </Screen>
  );
});
export default Downloads;

/** Reloads the list when the screen gets the focus, as there may be a new file. */
function useExports(): readonly StoredExport[] | undefined {
  // Undefined until the first load succeeds, which is different from an empty list.
  const [exports, setExports] = useState<readonly StoredExport[]>();
  const isInFront = useIsFocused();
  useEffect(() => {
    // Losing the focus also runs the effect, but loads nothing. If loading fails, the error is
    // reported and the previous list stays on the screen.
    if (isInFront) void listExports().then(setExports, reportError);
  }, [isInFront]);
  return exports;
}

/** Shares the file. Once the newest one is shared, the reminder to back up the logs isn't needed any more. */
async function shareStoredExport(file: StoredExport, isNewest: boolean): Promise<void> {
  // A rejected share is reported and becomes the answer 'failed', so the code below handles it
  // like any other answer.
  const answer = await shareExport(file, translations.export_logs).catch((error) => {
    reportError(error);
    return 'failed' as const;
  });
  // A cancelled share shows no message and keeps the reminder. Sharing an earlier file also keeps
  // it, even if that succeeds.
  if (answer === 'failed') showToast(translations.Something_Went_Wrong, { kind: 'error' });
  else if (answer !== 'cancelled' && isNewest) await GlobalStore.cancelBackupNotification();
}

/**
 * Compares calendar days and years, not elapsed time: on January 1, a file made the evening before
 * already gets `dateText`, the text for other years.
 */
const exportDayText = (time: Date): string => {
  if (dayjs(time).isSame(dayjs(), 'day')) return translations.today;
  return dayjs(time).isSame(dayjs(), 'year') ? capitalize(weekdayDateText(time)) : dateText(time);
};

/** Returns the name of the plan, if the file only has entries of one. */
function exportPlanName({ plan }: StoredExport): string | undefined {
  // A file without a plan is looked up with null. If no plan in the list matches, the result is
  // undefined and the callers leave the name out of their line.
  const exportPlan = GlobalStore.responses.planlist.find(({ key }) => sameId(key, currentId(plan ?? null)));
  return exportPlan && planName(exportPlan);
}

/**
 * The range and the plan name may be missing. Filtering before joining keeps stray separators out:
 * without both, only the day and time remain.
 */
function NewestExportCard({ file, onShare }: { file: StoredExport; onShare: (file: StoredExport) => void }) {
  const { madeAt, entries, range } = file;
  return (
    <Card padded>
      <KeyFigure
        figure={numberText(entries)}
        words={plural('export_ready', entries)}
        more={[
          range && rangeWithoutNearYear(range.from, range.to),
          exportPlanName(file),
          dayAndTimeText(exportDayText(madeAt), clockText(madeAt)),
        ]
          .filter(Boolean)
          .join(' · ')}
      />
      <Button kind="quiet" icon="share" text={translations.share} onPress={() => onShare(file)} />
    </Card>
  );
}

/**
 * Gets every file but the newest. The uri is the key of a row, so it must be unique in the list,
 * while several files may share the same day.
 */
function EarlierExports({
  exports,
  onShare,
}: {
  exports: StoredExport[];
  onShare: (file: StoredExport) => void;
}) {
  return (
    <>
      <Section title={translations.exports_earlier} />
      <Card>
        {exports.map((file) => (
          <Row
            key={file.uri}
            icon="note"
            name={exportDayText(file.madeAt)}
            state={[
              clockText(file.madeAt),
              file.range && rangeWithoutNearYear(file.range.from, file.range.to),
              exportPlanName(file),
              plural('export_entries', file.entries),
            ]
              .filter(Boolean)
              .join(' · ')}
            control={<Icon name="share" size={20} color="link" />}
            onPress={() => onShare(file)}
          />
        ))}
      </Card>
    </>
  );
}
