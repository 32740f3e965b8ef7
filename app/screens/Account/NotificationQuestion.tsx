import { observer } from 'mobx-react';
import { Question } from '@/components/sheets/Question';
import translations from '@/i18n/translations';
import type { Entrance } from './Entrance';

/** Explains what the phone is about to ask. */
export const NotificationQuestion = observer(({ entrance }: { entrance: Entrance }) => (
  <Question
    mustAnswer
    visible={entrance.isAsking}
    title={translations.turn_on_notifications}
    text={translations.turn_on_notifications_message}
    yes={translations.turn_on}
    no={translations.not_now}
    onYes={entrance.askForPermission}
    onNo={entrance.goOn}
    onClose={entrance.close}
  />
));
