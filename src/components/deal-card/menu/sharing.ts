import type { Analytics } from '@/lib/analytics/createAnalytics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { generateDealAnalytics } from '@korvanta/utils/deals/dealAnalytics';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { dealActionEvent, failureText } from './dealActionEvents';
import { shareDeal } from '../shareDeal';

export interface SourceGetters {
  getAnalyticsSource: () => string;
  getAnalyticsSourcePathBreakdown: () => string[];
}

export function sayShareFailed(
  error: unknown,
  title = 'Error',
  message = 'Unable to share this deal. Please try again later.',
): void {
  logger.error({ context: LOG_CONTEXTS.UI }, 'Error sharing deal:', error);
  showSystemAlert(title, message);
}

/** The share button of a row: reports the press and how it ended. Never rejects. */
export async function shareFromRow(deal: ProductDeal, getters: SourceGetters, track: Analytics['track']) {
  let source = 'unknown';
  let path: string[] = [];
  try {
    source = getters.getAnalyticsSource();
    path = getters.getAnalyticsSourcePathBreakdown();
    track('share_button_tapped', generateDealAnalytics(deal, source, path));
    const { action, activityType } = await shareDeal(deal, { title: undefined });
    if (action !== 'shared') return;
    track('shared_deal', { ...dealActionEvent(deal, source, path), share_method: activityType || 'unknown' });
  } catch (error) {
    sayShareFailed(error);
    track('share_deal_failed', { ...dealActionEvent(deal, source, path), error: failureText(error) });
  }
}
