let walksByKeys = false;

/** Whether the person sets the pace. A browser hides a screen reader, but not the keys that people walk with. */
export const pace = {
  isOwn: (): Promise<boolean> => Promise.resolve(walksByKeys),

  /** Calls `onAction` for every key and every scroll, until the result is called. */
  watch(onAction: () => void): () => void {
    const press = ({ key }: KeyboardEvent) => {
      if (/^(Tab|Arrow)/.test(key)) walksByKeys = true;
      onAction();
    };
    const touch = () => {
      walksByKeys = false;
    };
    document.addEventListener('keydown', press, true);
    document.addEventListener('scroll', onAction, true);
    document.addEventListener('pointerdown', touch, true);
    return () => {
      document.removeEventListener('keydown', press, true);
      document.removeEventListener('scroll', onAction, true);
      document.removeEventListener('pointerdown', touch, true);
    };
  },
};
