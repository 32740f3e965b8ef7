import { observer } from 'mobx-react';
import { useEffect } from 'react';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { soundscapes } from '@/domain/catalogues/soundscapes';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { SoundList } from './SoundList';

/** Sounds to fall asleep with, to work, to breathe. One plays at a time, and goes on when the page is left. */
const Soundscapes = observer(({ route, navigation }: ScreenProps<'SoundScapes'>) => {
  const { id, index } = route.params ?? {};
  useEffect(() => AnalyticsService.trackSingleEvent('s_pathways_sound'), []);
  useEffect(() => {
    const wanted = soundscapes.find((sound) => sound.id === Number(id));
    if (wanted) void GlobalStore.playSound(wanted);
  }, [id]);
  return (
    <Screen title={translations.store_tab_soundscapes} back={() => navigation.goBack()}>
      <SoundList index={index} />
    </Screen>
  );
});
export default Soundscapes;
