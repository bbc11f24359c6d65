import { showToast } from '@/components/design-system/toast';
import { openDealDeepLink } from '@/lib/deeplinking/openDealDeepLink';
import { createNamespaceTranslator } from '@/lib/locale/createNamespaceTranslator';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { holdPrompts } from '@/lib/prompts/promptTurn';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export interface OpenDealOptions {
  deal: ProductDeal;
  collectionSlug?: string;
  sourcePathBreakdown?: string[];
}

/**
 * The one door to the retailer, for every screen on which a shopper gets a deal. Completes when the store is open,
 * or when the shopper has been told that it is not. Never rejects.
 */
export async function openDealAndMaybeShowSurvey({
  deal,
  collectionSlug,
  sourcePathBreakdown,
}: OpenDealOptions): Promise<void> {
  const releasePrompts = holdPrompts('hand-off');
  try {
    await openDealDeepLink(deal, { collectionSlug, sourcePathBreakdown });
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.DEALS }, 'Failed to open the deal at its retailer:', error);
    const t = createNamespaceTranslator('components.deals.productCard');
    showToast(t('storeLinkUnavailable'), { tone: 'error' });
  } finally {
    releasePrompts();
  }
}
