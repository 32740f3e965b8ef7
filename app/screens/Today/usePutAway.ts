import { useEffect, useState } from 'react';
import { reportError } from '@/services/analytics';
import { readStored, writeStored } from '@/store/stored';

/** Something that a person can put away for good. Until the phone has told whether they did, it doesn't show. */
export function usePutAway(key: string): [isPutAway: boolean, putAway: () => void] {
  const [isPutAway, setPutAway] = useState(true);
  useEffect(() => {
    readStored<boolean>(key).then((stored) => setPutAway(stored ?? false), reportError);
  }, [key]);
  const putAway = () => {
    setPutAway(true);
    writeStored(key, true).catch(reportError);
  };
  return [isPutAway, putAway];
}
