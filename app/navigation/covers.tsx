import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import { TopLayer } from '@/components/sheets/Layer';
import { Screen } from '@/components/pages/Screen';
import { SyncLoader } from '@/components/pages/SyncLoader';
import { themedStyles } from '@/components/look/theme';
import translations, { fill } from '@/i18n/translations';
import { restart } from '@/platform/restart';
import { appLock } from './lock';
import { startFlow } from './startFlow';
import { signOut } from './signOut';

/** Shown until the first screen is ready. */
export const Loader = observer(() => (
  <SyncLoader onLeave={startFlow.isLeaving ? undefined : startFlow.leave} />
));

/** Shown if the journal can't be read. An empty journal would make the user think that their data is lost. */
export const StartFailed = observer(() => (
  <Screen header={null} action={<Button text={translations.retry} onPress={startFlow.start} />}>
    <EmptyState icon="book" title={translations.start_failed} subTitle={translations.start_failed_message} />
  </Screen>
));

/** Shown if the app was opened in another browser window, which now owns the journal. */
export const OtherWindow = observer(() => (
  <Screen header={null} action={<Button text={translations.use_it_here} onPress={() => void restart()} />}>
    <EmptyState icon="book" title={translations.other_window} subTitle={translations.other_window_message} />
  </Screen>
));

/**
 * Covers the whole app, including open sheets, while it is locked. Stays empty while the phone asks. If the
 * user isn't recognized, shows buttons to try again and to sign out.
 */
export const LockCover = observer(() => {
  const styles = useStyles();
  const [isSigningOut, setSigningOut] = useState(false);
  const { state, kind, canAsk, ask } = appLock;
  if (state === 'open') return null;
  const unlockText = kind && fill(translations.unlockwith, { method: kind });
  const explanation = canAsk ? unlockText : translations.unlock_unavailable;
  const handleSignOut = async () => {
    setSigningOut(true);
    await signOut().finally(() => setSigningOut(false));
  };
  return (
    <TopLayer transparent={false} aria-label={translations.tovalunelocked}>
      <View style={styles.cover}>
        {state === 'locked' && (
          <Screen
            header={null}
            action={
              <>
                <Button
                  text={kind ? fill(translations.unlock_use, { method: kind }) : translations.unlock}
                  disabled={isSigningOut}
                  onPress={ask}
                />
                <Button kind="quiet" text={translations.logout} busy={isSigningOut} onPress={handleSignOut} />
              </>
            }
          >
            <EmptyState icon="lock" title={translations.tovalunelocked} subTitle={explanation} />
          </Screen>
        )}
      </View>
    </TopLayer>
  );
});

const useStyles = themedStyles(({ colors }) => ({
  cover: { flex: 1, backgroundColor: colors.ground },
}));
