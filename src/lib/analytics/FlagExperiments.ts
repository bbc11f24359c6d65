import { LOG_CONTEXTS, logger } from '@/lib/logger';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { listFlags } from '@korvanta/analytics/listFlags';
import { createTop50ExposureReporter } from '@korvanta/analytics/top50Exposure';
import {
  apiClient,
  createCollectionAuthInterceptor,
  createCommentsAuthInterceptor,
  createCommunityAuthInterceptor,
  createDealReportAuthInterceptor,
  createDeeplinkGenerateAuthInterceptor,
  createDeviceAdIdsAuthInterceptor,
  createFeedSlateIdInterceptor,
  createRerankStatusInterceptor,
  createSearchCorrectionInterceptor,
  createSearchIdInterceptor,
  createSearchVariantInterceptor,
  createSimilarIdInterceptor,
  createSuggestionRerankerVariantInterceptor,
  createTop50VariantInterceptor,
} from '@korvanta/api';
import {
  FEATURE_FLAG_KEYS,
  resolveSuggestionRerankerVariant,
  resolveTop50Variant,
} from '@korvanta/constants';

import { readAccessToken } from './backendSession';
import { loadFirstFlags } from './loadFirstFlags';

/**
 * The experiments that the deal backend runs by the flags of one analytics client: requests ask for the
 * shopper's arms, and the top 50's is reported once a shopper has really asked for that list.
 */
export class FlagExperiments {
  /** True from the first load of the flags on. */
  areFlagsReady = false;
  private hasAskedForTop50 = false;
  private readonly listeners = new Set<() => void>();
  private readonly reportTop50: ReturnType<typeof createTop50ExposureReporter>;

  constructor(private readonly client: ProductAnalyticsClient) {
    this.reportTop50 = createTop50ExposureReporter((event, properties) => client.capture(event, properties));
    client.onFeatureFlags(() => {
      // After a failed request the client calls back too, with the flags of the last start or with none.
      if (this.areFlagsReady || Object.keys(client.getFeatureFlags() ?? {}).length > 0) this.flagsLoaded();
    });
    void loadFirstFlags(client);
    apiClient.registerInterceptors({
      request: [
        createSuggestionRerankerVariantInterceptor(() => this.suggestionVariant()),
        createTop50VariantInterceptor((isWarmUp) => this.top50Variant(isWarmUp)),
        createCommentsAuthInterceptor(readAccessToken),
        createCommunityAuthInterceptor(readAccessToken),
        createDealReportAuthInterceptor(readAccessToken),
        createCollectionAuthInterceptor(readAccessToken),
        createDeeplinkGenerateAuthInterceptor(readAccessToken),
        createDeviceAdIdsAuthInterceptor(readAccessToken),
      ],
      response: [
        createRerankStatusInterceptor(),
        createSearchVariantInterceptor(),
        createSearchIdInterceptor(),
        createSearchCorrectionInterceptor(),
        createFeedSlateIdInterceptor(),
        createSimilarIdInterceptor(),
      ],
    });
  }

  /** Calls back once the flags have loaded. Call the returned function to stop. */
  onReady = (callback: () => void): (() => void) => {
    this.listeners.add(callback);
    return () => this.listeners.delete(callback);
  };

  private flagsLoaded(): void {
    this.areFlagsReady = true;
    if (this.hasAskedForTop50) this.reportExposure();
    logger.log({ context: LOG_CONTEXTS.FLAGS }, listFlags(this.client));
    for (const listener of [...this.listeners]) listener();
  }

  private suggestionVariant() {
    if (!this.areFlagsReady) return undefined;
    return resolveSuggestionRerankerVariant(
      this.client.getFeatureFlag(FEATURE_FLAG_KEYS.SUGGESTION_RERANKER),
    );
  }

  private top50Variant(isWarmUp: boolean) {
    if (!isWarmUp) {
      this.hasAskedForTop50 = true;
      if (this.areFlagsReady) this.reportExposure();
    }
    return resolveTop50Variant(this.top50Flag());
  }

  /** Read without the client's own exposure event, which would come on top of ours. */
  private top50Flag = () => this.client.getFeatureFlags()?.[FEATURE_FLAG_KEYS.TOP50_RERANK];

  private reportExposure(): void {
    this.reportTop50(this.client.getDistinctId(), this.top50Flag());
  }
}
