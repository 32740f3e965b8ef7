import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { prefersReducedMotion } from './motion';
import { toastRoom } from './theme';

interface Place {
  top: number;
  height: number;
}

const measure = (view: View | ScrollView): Promise<Place> =>
  new Promise((resolve) =>
    (view as View).measureInWindow((_x, top, _width, height) => resolve({ top, height })),
  );

/** Scrolls a list to one of its sections. */
export class ListScroll {
  list: ScrollView | null = null;
  private offset = 0;
  private readonly sections = new Map<string, View>();

  listRef = (list: ScrollView | null) => {
    this.list = list;
  };

  onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.offset = nativeEvent.contentOffset.y;
  };

  /** Returns the `ref` callback of a section. */
  sectionRef = (key: string) => (part: View | null) => {
    if (part) this.sections.set(key, part);
    else this.sections.delete(key);
  };

  toTop = () => this.scrollTo(0);

  /** Scrolls a section to the top of the list. */
  async scrollToSection(key: string): Promise<void> {
    const place = await this.measureSection(key);
    if (place) this.scrollTo(this.offset + place.section.top - place.list.top);
  }

  /**
   * Scrolls only if the section lies below the visible part or behind a toast, and no further than needed: a
   * larger jump would make the user's next tap miss its row.
   */
  async revealSection(key: string): Promise<void> {
    const place = await this.measureSection(key);
    if (!place) return;
    const below = place.section.top + place.section.height - (place.list.top + place.list.height - toastRoom);
    if (below > 0) this.scrollTo(this.offset + below);
  }

  /** Measures a section and the list in the window. */
  private async measureSection(key: string): Promise<{ section: Place; list: Place } | undefined> {
    const part = this.sections.get(key);
    return part && this.list ? { section: await measure(part), list: await measure(this.list) } : undefined;
  }

  private scrollTo(y: number) {
    this.list?.scrollTo({ y: Math.max(0, y), animated: !prefersReducedMotion() });
  }
}
