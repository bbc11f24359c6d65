import { guarded } from '@/lib/guarded';
import type { EventProperties } from '@korvanta/analytics/client';
import {
  getDealAsin,
  getDealCurrency,
  getDealPrice,
  getDealTitle,
  getStringProp,
} from '@korvanta/analytics/eventProperties';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

import { firebaseAnalyticsService as firebase } from './FirebaseAnalyticsService';

/** The deal of an event as Firebase wants its items. */
export function buildDealItems(properties?: EventProperties): EventProperties | undefined {
  const asin = getDealAsin(properties);
  if (!asin) return undefined;
  const price = getDealPrice(properties);
  return withoutUnset({
    currency: getDealCurrency(properties),
    value: price,
    items: [withoutUnset({ item_id: asin, item_name: getDealTitle(properties), price })],
  });
}

/** `click_to_amazon` keeps its name for every retailer; its `retailer` tells them apart. */
function forwardHandOff(properties?: EventProperties): void {
  const asin = getDealAsin(properties);
  firebase.logEvent(
    'click_to_amazon',
    withoutUnset({
      deal_id: asin,
      source: getStringProp(properties, 'source'),
      retailer: getStringProp(properties, 'retailer') ?? 'amazon',
    }),
  );
  if (!asin) return;
  const price = getDealPrice(properties);
  const items = [withoutUnset({ item_id: asin, price })];
  firebase.logEvent(
    'begin_checkout',
    withoutUnset({ currency: getDealCurrency(properties), value: price, items }),
  );
}

function forward(event: string, properties?: EventProperties): void {
  const method = getStringProp(properties, 'method') ?? 'unknown';
  switch (event) {
    case 'user_signed_up':
      return firebase.logEvent('sign_up', { method });
    case 'user_logged_in':
      return firebase.logEvent('login', { method });
    case 'user_logged_out':
      return firebase.logEvent('logout');
    case 'clicked_deal_card':
    case 'viewed_deal_detail':
    case 'liked_deal': {
      const dealItems = buildDealItems(properties);
      if (dealItems) firebase.logEvent(event === 'liked_deal' ? 'add_to_wishlist' : 'view_item', dealItems);
      return;
    }
    case 'clicked_external_deal':
      return forwardHandOff(properties);
    case 'performed_search': {
      const query = getStringProp(properties, 'query');
      if (query) firebase.logEvent('view_search_results', { search_term: query });
    }
  }
}

/** Hands the events that Firebase knows over to it, in its own words. */
export function trackFirebase(event: string, properties?: EventProperties): void {
  guarded('[Analytics] Firebase logEvent failed', () => forward(event, properties));
}

export function setFirebaseUserId(userId: string): void {
  guarded('[Analytics] Firebase setUserId failed', () => firebase.setUserId(userId));
}
