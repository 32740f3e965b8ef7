import { action, computed, makeObservable, observable } from 'mobx';
import { createContext, use, useEffect, useId, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import { doubleTap } from '../buttons/Press';
import { useScrollIntoView } from '../look/useScrollIntoView';

/** By then, the form has rendered its error messages. In milliseconds. */
const renderTime = 50;

/**
 * Scrolls to a field with an error. If the error is a question, `retry` runs after its answer, such as
 * saving again.
 */
type Show = (retry?: () => unknown) => void;

/** The fields of a form that have errors. Forms check it before they save. */
export class Mistakes {
  /** By field, in the order of the page. Null for fields without an error, which keep their position. */
  private readonly showByField = observable.map<string, Show | null>([], { deep: false });
  /** When `showFirstOnce` has shown an error, until all are corrected. */
  private seenAt?: number;
  private typedCount = 0;
  /** What the user was doing when an error stopped them, such as saving. */
  private retry?: () => unknown;

  constructor() {
    makeObservable(this, { isEmpty: computed, set: action, forget: action });
  }

  /** Notes how to scroll to a field with an error, or null if the field has none. */
  set(field: string, show: Show | null) {
    this.showByField.set(field, show);
    this.resetIfEmpty();
  }

  forget(field: string) {
    this.showByField.delete(field);
    this.resetIfEmpty();
  }

  /** When all errors are corrected, resets `seenAt`, so that `showFirstOnce` shows the next one. */
  private resetIfEmpty() {
    if (!this.isEmpty) return;
    this.seenAt = undefined;
    this.retry = undefined;
  }

  private get first(): Show | undefined {
    return Array.from(this.showByField.values()).find((show) => show !== null) ?? undefined;
  }

  get isEmpty(): boolean {
    return this.first === undefined;
  }

  /** Scrolls to the first error. Returns false if there is none. */
  showFirst(retry?: () => unknown): boolean {
    const { first } = this;
    if (!first) return false;
    this.retry = retry;
    first(retry);
    return true;
  }

  /** Notes that the user is typing: `showAfter` must not move the focus then. */
  readonly noteTyping = () => {
    this.typedCount++;
    this.retry = undefined;
  };

  /** Gives the answer to a question of the form. If the question has stopped the user from saving, saves then. */
  readonly answer = async (give: () => unknown): Promise<void> => {
    const { retry } = this;
    await give();
    // Wait until the form has rendered with the answer.
    if (retry) setTimeout(retry);
  };

  /** Waits for a submitted form and scrolls to the first error, unless the user has typed meanwhile. */
  readonly showAfter = async (sent: unknown): Promise<void> => {
    const { typedCount } = this;
    await Promise.resolve(sent).catch(() => undefined);
    setTimeout(() => typedCount === this.typedCount && this.showFirst(), renderTime);
  };

  /**
   * Shows the first error when the user leaves the form. Returns false if there is none, or if it was
   * already shown: they may then leave. The second tap of a double tap doesn't leave.
   */
  showFirstOnce(): boolean {
    const now = performance.now();
    if (this.seenAt === undefined && this.showFirst()) this.seenAt = now;
    return this.seenAt !== undefined && now - this.seenAt < doubleTap.maxDelay;
  }
}

export const MistakesContext = createContext<Mistakes | null>(null);

/** Reports to the surrounding form whether a field has an error. `show` scrolls to it. */
export function useMistake(isWrong: boolean, show: Show) {
  useMistakeIn(use(MistakesContext), isWrong, show);
}

/** Like `useMistake`, for a form that isn't the surrounding one. */
export function useMistakeIn(mistakes: Mistakes | null | undefined, isWrong: boolean, show: Show) {
  const field = useId();
  useLayoutEffect(() => mistakes?.set(field, isWrong ? show : null));
  useLayoutEffect(() => () => mistakes?.forget(field), [mistakes, field]);
}

/**
 * Scrolls to a message that isn't part of a field, as soon as it appears and whenever the user tries to save.
 * Returns the ref for the message's view.
 */
export function useVisibleProblem(problem: string | undefined): React.RefObject<View | null> {
  const view = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  const show = () => scrollIntoView(view.current);
  useMistake(problem !== undefined, show);
  useEffect(() => {
    if (problem !== undefined) show();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- when it is said
  }, [problem]);
  return view;
}
