import { useContext, useEffect, useRef, useState } from 'react';
import { Animated, View, type LayoutChangeEvent, type ViewStyle } from 'react-native';
import { NavigationContext } from '@react-navigation/native';
import translations, { fill } from '@/i18n/translations';
import { userActivity } from '@/platform/userActivity';
import { Button, TextButton } from '../buttons/Button';
import { Header } from './Header';
import { useScrollsWholePage } from '../look/Flanked';
import { hasNativeDriver, prefersReducedMotion, useAnimated } from '../look/motion';
import { Screen } from './Screen';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';

export interface WizardPageProps {
  /** How far the person is: page 4 of 8. Without them no progress shows. */
  page?: number;
  total?: number;
  title: string;
  subtitle?: string;
  children?: React.ReactNode;
  /** Off around a list, which scrolls on its own. */
  scroll?: boolean;
  /** The way on. It gives a nudge when nothing has happened for a while. */
  action?: { text: string; onPress: () => void; busy?: boolean; disabled?: boolean };
  /** A quieter way on below it. */
  secondAction?: React.ReactNode;
  /** Goes on without an answer; stands beside the progress. */
  onSkip?: () => void;
  back?: boolean | (() => void);
  /** Called once nobody has touched the page for so long. */
  onIdle?: () => void;
  idleMs?: number;
  /** Milliseconds before the nudge. */
  shakeAfter?: number;
}

/** Of a list that scrolls inside a page that scrolls, too. */
const listHeight = 320;

/** With less for question, search and answers, no answer is seen. */
const leastRoom = 300;

/** A page of the first steps: progress, a question, its answers and the way on. */
export function WizardPage(props: WizardPageProps) {
  const { page, total, title, subtitle, children, scroll = true, action, secondAction, onSkip, back } = props;
  const styles = useStyles();
  const touched = useIdle(props.onIdle, props.idleMs ?? 40_000);
  const shaken = useShake(props.shakeAfter ?? 8_000);
  // Enlarged there is no room for a list below the title: the page scrolls, with the list in it. A keyboard that comes up
  // must not begin it anew.
  const scrollsWhole = useScrollsWholePage();
  const [isLow] = useState(scrollsWhole);
  return (
    <View style={styles.fills} onStartShouldSetResponderCapture={touched}>
      <Screen
        scroll={scroll || isLow}
        keepsAction={!scroll}
        header={
          <Header
            back={back}
            actions={onSkip && <TextButton text={translations.skip} color="label" onPress={onSkip} />}
          >
            {page && total ? <Progress page={page} total={total} /> : <View />}
          </Header>
        }
        action={
          action && (
            <>
              <Animated.View style={{ transform: [{ translateX: shaken }] }}>
                <Button {...action} />
              </Animated.View>
              {secondAction}
            </>
          )
        }
      >
        {scroll && <Words title={title} subtitle={subtitle} />}
        {scroll ? children : <ListPage {...{ title, subtitle, children, isLow }} />}
      </Screen>
    </View>
  );
}

interface WordsProps {
  title: string;
  subtitle?: string;
  style?: ViewStyle;
}

function Words({ title, subtitle, style }: WordsProps) {
  const styles = useStyles();
  return (
    <View style={[styles.words, style]}>
      <HeaderText type="screenTitle" aria-level={1}>
        {title}
      </HeaderText>
      {subtitle && (
        <AppText type="body" color="label">
          {subtitle}
        </AppText>
      )}
    </View>
  );
}

interface ListPageProps extends WordsProps {
  /** The list stands in a page that scrolls. */
  isLow: boolean;
  children: React.ReactNode;
}

/** A question above a list. When a keyboard takes the room of both, the answers have what is left. */
function ListPage({ isLow, children, ...words }: ListPageProps) {
  const styles = useStyles();
  const whole = useRef(0);
  const [isTaken, setIsTaken] = useState(false);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    whole.current = Math.max(whole.current, height);
    setIsTaken(height < leastRoom && height < whole.current);
  };
  return (
    <View style={isLow ? styles.outward : styles.fills} onLayout={isLow ? undefined : measure}>
      <Words {...words} style={isTaken ? styles.folded : styles.aboveList} />
      <View style={isLow ? styles.lowList : styles.fills}>{children}</View>
    </View>
  );
}

interface ProgressProps {
  page: number;
  total: number;
  /** With {page} and {total}, where "4 of 8" isn't plain. */
  text?: string;
}

/** How far the person is, as a bar and in words. */
export function Progress({ page, total, text = translations.progress }: ProgressProps) {
  const styles = useStyles();
  const words = fill(text, { page, total });
  return (
    <View
      role="progressbar"
      aria-label={words}
      aria-valuenow={page}
      aria-valuemax={total}
      style={styles.progress}
    >
      <View style={styles.track}>
        <View style={[styles.done, { width: `${(100 * page) / total}%` }]} />
      </View>
      <AppText type="note">{words}</AppText>
    </View>
  );
}

/**
 * Waits anew after every touch, key or scroll and every change of the page. A page below another one doesn't move on,
 * and none does for whoever has used keys or a screen reader.
 */
function useIdle(onIdle: (() => void) | undefined, idleMs: number): () => boolean {
  const navigation = useContext(NavigationContext);
  const [, setTouches] = useState(0);
  const isWaiting = !!onIdle;
  useEffect(
    () => (isWaiting ? userActivity.watch(() => setTouches((count) => count + 1)) : undefined),
    [isWaiting],
  );
  useEffect(() => {
    if (!onIdle) return;
    const timer = setTimeout(() => {
      if (!userActivity.neededOwnPace() && (navigation?.isFocused() ?? true)) onIdle();
    }, idleMs);
    return () => clearTimeout(timer);
  });
  return () => {
    if (onIdle) setTouches((count) => count + 1);
    return false;
  };
}

/** A small shake, once. */
function useShake(after: number): Animated.Value {
  const shaken = useAnimated(0);
  useEffect(() => {
    const steps = [6, -6, 6, -6, 6, -6, 4, -4, 2, 0];
    const motion = Animated.sequence(
      steps.map((toValue) =>
        Animated.timing(shaken, { toValue, duration: 250, useNativeDriver: hasNativeDriver }),
      ),
    );
    const timer = setTimeout(() => prefersReducedMotion() || motion.start(), after);
    return () => {
      clearTimeout(timer);
      motion.stop();
    };
  }, [after, shaken]);
  return shaken;
}

const useStyles = themedStyles(({ colors, space }) => ({
  fills: { flex: 1 },
  words: { gap: space.xs, paddingBottom: space.m },
  aboveList: { paddingHorizontal: space.l, paddingTop: space.xs },
  /** Whoever listens still finds it. */
  folded: { height: 0, paddingTop: 0, paddingBottom: 0, overflow: 'hidden' },
  outward: { marginHorizontal: -space.l },
  lowList: { height: listHeight },
  progress: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  track: { flex: 1, height: 4, borderRadius: 2, backgroundColor: colors.line, overflow: 'hidden' },
  done: { height: 4, borderRadius: 2, backgroundColor: colors.accent },
}));
