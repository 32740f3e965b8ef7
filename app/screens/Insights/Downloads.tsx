import { useIsFocused } from '@react-navigation/native';
import dayjs from 'dayjs';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Button, IconButton } from '@/components/buttons/Button';
import { InfoSheet } from '@/components/choices/InfoSheet';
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
import { atStart, dateText, weekdayText } from '@/i18n/dates';
import { numberText } from '@/i18n/numbers';
import { plural } from '@/i18n/plural';
import { dayAndTime } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { listExports, shareExport, type StoredExport } from '@/services/exports';
import GlobalStore from '@/store/GlobalStore';
import { currentId } from '@/store/records';
import { Answer } from './Answer';

/** The files that somebody has made of their logs, the newest on top. One touch shares any of them. */
const Downloads = observer(({ navigation }: ScreenProps<'Downloads'>) => {
  const exports = useExports();
  const [isExplained, setExplained] = useState(false);
  const startNew = () => navigation.navigate('Reports', { export: true });
  const [newest, ...earlier] = exports ?? [];
  const share = (one: StoredExport) => void shareKept(one, one === newest);
  return (
    <Screen
      back
      title={translations.export}
      subtitle={translations.exports_here}
      actions={
        <IconButton icon="info" label={translations.checkin_explain} onPress={() => setExplained(true)} />
      }
      action={newest && <Button text={translations.export_new} onPress={startNew} />}
    >
      {newest && GlobalStore.lbl_downloads && (
        <Hint
          text={translations.downloads_text}
          onClose={() => void GlobalStore.updateEnableModule('lbl_downloads', false)}
        />
      )}
      {newest && <Newest one={newest} share={share} />}
      {earlier.length > 0 && <Earlier exports={earlier} share={share} />}
      {exports?.length === 0 && (
        <EmptyState
          emoji="📤"
          title={translations.placeholder_download_title}
          subTitle={translations.placeholder_download_subtitle}
          btnText={translations.placeholder_download_btnText}
          btnPress={startNew}
        />
      )}
      <InfoSheet
        isDelayed
        topic="download"
        setting="info_pop_downloads"
        visible={isExplained}
        onClose={() => setExplained(false)}
      />
    </Screen>
  );
});
export default Downloads;

/** Read again whenever the screen comes to the front: there may be a new one. */
function useExports(): readonly StoredExport[] | undefined {
  const [exports, setExports] = useState<readonly StoredExport[]>();
  const isInFront = useIsFocused();
  useEffect(() => {
    if (isInFront) void listExports().then(setExports, reportError);
  }, [isInFront]);
  return exports;
}

async function shareKept(one: StoredExport, isNewest: boolean): Promise<void> {
  const answer = await shareExport(one, translations.export_logs).catch((error) => {
    reportError(error);
    return 'failed' as const;
  });
  if (answer === 'failed') showToast(translations.Something_Went_Wrong, { kind: 'error' });
  else if (answer !== 'cancelled' && isNewest) await GlobalStore.cancelBackupNotification();
}

const dayOfExport = (time: Date): string => {
  if (dayjs(time).isSame(dayjs(), 'day')) return translations.today;
  return dayjs(time).isSame(dayjs(), 'year') ? atStart(weekdayText(time)) : dateText(time);
};

/** "Leo", where only his entries are in it. */
function planOfExport({ plan }: StoredExport): string | undefined {
  const one = GlobalStore.responses.planlist.find(({ key }) => sameId(key, currentId(plan ?? null)));
  return one && planName(one);
}

function Newest({ one, share }: { one: StoredExport; share: (one: StoredExport) => void }) {
  const { madeAt, entries } = one;
  return (
    <Card padded>
      <Answer
        figure={numberText(entries)}
        words={plural('export_ready', entries)}
        more={[planOfExport(one), dayAndTime(dayOfExport(madeAt), clockText(madeAt))]
          .filter(Boolean)
          .join(' · ')}
      />
      <Button kind="quiet" icon="share" text={translations.share} onPress={() => share(one)} />
    </Card>
  );
}

function Earlier({ exports, share }: { exports: StoredExport[]; share: (one: StoredExport) => void }) {
  return (
    <>
      <Section title={translations.exports_earlier} />
      <Card>
        {exports.map((one) => (
          <Row
            key={one.uri}
            icon="note"
            name={dayOfExport(one.madeAt)}
            state={[clockText(one.madeAt), planOfExport(one), plural('export_entries', one.entries)]
              .filter(Boolean)
              .join(' · ')}
            control={<Icon name="share" size={20} color="link" />}
            onPress={() => share(one)}
          />
        ))}
      </Card>
    </>
  );
}
