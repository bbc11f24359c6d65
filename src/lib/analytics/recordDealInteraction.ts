import { api } from '@korvanta/api';
import type { DealInteraction } from '@korvanta/utils/deals/dealInteraction';

import { getSeenPrincipalHeaders } from './seenPrincipal';

/** Tells the deal backend how the shopper acted on a deal; whether it accepted that. Never fails. */
export async function recordDealInteractionBestEffort(interaction: DealInteraction): Promise<boolean> {
  try {
    const { accepted } = await api.dealInteractions.record(interaction, {
      headers: await getSeenPrincipalHeaders(),
      retries: 2,
      skipFallback: true,
      silent: true,
      timeout: 3_000,
    });
    return accepted === true;
  } catch {
    return false;
  }
}
