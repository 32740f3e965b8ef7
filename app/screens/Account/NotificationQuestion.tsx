import { observer } from 'mobx-react';
import { Button } from '@/components/Button';
import { Sheet } from '@/components/Sheet';
import { AppText } from '@/components/texts';
import translations from '@/i18n/translations';
import type { Entrance } from './Entrance';

/** Explains what the phone is about to ask. */
export const NotificationQuestion = observer(({ entrance }: { entrance: Entrance }) => (
  <Sheet
    visible={entrance.isAsking}
    onClose={entrance.askForPermission}
    closesBy="nothing"
    title={translations.turn_on_notifications}
    action={
      <>
        <Button text={translations.turn_on} onPress={entrance.askForPermission} />
        <Button kind="quiet" text={translations.not_now} onPress={entrance.askForPermission} />
      </>
    }
  >
    <AppText type="body" style={{ textAlign: 'center' }}>
      {translations.turn_on_notifications_message}
    </AppText>
  </Sheet>
));
