import { DEFAULT_MARKET, getMarketplaceCapabilities, MARKETS } from '@korvanta/marketplace';

/** What a shopper wants to be told, as their row in `user_notification_preferences` holds it. */
export interface NotificationPreferences {
  /** Always that of a market which sends notifications. */
  marketplace_id: string;
  deal_notifications: boolean;
  /** "all", "top_50" or "top_10". */
  deal_notification_priority: string;
  deal_news_recommended: boolean;
  /** By store; only true counts as followed. */
  deal_news_categories: Record<string, boolean>;
}

type StoredPreferences = { [Field in keyof NotificationPreferences]?: NotificationPreferences[Field] | null };

export const NOTIFICATION_PREFERENCE_COLUMNS =
  'marketplace_id, deal_notifications, deal_notification_priority, deal_news_recommended, deal_news_categories';

export const DEFAULT_NOTIFICATION_PREFERENCES: Readonly<NotificationPreferences> = {
  marketplace_id: getMarketplaceCapabilities(DEFAULT_MARKET).marketplace_id,
  deal_notifications: true,
  deal_notification_priority: 'all',
  deal_news_recommended: false,
  deal_news_categories: {},
};

const DEFAULTS = DEFAULT_NOTIFICATION_PREFERENCES;

/** The id itself, if its market sends notifications; throws for anything else. */
export function notificationMarketplaceId(id: unknown = DEFAULTS.marketplace_id): string {
  const market = MARKETS.map((code) => getMarketplaceCapabilities(code)).find(
    ({ marketplace_id, features }) => marketplace_id === id && features.push,
  );
  if (!market) throw new Error('Invalid notification marketplace_id');
  return market.marketplace_id;
}

/** A whole record from a row, or from none. Throws where the row names a market without notifications. */
export const normalizeNotificationPreferences = (
  row?: StoredPreferences | null,
): NotificationPreferences => ({
  marketplace_id: notificationMarketplaceId(row?.marketplace_id ?? undefined),
  deal_notifications: row?.deal_notifications ?? DEFAULTS.deal_notifications,
  deal_notification_priority: row?.deal_notification_priority ?? DEFAULTS.deal_notification_priority,
  deal_news_recommended: row?.deal_news_recommended ?? DEFAULTS.deal_news_recommended,
  deal_news_categories: row?.deal_news_categories ?? {},
});

export const isOptedIntoCategory = (preferences: NotificationPreferences, slug: string): boolean =>
  preferences.deal_news_categories[slug] === true;

export const enabledCategoryCount = (preferences: NotificationPreferences): number =>
  Object.values(preferences.deal_news_categories).filter((isOn) => isOn === true).length;

export const isOptedIntoAnyDealNews = (preferences: NotificationPreferences): boolean =>
  preferences.deal_news_recommended || enabledCategoryCount(preferences) > 0;
