import { Header } from '@react-navigation/elements';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Icon } from '@/components/look/Icon';
import translations from '@/i18n/translations';
import { useAppFonts } from '@/platform/fonts';
import { AppRoot } from './AppRoot';
import { Navigator } from './Navigator';
import { opening } from './opening';
import { ownJournal } from './ownJournal';

/** Whoever waits for the journal longer than this, in milliseconds, is to see that the app is at it. */
const patience = 300;

/**
 * A module runs when it is first named (`metro.config.js`). What the first screen is drawn with does so while the
 * browser still reads the journal.
 */
const runAhead = () => [AppRoot, Navigator, Header, Icon, SafeAreaProvider, View, translations.today];

/** Draws the app when its journal is there: an empty frame before it would cost more time than it shows. */
export function Root() {
  const hasFonts = useAppFonts();
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    const draw = () => setDrawn(true);
    const open = async () => {
      // The browser reads the journal while the app's code runs. If it can't, `begin` says so.
      await ownJournal().catch(() => undefined);
      const begun = opening.begin();
      runAhead();
      await begun;
      draw();
    };
    void open();
    const timer = setTimeout(draw, patience);
    return () => clearTimeout(timer);
  }, []);
  return isDrawn ? <AppRoot hasFonts={hasFonts} /> : null;
}
