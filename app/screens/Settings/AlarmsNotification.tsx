import { observer } from 'mobx-react';
import { useState } from 'react';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { Screen } from '@/components/pages/Screen';
import { NotificationsOffHint } from '@/components/schedule/NotificationsOffHint';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { ChoiceCard } from './ChoiceRow';
import { notificationChoices } from './choices';
import { ToneChoice } from './ToneChoice';
import { toneText } from './toneInUse';
import { ToneSheet } from './ToneSheet';

const { byApp, phone, onLockScreen: hidden } = notificationChoices;

/** The page for notifications: which ones the app sends, and their tone. */
export default observer(function AlarmsNotification() {
  const [tone] = useState(() => new ToneChoice());
  return (
    <Screen back title={translations.notifications}>
      {GlobalStore.isSilent ? <NotificationsOffHint /> : <Hint text={translations.alarms_screen_text} />}
      <Card>
        <Row emoji="🔔" name={translations.notificationsounds} state={toneText()} onPress={tone.open} />
      </Card>
      <ChoiceCard title={translations.notifications_told} choices={byApp} />
      <ChoiceCard title={translations.on_this_phone} choices={phone} />
      <ChoiceCard title={translations.on_lock_screen} choices={hidden} />
      <ToneSheet choice={tone} />
    </Screen>
  );
});
