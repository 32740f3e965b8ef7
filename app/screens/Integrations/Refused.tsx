import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import translations, { fill } from '@/i18n/translations';
import { health } from '@/platform/health';
import GlobalStore from '@/store/GlobalStore';
import { refusedText, sourceName } from './sources';

/** What the phone no longer lets us read, and the way to where it can be allowed. */
export const Refused = observer(function Refused() {
  // The import that found out ends with this.
  const isReading = GlobalStore.syncStatus === 'orange';
  const kinds = GlobalStore.refusedKinds();
  if (isReading || kinds.length === 0 || !health.store) return null;
  const app = sourceName(health.store);
  const { openSettings } = health;
  return (
    <Hint
      tone="attention"
      text={refusedText(kinds, health.store)}
      action={
        openSettings
          ? { text: fill(translations.health_open, { app }), onPress: () => void openSettings() }
          : undefined
      }
    />
  );
});
