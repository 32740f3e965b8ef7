import { createContext, use, useEffect, useId, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import { useScrollIntoView } from '../look/useScrollIntoView';

/** By then a form says what the answer to its button was, in milliseconds. */
const drawn = 50;

/** Leads to a mistake. One that a question puts right goes on then with what the person was about to do. */
type Show = (goOn?: () => unknown) => void;

/** The fields of a form whose text can't be taken. Whoever saves the form asks here first. */
export class Mistakes {
  /** Every field has its place, also while nothing is wrong with it: the first on the page stays the first. */
  private readonly shows = new Map<string, Show | null>();
  private isSeen = false;
  private typed = 0;

  set(field: string, show: Show | null) {
    this.shows.set(field, show);
    this.beginAnew();
  }

  forget(field: string) {
    this.shows.delete(field);
    this.beginAnew();
  }

  /** All was put right: the next mistake is another one, which nobody has seen. */
  private beginAnew() {
    if (this.isEmpty) this.isSeen = false;
  }

  private get first(): Show | undefined {
    return Array.from(this.shows.values()).find((show) => show !== null) ?? undefined;
  }

  get isEmpty(): boolean {
    return this.first === undefined;
  }

  /** Leads to the first of them. False when there is none. */
  showFirst(goOn?: () => unknown): boolean {
    const { first } = this;
    first?.(goOn);
    return first !== undefined;
  }

  /** Somebody types: nothing may take them away from there. */
  readonly type = () => {
    this.typed++;
  };

  /** The form was sent. Leads to what is wrong as soon as that is known, unless the person has typed on meanwhile. */
  readonly showAfter = async (sent: unknown): Promise<void> => {
    const { typed } = this;
    await Promise.resolve(sent).catch(() => undefined);
    setTimeout(() => typed === this.typed && this.showFirst(), drawn);
  };

  /** The same for somebody who is leaving: who has seen it may go all the same. */
  showOnce(): boolean {
    if (this.isSeen) return false;
    this.isSeen = this.showFirst();
    return this.isSeen;
  }
}

export const MistakesContext = createContext<Mistakes | null>(null);

/** Tells the form around the field that its text can't be taken; `show` leads to it. */
export function useMistake(isWrong: boolean, show: Show) {
  const mistakes = use(MistakesContext);
  const field = useId();
  useLayoutEffect(() => mistakes?.set(field, isWrong ? show : null));
  useLayoutEffect(() => () => mistakes?.forget(field), [mistakes, field]);
}

/**
 * What is wrong comes in sight as soon as it is said, and whenever somebody tries to save it all the same. Gives the ref
 * of the view that says it.
 */
export function useProblem(problem: string | undefined): React.RefObject<View | null> {
  const view = useRef<View>(null);
  const bringInSight = useScrollIntoView();
  const show = () => bringInSight(view.current);
  useMistake(problem !== undefined, show);
  useEffect(() => {
    if (problem !== undefined) show();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- when it is said
  }, [problem]);
  return view;
}
