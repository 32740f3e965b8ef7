import { useEffect, useState } from 'react';

/** With a connection, most is done before this, in milliseconds. */
const aMoment = 1_000;

/** Whether this has been so for more than a moment: what passes at once needs no word. */
export function useLasts(isSo: boolean): boolean {
  const [lasts, setLasts] = useState(false);
  useEffect(() => {
    if (!isSo) return;
    const timer = setTimeout(() => setLasts(true), aMoment);
    return () => {
      clearTimeout(timer);
      setLasts(false);
    };
  }, [isSo]);
  return isSo && lasts;
}
