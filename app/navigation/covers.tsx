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
import { opening } from './opening';
import { signOut } from './signOut';

/** What a start shows until the first screen is there. */
export const Loader = observer(() => <SyncLoader onLeave={opening.isLeaving ? undefined : opening.leave} />);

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

/** Above everything, open sheets included. What the lock shows: nothing while the phone asks, then the two ways on. */
export const LockCover = observer(() => {
  const styles = useStyles();
  const [isLeaving, setLeaving] = useState(false);
  const { state, kind, canAsk, ask } = appLock;
  if (state === 'open') return null;
  const way = kind && fill(translations.unlockwith, { method: kind });
  const explanation = canAsk ? way : translations.unlock_unavailable;
  const leave = async () => {
    setLeaving(true);
    await signOut().finally(() => setLeaving(false));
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
                  disabled={isLeaving}
                  onPress={ask}
                />
                <Button kind="quiet" text={translations.logout} busy={isLeaving} onPress={leave} />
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
