/**
 * Longer than a step through the history takes, in milliseconds. A busy browser needs more than a second for it: taken
 * for the person's, such a step closes the sheet that they have just opened.
 */
const patience = 10_000;

interface OwnStep {
  until: number;
  /** It only takes back a step of the person's: the pages hear of neither. */
  isHidden: boolean;
}
const noStep: OwnStep = { until: 0, isHidden: false };

/** Who takes the way back in place of the page, the topmost last. */
const takers: (() => void)[] = [];
/** The step that the app itself is making. */
let ownStep = noStep;

/**
 * A browser's way back leads to the page before, whatever lies above this one. What does can take it: the browser is
 * led forward again, and the pages never know. On the first page it leads out of the app, and nobody is asked.
 */
export const wayBack = {
  /** To be called once, before the first page shows. */
  start(): void {
    const { history } = window;
    const go = history.go.bind(history);
    const step = (count: number | undefined, isHidden: boolean) => {
      ownStep = { until: Date.now() + patience, isHidden };
      go(count);
    };
    // The navigation keeps the history in step with its pages. That is nobody's way back.
    history.go = (count) => step(count, false);

    const follow = (event: PopStateEvent) => {
      const { until, isHidden } = ownStep;
      ownStep = noStep;
      const isOwn = Date.now() < until;
      const onBack = takers[takers.length - 1];
      if (isOwn ? !isHidden : !onBack) return;
      event.stopImmediatePropagation();
      if (isOwn) return;
      step(1, true);
      onBack();
    };
    window.addEventListener('popstate', follow, true);
  },

  /** Calls `onBack` for every way back, until the result is called. */
  take(onBack: () => void): () => void {
    takers.push(onBack);
    return () => void takers.splice(takers.indexOf(onBack), 1);
  },
};
