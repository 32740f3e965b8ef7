import { observer } from 'mobx-react';
import { Card } from '@/components/look/Card';
import { ItemTile } from '@/components/pictures/ItemTile';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { AppText } from '@/components/look/texts';
import { showToast } from '@/components/sheets/Toast';
import { displayName } from '@/domain/catalogues/displayName';
import { hasEarlyVitals } from '@/domain/changes/missingVitals';
import { vitalOf, vitals, type Vital } from '@/domain/catalogues/vitals';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { isVitalOn, switchVital } from './measurementCatalogue';

/** Listed first. */
const mostUsed = [
  ...(['weight', 'calories_consumed', 'calories_burned', 'bp_top'] as const),
  ...(['pain', 'energy', 'focus', 'clarity'] as const),
].map(vitalOf);
const rows = [...new Set([...mostUsed, ...vitals])];

/** Screen that switches built-in measurements on and off. */
export default observer(function VitalSettings() {
  const toggle = (vital: Vital) => {
    const isNowOn = !isVitalOn(vital);
    const text = isNowOn ? translations.vital_on : translations.vital_off;
    showToast(fill(text, { name: displayName(vital.name) }));
    void switchVital(vital, isNowOn, GlobalStore.user_default_plan);
  };
  const offered = rows.filter(({ isEarly }) => !isEarly || hasEarlyVitals(GlobalStore.user_id));
  return (
    <Screen back title={translations.vital_settings}>
      <AppText type="body" color="label">
        {translations.enable_disable_1}
      </AppText>
      <Card>
        {offered.map((vital) => (
          <Row
            key={vital.name}
            name={displayName(vital.name)}
            tile={<ItemTile kind="measurement" item={vital} />}
            on={isVitalOn(vital)}
            onPress={() => toggle(vital)}
          />
        ))}
      </Card>
    </Screen>
  );
});
