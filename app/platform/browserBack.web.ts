/**
 * How long a history step of our own may take, in milliseconds. Slow browsers need more than a second. If
 * such a step were taken for the user's, it would close a sheet that has just opened.
 */
const maxStepTime = 10_000;

interface OwnStep {
  until: number;
  /** True if the step only undoes the user's step back. Pages must not notice either of them. */
  isHidden: boolean;
}
const noStep: OwnStep = { until: 0, isHidden: false };

/** Handlers of open sheets and questions. The last one is on top. */
const handlers: (() => void)[] = [];
/** The history step that the app is making. */
let ownStep = noStep;

/**
 * Lets sheets handle the browser's back button. The browser has already gone back by then, so the app steps
 * forward again and hides both steps from the navigation. On the first page, back leaves the app without an
 * event.
 */
export const browserBack = {
  /** Begins to observe the browser's history. Call once, before the first page shows. */
  start(): void {
    const { history } = window;
    const go = history.go.bind(history);
    /** Steps through the history, and marks the step as not the user's. */
    const makeOwnStep = (count: number | undefined, isHidden: boolean) => {
      ownStep = { until: Date.now() + maxStepTime, isHidden };
      go(count);
    };
    // The navigation calls `history.go` to keep the address in step with its pages. These steps aren't the
    // user's.
    history.go = (count) => makeOwnStep(count, false);

    const onPopState = (event: PopStateEvent) => {
      const { until, isHidden } = ownStep;
      ownStep = noStep;
      const isOwn = Date.now() < until;
      const onBack = handlers[handlers.length - 1];
      if (isOwn ? !isHidden : !onBack) return;
      event.stopImmediatePropagation();
      if (isOwn) return;
      makeOwnStep(1, true);
      onBack();
    };
    window.addEventListener('popstate', onPopState, true);
  },

  /**
   * Calls `onBack` when the user goes back, instead of leaving the page. Of several handlers, only the newest
   * is called. Returns a function that ends this.
   */
  handle(onBack: () => void): () => void {
    handlers.push(onBack);
    return () => void handlers.splice(handlers.indexOf(onBack), 1);
  },
};
