/*
 * Shows one gallery page in a browser, chosen by the address: `page` names it, `lang` sets the
 * language and `dark` the theme. Nothing is drawn until both the fonts and the texts are there.
 */
import { useFonts } from 'expo-font';
import { View } from 'react-native';
import { fontFiles, ThemeProvider } from '@/components/theme';
import { ToastHost } from '@/components/Toast';
import * as G from '@/screens/Gallery/Gallery';
import * as P0 from '@/screens/Gallery/Pickers'; import * as L from '@/screens/Gallery/Lists'; import WebWrapper from '@/screens/WebWrapper/WebWrapper'; const Web = () => <WebWrapper route={{ params: { title: 'Privacy', link: q.get('link') ?? 'https://example.org/a' } }} />; const P = { ...P0, ...L, Web };
const q = new URLSearchParams(location.search);
import translations, { loadLanguage } from '@/i18n/translations';
import { startApp } from '@/navigation/startApp';
import { useEffect, useState } from 'react';
export default function Root() {
  const [loaded] = useFonts(fontFiles);
  const [ready, setReady] = useState(false);
  // The language is set only once its texts are loaded, and `ready` comes last, so the first
  // drawing already finds them.
  useEffect(() => { const l = q.get('lang') ?? 'en'; startApp().then(() => loadLanguage(l)).then(() => { translations.setLanguage(l); setReady(true); }); }, []);
  if (!loaded || !ready) return null;
  const Page = (P as any)[q.get('page') ?? 'PickerBlocks'] ?? (G as any).AllBlocks;
  // Only the name counts: `?dark=false` is dark, too.
  return <ThemeProvider dark={q.has('dark')}><View style={{ flex: 1 }}><Page /><ToastHost /></View></ThemeProvider>;
}
