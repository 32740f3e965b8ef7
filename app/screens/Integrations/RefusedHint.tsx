import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import translations, { fill } from '@/i18n/translations';
import { health } from '@/platform/health';
import GlobalStore from '@/store/GlobalStore';
import { refusedText, sourceName } from './sources';

/**
 * Lists the health data that the phone no longer allows the app to read, with a button to the phone's
 * settings.
 */
export const RefusedHint = observer(function Refused() {
  // Wait until a running import has finished, because it finds out what is refused.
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
