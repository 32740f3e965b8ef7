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
import { countActiveReminders } from '@/store/ringingReminders';

/** Returns the warning that a sign-out silences the reminders, or undefined if none would ring. */
const silenceText = () =>
  GlobalStore.canRemind && countActiveReminders() > 0 ? translations.logout_reminders : undefined;

/** Signs the user out. Only asks first if the phone is offline. */
export const LogOutRow = observer(function LogOutRow({ navigation }: { navigation: Navigation }) {
  const [isAsking, setAsking] = useState(false);
  const [isSigningOut, setSigningOut] = useState(false);
  const isSending = waitingWrites().length > 0;
  /** Sends the waiting writes, signs the user out, and opens the login. */
  const signOut = async () => {
    setSigningOut(true);
    if (isSending) announce(translations.logout_sending);
    /** Opens the login screen, without the signed-out user's toast. */
    const onLeft = () => {
      // The toast may offer to undo something of the signed-out user.
      hideToast();
      resetTo(navigation, { name: 'LoginScreen' });
    };
    await GlobalStore.endSession({ sendFirst: true, onLeft });
  };
  /** Signs out. Asks first if the phone is offline, because the next sign-in needs a connection. */
  const handlePress = () => {
    if (isSigningOut) return;
    if (!GlobalStore.isConnected) setAsking(true);
    else void signOut();
  };
  return (
    <>
      <Card>
        <Row
          icon="logout"
          name={translations.logout_lable}
          state={isSigningOut && isSending ? translations.logout_sending : silenceText()}
          wholeState
          onPress={handlePress}
        />
      </Card>
      <Question
        visible={isAsking}
        title={translations.logout_lable}
        text={translations.logout_message}
        yes={translations.logout_lable}
        onYes={signOut}
        onClose={() => setAsking(false)}
      />
    </>
  );
});
