/*
 * Decides which badges speak for a deal. Catalog labels are translated through the alias table,
 * badges from flags and counts join them in one set, and the set is sorted by priority. The
 * position badge alone can escape that sorting, in a ranked collection.
 */
import { QualityBadge } from '@korvanta/constants/badges';

import { sortBadgesByPriority } from './badgeConfigs';

/** The badge of each label that the catalog or the retailer puts on a deal. */
export const QUALITY_BADGE_ALIASES: Readonly<Record<string, QualityBadge>> = {
  overall_pick: QualityBadge.OVERALL_PICK,
  rollback: QualityBadge.ROLLBACK,
  clearance: QualityBadge.CLEARANCE,
  flash_deal: QualityBadge.FLASH_DEAL,
  trending: QualityBadge.TRENDING,
  trending_deal: QualityBadge.TRENDING,
  L1103: QualityBadge.TRENDING,
  L1102: QualityBadge.TRENDING,
  top_rated: QualityBadge.TOP_RATED,
  highly_rated: QualityBadge.TOP_RATED,
  top_specs: QualityBadge.TOP_SPECS,
  best_seller: QualityBadge.BEST_SELLER,
  best_selling: QualityBadge.BEST_SELLER,
  bestseller: QualityBadge.BEST_SELLER,
  walmart_cash: QualityBadge.WALMART_CASH,
  authenticity_guarantee: QualityBadge.AUTHENTICITY_GUARANTEE,
  ebay_refurbished: QualityBadge.EBAY_REFURBISHED,
  top_rated_plus: QualityBadge.TOP_RATED_PLUS,
  authorized_seller: QualityBadge.AUTHORIZED_SELLER,
  warranty_1_year: QualityBadge.WARRANTY_1_YEAR,
  warranty_2_year: QualityBadge.WARRANTY_2_YEAR,
  money_back_guarantee: QualityBadge.MONEY_BACK_GUARANTEE,
};

/** Collections whose order is the position itself. */
const RANKED_COLLECTIONS = ['top_50', 'top50_promo_codes'];

/**
 * Labels and flags are separate sources for the same badges; a badge that both name is shown once.
 */
export interface QualityBadgeInput {
  isAmazonsChoice: boolean;
  /** Labels as the catalog sends them. */
  qualityBadges?: readonly string[];
  platform?: string | null;
  isBestSeller: boolean;
  lowestPrice3Months: boolean;
  boughtPastMonth?: number | null;
  isNameBrand: boolean;
  todayTopDealsPosition?: number | null;
  /** The collection that the deal is shown in. */
  collectionSlug?: string | null;
  /**
   * Wins over a position above 0, in ranked collections too.
   */
  hideTopDealsPosition: boolean;
}

/**
 * Compares the label as it is, without aliases: "best_selling" does not answer for "bestseller".
 */
export const hasQualityBadge = (labels: readonly string[] | null | undefined, label: string): boolean =>
  labels?.includes(label) ?? false;

/**
 * Looks at own keys alone, so a label such as "constructor" doesn't find a member that objects
 * inherit.
 */
const badgeOf = (label: string): QualityBadge | undefined =>
  Object.hasOwn(QUALITY_BADGE_ALIASES, label) ? QUALITY_BADGE_ALIASES[label] : undefined;

/** Whether we have a badge of our own for the label, or read the same from a flag of the deal. */
export const isKnownQualityLabel = (label: string): boolean =>
  badgeOf(label) !== undefined ||
  label === QualityBadge.NAME_BRAND ||
  label === QualityBadge.LOWEST_PRICE_3_MONTHS;

export function resolveQualityBadges(labels: readonly string[] | null | undefined): QualityBadge[] {
  // Unknown labels drop out, and aliases merge: "trending" and "L1103" give one badge.
  return [...new Set((labels ?? []).map(badgeOf).filter((badge) => badge !== undefined))];
}

/** What speaks for the deal, in display order. */
export function getApplicableQualityBadges(input: QualityBadgeInput): QualityBadge[] {
  const labelled = resolveQualityBadges(input.qualityBadges);
  const hasPosition = (input.todayTopDealsPosition ?? 0) > 0 && !input.hideTopDealsPosition;
  const isRanked = RANKED_COLLECTIONS.includes(input.collectionSlug ?? '');

  const badges = new Set<QualityBadge>();
  if (input.isAmazonsChoice) badges.add(QualityBadge.AMAZONS_CHOICE);
  // The labels go in before the best-seller check, which has to see whether they brought an
  // overall pick.
  labelled.forEach((badge) => badges.add(badge));
  // The flag gives way to Amazon's choice and the overall pick, but a best-seller label has
  // already added its badge by now and keeps it.
  if (input.isBestSeller && !input.isAmazonsChoice && !badges.has(QualityBadge.OVERALL_PICK)) {
    badges.add(QualityBadge.BEST_SELLER);
  }
  if (hasPosition && !isRanked) badges.add(QualityBadge.TOP_DEALS_POSITION);
  if (input.isNameBrand) badges.add(QualityBadge.NAME_BRAND);
  if (input.lowestPrice3Months) badges.add(QualityBadge.LOWEST_PRICE_3_MONTHS);
  // Null and 0 count as no purchases and give no badge.
  if ((input.boughtPastMonth ?? 0) > 0) badges.add(QualityBadge.BOUGHT_PAST_MONTH);

  const sorted = sortBadgesByPriority([...badges]);
  // Added after sorting, so the position stands last in a ranked collection; elsewhere it went
  // into the set above and was sorted with the others.
  return hasPosition && isRanked ? [...sorted, QualityBadge.TOP_DEALS_POSITION] : sorted;
}
