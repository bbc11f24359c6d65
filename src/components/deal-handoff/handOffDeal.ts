import { dismissToast, showToast } from '@/components/design-system/toast';
import type { DealDeeplinkOptions } from '@/lib/deeplinking/deeplinkOptions';
import { openDealDeepLink } from '@/lib/deeplinking/openDealDeepLink';
import type { HandOffDestination } from '@/lib/deeplinking/openers';
import { createNamespaceTranslator } from '@/lib/locale/createNamespaceTranslator';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { holdPrompts } from '@/lib/prompts/promptTurn';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { pause } from '@korvanta/utils/pause';

/**
 * The system accepts a link at once, but the store's app covers ours only later. Until then a second press must find
 * the button busy.
 */
const STORE_RISES_MS = 700;

const STORE_FAILED = 'store-failed';

const underWay = new Map<string, Promise<HandOffDestination | null>>();

/**
 * Opens the deal at its retailer and tells where; null when nothing opened, which the shopper has then been told. A
 * deal has several buttons, on several screens: pressing any of them while the deal is being opened does nothing.
 */
export function handOffDeal(
  deal: ProductDeal,
  options: DealDeeplinkOptions,
): Promise<HandOffDestination | null> {
  const key = JSON.stringify([deal.deal_hash, deal.asin, deal.product_url]);
  const handOff = underWay.get(key) ?? open(deal, options).finally(() => underWay.delete(key));
  underWay.set(key, handOff);
  return handOff;
}

async function open(deal: ProductDeal, options: DealDeeplinkOptions): Promise<HandOffDestination | null> {
  const releasePrompts = holdPrompts('hand-off');
  try {
    const destination = await openDealDeepLink(deal, options);
    dismissToast(STORE_FAILED);
    await pause(STORE_RISES_MS);
    return destination;
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.DEALS }, 'Failed to open the deal at its retailer:', error);
    const t = createNamespaceTranslator('components.deals.productCard');
    showToast(t('storeLinkUnavailable'), { tone: 'error', placement: 'top', id: STORE_FAILED });
    return null;
  } finally {
    releasePrompts();
  }
}
