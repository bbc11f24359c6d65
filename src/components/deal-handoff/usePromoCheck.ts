import { useQuery } from '@tanstack/react-query';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { answerWithin } from '@/lib/completesWithin';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { api } from '@korvanta/api';

/** Swiping back to a deal does not ask again at once. */
const FRESH_MS = 60_000;
/** The code cannot be copied while it is being checked. */
const LONGEST_CHECK_MS = 5000;

export interface PromoToCheck {
  asin: string;
  code: string;
  merchantId?: string | null;
}

interface PromoVerdict {
  /** "unknown" when the check failed, or none was asked for. */
  state: 'verifying' | 'verified' | 'invalid' | 'unknown';
  lastVerified?: string | null;
}

async function check({ asin, code, merchantId }: PromoToCheck) {
  try {
    const verdict = api.promo.verify(asin, code, merchantId);
    return await answerWithin(verdict, LONGEST_CHECK_MS, 'The check took too long');
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.DEALS }, 'A promo code could not be checked:', error);
    throw error;
  }
}

/** Whether a code still works. A verdict belongs to its product, code and merchant, and never shows for another. */
export function usePromoCheck({ asin, code, merchantId }: PromoToCheck, enabled: boolean): PromoVerdict {
  const market = useSelectedMarket();
  const { data, isError } = useQuery({
    queryKey: ['promo-check', market, asin, code, merchantId ?? null],
    queryFn: () => check({ asin, code, merchantId }),
    enabled,
    staleTime: FRESH_MS,
    retry: false,
    networkMode: 'always',
  });
  // The button from which the code was copied may have checked it before: that result still tells when the code worked.
  if (!enabled || isError) return { state: 'unknown', lastVerified: data?.last_verified_time };
  if (!data) return { state: 'verifying' };
  return { state: data.valid ? 'verified' : 'invalid', lastVerified: data.last_verified_time || null };
}
