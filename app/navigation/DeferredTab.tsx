import { useEffect, useState } from 'react';
import { useIsPainted } from '@/components/look/useIsPainted';

let hasRendered = false;

/**
 * Renders a tab after the first paint when it opens for the first time, so that slow phones respond to
 * touches meanwhile. The first tab of a start renders at once.
 */
export function DeferredTab({ children }: { children: React.ReactNode }) {
  const [isFirstTab] = useState(!hasRendered);
  const isPainted = useIsPainted();
  useEffect(() => {
    hasRendered = true;
  }, []);
  return isFirstTab || isPainted ? children : null;
}
