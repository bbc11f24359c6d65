import { type StyleProp, type ViewStyle } from 'react-native';

import type { BadgeId, DealTypeBadge } from '@korvanta/constants/badges';
import { sortBadgesByPriority } from '@korvanta/utils/deals/badgeConfigs';

import type { BadgeProps, BadgeSize } from './Badge';
import { TypedBadge, type TypedBadgeProps } from './TypedBadge';

interface CyclingBadgeListProps extends Pick<
  TypedBadgeProps,
  'size' | 'withBackground' | 'withIcon' | 'longestBesideIcon' | 'overrides'
> {
  badgeTypes: readonly (BadgeId | null | undefined)[];
  customTexts?: Partial<Record<BadgeId, string>>;
  style?: StyleProp<ViewStyle>;
}

/** The most telling badge of a list, and only that one. */
export function CyclingBadgeList({
  badgeTypes,
  customTexts,
  style,
  overrides,
  ...look
}: CyclingBadgeListProps) {
  const [type] = sortBadgesByPriority(badgeTypes.filter((id) => id != null));
  if (!type) return null;
  return (
    <TypedBadge
      {...look}
      type={type}
      text={customTexts?.[type]}
      overrides={{ shrinkable: true, style, ...overrides }}
    />
  );
}

interface DealTypeLabelProps {
  badgeTypes: readonly DealTypeBadge[];
  size: BadgeSize;
  longestBesideIcon?: number;
  overrides?: BadgeProps;
}

/** How the discount is claimed: a code, a coupon, a subscription. */
export function DealTypeLabel(props: DealTypeLabelProps) {
  return <CyclingBadgeList {...props} withBackground withIcon />;
}
