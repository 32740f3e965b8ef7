/*
 * Lists the health sources available on this phone, each as a card that gets the navigation, and
 * below them the import, the weather and the way to support. The part for importing appears only
 * if some kind of data has a source here and a care plan can take it in. `GlobalStore` holds the
 * state of the import: `importNow` starts a run and afterwards reads the outcome from there, while
 * the hints and the button follow the same fields during rendering.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { InfoButton } from '@/components/choices/InfoButton';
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
import { ImportProgress } from './ImportProgress';
import { NeedsPlanHint } from './NeedsPlanHint';
import { RefusedHint } from './RefusedHint';
import { SourceCard } from './SourceCard';
import { failedText, refusedText } from './sources';

/** The page to connect sources of health data and the weather, and to import now. */
export default observer(function Integrations({ navigation }: ScreenProps<'integrations'>) {
  const [asksForWeather, setAsksForWeather] = useState(false);
  const sources = availableSources();
  // The switches sync to all phones, but each phone only imports from sources that were chosen on it.
  const isOn = healthKindNames.some((kind) => GlobalStore.healthSource(kind) !== null);
  const { lastImport } = GlobalStore;
  // Needs both: a status of `red` without any failed kinds shows no hint, as there would be
  // nothing to name in it.
  const hasFailed = GlobalStore.syncStatus === 'red' && GlobalStore.failedKinds().length > 0;
  // The weather is only imported while its tracker is on.
  const hasWeather = GlobalStore.weatherSync && GlobalStore.showWeather;
  /**
   * Switches the import of the weather on or off. If the weather's tracker is off, asks first whether to
   * switch it on, too.
   */
  const toggleWeather = () => {
    // Changes no setting yet. Only a yes in the question does, and it sets `showWeather` and
    // `weatherSync` together. This also covers a `weatherSync` that was left on without the
    // tracker: the switch shows off, and a press asks.
    if (!GlobalStore.showWeather) return setAsksForWeather(true);
    // The tracker is on here, so `hasWeather` equals `weatherSync` and this simply reverses it.
    GlobalStore.changeSettings({ weatherSync: !hasWeather });
  };
  /** Imports all health data now, and says whether something is missing. */
  const importNow = async () => {
    // Takes away the outcome of an earlier import, which would otherwise seem to belong to this
    // one.
    hideToast();
    // The outcome isn't returned but left in the store, so everything below has to be read after
    // this wait.
    await GlobalStore.syncForceFully();
    // `green` alone doesn't mean that all data came in: kinds that Fitbit forbids or the phone
    // refuses are looked up separately.
    const isWhole = GlobalStore.syncStatus === 'green';
    const forbidden = forbiddenKinds(GlobalStore);
    const refused = GlobalStore.refusedKinds();
    // The first match wins, so exactly one message comes out. If the import is `green` with one
    // forbidden and two refused kinds, only the forbidden one is told. The plain success needs
    // both lists empty, or no health store on the phone to name for the refused kinds. Any status
    // other than `green` ends in the last branch, which only announces the failure, since the page
    // has its own hint for it.
    if (isWhole && forbidden.length > 0) showToast(refusedText(forbidden, 'fitbit'), { kind: 'info' });
    else if (isWhole && refused.length > 0 && health.store) announce(refusedText(refused, health.store));
    else if (isWhole) showToast(translations.health_imported);
    else announce(failedText(GlobalStore.failedKinds()));
  };
  // May be empty, and then the card for support is left out. The user's id is appended with `&`,
  // so the address has to contain a query already.
  const form = supportForm();
  // Without a care plan, only the hint that asks for one remains of the import part. The button is
  // busy for as long as the status is `orange`, also when the import was started elsewhere.
  return (
    <Screen
      back
      title={translations.connected_apps}
      actions={<InfoButton topic="integrations" setting="info_pop_integrations" />}
    >
      {sources.map((source) => (
        <SourceCard key={source} source={source} navigation={navigation} />
      ))}
      {sources.length === 0 && <Hint text={translations.health_no_source} />}
      {isOn && <NeedsPlanHint />}
      {isOn && !GlobalStore.lacksHealthPlan && (
        <>
          <RefusedHint />
          <ImportProgress />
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
        <Row name={translations.weather_sync} emoji="🌤️" on={hasWeather} onPress={toggleWeather} />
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
        visible={asksForWeather}
        title={translations.weather_sync}
        text={translations.weather_sync_text}
        no={translations.no}
        yes={translations.yes}
        onYes={() => GlobalStore.changeSettings({ showWeather: true, weatherSync: true })}
        onClose={() => setAsksForWeather(false)}
      />
    </Screen>
  );
});
