import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { LayersWait } from '@/components/sheets/Layer';
import { SpinnerOverlay } from '@/components/sheets/overlays';
import { AboveScreens } from '@/components/sheets/AboveScreens';
import { spinnerDelay } from '@/components/pages/SyncLoader';
import { useInsets } from '@/components/look/useInsets';
import { ThemeProvider } from '@/components/look/theme';
import { ToastHost } from '@/components/sheets/Toast';
import { splashScreen } from '@/platform/splashScreen';
import { StatusBar } from '@/platform/StatusBar';
import { windowMetrics } from '@/platform/windowMetrics';
import GlobalStore from '@/store/GlobalStore';
import { Boundary } from './Boundary';
import { Loader, LockCover, OtherWindow, StartFailed } from './covers';
import { appLock } from './lock';
import { Navigator } from './Navigator';
import { startFlow } from './startFlow';
import { ownership } from './ownership';
import { PostedCelebration } from './PostedCelebration';
import { questions, QuestionSheet } from './questions';

/** All layers of the app, from the bottom to the top. */
export const AppRoot = observer(({ hasFonts }: { hasFonts: boolean }) => {
  const [metrics] = useState(windowMetrics);
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <ThemeProvider dark={GlobalStore.isDark}>
        <StatusBar style={GlobalStore.isDark ? 'light' : 'dark'} animated />
        <LayersWait value={appLock.state !== 'open' || questions.isOpen}>
          <Boundary>
            <Content hasFonts={hasFonts} />
          </Boundary>
          <SpinnerOverlay visible={GlobalStore.appSpinner || GlobalStore.spinner} />
          <PostedCelebration />
          <AboveScreens />
        </LayersWait>
        <LayersWait value={appLock.state !== 'open'}>
          <QuestionSheet />
        </LayersWait>
        <Toasts />
        <LockCover />
      </ThemeProvider>
    </SafeAreaProvider>
  );
});

/** The host for toasts that no screen shows. */
const Toasts = () => <ToastHost of="app" bottom={useInsets().bottom + 88} />;

/** The navigator, or what to show until journal and fonts are loaded. */
const Content = observer(({ hasFonts }: { hasFonts: boolean }) => {
  const isReady = startFlow.launch !== null && hasFonts;
  useSplashScreen(!isReady && !startFlow.hasFailed && !ownership.isLost);
  if (ownership.isLost) return <OtherWindow />;
  if (isReady) return <Navigator launch={startFlow.launch!} />;
  return startFlow.hasFailed ? <StartFailed /> : <Loader />;
});

/**
 * Hides the splash screen once there is a screen to show. While the app is loading, waits until the loader
 * has something to show.
 */
function useSplashScreen(isLoading: boolean): void {
  useEffect(() => {
    const timer = setTimeout(splashScreen.hide, isLoading ? spinnerDelay : 0);
    return () => clearTimeout(timer);
  }, [isLoading]);
}
