import { dismissToast, showToast } from '@/components/design-system/toast';
import { createNamespaceTranslator } from '@/lib/locale/createNamespaceTranslator';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { copyToClipboard } from '@/lib/platform/clipboard';
import { getRetailerName } from '@korvanta/utils/deals/dealRetailer';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const COPY_FAILED = 'copy-failed';
/** Long enough to note down the code, which stands on the button that was pressed. */
const COPY_FAILED_MS = 10_000;

/** The newest attempt, until the shopper has left its slide, sheet or page. */
let attempt: Promise<void> | undefined;

/**
 * The failure goes with the slide, sheet or page that it belongs to, as its button leads to the store of that deal. One
 * that is still to come is not told.
 */
export function dismissCopyFailure(): void {
  if (!attempt) return;
  attempt = undefined;
  dismissToast(COPY_FAILED);
}

/**
 * Whether the code is on the clipboard now; if not, the shopper has been told, and can go on to the store without it.
 * Never rejects.
 */
export async function copyPromoCode(
  code: string,
  deal: ProductDeal,
  goOnWithout: () => unknown,
): Promise<boolean> {
  const copying = copyToClipboard(code);
  attempt = copying;
  try {
    await copying;
    dismissCopyFailure();
    return true;
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.UI }, 'Failed to copy a promo code:', error);
    if (attempt !== copying) return false;
    const t = createNamespaceTranslator('components.deals');
    showToast(t('productCard.copyCodeFailed'), {
      tone: 'error',
      placement: 'top',
      id: COPY_FAILED,
      duration: COPY_FAILED_MS,
      action: {
        label: t('productDetailContent.viewOnRetailer', { retailerName: getRetailerName(deal) }),
        onPress: goOnWithout,
      },
    });
    return false;
  }
}
