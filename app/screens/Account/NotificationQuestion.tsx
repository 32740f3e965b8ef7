import { observer } from 'mobx-react';
import { Question } from '@/components/sheets/Question';
import translations from '@/i18n/translations';
import type { AppOpener } from './AppOpener';

/** Explains why the phone is about to ask for notifications. */
export const NotificationQuestion = observer(({ opener }: { opener: AppOpener }) => (
  <Question
    mustAnswer
    visible={opener.isAsking}
    title={translations.turn_on_notifications}
    text={translations.turn_on_notifications_message}
    yes={translations.turn_on}
    no={translations.not_now}
    onYes={opener.askForPermission}
    onNo={opener.enterApp}
    onClose={opener.close}
  />
));
