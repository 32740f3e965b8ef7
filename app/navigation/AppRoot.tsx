import { useFonts } from 'expo-font';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { fontFiles, ThemeProvider } from '@/components/theme';
import { ToastHost } from '@/components/Toast';
import Gallery from '@/screens/Gallery/Gallery';
import GlobalStore from '@/store/GlobalStore';
import { startApp } from './startApp';

export const AppRoot = observer(function AppRoot() {
  const [areFontsLoaded] = useFonts(fontFiles);
  const [isStarted, setStarted] = useState(false);
  useEffect(() => {
    void startApp().then(() => setStarted(true));
  }, []);
  if (!areFontsLoaded || !isStarted) return null;
  return (
    <SafeAreaProvider>
      <ThemeProvider dark={GlobalStore.isDark}>
        <Gallery />
        <ToastHost />
      </ThemeProvider>
    </SafeAreaProvider>
  );
});
