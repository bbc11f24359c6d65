/*
 * Checks how stored rows become whole preferences, which marketplace ids are refused, and what
 * counts as following deal news.
 */
import { getMarketplaceCapabilities } from '@korvanta/marketplace';

import {
  DEFAULT_NOTIFICATION_PREFERENCES as DEFAULTS,
  isOptedIntoAnyDealNews,
  normalizeNotificationPreferences,
  notificationMarketplaceId,
} from '.';

test('what a row lacks is the default, and a stored false stays', () => {
  expect(normalizeNotificationPreferences(null)).toEqual(DEFAULTS);
  const row = { marketplace_id: null, deal_news_categories: null, deal_notifications: false };
  expect(normalizeNotificationPreferences(row)).toEqual({ ...DEFAULTS, deal_notifications: false });
});

// The id of FR belongs to a known market, so it is `features.push` that refuses it; the other two
// match no market.
test.each([getMarketplaceCapabilities('FR').marketplace_id, 'unknown', 7])(
  '%s takes no notifications',
  (id) => expect(() => notificationMarketplaceId(id)).toThrow('Invalid notification marketplace_id'),
);

// The recommended switch defaults to false, so the first two rows rest on their categories alone.
test.each([
  [{ deal_news_categories: { amazon: false } }, false],
  [{ deal_news_categories: { amazon: false, walmart: true } }, true],
  [{ deal_news_recommended: true }, true],
])('%j follows deal news: %s', (row, follows) =>
  expect(isOptedIntoAnyDealNews(normalizeNotificationPreferences(row))).toBe(follows),
);
