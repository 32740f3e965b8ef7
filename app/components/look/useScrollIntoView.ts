import { use } from 'react';
import { Dimensions, Keyboard, Platform, type ScrollView, type View } from 'react-native';
import { ScrollAreaContext } from './Scroller';

/** How long a phone's keyboard takes to open. */
export const keyboardOpeningTime = 350;

/** Room for the page's title and its main button, which may cover its edges. */
const [headerRoom, footerRoom] = [100, 100];

/** Returns the lower end of the window above the keyboard. */
function visibleBottom(): number {
  if (Platform.OS === 'web') return window.visualViewport?.height ?? window.innerHeight;
  return Keyboard.metrics()?.screenY ?? Dimensions.get('window').height;
}

/**
 * Returns a function that scrolls a view to the top of its page if the view is off screen or behind the
 * keyboard.
 */
export function useScrollIntoView(): (view: View | null) => void {
  const scrolling = use(ScrollAreaContext);
  const scrollToTop = (view: View) => {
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
          // iOS would scroll past the end of the page.
          page!.scrollTo({ y: Math.max(0, Math.min(top, whole - seen)) }),
        ),
      ),
    );
  };
  return (view) =>
    view?.measureInWindow((_left, top, _width, height) => {
      if (top < headerRoom || top + height > visibleBottom() - footerRoom) scrollToTop(view);
    });
}
