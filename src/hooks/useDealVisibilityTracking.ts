import { useState } from 'react';

import { createDealVisibility, type DealVisibility } from '@korvanta/utils/deals/dealVisibility';

const LIFE_MS = 30 * 60_000;

/** A table of seen deals that lasts as long as its screen. */
export function useDealVisibilityTracking(): DealVisibility {
  const [visibility] = useState(() => createDealVisibility(LIFE_MS));
  return visibility;
}
