import { logger } from '@/lib/logger';
import type { EventProperties } from '@korvanta/analytics/client';
import {
  getDealAsin,
  getDealCurrency,
  getDealPrice,
  getStringProp,
} from '@korvanta/analytics/eventProperties';
import { getTiktokProductData } from '@korvanta/analytics/productData';
import { getTiktokUserData } from '@korvanta/analytics/userData';

import { tiktokService } from './TikTokService';

function forward(event: string, properties?: EventProperties): unknown {
  const asin = getDealAsin(properties);
  const product = getTiktokProductData(properties);
  switch (event) {
    case 'clicked_deal_card':
      return product && tiktokService.trackProductContentView(product);
    case 'viewed_deal_detail':
      return asin && tiktokService.trackContentView(asin, 'deal');
    case 'user_visited_register_page':
      return tiktokService.trackContentView('register', 'register');
    case 'performed_search':
    case 'blog_search': {
      const query = getStringProp(properties, 'query');
      return query && tiktokService.trackSearch(query);
    }
    case 'liked_deal': {
      const [price, currency] = [getDealPrice(properties), getDealCurrency(properties)];
      return asin && tiktokService.trackAddToWishlist(asin, 'product', price, currency);
    }
    case 'clicked_external_deal':
      return product && tiktokService.trackProductInitiatedCheckout(product);
    case 'user_signed_up': {
      const method = getStringProp(properties, 'method');
      return method && tiktokService.trackCompleteRegistration(method);
    }
    case 'notification_permission_approved':
      return tiktokService.trackPushTokenObtained();
  }
}

function guarded(failure: string, work: () => unknown): void {
  try {
    work();
  } catch (error) {
    logger.warn(failure, error);
  }
}

/** Hands the events that TikTok knows over to it, in its own words. */
export function trackTiktok(event: string, properties?: EventProperties): void {
  guarded('[Analytics] TikTok mapping/logEvent failed', () => forward(event, properties));
}

export function setTiktokUserData(userId: string, traits?: EventProperties): void {
  guarded('[Analytics] TikTok setUserData failed', () =>
    tiktokService.setUserData(getTiktokUserData(userId, traits)),
  );
}

export function resetTiktokUser(): void {
  guarded('[Analytics] TikTok resetUser failed', () => tiktokService.resetUser());
}
