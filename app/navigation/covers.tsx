import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Modal, Platform, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { Button, TextButton } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { FadeInView } from '@/components/FadeInView';
import { Icon } from '@/components/Icon';
import { Screen } from '@/components/Screen';
import { Spinner } from '@/components/Spinner';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import translations, { fill } from '@/i18n/translations';
import { restart } from '@/platform/restart';
import GlobalStore from '@/store/GlobalStore';
import { appLock } from './lock';
import { navigationRef } from './navigation';
import { opening } from './opening';

function useLater(time: number): boolean {
  const [isLater, setLater] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLater(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return isLater;
}

/** Seen only by a start that takes longer than a moment; after ten seconds with a way out. */
export const Loader = observer(() => {
  const styles = useStyles();
  const isSlow = useLater(1_000);
  const isTooSlow = useLater(10_000);
  return (
    <Screen header={null} scroll={false}>
      {isSlow && (
        <FadeInView style={styles.middle}>
          <Spinner size="large" after={0} />
          <AppText type="body" aria-live="polite">
            {translations.syncing}
          </AppText>
          {isTooSlow && !opening.isLeaving && (
            <TextButton text={translations.problem_syncing} onPress={opening.leave} />
          )}
        </FadeInView>
      )}
    </Screen>
  );
});

/** A journal that can't be read must never pass for an empty one. */
export const StartFailed = observer(() => (
  <Screen header={null} action={<Button text={translations.retry} onPress={opening.begin} />}>
    <EmptyState icon="book" title={translations.start_failed} subTitle={translations.start_failed_message} />
  </Screen>
));

/** This window has lost the journal to a newer one. */
export const OtherWindow = observer(() => (
  <Screen header={null} action={<Button text={translations.use_it_here} onPress={() => void restart()} />}>
    <EmptyState icon="book" title={translations.other_window} subTitle={translations.other_window_message} />
  </Screen>
));

/** Above everything, open sheets included. */
function TopMost({ children }: { children: React.ReactNode }) {
  if (Platform.OS === 'ios') return <FullWindowOverlay>{children}</FullWindowOverlay>;
  return (
    <Modal visible animationType="none" statusBarTranslucent onRequestClose={() => undefined}>
      {children}
    </Modal>
  );
}

/** What the lock shows: nothing while the phone asks, then the two ways on. */
export const LockCover = observer(() => {
  const styles = useStyles();
  const [isLeaving, setLeaving] = useState(false);
  const { state, kind, ask } = appLock;
  if (state === 'open') return null;
  const leave = async () => {
    setLeaving(true);
    await GlobalStore.performLogout({ navigation: { reset: (next) => navigationRef.reset(next) } });
    setLeaving(false);
    appLock.open();
  };
  return (
    <TopMost>
      <View style={styles.cover}>
        {state === 'locked' && (
          <Screen
            header={null}
            action={
              <>
                <Button
                  text={kind ? fill(translations.unlock_use, { method: kind }) : translations.unlock}
                  disabled={isLeaving}
                  onPress={ask}
                />
                <Button kind="quiet" text={translations.logout} busy={isLeaving} onPress={leave} />
              </>
            }
          >
            <View style={styles.middle}>
              <Icon name="lock" size={48} color="link" />
              <AppText type="sheetTitle" role="heading">
                {translations.tovalunelocked}
              </AppText>
              {!!kind && (
                <AppText type="body">
                  {`${translations.unlockwith} ${kind} ${translations.toopentovalune}`}
                </AppText>
              )}
            </View>
          </Screen>
        )}
      </View>
    </TopMost>
  );
});

const useStyles = themedStyles(({ colors, space }) => ({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.xl },
  cover: { flex: 1, backgroundColor: colors.ground },
}));
