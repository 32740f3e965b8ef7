import { useEffect, useState } from 'react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { factorGroup, type FactorCategory } from '@/domain/factors/catalogue';
import type { Id } from '@/domain/records';
import { journal } from '@/services/data';

const sources: string[] = [apiEndpoints.GET_CATEGORY_ENDPOINT, apiEndpoints.GET_FACTOR_ENDPOINT];

/** A tracker's own group of factors as the person has it now; also after they changed it on another screen. */
export function useFactorGroup(id: Id): FactorCategory {
  const [, redraw] = useState(0);
  useEffect(
    () => journal.onChange((keys) => sources.some((key) => keys.has(key)) && redraw((count) => count + 1)),
    [],
  );
  return factorGroup(journal, id);
}
