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

const turns: Record<string, () => void> = {
  ArrowRight: showNext,
  ArrowDown: showNext,
  ArrowLeft: showPrevious,
  ArrowUp: showPrevious,
};
/** With another key, an arrow is the browser's. */
const onKeyDown = ({ key, altKey, ctrlKey, metaKey }: KeyboardEvent) =>
  !altKey && !ctrlKey && !metaKey && turns[key]?.();

/** A small part of an enlarged page, or a phone on its side. */
const useIsLow = () => useWindowDimensions().height < 480;

/** One quote over the whole screen. A finger, the arrows and the keys turn to the next. */
function QuoteScreen({ navigation }: ScreenProps<'QuoteScreen'>) {
  const styles = useStyles();
  const edges = useInsets();
  const { space } = useTheme();
  const isLow = useIsLow();
  const isInFront = use(IsScreenShown);
  const picture = useRef<View>(null);
  const swipes = useDrag({
    isDrag: ({ dx, dy }) => Math.abs(dx) + Math.abs(dy) > 12,
    onMove: () => undefined,
    onEnd({ dx, dy }) {
      const way = Math.abs(dx) > Math.abs(dy) ? dx : dy;
      if (Math.abs(way) > 40) (way < 0 ? showNext : showPrevious)();
    },
  });
  useEffect(() => {
    if (!GlobalStore.isTutorial) AnalyticsService.trackSingleEvent('s_pathways_motivation');
  }, []);
  const category = translations[quoteCategoryName(GlobalStore.quote_type)];
  return (
    <View role="main" style={styles.window} {...({ onKeyDown } as object)}>
      {isInFront && <StatusBar style="light" />}
      <View style={styles.phone}>
        <View ref={picture} collapsable={false} {...swipes} style={styles.picture}>
          <QuoteBackground id={GlobalStore.quote_background} style={[styles.ground, isLow && styles.low]}>
            <Quote />
          </QuoteBackground>
        </View>
        <View style={[styles.bar, styles.top, { paddingTop: Math.max(edges.top, 12) }]}>
          <GlassButton icon="back" label={translations.back} onPress={() => navigation.goBack()} />
          <GlassButton
            icon="share"
            label={translations.share_picture}
            onPress={() => void shareScreen(picture, 'quotes', { isQuote: true })}
          />
        </View>
        <View style={[styles.bar, styles.bottom, { paddingBottom: edges.bottom + 20 }]}>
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
        <ToastHost of="screen" bottom={edges.bottom + 80} />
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
  return text ? <Words text={text} /> : null;
});

/** The heading stays while its words change: whoever uses the keys keeps their place. */
function Words({ text }: { text: string }) {
  const isLow = useIsLow();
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
  // A browser would take a finger that moves down for the wish to load the page again.
  picture: { flex: 1, userSelect: 'none', touchAction: 'none' } as ViewStyle,
  ground: { flex: 1, justifyContent: 'center', paddingHorizontal: space.xxl },
  // Between the buttons.
  low: { paddingTop: 64, paddingBottom: 72, paddingHorizontal: space.l },
  bar: { position: 'absolute', left: 0, right: 0, paddingHorizontal: space.l },
  top: { top: 0, flexDirection: 'row', justifyContent: 'space-between' },
  bottom: { bottom: 0 },
  choices: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: space.s },
}));
