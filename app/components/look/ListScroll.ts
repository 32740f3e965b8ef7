import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { prefersLessMotion } from './motion';
import { toastRoom } from './theme';

interface Place {
  top: number;
  height: number;
}

const placeOf = (view: View | ScrollView): Promise<Place> =>
  new Promise((resolve) =>
    (view as View).measureInWindow((_x, top, _width, height) => resolve({ top, height })),
  );

/** Moves a list to one of its parts. */
export class ListScroll {
  list: ScrollView | null = null;
  private offset = 0;
  private readonly parts = new Map<string, View>();

  takeList = (list: ScrollView | null) => {
    this.list = list;
  };

  follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.offset = nativeEvent.contentOffset.y;
  };

  /** The `ref` of a part. */
  take = (key: string) => (part: View | null) => {
    if (part) this.parts.set(key, part);
    else this.parts.delete(key);
  };

  toTop = () => this.to(0);

  /** Brings a part to the top of the list. */
  async show(key: string): Promise<void> {
    const place = await this.find(key);
    if (place) this.to(this.offset + place.part.top - place.list.top);
  }

  /**
   * Moves only when the part is out of sight, or where a toast covers it, and no further than needed: the next touch must
   * not miss its row.
   */
  async reveal(key: string): Promise<void> {
    const place = await this.find(key);
    if (!place) return;
    const below = place.part.top + place.part.height - (place.list.top + place.list.height - toastRoom);
    if (below > 0) this.to(this.offset + below);
  }

  private async find(key: string): Promise<{ part: Place; list: Place } | undefined> {
    const part = this.parts.get(key);
    return part && this.list ? { part: await placeOf(part), list: await placeOf(this.list) } : undefined;
  }

  private to(y: number) {
    this.list?.scrollTo({ y: Math.max(0, y), animated: !prefersLessMotion() });
  }
}
