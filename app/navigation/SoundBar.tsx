import { observer } from 'mobx-react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { IconButton } from '@/components/buttons/Button';
import { Press } from '@/components/buttons/Press';
import { useIsNarrow } from '@/components/look/Flanked';
import { useInsets } from '@/components/look/useInsets';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { SoundPicture } from '@/components/pictures/SoundPicture';
import type { ScreenName } from '@/domain/catalogues/route';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { openScreen } from './navigation';
import { tabs } from './routes';

/** Fullscreen pages, which don't show the bar. */
const screensWithoutBar: ScreenName[] = ['QuoteScreen', 'FullChart'];

/** True while a sound is open, playing or paused, except on fullscreen pages. */
const isSoundBarShown = (): boolean =>
  GlobalStore.showAudioBar && !screensWithoutBar.includes(GlobalStore.currentScreen as ScreenName);
const isTabOpen = (): boolean => tabs.some(({ name }) => name === GlobalStore.currentScreen);

/** The sound bar above the tab bar, with room for the raised check-in button. */
export const TabSoundBar = observer(() => {
  const styles = useStyles();
  if (!isSoundBarShown() || !isTabOpen()) return null;
  return (
    <View style={styles.aboveTabs}>
      <SoundBar />
    </View>
  );
});

/**
 * Renders the screens above the sound bar, if a sound plays. The bar then keeps the distance to the lower
 * edge of the phone, and the screens don't.
 */
export const ScreensWithSoundBar = observer(({ children }: { children: React.ReactNode }) => {
  const styles = useStyles();
  const edges = useInsets();
  const hasBar = isSoundBarShown() && !isTabOpen();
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

/** The current sound with its controls. Shown on all screens without covering them. */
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
        <SoundPicture sound={sound} size={40} />
        <View style={styles.words}>
          <AppText type="row" numberOfLines={1}>
            {name}
          </AppText>
          {/* Don't show the elapsed time of a repeated sound. */}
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
  // On pages that are zoomed to 200 %, the name stands above the buttons.
  high: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  above: { flexBasis: '100%', paddingVertical: space.xs },
}));
