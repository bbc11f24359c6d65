import { clamp } from '@korvanta/utils/clamp';

import { type MyBadge, tierRank } from './badge';

export const isEarned = (badge: MyBadge): boolean => badge.tier !== null;

export const isMaxed = (badge: MyBadge): boolean => isEarned(badge) && badge.nextThreshold === null;

export const currentThreshold = ({ tiers, tierIndex }: MyBadge): number =>
  tierIndex === null ? 0 : (tiers[tierIndex]?.threshold ?? 0);

/** From the tier reached to the next, 0 to 1. */
export function tierBandProgress(badge: MyBadge): number {
  if (badge.nextThreshold === null) return 1;
  const base = currentThreshold(badge);
  const span = badge.nextThreshold - base;
  return span <= 0 ? 1 : clamp((badge.count - base) / span, 0, 1);
}

export const remainingToNextTier = ({ nextThreshold, count }: MyBadge): number =>
  nextThreshold === null ? 0 : Math.max(nextThreshold - count, 0);

export const groupBadges = (badges: readonly MyBadge[]) => ({
  inProgress: badges.filter((badge) => isEarned(badge) && !isMaxed(badge)),
  completed: badges.filter(isMaxed),
  locked: badges.filter((badge) => !isEarned(badge)),
});

export const earnedCount = (badges: readonly MyBadge[]): number => badges.filter(isEarned).length;

export const collectionProgress = (badges: readonly MyBadge[]): number =>
  badges.length === 0 ? 0 : earnedCount(badges) / badges.length;

/** A tie goes to the earlier badge. */
const bestOf = (badges: MyBadge[], worth: (badge: MyBadge) => number) =>
  badges.reduce<MyBadge | null>((best, badge) => (!best || worth(badge) > worth(best) ? badge : best), null);

export const topEarnedBadge = (badges: readonly MyBadge[]): MyBadge | null =>
  bestOf(badges.filter(isEarned), ({ tier }) => tierRank(tier));

/** The badge that is closest to its next tier. */
export const nextMilestone = (badges: readonly MyBadge[]): MyBadge | null =>
  bestOf(
    badges.filter(({ nextThreshold }) => (nextThreshold ?? 0) > 0),
    tierBandProgress,
  );
