import { observer } from 'mobx-react';
import { useState } from 'react';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import type { Navigation } from '@/components/pages/navigation';
import { Question } from '@/components/sheets/Question';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import type { HealthSource } from '@/domain/records/importedKinds';
import translations, { fill } from '@/i18n/translations';
import { availableSources } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { FitbitSignInHint, signInAtFitbit } from './FitbitSignInHint';
import { groupNames, healthGroups, sourceName, sourceRows } from './sources';

interface SourceCardProps {
  source: HealthSource;
  navigation: Navigation;
}

const isSourceOn = (source: HealthSource): boolean => GlobalStore.isSourceOnHere(source);

/** The switch of a source, and a row that opens its page. */
export const SourceCard = observer(function SourceCard({ source, navigation }: SourceCardProps) {
  const [isAsking, setAsking] = useState(false);
  const { page, emoji } = sourceRows[source];
  const name = sourceName(source);
  const isOn = isSourceOn(source);
  const otherSource = availableSources().find((candidate) => candidate !== source && isSourceOn(candidate));

  /** Switches the source on, for Fitbit after a sign-in, and opens the page to choose its data. */
  const switchOn = async () => {
    if (source === 'fitbit' && !(await signInAtFitbit())) return;
    if (source !== 'fitbit') await GlobalStore.switchSourceOn(source);
    navigation.navigate(page);
  };
  /** Switches the source off, or on. If another source is on, asks first. */
  const toggle = () => {
    if (!isOn) return otherSource ? setAsking(true) : void switchOn();
    // Fitbit's data is the same on all phones, so switching it off disconnects all of them.
    void (source === 'fitbit' ? GlobalStore.disconnectFitbit() : GlobalStore.switchSourceOff(source));
  };
  return (
    <>
      <Card>
        <Row name={name} emoji={emoji} tracker="measurement" on={isOn} onPress={toggle} />
        {isOn && (
          <Row
            name={translations.infopop_integrations_heading1}
            state={
              groupNames(healthGroups.flatMap(({ group }) => GlobalStore.kindsOn(source, group))) ||
              translations.health_nothing_yet
            }
            emoji="👆"
            onPress={() => navigation.navigate(page)}
          />
        )}
      </Card>
      {isOn && source === 'fitbit' && <FitbitSignInHint />}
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
        text={otherSource && fill(translations.already_syncing, { source: sourceName(otherSource) })}
        yes={fill(translations.health_take_it, { app: name })}
        onYes={() => sheetFlow.openSystemWindow(switchOn)}
        onClose={() => setAsking(false)}
      />
    </>
  );
});
