import { useContext, useEffect, useRef, useState } from 'react';
import { View, type LayoutChangeEvent, type ViewStyle } from 'react-native';
import { NavigationContext } from '@react-navigation/native';
import translations, { fill } from '@/i18n/translations';
import { userActivity } from '@/platform/userActivity';
import { Button, TextButton } from '../buttons/Button';
import { Header } from './Header';
import { useScrollsWholePage } from '../look/Flanked';
import { ShakingView } from '../look/ShakingView';
import { Screen } from './Screen';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';

export interface WizardPageProps {
  /** The progress, such as page 4 of 8. Hidden without these values. */
  page?: number;
  total?: number;
  title: string;
  subtitle?: string;
  children?: React.ReactNode;
  /** Set to false if the content is a list that scrolls by itself. */
  scroll?: boolean;
  /** The main button. It shakes if the user does nothing for a while. */
  action?: { text: string; onPress: () => void; busy?: boolean; disabled?: boolean };
  /** A secondary button below the main one. */
  secondAction?: React.ReactNode;
  /** Adds a button that skips the question. */
  onSkip?: () => void;
  back?: boolean | (() => void);
  /** Called when the user hasn't touched the page for `idleMs`. */
  onIdle?: () => void;
  idleMs?: number;
  /** The delay before the main button shakes, in milliseconds. */
  shakeDelay?: number;
}

/** The height of a list inside a scrolling page. */
const listHeight = 320;

/** With less room for question, search and answers, no answer would be visible. */
const minListRoom = 300;

/** A page of the sign-up: progress, a question, its answers and a button. */
export function WizardPage(props: WizardPageProps) {
  const { page, total, title, subtitle, children, scroll = true, action, secondAction, onSkip, back } = props;
  const styles = useStyles();
  const handleTouch = useIdle(props.onIdle, props.idleMs ?? 40_000);
  // On enlarged pages, the whole page scrolls with the list inside. Decided only once, because a change would
  // reset the list when the keyboard opens.
  const scrollsWhole = useScrollsWholePage();
  const [isEnlarged] = useState(scrollsWhole);
  return (
    <View style={styles.fills} onStartShouldSetResponderCapture={handleTouch}>
      <Screen
        scroll={scroll || isEnlarged}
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
              <ShakingView delay={props.shakeDelay ?? 8_000}>
                <Button {...action} />
              </ShakingView>
              {secondAction}
            </>
          )
        }
      >
        {scroll && <Question title={title} subtitle={subtitle} />}
        {scroll ? children : <ListPage {...{ title, subtitle, children, isLow: isEnlarged }} />}
      </Screen>
    </View>
  );
}

interface QuestionProps {
  title: string;
  subtitle?: string;
  style?: ViewStyle;
}

function Question({ title, subtitle, style }: QuestionProps) {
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

interface ListPageProps extends QuestionProps {
  /** The list is inside a scrolling page. */
  isLow: boolean;
  children: React.ReactNode;
}

/** A question above a list. Hides the question while the keyboard leaves too little room for the answers. */
function ListPage({ isLow, children, ...words }: ListPageProps) {
  const styles = useStyles();
  const whole = useRef(0);
  const [isCramped, setCramped] = useState(false);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    whole.current = Math.max(whole.current, height);
    setCramped(height < minListRoom && height < whole.current);
  };
  return (
    <View style={isLow ? styles.outward : styles.fills} onLayout={isLow ? undefined : measure}>
      <Question {...words} style={isCramped ? styles.folded : styles.aboveList} />
      <View style={isLow ? styles.lowList : styles.fills}>{children}</View>
    </View>
  );
}

interface ProgressProps {
  page: number;
  total: number;
  /** A template with {page} and {total}, if "4 of 8" isn't clear enough. */
  text?: string;
}

/** A progress bar with its text. */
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
 * Calls `onIdle` after a time without touches, keys and scrolling. Never while another screen is on top,
 * or for users of a keyboard or screen reader, who need their own pace. Returns the page's handler for
 * touches.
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
      if (!userActivity.hasNeededOwnPace() && (navigation?.isFocused() ?? true)) onIdle();
    }, idleMs);
    return () => clearTimeout(timer);
  });
  return () => {
    if (onIdle) setTouches((count) => count + 1);
    return false;
  };
}

const useStyles = themedStyles(({ colors, space }) => ({
  fills: { flex: 1 },
  words: { gap: space.xs, paddingBottom: space.m },
  aboveList: { paddingHorizontal: space.l, paddingTop: space.xs },
  /** Hidden, but still available to screen readers. */
  folded: { height: 0, paddingTop: 0, paddingBottom: 0, overflow: 'hidden' },
  outward: { marginHorizontal: -space.l },
  lowList: { height: listHeight },
  progress: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  track: { flex: 1, height: 4, borderRadius: 2, backgroundColor: colors.line, overflow: 'hidden' },
  done: { height: 4, borderRadius: 2, backgroundColor: colors.accent },
}));
