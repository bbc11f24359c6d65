import { logger } from '@/lib/logger';
import { holdPrompts } from '@/lib/prompts/promptTurn';
import { hasSurveyBeenShownForDeal } from '@/lib/reviews/answeredDeals';
import { armSurvey, clearPendingSurveyIfUnchanged, disarmSurvey } from '@/lib/reviews/pendingSurvey';
import { announceBrowserHandOff } from '@/lib/reviews/presentSurvey';
import { shouldShowFeedbackModal } from '@/lib/reviews/surveyFlags';
import { useInfluencerModeStore } from '@/stores/influencer-mode-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { handOffDeal } from './handOffDeal';

const BROWSER_PAUSE_MS = 300;

interface OpenDealOptions {
  deal: ProductDeal;
  collectionSlug?: string;
  sourcePathBreakdown?: string[];
}

async function armIfDue(deal: ProductDeal) {
  if (!shouldShowFeedbackModal(useInfluencerModeStore.getState().value)) return disarmSurvey();
  if (!(await hasSurveyBeenShownForDeal(deal.asin))) return armSurvey(deal);
}

const warn = (error: unknown) => void logger.warn('Failed to prepare/open deal for survey flow:', error);

/**
 * The one door to the retailer, for every screen on which a shopper gets a deal; it arms the survey for their
 * return. Completes when the store is open, or when the shopper has been told that it is not. Never rejects.
 */
export async function openDealAndMaybeShowSurvey({
  deal,
  collectionSlug,
  sourcePathBreakdown,
}: OpenDealOptions): Promise<void> {
  const releasePrompts = holdPrompts('hand-off');
  const pending = await armIfDue(deal).catch(warn);
  const destination = await handOffDeal(deal, { collectionSlug, sourcePathBreakdown });
  if (pending && destination === null) await clearPendingSurveyIfUnchanged(pending).catch(warn);
  if (pending && destination === 'browser') setTimeout(announceBrowserHandOff, BROWSER_PAUSE_MS);
  releasePrompts();
}
