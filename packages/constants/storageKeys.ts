/**
 * Keys of everything that more than one module keeps on the device, or that clearing has to know. They live
 * in the main store. A key that ends in ":" or "_" is a prefix: its owner appends an id.
 */
export const STORAGE_KEYS_AUTH = {
  POSTHOG_IDENTIFIED_PREFIX: 'posthog_identified_',
  AUTH_PROMPT_VIEWED: 'auth_flow:is_viewed',
  /** In the preferences store, so that it survives sign-out. */
  LAST_LOGIN_METHOD: 'auth_flow:last_login_method',
  /** The owner appends what the link is awaited for. */
  AWAITED_LINK_PREFIX: 'auth_flow:awaited_link:',
  /** In the preferences store, so that no link signs in again after a sign-out. */
  USED_LINKS: 'auth_flow:used_links',
  /** The id of the session that a reset link has opened. */
  RESET_SESSION: 'auth_flow:reset_session',
  /** The id of whoever was signed in last, until the phone is tidied after them. */
  LAST_SHOPPER: 'auth_flow:last_shopper',
} as const;

export const STORAGE_KEYS_ONBOARDING = {
  IS_COMPLETED: 'onboarding_flow:is_completed',
  RESULTS: 'onboarding_flow:results',
} as const;

export const STORAGE_KEYS_DEALS = {
  /** The owner appends ":" and the market. */
  HOME_LAST_PAGE: 'homeDealsLastPage',
  /** Sub-keys follow after ":". */
  LIKED_DEALS_CACHE: 'LIKED_DEALS_CACHE_V2',
  LIKED_PRODUCTS_CACHE: 'LIKED_PRODUCTS_CACHE',
  DISLIKED_PRODUCTS_CACHE: 'DISLIKED_PRODUCTS_CACHE',
  /** The owner appends "-", the market and more. */
  COLLECTIONS_CACHE: 'collections_cache',
  COLLECTION_SECTION_PREFIX: 'collection_section:slug:',
  LAST_VIEWED_DEAL_HASH: 'last_viewed_deal_hash',
  LAST_VIEWED_DEAL_ASIN: 'last_viewed_deal_asin',
} as const;

export const STORAGE_KEYS_UI = {
  SCROLL_POSITION: 'hot_deals_scroll_position',
  SCROLL_INDICATOR_DISMISSED: 'scroll_indicator_dismissed',
  PROMO_CODE_REMINDER_SHOWN: 'promo_code_reminder_shown',
  TOP_DEALS_SEEN_HASHES: 'top_deals_seen_hashes',
} as const;

export const STORAGE_KEYS_SEARCH = { HISTORY: '@search_history' } as const;

export const STORAGE_KEYS_FILTERS = {
  /** Of a guest. */
  SAVED: '@saved_filters',
  /** The owner appends the member's id. */
  SAVED_PREFIX: '@saved_filters:',
} as const;

export const STORAGE_KEYS_TRACKING = {
  AMAZON_TRACKING_ID: 'amazon_tracking_id',
  APPSFLYER_CAMPAIGN: 'appsflyer_campaign',
  REFERRAL_ID: 'referid',
  REFERRAL_SENT: 'refer_id_sent',
  UNANSWERED_REFERRAL: 'unanswered_referral_code',
  HAS_CLICKED_AMAZON_DEAL: 'has_clicked_amazon_deal',
  DEFERRED_DEEPLINK: 'appsflyer_deferred_deeplink',
  FIRST_LAUNCH_WORK: 'appsflyer_first_launch_work',
  POWER_USER_STATE: 'af_power_user_state',
  DEVICE_AD_IDS_SENT: 'device_ad_ids_sent',
} as const;

export const STORAGE_KEYS_NOTIFICATIONS = {
  PUSH_TOKEN: 'PUSH_TOKEN',
  PENDING_REVIEW_PROMPT: 'pending_review_prompt',
  PENDING_REVIEW_PROMPT_DEAL_HASH: 'pending_review_prompt_deal_hash',
  PENDING_REVIEW_PROMPT_ASIN: 'pending_review_prompt_asin',
  PENDING_REVIEW_PROMPT_REQUEST_ID: 'pending_review_prompt_request_id',
  HAS_REQUESTED_REVIEW: 'has_requested_review',
  HAS_SUBMITTED_FIRST_FEEDBACK: 'has_submitted_first_feedback',
  HAS_SHOWN_REVIEW_AFTER_POSITIVE_FEEDBACK: 'has_shown_review_after_positive_feedback',
  DEALS_SURVEY_SHOWN: 'deals_survey_shown',
  AMAZON_RETURN_COUNT_SINCE_REVIEW: 'amazon_return_count_since_review',
  STORE_REVIEW_PROMPT_COUNT: 'store_review_prompt_count',
  HAS_REVIEWED_ON_STORE: 'has_reviewed_on_store',
  APP_STORE_REVIEW_SNOOZED_UNTIL: 'app_store_review_snoozed_until',
  FIRST_DEAL_CLICK_TRACKED: 'inactivity_notification:first_deal_click_tracked',
  INACTIVITY_NOTIFICATION_ID: 'inactivity_notification:scheduled_id',
  INACTIVITY_NOTIFICATION_SENT: 'inactivity_notification:sent',
  PERMISSION_STATUS_LAST_KNOWN: 'notification_permission:last_known_status',
  /** In the preferences store: the phone asks once, whoever is signed in. */
  PERMISSION_ASKED: 'notification_permission:asked',
  PERMISSION_REENABLE_PROMPT_SHOWN: 'notification_permission:reenable_prompt_shown',
  BLOG_REMINDER_PREFIX: 'blog_reminder:',
  FOOD_DEAL_REMINDER_PREFIX: 'food_deal_reminder:',
  LAST_HANDLED: 'last_handled_notification_id',
} as const;

export const STORAGE_KEYS_SUPPORT = {
  CRISP_GUEST_TOKEN: 'crisp_guest_token',
  /** In the preferences store, as the conversation outlasts starts and sign-outs too. */
  CHAT_MEMBER: 'support_chat_member',
} as const;

export const STORAGE_KEYS_MIGRATION = { MMKV_MIGRATED_FLAG: '__mmkv_migrated_v1__' } as const;

export const STORAGE_KEYS_POPUPS = {
  DISMISSED_POPUPS: 'promotional_popups:dismissed',
  SESSION_SHOWN_POPUPS: 'promotional_popups:session_shown',
} as const;

export const STORAGE_KEYS_REWARDS = {
  /** Followed by ":" and the shopper's id. */
  SEEN_BADGE_TIERS: 'profile_badges_seen_tiers',
  SPIN_POPUP_SHOWN_DATE: 'spin_popup_shown_date',
  SPIN_POPUP_ADMIN_RESET_DATE: 'spin_popup_admin_reset_date',
} as const;

export const STORAGE_KEYS_INTERSTITIALS = {
  HAS_CLICKED_TRUSTPILOT: 'interstitials:trustpilot_clicked',
  POWER_USER_SURVEY_SPIN_COUNT: 'interstitials:power_user_survey_spin_count',
  POWER_USER_SURVEY_COMPLETED: 'interstitials:power_user_survey_completed',
} as const;

export const STORAGE_KEYS_ADMIN = { BACKEND_ENVIRONMENT: 'admin:backend_environment' } as const;

/** Everything that remembers whether and how the shopper was asked for a review. */
export const REVIEW_STATE_STORAGE_KEYS = [
  STORAGE_KEYS_NOTIFICATIONS.PENDING_REVIEW_PROMPT,
  STORAGE_KEYS_NOTIFICATIONS.PENDING_REVIEW_PROMPT_DEAL_HASH,
  STORAGE_KEYS_NOTIFICATIONS.PENDING_REVIEW_PROMPT_ASIN,
  STORAGE_KEYS_NOTIFICATIONS.PENDING_REVIEW_PROMPT_REQUEST_ID,
  STORAGE_KEYS_NOTIFICATIONS.HAS_REQUESTED_REVIEW,
  STORAGE_KEYS_NOTIFICATIONS.HAS_SUBMITTED_FIRST_FEEDBACK,
  STORAGE_KEYS_NOTIFICATIONS.HAS_SHOWN_REVIEW_AFTER_POSITIVE_FEEDBACK,
  STORAGE_KEYS_NOTIFICATIONS.DEALS_SURVEY_SHOWN,
  STORAGE_KEYS_NOTIFICATIONS.AMAZON_RETURN_COUNT_SINCE_REVIEW,
  STORAGE_KEYS_NOTIFICATIONS.STORE_REVIEW_PROMPT_COUNT,
  STORAGE_KEYS_NOTIFICATIONS.HAS_REVIEWED_ON_STORE,
  STORAGE_KEYS_NOTIFICATIONS.APP_STORE_REVIEW_SNOOZED_UNTIL,
] as const;

export const buildPostHogIdentifyKey = (userId: string): string =>
  `${STORAGE_KEYS_AUTH.POSTHOG_IDENTIFIED_PREFIX}${userId}`;

export const buildCollectionSectionKey = (slug: string, page: number): string =>
  `${STORAGE_KEYS_DEALS.COLLECTION_SECTION_PREFIX}${slug}:page:${page}`;

/** The icon that the shopper has picked. It lies in the main store, and outlasts a sign-out. */
export const APP_ICON_CHOICE_KEY = 'user_app_icon_choice';
