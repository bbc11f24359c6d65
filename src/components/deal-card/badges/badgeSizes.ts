import type { AppTextSize } from '@/components/design-system/AppText';

export type BadgeSize = 'xs' | 'sm' | 'md' | 'lg' | 'xl' | '2xl' | '3xl' | '4xl';

interface BadgeMeasures {
  textSize: AppTextSize;
  iconSize: number;
  paddingHorizontal: number;
  paddingVertical: number;
  /** Of a badge with an ordinary text. */
  estimatedWidth: number;
}

const measures = (
  textSize: AppTextSize,
  iconSize: number,
  paddingHorizontal: number,
  paddingVertical: number,
  estimatedWidth: number,
): BadgeMeasures => ({ textSize, iconSize, paddingHorizontal, paddingVertical, estimatedWidth });

const BADGE_SIZES: Readonly<Record<BadgeSize, BadgeMeasures>> = {
  xs: measures('xs', 10, 5.25, 1.75, 60),
  sm: measures('xs', 12, 7, 3.5, 75),
  md: measures('xs', 14, 10.5, 5.25, 95),
  lg: measures('sm', 16, 14, 7, 115),
  xl: measures('base', 18, 17.5, 7, 135),
  '2xl': measures('lg', 20, 21, 8.75, 155),
  '3xl': measures('xl', 24, 28, 8.75, 180),
  '4xl': measures('2xl', 32, 35, 8.75, 210),
};

export const badgeMeasures = (size: BadgeSize): BadgeMeasures => BADGE_SIZES[size] ?? BADGE_SIZES.sm;

const GAP = 8;
const OVERFLOW_WIDTH = 45;

/** A guess at how many badges fit side by side: from 1 to 5, at most 2 on a compact card. */
export function calculateMaxBadgesForWidth(
  availableWidth: number,
  badgeSize: BadgeSize = 'sm',
  compact = false,
  reserveOverflowSlot = true,
): number {
  const usable = availableWidth - (reserveOverflowSlot ? OVERFLOW_WIDTH + GAP : 0);
  const fitting = Math.floor((usable + GAP) / (BADGE_SIZES[badgeSize].estimatedWidth + GAP));
  return Math.min(Math.max(fitting, 1), compact ? 2 : 5);
}

const SMALLER: Partial<Record<BadgeSize, { size: BadgeSize; above: number }>> = {
  lg: { size: 'md', above: 44 },
  md: { size: 'sm', above: 36 },
};

/** The size for a list of badges that has turned out `height` tall and is to stay on one line. */
export function sizeForOneLine(size: BadgeSize, height: number): BadgeSize {
  const smaller = SMALLER[size];
  return smaller && height > smaller.above ? smaller.size : size;
}
