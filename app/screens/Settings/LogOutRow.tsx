import { observer } from 'mobx-react';
import { useState } from 'react';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { resetTo, type Navigation } from '@/components/pages/navigation';
import { Question } from '@/components/sheets/Question';
import { hideToast } from '@/components/sheets/Toast';
import translations from '@/i18n/translations';
import { announce } from '@/platform/announce';
import GlobalStore from '@/store/GlobalStore';
import { waitingWrites } from '@/store/records';

/** Only a sign-out that leaves something unsent on the phone asks first. */
export const LogOutRow = observer(function LogOutRow({ navigation }: { navigation: Navigation }) {
  const [isAsking, setAsking] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const isSending = waitingWrites().length > 0;
  const leave = async () => {
    setLeaving(true);
    if (isSending) announce(translations.logout_sending);
    const onLeft = () => {
      // What it says, or offers to undo, is of the person who leaves.
      hideToast();
      resetTo(navigation, { name: 'LoginScreen' });
    };
    await GlobalStore.endSession({ sendFirst: true, onLeft });
  };
  const press = () => {
    if (isLeaving) return;
    if (waitingWrites().length > 0 && !GlobalStore.isConnected) setAsking(true);
    else void leave();
  };
  return (
    <>
      <Card>
        <Row
          icon="logout"
          name={translations.logout_lable}
          state={isLeaving && isSending ? translations.logout_sending : undefined}
          onPress={press}
        />
      </Card>
      <Question
        visible={isAsking}
        title={translations.logout_lable}
        text={translations.logout_message}
        yes={translations.logout_lable}
        onYes={leave}
        onClose={() => setAsking(false)}
      />
    </>
  );
});
