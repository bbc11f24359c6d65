import { CF_IMAGES_BASE } from '@korvanta/constants/mediaAddresses';
import { INSTAGRAM_HANDLE, TIKTOK_HANDLE, TRUSTPILOT_URL } from '@korvanta/constants/product';

import {
  ALL_SECTION_KEYS,
  DEFAULT_MAX_PER_SESSION,
  type InterstitialConfigItem,
  parseSectionKey,
  type SectionKey,
} from './rules';

const imageUrl = `${CF_IMAGES_BASE}/covers/social/public`;

const TEMPLATES = {
  instagram: {
    typeConfig: {
      platform: 'instagram',
      imageUrl,
      linkUrl: `https://www.instagram.com/${INSTAGRAM_HANDLE}`,
      handle: INSTAGRAM_HANDLE,
    },
    maxPerSession: 3,
    priority: 0,
  },
  tiktok: {
    typeConfig: {
      platform: 'tiktok',
      imageUrl,
      linkUrl: `https://www.tiktok.com/@${TIKTOK_HANDLE}`,
      handle: TIKTOK_HANDLE,
    },
    maxPerSession: 2,
    priority: 1,
  },
  trustpilot: {
    typeConfig: {
      title: 'Enjoying Korvanta?',
      subtitle: 'Help others discover great deals',
      ctaText: 'Leave a Review',
      linkUrl: TRUSTPILOT_URL,
    },
    maxPerSession: 1,
    priority: 2,
  },
  giveaway: { typeConfig: {}, maxPerSession: DEFAULT_MAX_PER_SESSION, priority: 3 },
} as const;

/** After how many deals each kind comes again. */
const SPACINGS = {
  top50: { instagram: 15, trustpilot: 25 },
  explore: { instagram: 15, tiktok: 20, giveaway: 40 },
  deals: { instagram: 15, tiktok: 20, giveaway: 40, trustpilot: 30 },
};
const APP_DEALS_SPACING = { instagram: 20, tiktok: 25, trustpilot: 30, giveaway: 40 };

function rulesOf(section: SectionKey): InterstitialConfigItem[] {
  const spacing =
    section === 'mobile:deals' ? APP_DEALS_SPACING : SPACINGS[parseSectionKey(section).subsection];
  return (Object.entries(spacing) as [keyof typeof TEMPLATES, number][]).map(([type, everyN]) => ({
    section,
    type,
    enabled: true,
    frequency: { strategy: 'fixed', everyN },
    ...TEMPLATES[type],
  }));
}

/** The rules that hold while the backend's cannot be read. */
export const DEFAULT_INTERSTITIAL_CONFIG = Object.fromEntries(
  ALL_SECTION_KEYS.map((section) => [section, rulesOf(section)]),
) as Record<SectionKey, InterstitialConfigItem[]>;
