import type { Market } from '@korvanta/marketplace';

import { LOG_CONTEXTS, logger } from '@/lib/logger';

export const MARKET_SWITCHED_EVENT = 'market_switched';

/** Reports that the shopper is in another market now. Never fails. */
export async function trackMarketSwitch(from: Market, to: Market, trigger: string): Promise<void> {
  logger.log({ context: LOG_CONTEXTS.API }, MARKET_SWITCHED_EVENT, { from, to, trigger });
}
