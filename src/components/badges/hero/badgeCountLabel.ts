import { badgeSlug } from '@korvanta/user-badges';
import { ownEntry } from '@korvanta/utils/ownEntry';

const MILESTONES = {
  community_charisma: 'communityShares',
  lots_of_love: 'dealsLiked',
  ambassador: 'friendsInvited',
  loads_of_luck: 'giveawaysWon',
  wheely_fun: 'wheelSpins',
  deal_police: 'acceptedReports',
  deal_detective: 'dealSearches',
  in_the_loop: 'notificationsOpened',
  spreading_the_deals: 'dealsShared',
  pixel_perfect: 'profileUpdates',
  widget_welcome: 'widgetsAdded',
  breaking_a_sweat: 'streakDays',
} as const;

type MilestoneKey = `milestone.${(typeof MILESTONES)[keyof typeof MILESTONES] | 'actions'}`;

/** A count in the words of its badge: "12 likes", "3 days". */
export const badgeCountLabel = (
  badgeId: string,
  count: number,
  t: (key: MilestoneKey, values: { count: number }) => string,
): string => t(`milestone.${ownEntry(MILESTONES, badgeSlug(badgeId)) ?? 'actions'}`, { count });
