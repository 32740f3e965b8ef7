import { createContext, use } from 'react';
import { Dimensions, Keyboard, Platform, type ScrollView, type View } from 'react-native';

/** What scrolls around a view: the page, or the sheet. */
export const Scrolling = createContext<React.RefObject<ScrollView | null> | null>(null);

/** The page's main button may stand there. */
const foot = 100;

function lowerEdge(): number {
  if (Platform.OS === 'web') return window.visualViewport?.height ?? window.innerHeight;
  return Keyboard.metrics()?.screenY ?? Dimensions.get('window').height;
}

/** Brings a view that reaches below the screen, or below the keyboard, to the top of its page. */
export function useInSight(): (view: View | null) => void {
  const scrolling = use(Scrolling);
  const toTop = (view: View) => {
    if (Platform.OS === 'web') {
      (view as unknown as HTMLElement).scrollIntoView({ block: 'start', behavior: 'smooth' });
      return;
    }
    const page = scrolling?.current as (ScrollView & { getInnerViewRef(): View | null }) | null | undefined;
    const content = page?.getInnerViewRef();
    if (content) view.measureLayout(content, (_left, top) => page!.scrollTo({ y: top }));
  };
  return (view) =>
    view?.measureInWindow((_left, top, _width, height) => {
      if (top + height > lowerEdge() - foot) toTop(view);
    });
}
