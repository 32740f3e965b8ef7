import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { showToast } from '@/components/sheets/Toast';
import { lockName, lockQuestion } from '@/domain/account/lockWords';
import translations from '@/i18n/translations';
import { biometrics } from '@/platform/biometrics';
import { deviceInfo } from '@/platform/deviceInfo';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';

/** Whoever locks the app has to be able to open it: the phone asks them first. */
async function switchLock(kind: string): Promise<void> {
  if (GlobalStore.usePassword) return GlobalStore.updateUsePassword(false);
  const answer = await biometrics.authenticate(lockQuestion(kind), translations.cancel);
  if (answer === 'passed') await GlobalStore.updateUsePassword(true);
  if (answer === 'unavailable') showToast(translations.lock_unavailable, { kind: 'error' });
}

/** The switch for the app's lock, by what the phone knows its owner by. A browser doesn't tell its owner. */
export const LockRow = observer(function LockRow() {
  const [kind, setKind] = useState('');
  useEffect(() => void biometrics.kind().then(setKind, reportError), []);
  if (deviceInfo.platform === 'web') return null;
  return (
    <>
      <Section title={translations.on_this_phone} />
      <Card>
        <Row
          emoji="🔒"
          name={lockName(kind)}
          state={translations.lock_note}
          on={GlobalStore.usePassword}
          onPress={() => void switchLock(kind).catch(reportError)}
        />
      </Card>
    </>
  );
});
