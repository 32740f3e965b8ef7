import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { fontFiles } from '@/components/theme';
import { AppRoot } from './AppRoot';
import { ownJournal } from './ownJournal';

/** Whoever waits for the journal longer than this, in milliseconds, is to see that the app is at it. */
const patience = 300;

/**
 * Asks for what comes from elsewhere, journal and fonts, before the app is drawn: most of its code runs with the first
 * drawing, and they are on their way meanwhile.
 */
export function Root() {
  const [areFontsLoaded, fontProblem] = useFonts(fontFiles);
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    const draw = () => setDrawn(true);
    void ownJournal().then(draw);
    const timer = setTimeout(draw, patience);
    return () => clearTimeout(timer);
  }, []);
  return isDrawn ? <AppRoot hasFonts={areFontsLoaded || fontProblem !== null} /> : null;
}
