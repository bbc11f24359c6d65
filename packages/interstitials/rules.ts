import type { ExploreFeedBooking } from './exploreFeed';

export const PLATFORM_KEYS = ['mobile', 'web-mobile', 'web-desktop'] as const;
export const SUBSECTION_KEYS = ['top50', 'explore', 'deals'] as const;
export type PlatformKey = (typeof PLATFORM_KEYS)[number];
export type SubsectionKey = (typeof SUBSECTION_KEYS)[number];
export type SectionKey = `${PlatformKey}:${SubsectionKey}`;

export const buildSectionKey = (platform: PlatformKey, subsection: SubsectionKey): SectionKey =>
  `${platform}:${subsection}`;

export function parseSectionKey(key: SectionKey) {
  const colon = key.lastIndexOf(':');
  return { platform: key.slice(0, colon) as PlatformKey, subsection: key.slice(colon + 1) as SubsectionKey };
}

export const ALL_SECTION_KEYS = PLATFORM_KEYS.flatMap((platform) =>
  SUBSECTION_KEYS.map((subsection) => buildSectionKey(platform, subsection)),
);

/** The kinds that the backend's rules may name. The other two are made on the device. */
export const INTERSTITIAL_TYPES = ['instagram', 'tiktok', 'trustpilot', 'giveaway', 'hotdeals'] as const;
export type InterstitialType = (typeof INTERSTITIAL_TYPES)[number] | 'explore-feed' | 'membership';

export const INTERSTITIAL_VARIANTS = ['single', 'wide', 'large'] as const;
export type InterstitialVariant = (typeof INTERSTITIAL_VARIANTS)[number];

export const DEFAULT_MAX_PER_SESSION = -1;
export const DEFAULT_FREQUENCY_EVERY_N = 15;
export const CONFIG_STALE_TIME = 5 * 60 * 1000;
export const INTERSTITIAL_SECTION_ENABLED_TABLE = 'interstitial_section_enabled';
export const INTERSTITIAL_GLOBAL_CONFIGS_TABLE = 'interstitial_global_configs';

export type InterstitialFrequency =
  { strategy: 'fixed'; everyN: number } | { strategy: 'range'; min: number; max: number };

export interface SocialPost {
  id: string;
  imageUrl: string;
  linkUrl: string;
  handle?: string;
  isActive: boolean;
  displayOrder: number;
  title?: string;
  viewCount?: string | number;
  likeCount?: string | number;
  commentCount?: string | number;
}

export interface SocialTypeConfig {
  platform: 'instagram' | 'tiktok';
  imageUrl?: string;
  linkUrl?: string;
  handle?: string;
  posts?: SocialPost[];
}

export type TrustpilotTypeConfig = Record<'title' | 'subtitle' | 'ctaText' | 'linkUrl', string>;

export interface InterstitialConfigItem {
  section: SectionKey;
  type: InterstitialType;
  enabled: boolean;
  typeConfig: SocialTypeConfig | TrustpilotTypeConfig | ExploreFeedBooking | Record<string, never>;
  frequency: InterstitialFrequency;
  /** How many cards of the kind are seen in a section until the app starts again; -1 for any number. */
  maxPerSession: number;
  /** The lower one wins a place that two rules want. */
  priority: number;
  /** Tells one booking or offer from the next. */
  deliveryKey?: string;
}

export interface InterstitialConfigRow {
  section: SectionKey;
  type: InterstitialType;
  enabled: boolean;
  type_config: InterstitialConfigItem['typeConfig'];
  frequency_strategy: InterstitialFrequency['strategy'] | null;
  frequency_every_n: number | null;
  frequency_min: number | null;
  frequency_max: number | null;
  max_per_session: number;
  priority: number;
}

export type GlobalConfigRow = Omit<InterstitialConfigRow, 'section' | 'enabled'>;

export const globalRowToConfigItem = (
  row: GlobalConfigRow,
  section: SectionKey,
  enabled: boolean,
): InterstitialConfigItem => ({
  section,
  type: row.type,
  enabled,
  typeConfig: row.type_config,
  frequency:
    row.frequency_strategy === 'range'
      ? { strategy: 'range', min: row.frequency_min ?? 5, max: row.frequency_max ?? 15 }
      : { strategy: 'fixed', everyN: row.frequency_every_n ?? DEFAULT_FREQUENCY_EVERY_N },
  maxPerSession: row.max_per_session,
  priority: row.priority,
});

/** The enabled rules, the strongest first; equals keep their order. */
export const byPriority = (rules: readonly InterstitialConfigItem[]): InterstitialConfigItem[] =>
  rules.filter(({ enabled }) => enabled).sort((one, other) => one.priority - other.priority);
