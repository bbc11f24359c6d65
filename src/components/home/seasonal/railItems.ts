import { tints } from '@/components/design-system/tints';
import { getCollectionBrowseGradient } from '@/lib/collections/collectionAppearance';
import { mixWithWhite } from '@/lib/colorMath';
import { getSeasonalCardContent, type SeasonalCardContent } from '@/lib/seasonal/cardContent';
import type { Collection } from '@korvanta/api';
import { isExpiredGiveawayCollection } from '@korvanta/collections/seasonalRules';
import type { Membership, MembershipPlacement } from '@korvanta/interstitials/membership';

import { RAIL_CARD_HEIGHT, RAIL_CARD_WIDTH, SEASONAL_CARD_CONSTANTS, toRailScale } from './railLayout';

const MEMBERSHIP_COLORS = { amazon_prime: '#A3E5FA', walmart_plus: '#075BD8' };

/** `height` is what the card needs by itself; those without a picture grow to the tallest. */
export type SeasonalRailItem = { key: string; width: number; height: number } & (
  | ({ kind: 'category'; category: Collection } & SeasonalCardContent)
  | { kind: 'membership'; format: 'landscape' | 'portrait'; retailer: Membership }
  | { kind: 'viewAll' }
);

const USUAL_SIZE = { width: RAIL_CARD_WIDTH, height: RAIL_CARD_HEIGHT };
const LANDSCAPE_SIZE = { width: toRailScale(400), height: toRailScale(300) };

/** The rail from left to right. It always ends in the way to all collections. */
export function buildRailItems(
  collections: readonly Collection[],
  now: number,
  placement?: MembershipPlacement,
): SeasonalRailItem[] {
  const items = collections.flatMap((category): SeasonalRailItem[] => {
    const { deals, graphic } = getSeasonalCardContent(category);
    if ((!graphic && deals.length === 0) || isExpiredGiveawayCollection(category, now)) return [];
    const size = graphic
      ? { width: toRailScale(graphic.width), height: toRailScale(graphic.height) }
      : USUAL_SIZE;
    return [{ kind: 'category', key: category.slug, category, deals, graphic, ...size }];
  });
  if (placement?.format !== undefined) {
    const { index = NaN, offer } = placement;
    const isWide = placement.format === 'landscape';
    items.splice(Number.isInteger(index) ? Math.max(0, index) : items.length, 0, {
      kind: 'membership',
      key: 'membership-offer',
      format: isWide ? 'landscape' : 'portrait',
      retailer: offer.membership,
      ...(isWide ? LANDSCAPE_SIZE : USUAL_SIZE),
    });
  }
  return [...items, { kind: 'viewAll', key: 'view-all-collections-card', ...USUAL_SIZE }];
}

/** Where the rail stands when each card is at its start. */
export function snapOffsetsOf(widths: readonly number[]): number[] {
  let next = 0;
  return widths.map((width) => {
    const offset = next;
    next += width + SEASONAL_CARD_CONSTANTS.CARD_HORIZONTAL_GAP;
    return offset;
  });
}

/** Of two that are as near, the earlier. */
export function nearestOffsetIndex(offsets: readonly number[], position: number): number {
  'worklet';
  let nearest = 0;
  for (let index = 1; index < offsets.length; index++) {
    if (Math.abs(offsets[index]! - position) < Math.abs(offsets[nearest]! - position)) nearest = index;
  }
  return nearest;
}

const sixDigits = (color: string | undefined) => color?.match(/^#?([\da-f]{6})$/i)?.[1]?.padStart(7, '#');

function baseColor(item: SeasonalRailItem, tileColors: Readonly<Record<string, string>>): string {
  if (item.kind === 'viewAll') return tints.orange;
  if (item.kind === 'membership') return MEMBERSHIP_COLORS[item.retailer];
  const { metadata } = item.category;
  if (!item.graphic) return getCollectionBrowseGradient(metadata).base;
  return (
    tileColors[item.graphic.imageURL ?? ''] ??
    sixDigits(metadata?.seasonalLinearGradientConfig?.stops?.[0]?.color) ??
    sixDigits(metadata?.color) ??
    tints.orange
  );
}

/** The colour that a card lends to the page; `tileColors` go by the pictures' addresses. */
export const ambientColorOf = (
  item: SeasonalRailItem,
  tileColors: Readonly<Record<string, string>>,
): string => mixWithWhite(baseColor(item, tileColors), 0.38);
