import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import { showToast } from '@/components/sheets/Toast';
import { lockSwitchLabel, lockPrompt } from '@/domain/account/lockWords';
import translations from '@/i18n/translations';
import { biometrics } from '@/platform/biometrics';
import { deviceInfo } from '@/platform/deviceInfo';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';

/**
 * Switches the app's lock on or off. The user has to unlock the phone once before, to prove that they can
 * open the app again.
 */
async function toggleLock(kind: string): Promise<void> {
  if (GlobalStore.usePassword) return GlobalStore.updateUsePassword(false);
  const answer = await biometrics.authenticate(lockPrompt(kind), translations.cancel);
  if (answer === 'passed') await GlobalStore.updateUsePassword(true);
  if (answer === 'unavailable') showToast(translations.lock_unavailable, { kind: 'error' });
}

/**
 * The switch for the app's lock, named after the phone's method, such as FaceID. Browsers have no such lock.
 */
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
          name={lockSwitchLabel(kind)}
          state={translations.lock_note}
          on={GlobalStore.usePassword}
          onPress={() => void storeOrRestore(toggleLock(kind))}
        />
      </Card>
    </>
  );
});
