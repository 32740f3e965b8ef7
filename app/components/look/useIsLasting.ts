import { useEffect, useState } from 'react';

const delay = 1_000;

/**
 * True once a state has lasted for a second. Keeps messages about short states, such as a quick request, from
 * flashing up.
 */
export function useIsLasting(isActive: boolean): boolean {
  const [isLasting, setLasting] = useState(false);
  useEffect(() => {
    if (!isActive) return;
    const timer = setTimeout(() => setLasting(true), delay);
    return () => {
      clearTimeout(timer);
      setLasting(false);
    };
  }, [isActive]);
  return isActive && isLasting;
}
