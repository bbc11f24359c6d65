import { guarded } from '@/lib/guarded';
import type { EventProperties } from '@korvanta/analytics/client';
import {
  getDealAsin,
  getDealCurrency,
  getDealPrice,
  getStringProp,
} from '@korvanta/analytics/eventProperties';
import { getMetaProductData } from '@korvanta/analytics/productData';
import { getMetaUserData } from '@korvanta/analytics/userData';
import { randomUuid } from '@korvanta/utils/randomUuid';

import { isBestBuyMetaEvent, normalizeMetaRetailer } from './metaRetailer';
import { metaService } from './MetaService';

const nonEmptyText = (value: unknown): string | undefined =>
  typeof value === 'string' && value ? value : undefined;

function forward(event: string, properties?: EventProperties): void {
  const asin = getDealAsin(properties);
  const product = getMetaProductData(properties);
  switch (event) {
    case 'clicked_deal_card':
      if (product) metaService.trackProductContentView(product);
      return;
    case 'viewed_deal_detail':
      if (asin) metaService.trackContentView('deal', asin);
      return;
    case 'user_visited_register_page':
      return metaService.trackContentView('register', 'register');
    case 'performed_search':
    case 'blog_search': {
      const query = getStringProp(properties, 'query');
      if (query) metaService.trackSearch(query);
      return;
    }
    case 'liked_deal':
      if (asin) {
        const currency = getDealCurrency(properties);
        metaService.trackAddToWishlist('product', asin, getDealPrice(properties), currency);
      }
      return;
    case 'clicked_external_deal':
      if (product) {
        const retailer = normalizeMetaRetailer(properties?.retailer);
        const eventId = nonEmptyText(properties?.event_id) ?? randomUuid();
        metaService.trackProductInitiatedCheckout(product, retailer, eventId);
      }
      return;
    case 'user_signed_up': {
      const method = getStringProp(properties, 'method');
      if (method) metaService.trackCompleteRegistration(method);
      return;
    }
    case 'notification_permission_approved':
      return metaService.trackPushTokenObtained();
  }
}

/** Hands the events that Meta knows over to it, in its own words. Nothing about Best Buy's deals. */
export function trackMeta(event: string, properties?: EventProperties): void {
  guarded('[Analytics] Meta mapping/logEvent failed', () => {
    if (!isBestBuyMetaEvent(properties)) forward(event, properties);
  });
}

export function setMetaUserId(userId: string): void {
  guarded('[Analytics] Meta setUserId failed', () => metaService.setUserId(userId));
}

export function setMetaUserData(traits?: EventProperties): void {
  guarded('[Analytics] Meta setUserData failed', () => {
    const data = getMetaUserData(traits);
    if (data) metaService.setUserData(data);
  });
}

export function resetMetaUser(): void {
  guarded('[Analytics] Meta resetUser failed', () => metaService.resetUser());
}
