import { useContext, useEffect, useState } from 'react';
import { Animated, BackHandler, View } from 'react-native';
import { NavigationContext } from '@react-navigation/native';
import { Button } from '@/components/Button';
import { Header } from '@/components/Header';
import { nativeDriver, prefersLessMotion, useAnimated } from '@/components/motion';
import { Screen } from '@/components/Screen';
import { AppText, HeaderText } from '@/components/texts';
import { themedStyles } from '@/components/theme';

interface WizardPageProps {
  /** How far the person is: page 4 of 8. */
  page: number;
  total: number;
  title: string;
  subtitle?: string;
  children?: React.ReactNode;
  /** The way on. It gives a nudge when nothing has happened for a while. */
  action?: { text: string; onPress: () => void; busy?: boolean; disabled?: boolean };
  /** A quieter way on below it. */
  secondAction?: React.ReactNode;
  back?: boolean | (() => void);
  /** The phone's back button does nothing: what lies behind is done. */
  blockBack?: boolean;
  /** Called once nobody has touched the page for so long. */
  onIdle?: () => void;
  idleMs?: number;
  /** Milliseconds before the nudge. */
  shakeAfter?: number;
}

/** A page of the first steps: progress, a question, its answers and the way on. */
export function WizardPage(props: WizardPageProps) {
  const { page, total, title, subtitle, children, action, secondAction, back, blockBack } = props;
  const styles = useStyles();
  const touched = useIdle(props.onIdle, props.idleMs ?? 40_000);
  const shaken = useShake(props.shakeAfter ?? 8_000);
  useEffect(() => {
    if (!blockBack) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => subscription.remove();
  }, [blockBack]);
  return (
    <View style={styles.fills} onStartShouldSetResponderCapture={touched}>
      <Screen
        header={
          <Header back={back}>
            <Progress page={page} total={total} />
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
        <View style={styles.words}>
          <HeaderText type="screenTitle" aria-level={1}>
            {title}
          </HeaderText>
          {subtitle && (
            <AppText type="body" color="label">
              {subtitle}
            </AppText>
          )}
        </View>
        {children}
      </Screen>
    </View>
  );
}

function Progress({ page, total }: { page: number; total: number }) {
  const styles = useStyles();
  return (
    <View style={styles.progress}>
      <View role="progressbar" aria-valuenow={page} aria-valuemax={total} style={styles.track}>
        <View style={[styles.done, { width: `${(100 * page) / total}%` }]} />
      </View>
      <AppText type="note">
        {page} / {total}
      </AppText>
    </View>
  );
}

/** Waits anew after every touch and every change of the page. A page below another one doesn't move on. */
function useIdle(onIdle: (() => void) | undefined, idleMs: number): () => boolean {
  const navigation = useContext(NavigationContext);
  const [, setTouches] = useState(0);
  useEffect(() => {
    if (!onIdle) return;
    const timer = setTimeout(() => {
      if (navigation?.isFocused() ?? true) onIdle();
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
        Animated.timing(shaken, { toValue, duration: 250, useNativeDriver: nativeDriver }),
      ),
    );
    const timer = setTimeout(() => prefersLessMotion() || motion.start(), after);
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
  progress: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  track: { flex: 1, height: 4, borderRadius: 2, backgroundColor: colors.line, overflow: 'hidden' },
  done: { height: 4, borderRadius: 2, backgroundColor: colors.accent },
}));
