import { type RefObject, useRef, useState } from 'react';
import { useTranslations } from 'use-intl';

import { shareDeal } from '@/components/deal-card/shareDeal';
import { useReportDeal } from '@/components/deal-card/useReportDeal';
import type { DealCommentsSheetHandle } from '@/components/deal-comments/DealCommentsSheet';
import { openDealAndMaybeShowSurvey } from '@/components/deal-handoff/openDealAndMaybeShowSurvey';
import type { PromoCodeFlowHandle } from '@/components/deal-handoff/PromoCodeFlow';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useStableHandler } from '@/hooks/useStableHandler';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { externalClick, funnelAction } from './funnelEvents';
import type { FunnelOrigin } from '../feed/funnelItems';

/** What a shopper can do with the deal of any slide. The handlers never change, and read the newest state. */
export function useSlideActions(
  entryPath: string[],
  collectionSlug: string | undefined,
  codeFlow: RefObject<PromoCodeFlowHandle | null>,
  comments: RefObject<DealCommentsSheetHandle | null>,
) {
  const t = useTranslations('components.deals.dealFunnel');
  const { track } = useAnalytics();
  const reportDeal = useReportDeal();
  // A second press can come before the busy state is drawn.
  const shareRunning = useRef(false);
  const [isSharing, setIsSharing] = useState(false);

  async function shareAndReport(deal: ProductDeal) {
    track('share_button_tapped', funnelAction(deal, entryPath));
    const { action, activityType } = await shareDeal(deal);
    if (action !== 'shared') return;
    track('shared_deal', { ...funnelAction(deal, entryPath), share_method: activityType || 'unknown' });
  }

  const onShare = useStableHandler(async (deal: ProductDeal) => {
    if (shareRunning.current) return;
    shareRunning.current = true;
    setIsSharing(true);
    await shareAndReport(deal).catch((error) => {
      logger.error({ context: LOG_CONTEXTS.DEALS }, '[DealFunnel] failed to share deal', error);
      showSystemAlert(t('shareFailedTitle'), t('shareFailedMessage'));
    });
    shareRunning.current = false;
    setIsSharing(false);
  });

  const onViewDeal = useStableHandler((deal: ProductDeal, origin?: FunnelOrigin) => {
    track('clicked_external_deal', externalClick(deal, entryPath, origin));
    return openDealAndMaybeShowSurvey({ deal, collectionSlug, sourcePathBreakdown: entryPath });
  });

  const onCopyCode = useStableHandler((deal: ProductDeal, code: string) => {
    codeFlow.current?.present(deal, code);
    track('copied_promo_code', { ...funnelAction(deal, entryPath), promo_code: code });
  });

  const onReport = useStableHandler((deal: ProductDeal) => void reportDeal(deal));
  const onComments = useStableHandler((deal: ProductDeal) => comments.current?.present(deal));
  const getAnalyticsSource = useStableHandler(() => entryPath.at(-1) ?? '');
  const getAnalyticsSourcePathBreakdown = useStableHandler(() => entryPath);

  const actions = {
    onViewDeal,
    onCopyCode,
    onShare,
    onReport,
    onComments,
    getAnalyticsSource,
    getAnalyticsSourcePathBreakdown,
  };
  return { actions, isSharing };
}

export type SlideActions = ReturnType<typeof useSlideActions>['actions'];
