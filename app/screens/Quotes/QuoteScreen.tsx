import { observer } from 'mobx-react';
import { use, useEffect, useLayoutEffect, useRef } from 'react';
import { Animated, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { GlassButton } from '@/components/buttons/GlassButton';
import { Flanked } from '@/components/look/Flanked';
import { IsScreenShown } from '@/components/look/IsScreenShown';
import { animateTo, useAnimated, useDrag } from '@/components/look/motion';
import { useInsets } from '@/components/look/useInsets';
import { HeaderText } from '@/components/look/texts';
import { themedStyles, useTheme } from '@/components/look/theme';
import { useAnnounceChanges } from '@/components/look/useAnnounceChanges';
import type { ScreenProps } from '@/components/pages/navigation';
import { shareScreen } from '@/components/pages/shareScreen';
import { QuoteBackground } from '@/components/pictures/QuoteBackground';
import { useQuote } from '@/components/pictures/useQuote';
import { ToastHost } from '@/components/sheets/Toast';
import { quoteCategoryName, nextQuoteIndex, previousQuoteIndex } from '@/domain/catalogues/contentTables';
import translations from '@/i18n/translations';
import { StatusBar } from '@/platform/StatusBar';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';

const showNext = () =>
  void GlobalStore.updateQuotesIndex(nextQuoteIndex(GlobalStore.quote_type, GlobalStore.quotesIndex));
const showPrevious = () =>
  void GlobalStore.updateQuotesIndex(previousQuoteIndex(GlobalStore.quote_type, GlobalStore.quotesIndex));

const keyActions: Record<string, () => void> = {
  ArrowRight: showNext,
  ArrowDown: showNext,
  ArrowLeft: showPrevious,
  ArrowUp: showPrevious,
};
/** Shortcuts such as Alt+Left belong to the browser. */
const handleKeyDown = ({ key, altKey, ctrlKey, metaKey }: KeyboardEvent) =>
  !altKey && !ctrlKey && !metaKey && keyActions[key]?.();

/** True if the window is low, as on a phone in landscape or an enlarged page. */
const useIsLowWindow = () => useWindowDimensions().height < 480;

/** A quote on the full screen. Swipes, buttons and arrow keys change it. */
function QuoteScreen({ navigation }: ScreenProps<'QuoteScreen'>) {
  const styles = useStyles();
  const insets = useInsets();
  const { space } = useTheme();
  const isLow = useIsLowWindow();
  const isScreenShown = use(IsScreenShown);
  const picture = useRef<View>(null);
  const dragHandlers = useDrag({
    isDrag: ({ dx, dy }) => Math.abs(dx) + Math.abs(dy) > 12,
    onMove: () => undefined,
    onEnd({ dx, dy }) {
      const distance = Math.abs(dx) > Math.abs(dy) ? dx : dy;
      if (Math.abs(distance) > 40) (distance < 0 ? showNext : showPrevious)();
    },
  });
  useEffect(() => {
    if (!GlobalStore.isTutorial) AnalyticsService.trackSingleEvent('s_pathways_motivation');
  }, []);
  const category = translations[quoteCategoryName(GlobalStore.quote_type)];
  return (
    <View role="main" style={styles.window} {...({ onKeyDown: handleKeyDown } as object)}>
      {isScreenShown && <StatusBar style="light" />}
      <View style={styles.phone}>
        <View ref={picture} collapsable={false} {...dragHandlers} style={styles.picture}>
          <QuoteBackground id={GlobalStore.quote_background} style={[styles.ground, isLow && styles.low]}>
            <Quote />
          </QuoteBackground>
        </View>
        <View style={[styles.bar, styles.top, { paddingTop: Math.max(insets.top, 12) }]}>
          <GlassButton icon="back" label={translations.back} onPress={() => navigation.goBack()} />
          <GlassButton
            icon="share"
            label={translations.share_picture}
            onPress={() => void shareScreen(picture, 'quotes', { isQuote: true })}
          />
        </View>
        <View style={[styles.bar, styles.bottom, { paddingBottom: insets.bottom + 20 }]}>
          <Flanked
            gap={space.s}
            left={<GlassButton icon="back" label={translations.previous_quote} onPress={showPrevious} />}
            right={<GlassButton icon="next" label={translations.next_quote} onPress={showNext} />}
          >
            <View style={styles.choices}>
              <GlassButton
                icon="list"
                text={category}
                label={`${category}. ${translations.categories}`}
                onPress={() => navigation.navigate('QuotesCategories')}
              />
              <GlassButton
                icon="image"
                label={translations.choose_background}
                onPress={() => navigation.navigate('QuotesBackground')}
              />
            </View>
          </Flanked>
        </View>
        <ToastHost of="screen" bottom={insets.bottom + 80} />
      </View>
    </View>
  );
}
export default observer(QuoteScreen);

const Quote = observer(() => {
  const { text, hasFailed, retry } = useQuote();
  if (hasFailed) {
    return (
      <GlassButton icon="refresh" text={translations.retry} label={translations.retry} onPress={retry} />
    );
  }
  return text ? <QuoteText text={text} /> : null;
});

/**
 * Shows a quote. Its heading stays the same element when the quote changes, so that keyboard and screen
 * reader users keep their place.
 */
function QuoteText({ text }: { text: string }) {
  const isLow = useIsLowWindow();
  const opacity = useAnimated(0);
  useLayoutEffect(() => {
    opacity.setValue(0);
    animateTo(opacity, 1).start();
  }, [opacity, text]);
  useAnnounceChanges(text);
  return (
    <Animated.View style={{ opacity }}>
      <HeaderText aria-level={1} type={isLow ? 'sheetTitle' : 'quote'} color="white">
        {text}
      </HeaderText>
    </Animated.View>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  window: { flex: 1, alignItems: 'center', backgroundColor: colors.surround },
  phone: { flex: 1, width: '100%', maxWidth: size.phone },
  // Without this, browsers reload the page on a downward swipe.
  picture: { flex: 1, userSelect: 'none', touchAction: 'none' } as ViewStyle,
  ground: { flex: 1, justifyContent: 'center', paddingHorizontal: space.xxl },
  // Leaves room for the buttons above and below.
  low: { paddingTop: 64, paddingBottom: 72, paddingHorizontal: space.l },
  bar: { position: 'absolute', left: 0, right: 0, paddingHorizontal: space.l },
  top: { top: 0, flexDirection: 'row', justifyContent: 'space-between' },
  bottom: { bottom: 0 },
  choices: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: space.s },
}));
