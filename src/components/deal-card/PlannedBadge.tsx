import {
  PRODUCT_TAG_URGENCY_BACKGROUND_COLOR,
  PRODUCT_TAG_URGENCY_ICON_COLOR,
  PRODUCT_TAG_URGENCY_TEXT_COLOR,
} from '@korvanta/constants/badges';
import type { BadgePlanEntry } from '@korvanta/utils/deals/badgePlan';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { Badge, type BadgeSize } from './Badge';
import { badgePlanOf, type SeasonalTag } from './badges/dealBadgeFacts';
import { findSeasonalTag, RetailerLabelBadge, SeasonalTagBadge } from './badges/plainBadges';
import { useBadgeTexts } from './badges/useBadgeTexts';
import { useQualityBadgeText } from './badges/useQualityBadgeText';
import { TypedBadge } from './TypedBadge';

/** All of a deal's badges in their order, and how many of them the surface shows. */
export function planDrawableBadges(deal: ProductDeal, options: Parameters<typeof badgePlanOf>[1]) {
  const { ordered, visible } = badgePlanOf(deal, options);
  return { entries: ordered, visibleCount: visible.length };
}

interface PlannedBadgeProps {
  entry: BadgePlanEntry;
  deal: ProductDeal;
  size: BadgeSize;
  seasonalBadges: readonly SeasonalTag[];
  remainingTime: string | null;
  formatCount: (count: number) => string;
}

/** One entry of a plan, in full words: for the deal's own page, which arranges them itself. */
export function PlannedBadge({
  entry,
  deal,
  size,
  seasonalBadges,
  remainingTime,
  formatCount,
}: PlannedBadgeProps) {
  const t = useBadgeTexts();
  const textOf = useQualityBadgeText(deal, formatCount);
  const look = { size, shrinkable: true };

  switch (entry.kind) {
    case 'countdown':
      return (
        <Badge
          text={t('countdown.dealEndsIn', { time: remainingTime ?? '' })}
          icon="clock"
          backgroundColor={PRODUCT_TAG_URGENCY_BACKGROUND_COLOR}
          textColor={PRODUCT_TAG_URGENCY_TEXT_COLOR}
          iconColor={PRODUCT_TAG_URGENCY_ICON_COLOR}
          {...look}
        />
      );
    case 'seasonal': {
      const tag = findSeasonalTag(seasonalBadges, entry.seasonalId);
      return tag ? <SeasonalTagBadge tag={tag} {...look} /> : null;
    }
    case 'retailer':
      return <RetailerLabelBadge text={entry.label} {...look} />;
    case 'quality':
      return (
        <TypedBadge type={entry.badgeType} text={textOf(entry.badgeType)} size={size} overrides={look} />
      );
  }
}
