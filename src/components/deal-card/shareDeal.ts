import { readDeviceSession } from '@/lib/auth/deviceSession';
import { withBadgeMetrics } from '@/lib/badges/withBadgeMetrics';
import { createNamespaceTranslator } from '@/lib/locale';
import { openShareSheet, type ShareResult } from '@/lib/platform/openShareSheet';
import { pathSegment } from '@korvanta/api/query';
import { marketWebOrigin } from '@korvanta/marketplace';
import { getAffiliateMarket } from '@korvanta/utils/deals/affiliateMarket';
import { encodeDealHash } from '@korvanta/utils/deals/dealHash';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { hasAddress, NO_ASIN } from './press/dealPress';

/** The address under which a deal opens, on the web site of the deal's own market or in the app. */
export async function getDealShareLink(deal: ProductDeal): Promise<string> {
  if (!hasAddress(deal)) throw new Error('The deal has no address');
  // Never a guest's id: the backend gives their history to whoever knows it.
  const sharer = (await readDeviceSession().catch(() => null))?.user.id;
  const query = [
    deal.deal_hash && `dealHash=${encodeURIComponent(encodeDealHash(deal.deal_hash))}`,
    deal.platform === 'walmart' && 'platform=walmart',
    'utm_source=korvanta_app',
    'utm_medium=share',
    sharer && `ref=${encodeURIComponent(sharer)}`,
  ];
  const origin = marketWebOrigin(getAffiliateMarket(deal));
  return `${origin}/dp/${pathSegment(deal.asin || NO_ASIN)}?${query.filter(Boolean).join('&')}`;
}

/** Opens the share sheet with the deal. Events, and what to say when it rejects, are the caller's. */
export async function shareDeal(
  deal: ProductDeal,
  { title }: { title?: string } = { title: 'Korvanta' },
): Promise<ShareResult> {
  const url = await getDealShareLink(deal);
  const t = createNamespaceTranslator('components.deals.productDetailContent');
  const message = `${t('shareInvitation', { title: deal.title ?? '' })}\n\n${url}`;
  const result = await openShareSheet({ message, url, title });
  if (result.action === 'shared') withBadgeMetrics((metrics) => metrics.trackBadgeMetric('deal_share'));
  return result;
}
