let isUsingKeyboard = false;
let hasUsedKeyboard = false;
/** The time of the last key press or touch. */
let lastActionTime = 0;

const noteKeyboardUse = () => {
  isUsingKeyboard = true;
  hasUsedKeyboard = true;
};

/**
 * Tells whether the user works with a screen reader or the keyboard, and so needs their own pace: toasts
 * stay, and screens don't move on by themselves. Browsers don't reveal screen readers, so keyboard
 * navigation and clicks without a pointer count as one.
 */
export const userActivity = {
  /** Begins to observe keys, clicks and touches. Call once, before the first page shows. */
  start(): void {
    const handleKey = ({ key }: KeyboardEvent) => /^(Tab|Arrow)/.test(key) && noteKeyboardUse();
    const handleTouch = () => {
      isUsingKeyboard = false;
    };
    // Clicks by screen readers and keys have `detail` 0.
    const handleClick = ({ detail, isTrusted }: MouseEvent) => isTrusted && detail === 0 && noteKeyboardUse();
    const noteAction = () => {
      lastActionTime = Date.now();
    };
    document.addEventListener('keydown', noteAction, true);
    document.addEventListener('pointerdown', noteAction, true);
    document.addEventListener('keydown', handleKey, true);
    document.addEventListener('pointerdown', handleTouch, true);
    document.addEventListener('click', handleClick, true);
  },

  /** True if the last action came from the keyboard or a screen reader. */
  needsOwnPace: (): boolean => isUsingKeyboard,

  /** True if any action since the start came from the keyboard or a screen reader. */
  hasNeededOwnPace: (): boolean => hasUsedKeyboard,

  /** Resolves once the last key press or touch was this many milliseconds ago. */
  async whenIdle(time: number): Promise<void> {
    for (let left = 1; left > 0; left = lastActionTime + time - Date.now())
      await new Promise((resolve) => setTimeout(resolve, left));
  },

  /** Calls `onAction` on each key press and scroll. Returns a function that unsubscribes. */
  watch(onAction: () => void): () => void {
    document.addEventListener('keydown', onAction, true);
    document.addEventListener('scroll', onAction, true);
    return () => {
      document.removeEventListener('keydown', onAction, true);
      document.removeEventListener('scroll', onAction, true);
    };
  },
};
