import { router } from 'expo-router';

import { type DealCardClick, resolveSearchClickAttribution } from '@/lib/analytics/dealCardClick';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { navigateBeforeDeferredWork } from '@/lib/navigation/navigateBeforeDeferredWork';
import { acquireNavigationLock, releaseNavigationLock } from '@/lib/navigation/navigation-lock';
import { dealActions, type FunnelContext } from '@/stores/selected-deal-store';
import type { EventProperties } from '@korvanta/analytics/client';
import { alignSourcePathBreakdown } from '@korvanta/utils/deals/dealAnalytics';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { type DealListContext, type DealRouteParams, hasAddress, surroundingDealsOf } from './dealPress';

type AttributedClick = DealCardClick & { searchAnalytics?: EventProperties };

const logFailure = (what: string, error: unknown) => logger.error({ context: LOG_CONTEXTS.UI }, what, error);

/** Runs a press unless another one has just moved on. One that fails is logged and does not block the next. */
export function pressOnce(press: () => void): void {
  if (!acquireNavigationLock()) return;
  try {
    press();
  } catch (error) {
    releaseNavigationLock();
    logFailure('The deal did not open:', error);
  }
}

/** Where the press happened, as far as that can be found out. */
function attribute(deal: ProductDeal, list: DealListContext): AttributedClick {
  const click: AttributedClick = { deal, analyticsSource: 'unknown', sourcePathBreakdown: [] };
  try {
    click.analyticsSource = list.getAnalyticsSource?.() || 'unknown';
    const path = list.getAnalyticsSourcePathBreakdown?.();
    click.sourcePathBreakdown = alignSourcePathBreakdown(click.analyticsSource, path);
    click.surroundingDeals = surroundingDealsOf(deal, list);
    click.searchAnalytics = resolveSearchClickAttribution(click);
  } catch (error) {
    logFailure('The source of a deal press is not known:', error);
  }
  return click;
}

interface Opening {
  funnel: FunnelContext | null;
  params: (from: string[]) => DealRouteParams;
  report: (click: AttributedClick) => unknown;
}

/** Opens the deal's page with its list behind it; the click is reported once the page stands. */
export function openDeal(
  deal: ProductDeal,
  list: DealListContext,
  { funnel, params, report }: Opening,
): void {
  if (!hasAddress(deal)) return releaseNavigationLock();
  dealActions.setSelectedDeal(deal);
  dealActions.prepareFunnel(funnel);
  const click = attribute(deal, list);
  navigateBeforeDeferredWork(
    () => router.navigate({ pathname: '/deal/[asin]', params: params(click.sourcePathBreakdown) }),
    () => {
      try {
        report(click);
      } catch (error) {
        logFailure('A deal press was not reported:', error);
      }
    },
  );
}
