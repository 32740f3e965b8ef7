import { observer } from 'mobx-react';
import { useEffect } from 'react';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { soundscapes } from '@/domain/catalogues/soundscapes';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { SoundList } from './SoundList';

/** Sounds for sleep, work and breathing. One plays at a time, and continues when the screen is closed. */
const Soundscapes = observer(({ route, navigation }: ScreenProps<'SoundScapes'>) => {
  const { id, index } = route.params ?? {};
  useEffect(() => AnalyticsService.trackSingleEvent('s_pathways_sound'), []);
  useEffect(() => {
    const requestedSound = soundscapes.find((sound) => sound.id === Number(id));
    if (requestedSound) void GlobalStore.playSound(requestedSound);
  }, [id]);
  return (
    <Screen title={translations.store_tab_soundscapes} back={() => navigation.goBack()}>
      <SoundList index={index} />
    </Screen>
  );
});
export default Soundscapes;
