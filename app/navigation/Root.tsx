import { useEffect, useState } from 'react';
import { useAppFonts } from '@/platform/fonts';
import { AppRoot } from './AppRoot';
import { opening } from './opening';
import { ownJournal } from './ownJournal';

/** Whoever waits for the journal longer than this, in milliseconds, is to see that the app is at it. */
const patience = 300;

/** Draws the app when its journal is there: an empty frame before it would cost more time than it shows. */
export function Root() {
  const hasFonts = useAppFonts();
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    const draw = () => setDrawn(true);
    const open = async () => {
      // The browser reads the journal while the app's code runs. If it can't, `begin` says so.
      await ownJournal().catch(() => undefined);
      await opening.begin();
      draw();
    };
    void open();
    const timer = setTimeout(draw, patience);
    return () => clearTimeout(timer);
  }, []);
  return isDrawn ? <AppRoot hasFonts={hasFonts} /> : null;
}
