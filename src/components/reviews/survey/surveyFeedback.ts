import { type Likes, signInToLike } from '@/hooks/useLikes';
import type { Analytics } from '@/lib/analytics/createAnalytics';
import { getLikeMarketplaceId } from '@/lib/likes/likedEntries';
import { platformName } from '@/lib/platform/device';
import { markSurveyAsShownForDeal } from '@/lib/reviews/answeredDeals';
import { handlePositiveFeedbackReview } from '@/lib/reviews/storeReview';
import { storage } from '@/lib/storage/storage';
import { api } from '@korvanta/api';
import { STORAGE_KEYS_NOTIFICATIONS } from '@korvanta/constants';
import { getDealSavingsAmount, getDiscountedPrice, getRetailPrice } from '@korvanta/utils/deals/dealPricing';
import { isManualDealBitwise } from '@korvanta/utils/deals/manualPromo';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import type { DealFeedbackSubmission } from './submission';

/** A deal, and how the shopper came to it. */
export interface SurveyHost {
  deal: ProductDeal;
  getAnalyticsSource?: () => string;
  getAnalyticsSourcePathBreakdown?: () => string[];
}

interface Services {
  track: Analytics['track'];
  likes: Likes;
  isSignedIn: boolean;
  asksForReview: boolean;
  thank: (tone: 'success' | 'error') => void;
}

const ignore = () => {};

/** What follows from the answers of the survey. */
export function createSurveyFeedback(
  host: SurveyHost,
  { track, likes, isSignedIn, asksForReview, thank }: Services,
) {
  const { deal } = host;
  const isManualDeal = isManualDealBitwise(deal.bitwise_type);
  const origin = () => ({
    source: host.getAnalyticsSource?.() ?? '',
    source_path_breakdown: host.getAnalyticsSourcePathBreakdown?.() ?? [],
  });

  const report = ({ feedback_type, ...answer }: DealFeedbackSubmission) =>
    track(`deal_feedback_${feedback_type}`, {
      ...answer,
      ...origin(),
      ...(answer.response === 'bought' && {
        currency: deal.currency,
        marketplace_id: deal.marketplace_id,
        category: deal.category,
        product_title: deal.summarized_title || deal.title,
        savings_amount: getDealSavingsAmount(deal),
        retail_price: getRetailPrice(deal),
        discounted_price: getDiscountedPrice(deal),
      }),
    });

  const remember = ({ asin }: DealFeedbackSubmission) =>
    Promise.allSettled([
      storage.setItem(STORAGE_KEYS_NOTIFICATIONS.HAS_SUBMITTED_FIRST_FEEDBACK, 'true'),
      markSurveyAsShownForDeal(asin),
    ]);

  async function likeIfNeeded() {
    if (likes.isLiked(deal.asin, getLikeMarketplaceId(deal))) return;
    const { source, source_path_breakdown } = origin();
    await likes.toggleLike(deal, undefined, source, source_path_breakdown);
  }

  /** A pleased shopper is asked for a review, and a guest then to join, which saves the deal. */
  async function followReviewPath({ asin, deal_hash }: DealFeedbackSubmission) {
    if (isManualDeal && deal_hash) api.deals.refreshManualPromoVerification(deal_hash).catch(ignore);
    const about = { asin, deal_hash, feature_flag_enabled: asksForReview };
    const reportTriggered = (prompt_count: number | null, method: string) =>
      void track('deal_feedback_store_review_triggered', { ...about, prompt_count, method });

    void track('deal_feedback_review_prompted', { ...about, signed_in: isSignedIn });
    if (asksForReview) {
      await handlePositiveFeedbackReview((count, method) => {
        reportTriggered(count, method);
        void track('store_review_prompted', { source: 'deal_feedback', method, platform: platformName });
      });
    } else reportTriggered(null, 'disabled_by_flag');
    if (isSignedIn) return;
    const { source, source_path_breakdown } = origin();
    signInToLike(likes, deal, source, source_path_breakdown);
  }

  async function handlePositiveFeedback(submission: DealFeedbackSubmission) {
    void report(submission);
    await remember(submission);
    // The thanks do not wait for the network; the store's question does.
    const liking = likeIfNeeded();
    thank('success');
    await liking;
    await followReviewPath(submission);
  }

  async function handleNegativeFeedback(submission: DealFeedbackSubmission, showToast = true) {
    const { asin, deal_hash, user_id, reasons = [] } = submission;
    void report(submission);
    if (isManualDeal && deal_hash && reasons.includes('deal_didnt_work')) {
      api.deals
        .reportManualDealNotWorking({ deal_hash, reasons, reported_from: 'Korvanta App' })
        .catch(ignore);
    }
    void track('deal_feedback_reasons_submitted', {
      asin,
      deal_hash,
      user_id,
      reasons,
      reason_count: reasons.length,
    });
    if (showToast) thank('error');
    await remember(submission);
  }

  /** Fails unless the backend has accepted the purchase. */
  async function savePurchase(submission: DealFeedbackSubmission) {
    if ((await report(submission)) !== true) throw new Error('Purchase could not be saved');
    await Promise.allSettled([remember(submission), likeIfNeeded()]);
  }

  return { handlePositiveFeedback, handleNegativeFeedback, savePurchase, followReviewPath };
}
