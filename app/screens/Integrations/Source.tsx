import { observer } from 'mobx-react';
import { useState } from 'react';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import type { Navigation } from '@/components/pages/navigation';
import { Question } from '@/components/sheets/Question';
import type { HealthSource } from '@/domain/records/importedKinds';
import translations, { fill } from '@/i18n/translations';
import { availableSources } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { FitbitSignIn, signInAtFitbit } from './FitbitSignIn';
import { groupNames, groups, sourceName, sourceRows } from './sources';

interface SourceProps {
  source: HealthSource;
  navigation: Navigation;
}

const isOnNow = (source: HealthSource): boolean => GlobalStore.isSourceOnHere(source);

/** The switch of a source, and the way to what it gives. */
export const Source = observer(function Source({ source, navigation }: SourceProps) {
  const [isAsking, setAsking] = useState(false);
  const { page, emoji } = sourceRows[source];
  const name = sourceName(source);
  const isOn = isOnNow(source);
  const other = availableSources().find((one) => one !== source && isOnNow(one));

  const switchOn = async () => {
    if (source === 'fitbit' && !(await signInAtFitbit())) return;
    if (source !== 'fitbit') await GlobalStore.switchSourceOn(source);
    navigation.navigate(page);
  };
  const flip = () => {
    if (!isOn) return other ? setAsking(true) : void switchOn();
    // What a band has measured comes from Fitbit, whichever phone asks: off is off everywhere.
    void (source === 'fitbit' ? GlobalStore.disconnectFitbit() : GlobalStore.switchSourceOff(source));
  };
  return (
    <>
      <Card>
        <Row name={name} emoji={emoji} tracker="measurement" on={isOn} onPress={flip} />
        {isOn && (
          <Row
            name={translations.infopop_integrations_heading1}
            state={
              groupNames(groups.flatMap(({ group }) => GlobalStore.kindsOn(source, group))) ||
              translations.health_nothing_yet
            }
            emoji="👆"
            onPress={() => navigation.navigate(page)}
          />
        )}
      </Card>
      {isOn && source === 'fitbit' && <FitbitSignIn />}
      {GlobalStore.isSourceElsewhere(source) && (
        <Hint
          tone="attention"
          text={fill(translations.health_elsewhere, { app: name })}
          action={{
            text: translations.infopop_integrations_heading1,
            onPress: () => navigation.navigate(page),
          }}
        />
      )}
      <Question
        visible={isAsking}
        title={name}
        text={other && fill(translations.already_syncing, { source: sourceName(other) })}
        yes={fill(translations.health_take_it, { app: name })}
        onYes={() => void switchOn()}
        onClose={() => setAsking(false)}
      />
    </>
  );
});
