import { badgeSlug, isEarned, type MyBadge, tierRank } from '@korvanta/user-badges';

/** From the easiest to the hardest. */
const BADGE_DIFFICULTY = [
  'pixel_perfect',
  'widget_welcome',
  'in_the_loop',
  'deal_detective',
  'lots_of_love',
  'wheely_fun',
  'spreading_the_deals',
  'community_charisma',
  'breaking_a_sweat',
  'ambassador',
  'deal_police',
  'loads_of_luck',
];
const UNKNOWN_DIFFICULTY = 5;

function difficulty({ id, tier, tiers }: MyBadge): number {
  const rank = BADGE_DIFFICULTY.indexOf(badgeSlug(id));
  return 100 * (tierRank(tier ?? tiers[0]?.tier) + 1) + (rank < 0 ? UNKNOWN_DIFFICULTY : rank);
}

const byCatalogue = (a: MyBadge, b: MyBadge) => a.sortOrder - b.sortOrder || a.id.localeCompare(b.id);

/** What is earned begins with the hardest, what is locked with the easiest. */
export const groupBadgesByDifficulty = (badges: readonly MyBadge[]) => ({
  earned: badges.filter(isEarned).sort((a, b) => difficulty(b) - difficulty(a) || byCatalogue(a, b)),
  locked: badges
    .filter((badge) => !isEarned(badge))
    .sort((a, b) => difficulty(a) - difficulty(b) || byCatalogue(a, b)),
});
