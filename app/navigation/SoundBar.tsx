import { observer } from 'mobx-react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { IconButton } from '@/components/buttons/Button';
import { Press } from '@/components/buttons/Press';
import { useIsNarrow } from '@/components/look/Flanked';
import { useScreenEdges } from '@/components/look/screenEdges';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { SoundPicture } from '@/components/pictures/SoundPicture';
import type { ScreenName } from '@/domain/catalogues/route';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { openScreen } from './navigation';
import { tabs } from './routes';

/** Nothing may lie over these. */
const without: ScreenName[] = ['QuoteScreen', 'FullChart'];

const isShown = (): boolean =>
  GlobalStore.showAudioBar && !without.includes(GlobalStore.currentScreen as ScreenName);
const isOnTab = (): boolean => tabs.some(({ name }) => name === GlobalStore.currentScreen);

/** Above the tabs, clear of the check-in's sign that rises from them. */
export const SoundBarOfTabs = observer(() => {
  const styles = useStyles();
  if (!isShown() || !isOnTab()) return null;
  return (
    <View style={styles.aboveTabs}>
      <SoundBar />
    </View>
  );
});

/** Below all other screens, which take care of the phone's lower edge while it doesn't. */
export const AboveSoundBar = observer(({ children }: { children: React.ReactNode }) => {
  const styles = useStyles();
  const edges = useScreenEdges();
  const hasBar = isShown() && !isOnTab();
  return (
    <View style={styles.window}>
      <SafeAreaInsetsContext.Provider value={hasBar ? { ...edges, bottom: 0 } : edges}>
        <View style={styles.screens}>{children}</View>
      </SafeAreaInsetsContext.Provider>
      {hasBar && (
        <View style={{ paddingBottom: edges.bottom }}>
          <SoundBar />
        </View>
      )}
    </View>
  );
});

/** What plays, wherever the person is. Screens stand above it: it covers nothing. */
const SoundBar = observer(() => {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const { soundObject: sound, soundPlaying, isRepeat, soundTime } = GlobalStore;
  if (!sound) return null;
  const name = translations[sound.name];
  return (
    <View
      role="region"
      aria-label={fill(translations.sound_playing_now, { name })}
      style={[styles.bar, isNarrow && styles.high]}
    >
      <Press
        shade
        role="button"
        aria-label={`${translations.store_tab_soundscapes}: ${name}`}
        onPress={() => openScreen('SoundScapes')}
        style={[styles.name, isNarrow && styles.above]}
      >
        <SoundPicture kind={sound.category_id} size={40} />
        <View style={styles.words}>
          <AppText type="row" numberOfLines={1}>
            {name}
          </AppText>
          {/* The place in a round would say nothing about how long it goes on. */}
          <AppText type="note" numberOfLines={1}>
            {isRepeat ? translations.sound_repeats : soundTime}
          </AppText>
        </View>
      </Press>
      <IconButton
        on="bare"
        icon={soundPlaying ? 'pause' : 'play'}
        label={soundPlaying ? translations.pause : translations.play}
        onPress={() => GlobalStore.toggleSound()}
      />
      <IconButton
        on="bare"
        icon="repeat"
        label={translations.repeat_sound}
        checked={isRepeat}
        color={isRepeat ? 'accent' : 'placeholder'}
        onPress={() => GlobalStore.updateIsRepeat(!isRepeat)}
      />
      <IconButton
        on="bare"
        icon="close"
        label={translations.sound_close}
        onPress={() => GlobalStore.closeSound()}
      />
    </View>
  );
});

const useStyles = themedStyles(({ colors, size, space }) => ({
  window: { flex: 1, backgroundColor: colors.surround },
  screens: { flex: 1 },
  aboveTabs: {
    width: '100%',
    maxWidth: size.phone,
    paddingBottom: space.xl,
    backgroundColor: colors.card,
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: size.phone,
    minHeight: 60,
    paddingRight: space.s,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.card,
  },
  name: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingLeft: space.l,
    paddingVertical: space.s,
  },
  words: { flex: 1 },
  // On a page that is enlarged twofold, the name stands above the buttons.
  high: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  above: { flexBasis: '100%', paddingVertical: space.xs },
}));
