import { showToast } from '@/components/design-system/toast';
import type { DealDeeplinkOptions } from '@/lib/deeplinking/deeplinkOptions';
import { openDealDeepLink } from '@/lib/deeplinking/openDealDeepLink';
import type { HandOffDestination } from '@/lib/deeplinking/openers';
import { createNamespaceTranslator } from '@/lib/locale/createNamespaceTranslator';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { holdPrompts } from '@/lib/prompts/promptTurn';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** Opens the deal at its retailer and tells where; null when nothing opened, which the shopper has then been told. */
export async function handOffDeal(deal: ProductDeal, options: DealDeeplinkOptions): Promise<HandOffDestination | null> {
  const releasePrompts = holdPrompts('hand-off');
  try {
    return await openDealDeepLink(deal, options);
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.DEALS }, 'Failed to open the deal at its retailer:', error);
    const t = createNamespaceTranslator('components.deals.productCard');
    showToast(t('storeLinkUnavailable'), { tone: 'error' });
    return null;
  } finally {
    releasePrompts();
  }
}
