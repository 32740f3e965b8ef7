import { observer } from 'mobx-react';
import { useState } from 'react';
import { Button, IconButton } from '@/components/buttons/Button';
import { InfoSheet } from '@/components/choices/InfoSheet';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import type { ScreenProps } from '@/components/pages/navigation';
import { openPage } from '@/components/pages/openPage';
import { Screen } from '@/components/pages/Screen';
import { Question } from '@/components/sheets/Question';
import { hideToast, showToast } from '@/components/sheets/Toast';
import { parseTime } from '@/domain/basics/dates';
import { healthKindNames } from '@/domain/catalogues/healthKinds';
import { clockText } from '@/i18n/clock';
import { dateText } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { health } from '@/platform/health';
import { announce } from '@/platform/announce';
import { supportForm } from '@/screens/Account/webPages';
import { forbiddenKinds, availableSources } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { ImportState } from './ImportState';
import { NeedsPlan } from './NeedsPlan';
import { Refused } from './Refused';
import { Source } from './Source';
import { failedText, refusedText } from './sources';

/** Where readings come from, and whether they come by themselves. */
export default observer(function Integrations({ navigation }: ScreenProps<'integrations'>) {
  const [open, setOpen] = useState<'info' | 'weather' | null>(null);
  const sources = availableSources();
  // A second phone has the switches, but reads nothing until somebody has chosen it there.
  const isOn = healthKindNames.some((kind) => GlobalStore.healthSource(kind) !== null);
  const { lastImport } = GlobalStore;
  const hasFailed = GlobalStore.syncStatus === 'red' && GlobalStore.failedKinds().length > 0;
  // Without its tracker, no weather comes in.
  const hasWeather = GlobalStore.weatherSync && GlobalStore.showWeather;
  const flipWeather = () => {
    if (!GlobalStore.showWeather) return setOpen('weather');
    GlobalStore.changeSettings({ weatherSync: !hasWeather });
  };
  const importNow = async () => {
    hideToast();
    await GlobalStore.syncForceFully();
    const isWhole = GlobalStore.syncStatus === 'green';
    const forbidden = forbiddenKinds(GlobalStore);
    const refused = GlobalStore.refusedKinds();
    if (isWhole && forbidden.length > 0) showToast(refusedText(forbidden, 'fitbit'), { kind: 'info' });
    else if (isWhole && refused.length > 0 && health.store) announce(refusedText(refused, health.store));
    else if (isWhole) showToast(translations.health_imported);
    else announce(failedText(GlobalStore.failedKinds()));
  };
  const form = supportForm();
  return (
    <Screen
      back
      title={translations.connected_apps}
      actions={
        <IconButton icon="info" label={translations.checkin_explain} onPress={() => setOpen('info')} />
      }
    >
      {sources.map((source) => (
        <Source key={source} source={source} navigation={navigation} />
      ))}
      {sources.length === 0 && <Hint text={translations.health_no_source} />}
      {isOn && <NeedsPlan />}
      {isOn && !GlobalStore.lacksHealthPlan && (
        <>
          <Refused />
          <ImportState />
          {hasFailed && <Hint tone="attention" text={failedText(GlobalStore.failedKinds())} />}
          <Button
            kind="quiet"
            text={translations.health_import_now}
            busy={GlobalStore.syncStatus === 'orange'}
            onPress={importNow}
          />
          {lastImport && (
            <AppText type="note" style={{ textAlign: 'center' }}>
              {fill(translations.health_last_sync, {
                time: dayAndTimeText(dateText(parseTime(lastImport)), clockText(parseTime(lastImport))),
              })}
            </AppText>
          )}
        </>
      )}
      <Card>
        <Row name={translations.weather_sync} emoji="🌤️" on={hasWeather} onPress={flipWeather} />
      </Card>
      {!!form && (
        <Card>
          <Row
            name={translations.contactsupport}
            emoji="💬"
            onPress={() =>
              openPage(navigation, translations.contactsupport, `${form}&user_id=${GlobalStore.user_id}`)
            }
          />
        </Card>
      )}
      <Question
        visible={open === 'weather'}
        title={translations.weather_sync}
        text={translations.weather_sync_text}
        no={translations.no}
        yes={translations.yes}
        onYes={() => GlobalStore.changeSettings({ showWeather: true, weatherSync: true })}
        onClose={() => setOpen(null)}
      />
      <InfoSheet
        topic="integrations"
        setting="info_pop_integrations"
        visible={open === 'info'}
        onClose={() => setOpen(null)}
      />
    </Screen>
  );
});
