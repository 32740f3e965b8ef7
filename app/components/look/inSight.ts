import { use } from 'react';
import { Dimensions, Keyboard, Platform, type ScrollView, type View } from 'react-native';
import { Scrolling } from './Scroller';

/** By then a phone's keyboard is up, in milliseconds. */
export const keyboardRises = 350;

/** The page's title may stand there, and its main button. */
const [head, foot] = [100, 100];

function lowerEdge(): number {
  if (Platform.OS === 'web') return window.visualViewport?.height ?? window.innerHeight;
  return Keyboard.metrics()?.screenY ?? Dimensions.get('window').height;
}

/** Brings a view that is out of sight, or behind the keyboard, to the top of its page. */
export function useInSight(): (view: View | null) => void {
  const scrolling = use(Scrolling);
  const toTop = (view: View) => {
    if (Platform.OS === 'web') {
      (view as unknown as HTMLElement).scrollIntoView({ block: 'start', behavior: 'smooth' });
      return;
    }
    const page = scrolling?.list.current as
      (ScrollView & { getInnerViewRef(): View | null }) | null | undefined;
    const content = page?.getInnerViewRef();
    if (!content) return;
    view.measureLayout(content, (_left, top) =>
      content.measure((_x, _y, _width, whole) =>
        (page as unknown as View).measure((_pageX, _pageY, _pageWidth, seen) =>
          // An iPhone would go on past the end.
          page!.scrollTo({ y: Math.max(0, Math.min(top, whole - seen)) }),
        ),
      ),
    );
  };
  return (view) =>
    view?.measureInWindow((_left, top, _width, height) => {
      if (top < head || top + height > lowerEdge() - foot) toTop(view);
    });
}
