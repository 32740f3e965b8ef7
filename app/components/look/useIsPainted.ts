import { startTransition, useEffect, useState } from 'react';

/**
 * False until the component's first frame is painted. Use it to draw heavy children afterwards, in a
 * transition that a tap can interrupt.
 */
export function useIsPainted(): boolean {
  const [isPainted, setPainted] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const frame = requestAnimationFrame(() => {
      // The browser paints after it has run all animation frame callbacks.
      timer = setTimeout(() => startTransition(() => setPainted(true)));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);
  return isPainted;
}
