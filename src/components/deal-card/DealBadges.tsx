import { useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Box } from '@/components/design-system/Box';
import type { BadgeId } from '@korvanta/constants/badges';
import type { BadgePlan, ProductBadgeSurface } from '@korvanta/utils/deals/badgePlan';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

import type { BadgeProps } from './Badge';
import { badgePlanOf, type SeasonalTag } from './badges/dealBadgeFacts';
import { findSeasonalTag, RetailerLabelBadge, SeasonalTagBadge } from './badges/plainBadges';
import { useQualityBadgeText } from './badges/useQualityBadgeText';
import { OverflowBadge, TypedBadge } from './TypedBadge';

interface BadgesAppearance extends Pick<
  BadgeProps,
  'size' | 'withBackground' | 'textColor' | 'backgroundColor' | 'iconColor' | 'iconSize'
> {
  wrapBadges?: boolean;
}

interface DealBadgesProps {
  deal: ProductDeal;
  /** Decides how many badges show. */
  surface?: ProductBadgeSurface;
  /** Drawn in place of the surface's own. */
  plan?: BadgePlan;
  style?: StyleProp<ViewStyle>;
  formatNumber?: (count: number) => string;
  badgesAppearance?: BadgesAppearance;
  seasonalBadges?: readonly SeasonalTag[];
  collectionSlug?: string;
  hideTopDealsPosition?: boolean;
  hideOverflowBadge?: boolean;
  /** Called with the number of hidden badges: at first, and then whenever it changes. */
  onOverflowChange?: (count: number) => void;
  badgeOverrides?: Partial<Record<BadgeId, BadgeProps>>;
}

/** What speaks for a deal: campaigns, then the retailer's labels, then quality badges, then "+N". */
export function DealBadges(props: DealBadgesProps) {
  const { deal, surface = 'card', badgeOverrides, onOverflowChange, formatNumber = String } = props;
  const textOf = useQualityBadgeText(deal, formatNumber);
  const plan = props.plan ?? badgePlanOf(deal, { ...props, surface });
  const { wrapBadges, ...appearance } = props.badgesAppearance ?? {};
  // A long text is cut, so that it neither leaves the card nor pushes the "+N" out of it.
  const look = { ...withoutUnset(appearance), shrinkable: true };

  // Keyed by place: a reused row then changes its badge instead of building another.
  const badges = [...plan.visible]
    .sort((one, other) => DRAWING_ORDER.indexOf(one.kind) - DRAWING_ORDER.indexOf(other.kind))
    .flatMap((entry, place) => {
      if (entry.kind === 'countdown') return [];
      if (entry.kind === 'retailer') return <RetailerLabelBadge key={place} text={entry.label} {...look} />;
      if (entry.kind === 'seasonal') {
        const tag = deal.is_deal && findSeasonalTag(props.seasonalBadges, entry.seasonalId);
        return tag ? <SeasonalTagBadge key={place} tag={tag} shrinkable /> : [];
      }
      const type = entry.badgeType;
      return (
        <TypedBadge
          key={place}
          type={type}
          text={textOf(type, true)}
          overrides={{ ...badgeOverrides?.[type], ...look }}
        />
      );
    });

  const { size, withBackground } = appearance;
  return (
    <>
      {onOverflowChange && <OverflowReport count={plan.overflowCount} onChange={onOverflowChange} />}
      {badges.length > 0 && (
        <Box style={[styles.row, size === 'xs' && styles.tight, wrapBadges && styles.wrapping, props.style]}>
          {badges}
          {plan.overflowCount > 0 && plan.showOverflow && !props.hideOverflowBadge && (
            <OverflowBadge
              count={plan.overflowCount}
              overrides={{ ...badgeOverrides?.overflow, ...withoutUnset({ size, withBackground }) }}
            />
          )}
        </Box>
      )}
    </>
  );
}

const DRAWING_ORDER = ['seasonal', 'retailer', 'quality'];

/** A component of its own, so that rows without a listener run no effect. */
function OverflowReport({ count, onChange }: { count: number; onChange: (count: number) => void }) {
  const report = useEffectEvent(onChange);
  useEffect(() => {
    report(count);
  }, [count]);
  return null;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5.25, minWidth: 0 },
  tight: { gap: 3.5 },
  wrapping: { flexWrap: 'wrap', width: '100%' },
});
