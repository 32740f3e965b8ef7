import { useEffect, useState } from 'react';
import type { StoredKey } from '@/domain/records/storedKeys';
import { reportError } from '@/services/analytics';
import { readStored, writeStored } from '@/store/stored';

/**
 * Remembers on this phone that the user dismissed a hint. Returns true until the stored answer is read: a dismissed hint
 * must not flash up.
 */
export function useDismissed(key: StoredKey): [isDismissed: boolean, dismiss: () => void] {
  const [isDismissed, setDismissed] = useState(true);
  useEffect(() => {
    readStored<boolean>(key).then((stored) => setDismissed(stored ?? false), reportError);
  }, [key]);
  const dismiss = () => {
    setDismissed(true);
    void writeStored(key, true);
  };
  return [isDismissed, dismiss];
}
