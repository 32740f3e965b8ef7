import { Header } from '@react-navigation/elements';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Icon } from '@/components/look/Icon';
import translations from '@/i18n/translations';
import { useAppFonts } from '@/platform/fonts';
import { AppRoot } from './AppRoot';
import { Navigator } from './Navigator';
import { startFlow } from './startFlow';
import { claimJournal } from './claimJournal';

/** How long to wait for the journal before showing the loader, in milliseconds. */
const loaderDelay = 300;

/**
 * Names modules of the first screen, so that their code runs while the browser still reads the journal. A
 * module runs when it is first named (see `metro.config.js`).
 */
const evaluateModules = () => [AppRoot, Navigator, Header, Icon, SafeAreaProvider, View, translations.today];

/**
 * The root component. Renders nothing until the journal is loaded, because an empty frame would only cost
 * time. If loading takes long, shows the loader.
 */
export function Root() {
  const hasFonts = useAppFonts();
  const [isRendered, setRendered] = useState(false);
  useEffect(() => {
    const render = () => setRendered(true);
    const startAndRender = async () => {
      // The browser reads the journal while the app's code runs. If that fails, `start` reports it.
      await claimJournal().catch(() => undefined);
      const started = startFlow.start();
      evaluateModules();
      await started;
      render();
    };
    void startAndRender();
    const timer = setTimeout(render, loaderDelay);
    return () => clearTimeout(timer);
  }, []);
  return isRendered ? <AppRoot hasFonts={hasFonts} /> : null;
}
