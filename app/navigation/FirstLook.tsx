import { useEffect, useState } from 'react';
import { useIsPainted } from '@/components/look/useIsPainted';

let isAppDrawn = false;

/**
 * Around every tab. One that is opened for the first time comes a few parts at a time, so that a slow phone answers to
 * touches meanwhile. The app's first one can't wait.
 */
export function FirstLook({ children }: { children: React.ReactNode }) {
  const [isFirst] = useState(!isAppDrawn);
  const isPainted = useIsPainted();
  useEffect(() => {
    isAppDrawn = true;
  }, []);
  return isFirst || isPainted ? children : null;
}
