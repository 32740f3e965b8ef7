import { createContext, use, useEffect, useId, useRef } from 'react';
import type { View } from 'react-native';
import { useInSight } from '../look/inSight';

/** The fields of a form whose text can't be taken. Whoever saves the form asks here first. */
export class Mistakes {
  private readonly shows = new Map<string, () => void>();
  private isSeen = false;

  set(field: string, show: (() => void) | null) {
    if (show) this.shows.set(field, show);
    else this.shows.delete(field);
  }

  get isEmpty(): boolean {
    return this.shows.size === 0;
  }

  /** Leads to the first of them. False when there is none. */
  showFirst(): boolean {
    const [show] = this.shows.values();
    show?.();
    return show !== undefined;
  }

  /** The same for somebody who is leaving: who has seen it may go all the same. */
  showOnce(): boolean {
    if (this.isSeen) return false;
    this.isSeen = this.showFirst();
    return this.isSeen;
  }
}

export const MistakesContext = createContext<Mistakes | null>(null);

/** Tells the form around the field that its text can't be taken; `show` leads to it. */
export function useMistake(isWrong: boolean, show: () => void) {
  const mistakes = use(MistakesContext);
  const field = useId();
  useEffect(() => {
    mistakes?.set(field, isWrong ? show : null);
    return () => mistakes?.set(field, null);
  });
}

/**
 * What is wrong comes in sight as soon as it is said, and whenever somebody tries to save it all the same. Gives the ref
 * of the view that says it.
 */
export function useProblem(problem: string | undefined): React.RefObject<View | null> {
  const view = useRef<View>(null);
  const bringInSight = useInSight();
  const show = () => bringInSight(view.current);
  useMistake(problem !== undefined, show);
  useEffect(() => {
    if (problem !== undefined) show();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- when it is said
  }, [problem]);
  return view;
}
