let isByKeys = false;
let wasByKeys = false;
/** When somebody last touched anything. */
let lastTouch = 0;

const goByKeys = () => {
  isByKeys = true;
  wasByKeys = true;
};

/** Whether the person sets the pace. A browser hides a screen reader, but not how people walk and press with it. */
export const pace = {
  /** To be called once, before the first page shows. */
  start(): void {
    const walk = ({ key }: KeyboardEvent) => /^(Tab|Arrow)/.test(key) && goByKeys();
    const touch = () => {
      isByKeys = false;
    };
    // A screen reader presses without a finger, and so do the keys.
    const press = ({ detail, isTrusted }: MouseEvent) => isTrusted && detail === 0 && goByKeys();
    const note = () => {
      lastTouch = Date.now();
    };
    document.addEventListener('keydown', note, true);
    document.addEventListener('pointerdown', note, true);
    document.addEventListener('keydown', walk, true);
    document.addEventListener('pointerdown', touch, true);
    document.addEventListener('click', press, true);
  },

  /** What they did last was done by keys or a screen reader. */
  isOwn: (): boolean => isByKeys,

  /** Something was, since the app was opened. */
  wasOwn: (): boolean => wasByKeys,

  /** Waits until nobody has touched anything for so long, in milliseconds. */
  async quiet(time: number): Promise<void> {
    for (let left = 1; left > 0; left = lastTouch + time - Date.now())
      await new Promise((resolve) => setTimeout(resolve, left));
  },

  /** Calls `onAction` for every key and every scroll, until the result is called. */
  watch(onAction: () => void): () => void {
    document.addEventListener('keydown', onAction, true);
    document.addEventListener('scroll', onAction, true);
    return () => {
      document.removeEventListener('keydown', onAction, true);
      document.removeEventListener('scroll', onAction, true);
    };
  },
};
