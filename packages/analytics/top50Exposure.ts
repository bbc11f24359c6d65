import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import type { ProductAnalyticsClient } from './client';

/** Reports which arm of the top-50 experiment a shopper is in, once until the shopper or the arm changes. */
export function createTop50ExposureReporter(capture: ProductAnalyticsClient['capture']) {
  let lastReported: string | undefined;
  return (distinctId: string | undefined, flagValue: unknown): void => {
    if (typeof flagValue !== 'string' || !flagValue) return;
    const exposure = `${distinctId ?? ''}::${flagValue}`;
    if (exposure === lastReported) return;
    lastReported = exposure;
    capture('$feature_flag_called', {
      $feature_flag: FEATURE_FLAG_KEYS.TOP50_RERANK,
      $feature_flag_response: flagValue,
    });
  };
}
