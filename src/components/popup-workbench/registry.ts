import {
  REVIEW_STATE_STORAGE_KEYS,
  STORAGE_KEYS_INTERSTITIALS,
  STORAGE_KEYS_ONBOARDING,
  STORAGE_KEYS_POPUPS,
} from '@korvanta/constants';

export type PopupTier = 'prompt' | 'celebration' | 'sheet' | 'in-feed' | 'route';

interface PopupRegistryGroup {
  title: string;
  tier: PopupTier;
  /** The label of each popup, by its id. */
  entries: Record<string, string>;
}

/** Every popup that can be opened from outside its screen. Those inside a deal's slide cannot. */
export const POPUP_GROUPS = [
  {
    title: 'Prompt tier',
    tier: 'prompt',
    entries: {
      trustpilot: 'Trustpilot prompt',
      'app-store-review': 'App Store review',
      'review-survey': 'Review survey',
    },
  },
  {
    title: 'Celebration tier',
    tier: 'celebration',
    entries: {
      'badge-unlock': 'Badge unlock — single',
      'badge-unlock-multi': 'Badge unlock — multi',
      'badge-unlock-untiered': 'Badge unlock — untiered',
      'community-forum-unlock': 'Community forum unlock',
      'badge-hero': 'Badge detail hero',
    },
  },
  {
    title: 'Sheets',
    tier: 'sheet',
    entries: {
      badges: 'Badges',
      'community-intro': 'Community intro',
      'promo-code': 'Promo code',
      'promo-code-reminder': 'Promo code reminder',
      'dynamic-guide': 'Claiming guide',
      'funnel-more': 'Funnel more',
      comments: 'Comments',
      'giveaway-terms': 'Giveaway terms',
      'promo-video': 'Promo video',
      settings: 'Admin settings',
      'spin-wheel': 'Spin wheel',
      'notification-permission': 'Notification re-enable',
      'community-composer': 'Community composer',
      filters: 'Filters — full',
      'filters-base': 'Filters — base shell',
      'filters-store': 'Filters — store',
      'filters-condition': 'Filters — condition',
      'filters-saved': 'Filters — saved',
      'filters-sort': 'Filters — sort',
    },
  },
  {
    title: 'Globally mounted',
    tier: 'sheet',
    entries: {
      tutorial: 'Onboarding Test',
      promotional: 'Promotional popup',
      'promotional-mandatory': 'Promotional — mandatory',
      'auth-login': 'Auth — login',
      'auth-register': 'Auth — register',
    },
  },
  {
    title: 'In-feed',
    tier: 'in-feed',
    entries: {
      'trustpilot-card': 'Trustpilot card',
      'trustpilot-card-large': 'Trustpilot card — large',
    },
  },
  {
    title: 'Routes',
    tier: 'route',
    entries: {
      'rate-app': 'Rate app',
      giveaway: 'Giveaway',
      'giveaway-code': 'Giveaway code',
      'blog-calendar': 'Deal news calendar',
    },
  },
] as const satisfies readonly PopupRegistryGroup[];

type IdsOf<Group> = Group extends PopupRegistryGroup ? keyof Group['entries'] : never;
export type PopupId = IdsOf<(typeof POPUP_GROUPS)[number]>;

export const ALL_POPUP_IDS = POPUP_GROUPS.flatMap(({ entries }) => Object.keys(entries) as PopupId[]);

const TRUSTPILOT_GATE = [STORAGE_KEYS_INTERSTITIALS.HAS_CLICKED_TRUSTPILOT];

/** The stored keys that keep a popup away in real use. */
export const RESET_KEYS: Partial<Record<PopupId, readonly string[]>> = {
  trustpilot: TRUSTPILOT_GATE,
  'app-store-review': REVIEW_STATE_STORAGE_KEYS,
  tutorial: [STORAGE_KEYS_ONBOARDING.IS_COMPLETED, STORAGE_KEYS_ONBOARDING.RESULTS],
  promotional: [STORAGE_KEYS_POPUPS.DISMISSED_POPUPS],
  'trustpilot-card': TRUSTPILOT_GATE,
  'trustpilot-card-large': TRUSTPILOT_GATE,
};
