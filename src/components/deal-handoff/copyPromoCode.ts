import { dismissToast, showToast } from '@/components/design-system/toast';
import { createNamespaceTranslator } from '@/lib/locale/createNamespaceTranslator';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { copyToClipboard } from '@/lib/platform/clipboard';

const COPY_FAILED = 'copy-failed';

/** Whether the code is on the clipboard now; if not, the shopper has been told. Never rejects. */
export async function copyPromoCode(code: string): Promise<boolean> {
  try {
    await copyToClipboard(code);
    dismissToast(COPY_FAILED);
    return true;
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.UI }, 'Failed to copy a promo code:', error);
    showToast(createNamespaceTranslator('components.deals.productCard')('copyCodeFailed'), {
      tone: 'error',
      placement: 'top',
      id: COPY_FAILED,
    });
    return false;
  }
}
