import { StatusBar } from 'expo-status-bar';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { LayersWait } from '@/components/sheets/Layer';
import { SpinnerOverlay } from '@/components/sheets/overlays';
import { AboveScreens } from '@/components/sheets/AboveScreens';
import { spinnerDelay } from '@/components/pages/SyncLoader';
import { useScreenEdges } from '@/components/look/screenEdges';
import { ThemeProvider } from '@/components/look/theme';
import { ToastHost } from '@/components/sheets/Toast';
import { splashScreen } from '@/platform/splashScreen';
import { windowMetrics } from '@/platform/windowMetrics';
import GlobalStore from '@/store/GlobalStore';
import { Boundary } from './Boundary';
import { Loader, LockCover, OtherWindow, StartFailed } from './covers';
import { appLock } from './lock';
import { Navigator } from './Navigator';
import { opening } from './opening';
import { ownership } from './ownership';
import { Posted } from './Posted';
import { questions, QuestionSheet } from './questions';

/** Everything that is drawn, from below to above. */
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
          <Posted />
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

/** For what is no screen. */
const Toasts = () => <ToastHost of="app" bottom={useScreenEdges().bottom + 88} />;

/** What is around it is drawn while journal and fonts are on their way. */
const Content = observer(({ hasFonts }: { hasFonts: boolean }) => {
  const isReady = opening.launch !== null && hasFonts;
  useStartPicture(!isReady && !opening.hasFailed && !ownership.isLost);
  if (ownership.isLost) return <OtherWindow />;
  if (isReady) return <Navigator launch={opening.launch!} />;
  return opening.hasFailed ? <StartFailed /> : <Loader />;
});

/** The phone's picture of the start gives way to a screen, or to the loader once that has something to show. */
function useStartPicture(isLoading: boolean): void {
  useEffect(() => {
    const timer = setTimeout(splashScreen.hide, isLoading ? spinnerDelay : 0);
    return () => clearTimeout(timer);
  }, [isLoading]);
}
