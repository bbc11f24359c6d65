import type { PublicBadge } from '@korvanta/api';
import { isRecord } from '@korvanta/utils/isRecord';

export type { PublicBadge };

/** One rung of a badge's ladder. */
export interface BadgeTier {
  tier: string;
  threshold: number;
  art_url: string | null;
  locked_art_url: string | null;
}

export interface MyBadge {
  id: string;
  name: string;
  description: string;
  sortOrder: number;
  count: number;
  /** The highest tier reached; null while the badge is not earned. */
  tier: string | null;
  tierIndex: number | null;
  /** Null when there is no further tier. */
  nextThreshold: number | null;
  artUrl: string | null;
  lockedArtUrl: string | null;
  /** Ascending by threshold. */
  tiers: BadgeTier[];
}

export const TIER_ORDER = ['bronze', 'silver', 'gold', 'platinum', 'titanium'] as const;

export type TierName = (typeof TIER_ORDER)[number];

export const TIER_COLORS: Record<TierName, { background: string; text: string }> = {
  bronze: { background: '#F6E9DC', text: '#97551F' },
  silver: { background: '#EEF1F4', text: '#5C6773' },
  gold: { background: '#FBF1D5', text: '#8A6510' },
  platinum: { background: '#EAEDF7', text: '#4C5880' },
  titanium: { background: '#E5E9ED', text: '#333E4A' },
};

type Tier = string | null | undefined;

/** From 0 to 4; -1 for no tier, or one that the app doesn't know. */
export const tierRank = (tier: Tier): number => TIER_ORDER.findIndex((known) => known === tier);

/** Bronze stands for every unknown tier. */
export const tierColors = (tier: Tier) => TIER_COLORS[TIER_ORDER[tierRank(tier)] ?? 'bronze'];

export const badgeNameColor = (badge: { tier: Tier } | null | undefined): string | null =>
  badge ? tierColors(badge.tier).text : null;

const textOf = (value: unknown) => (typeof value === 'string' ? value : null);
const numberOf = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : null);
const recordsOf = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []);

function parseTier(row: Record<string, unknown>): BadgeTier[] {
  const tier = textOf(row.tier);
  const threshold = numberOf(row.threshold) ?? 0;
  if (!tier || threshold < 1) return [];
  return [{ tier, threshold, art_url: textOf(row.art_url), locked_art_url: textOf(row.locked_art_url) }];
}

function parseBadge(row: Record<string, unknown>): MyBadge[] {
  const id = textOf(row.id);
  const name = textOf(row.name);
  if (!id || !name) return [];
  return [
    {
      id,
      name,
      description: textOf(row.description) ?? '',
      sortOrder: numberOf(row.sort_order) ?? 999,
      count: numberOf(row.count) ?? 0,
      tier: textOf(row.tier),
      tierIndex: numberOf(row.tier_index),
      nextThreshold: numberOf(row.next_threshold),
      artUrl: textOf(row.art_url),
      lockedArtUrl: textOf(row.locked_art_url),
      tiers: recordsOf(row.tiers)
        .flatMap(parseTier)
        .sort((a, b) => a.threshold - b.threshold),
    },
  ];
}

/** The backend's catalogue in its order, without what cannot be read. Never fails. */
export const parseMyBadges = (raw: unknown): MyBadge[] =>
  recordsOf(raw)
    .flatMap(parseBadge)
    .sort((a, b) => a.sortOrder - b.sortOrder);

/** Another member's badge, for drawing. */
export const publicBadgeToMyBadge = (badge: PublicBadge, sortOrder = 0): MyBadge => ({
  id: badge.id,
  name: badge.name,
  description: '',
  sortOrder,
  count: 0,
  tier: badge.tier,
  tierIndex: Math.max(tierRank(badge.tier), 0),
  nextThreshold: null,
  artUrl: badge.art_url ?? null,
  lockedArtUrl: null,
  tiers: [],
});

/** An id written with dashes names the same badge. */
export const badgeSlug = (id: string): string => id.replaceAll('-', '_');

export const isTierName = (tier: Tier): tier is TierName => tierRank(tier) >= 0;
