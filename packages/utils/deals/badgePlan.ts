import { QualityBadge } from '@korvanta/constants/badges';

import { isKnownQualityLabel, getApplicableQualityBadges, type QualityBadgeInput } from './qualityBadges';

/** Where badges are shown. */
export type ProductBadgeSurface =
  | 'card'
  | 'card-without-overflow'
  | 'list'
  | 'editorial'
  | 'editorial-with-overflow'
  | 'detail'
  | 'compact-detail';

export interface BadgeSurfacePolicy {
  /** How many entries of a plan are visible at most. */
  maxVisible: number;
  /** Whether a "+N" stands for the others. */
  showOverflow: boolean;
  /** Whether a countdown is the only badge or leads the others. */
  countdown: 'replace' | 'include';
}

const POLICIES: Readonly<Record<ProductBadgeSurface, BadgeSurfacePolicy>> = {
  card: { maxVisible: 1, showOverflow: true, countdown: 'replace' },
  'card-without-overflow': { maxVisible: 1, showOverflow: false, countdown: 'replace' },
  list: { maxVisible: 1, showOverflow: true, countdown: 'include' },
  editorial: { maxVisible: 2, showOverflow: false, countdown: 'include' },
  'editorial-with-overflow': { maxVisible: 2, showOverflow: true, countdown: 'include' },
  detail: { maxVisible: Infinity, showOverflow: false, countdown: 'include' },
  'compact-detail': { maxVisible: 1, showOverflow: true, countdown: 'include' },
};

export const getProductBadgeSurfacePolicy = (surface: ProductBadgeSurface): BadgeSurfacePolicy =>
  POLICIES[surface];

export interface BadgePlanInput {
  surface: ProductBadgeSurface;
  quality: QualityBadgeInput;
  hasCountdown: boolean;
  isDeal: boolean;
  /** In display order. */
  seasonalBadgeIds?: readonly string[];
  showSponsored: boolean;
  isSponsored: boolean;
}

/** One planned badge; `key` is unique within its plan. */
export type BadgePlanEntry =
  | { kind: 'countdown'; key: string }
  | { kind: 'seasonal'; key: string; seasonalId: string }
  | { kind: 'retailer'; key: string; label: string }
  | { kind: 'quality'; key: string; badgeType: QualityBadge };

export interface BadgePlan {
  /** All entries in display order: first the visible, then the hidden ones. */
  ordered: BadgePlanEntry[];
  visible: BadgePlanEntry[];
  hidden: BadgePlanEntry[];
  overflowCount: number;
  showOverflow: boolean;
  showSponsored: boolean;
}

export const shouldShowSponsoredProductBadge = (showSponsored: boolean, isSponsored: boolean): boolean =>
  showSponsored && isSponsored;

/** Which badges a deal gets on a surface, and in which order. */
export function resolveProductBadgePlan(input: BadgePlanInput): BadgePlan {
  const policy = getProductBadgeSurfacePolicy(input.surface);
  const ordered = orderedEntries(input, policy);
  const hidden = ordered.slice(policy.maxVisible);
  return {
    ordered,
    visible: ordered.slice(0, policy.maxVisible),
    hidden,
    overflowCount: hidden.length,
    showOverflow: policy.showOverflow,
    showSponsored: shouldShowSponsoredProductBadge(input.showSponsored, input.isSponsored),
  };
}

const isWalmartCash = (entry: BadgePlanEntry) =>
  entry.kind === 'quality' && entry.badgeType === QualityBadge.WALMART_CASH;

/** Walmart Cash leads everywhere, even where a countdown would otherwise stand alone. */
function orderedEntries(input: BadgePlanInput, policy: BadgeSurfacePolicy): BadgePlanEntry[] {
  const countdown: BadgePlanEntry[] = input.hasCountdown ? [{ kind: 'countdown', key: 'countdown' }] : [];
  const quality = getApplicableQualityBadges(input.quality).map((badgeType): BadgePlanEntry => {
    return { kind: 'quality', key: `quality-${badgeType}`, badgeType };
  });
  const cash = quality.filter(isWalmartCash);
  if (input.hasCountdown && policy.countdown === 'replace' && cash.length === 0) return countdown;
  return [
    ...cash,
    ...countdown,
    ...seasonalEntries(input),
    ...retailerEntries(input.quality),
    ...quality.filter((entry) => !isWalmartCash(entry)),
  ];
}

function seasonalEntries({ isDeal, seasonalBadgeIds = [] }: BadgePlanInput): BadgePlanEntry[] {
  if (!isDeal) return [];
  return seasonalBadgeIds.map((id) => ({ kind: 'seasonal', key: `seasonal-${id}`, seasonalId: id }));
}

/** Wayfair's own badge texts are shown as they are, where we have no badge for them. */
function retailerEntries({ platform, qualityBadges }: QualityBadgeInput): BadgePlanEntry[] {
  if (platform !== 'wayfair' || !qualityBadges) return [];
  const labels = qualityBadges
    .filter((label) => !isKnownQualityLabel(label))
    .map((label) => label.trim())
    .filter(Boolean);
  return [...new Set(labels)].map((label) => ({ kind: 'retailer', key: `retailer-${label}`, label }));
}
