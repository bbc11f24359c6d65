import { router } from 'expo-router';
import type { RefObject } from 'react';
import { useTranslations } from 'use-intl';

import { shareDeal } from '@/components/deal-card/shareDeal';
import { useReportDeal } from '@/components/deal-card/useReportDeal';
import type { DealCommentsSheetHandle } from '@/components/deal-comments/DealCommentsSheet';
import type { FunnelMoreSheetHandle } from '@/components/deal-funnel/FunnelMoreSheet';
import { openDealAndMaybeShowSurvey } from '@/components/deal-handoff/openDealAndMaybeShowSurvey';
import type { PromoCodeFlowHandle } from '@/components/deal-handoff/PromoCodeFlow';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useAuth } from '@/hooks/useAuth';
import { useStableHandler } from '@/hooks/useStableHandler';
import { getPostHogDistinctId } from '@/lib/analytics/postHogRegistry';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { NotificationActionsService } from '@/lib/notifications/NotificationActionsService';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { dealActions } from '@/stores/selected-deal-store';
import { dealVisibilityTracking } from '@korvanta/utils/deals/dealVisibility';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { errorText } from '@korvanta/utils/errorText';

import { externalClick } from './topDealEvents';
import { TOP_TAB_SOURCE } from '../constants';
import { topDealsKey } from '../feed/unreadTopDeals';
import type { TopDeals } from '../feed/useTopDeals';
import type { TopDealHandlers } from '../ProductItem';

/** What a shopper can do with a deal of the tab. The handlers never change, and read the newest state. */
export function useTopDealActions(
  tab: TopDeals,
  notifiedHash: string | undefined,
  codeFlow: RefObject<PromoCodeFlowHandle | null>,
  comments: RefObject<DealCommentsSheetHandle | null>,
  moreSheet: RefObject<FunnelMoreSheetHandle | null>,
) {
  const collectionSlug = tab.selectedCategory;
  const t = useTranslations('components.deals.dealFunnel');
  const { track } = useAnalytics();
  const { user } = useAuth();
  const { getCurrentSource, getCurrentSourcePathBreakdown } = useAnalyticsSource();
  const handleReportDeal = useReportDeal({ extraPathBreakdown: [collectionSlug] });

  function handleViewDeal(deal: ProductDeal, sourcePathBreakdown: string[]) {
    if (notifiedHash && deal.deal_hash === notifiedHash) {
      const shopper = { user_id: user?.id, device_id: getPostHogDistinctId() ?? '' };
      void NotificationActionsService.trackAction({
        deal_hash: notifiedHash,
        ...shopper,
        action: 'open_link',
      });
    }
    const position = tab.deals.findIndex((listed) => topDealsKey(listed) === topDealsKey(deal));
    const dwellMs = dealVisibilityTracking.getDwellTime(deal.asin);
    track('clicked_external_deal', externalClick(deal, sourcePathBreakdown, position, dwellMs));
    return openDealAndMaybeShowSurvey({ deal, collectionSlug, sourcePathBreakdown });
  }

  function handleShareDeal(deal: ProductDeal) {
    const about = {
      deal: { asin: deal.asin, deal_hash: deal.deal_hash },
      source: getCurrentSource(),
      source_path_breakdown: getCurrentSourcePathBreakdown([collectionSlug]),
    };
    track('share_button_tapped', about);
    return shareDeal(deal).then(
      ({ action, activityType }) => {
        if (action === 'shared') track('shared_deal', { ...about, share_method: activityType || 'unknown' });
      },
      (error) => {
        logger.error({ context: LOG_CONTEXTS.DEALS }, '[TopDeals] Failed to share a deal:', error);
        track('share_deal_failed', {
          ...about,
          error: errorText(error, 'Unknown error'),
        });
        showSystemAlert(t('shareFailedTitle'), t('shareFailedMessage'));
      },
    );
  }

  const handlers: TopDealHandlers = {
    onViewDeal: useStableHandler((deal, way) => handleViewDeal(deal, way.sourcePathBreakdown)),
    onShare: useStableHandler(handleShareDeal),
    onReport: useStableHandler((deal) => void handleReportDeal(deal)),
    onComments: useStableHandler((deal) => comments.current?.present(deal)),
    onCopyPromo: useStableHandler((deal, code) => codeFlow.current?.present(deal, code)),
    onBrowseRelated: useStableHandler((deal, dealIndex) => moreSheet.current?.present(deal, dealIndex)),
  };

  const getDealWithCode = useStableHandler((deal: ProductDeal) =>
    handleViewDeal(deal, getCurrentSourcePathBreakdown([collectionSlug, 'promo_code_sheet'])),
  );

  const openDealPage = useStableHandler((deal: ProductDeal) => {
    dealActions.setSelectedDeal(deal);
    dealActions.prepareFunnel(null);
    router.push({
      pathname: '/deal/[asin]',
      params: {
        asin: deal.asin || '_',
        dealHash: deal.deal_hash ?? undefined,
        from: TOP_TAB_SOURCE,
        collectionSlug,
        collectionTitle: tab.selectedName,
        platform: deal.platform === 'walmart' ? 'walmart' : undefined,
      },
    });
  });

  return { handlers, getDealWithCode, openDealPage };
}
