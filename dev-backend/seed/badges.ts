export const TIERS = ['bronze', 'silver', 'gold', 'platinum', 'titanium'];

const badge = (id: string, name: string, description: string, metric: string, thresholds: number[]) => ({
  id,
  name,
  description,
  metric,
  thresholds,
});

/** What each badge counts, and at which counts its tiers are reached. */
export const badges = [
  badge('pixel_perfect', 'Pixel Perfect', 'Give your profile a new picture.', 'pfp_update', [1, 5, 15]),
  badge('widget_welcome', 'Widget Welcome', 'Put a widget on your home screen.', 'widget_added', [1]),
  badge('in_the_loop', 'In the Loop', 'Open deal alerts.', 'notification_open', [5, 20, 100, 250, 500]),
  badge('deal_detective', 'Deal Detective', 'Search for deals.', 'deal_search', [10, 25, 100, 500, 1000]),
  badge(
    'lots_of_love',
    'Lots of Love',
    'Like the deals you want to keep.',
    'deal_like',
    [10, 20, 75, 250, 750],
  ),
  badge('wheely_fun', 'Wheely Fun', 'Spin the daily wheel.', 'wheel_spin', [3, 7, 30, 100, 365]),
  badge(
    'spreading_the_deals',
    'Spreading the Deals',
    'Share deals with friends.',
    'deal_share',
    [3, 10, 50, 150, 500],
  ),
  badge(
    'community_charisma',
    'Community Charisma',
    'Share your finds with the community.',
    'community_share',
    [3, 10, 25, 100, 250],
  ),
  badge(
    'breaking_a_sweat',
    'Breaking a Sweat',
    'Come back day after day.',
    'daily_activity',
    [3, 14, 60, 180, 365],
  ),
  badge('ambassador', 'Ambassador', 'Invite friends with your code.', 'referral', [1, 3, 10, 25, 50]),
  badge(
    'deal_police',
    'Deal Police',
    'Report deals that have gone wrong.',
    'accepted_report',
    [1, 5, 15, 50, 100],
  ),
  badge('loads_of_luck', 'Loads of Luck', 'Win a giveaway.', 'giveaway_win', [1, 2, 3]),
];

export type BadgeSeed = (typeof badges)[number];

/** What Mia has done before. */
export const MIAS_COUNTS = { deal_search: 131, deal_like: 22, wheel_spin: 8, deal_share: 3 };

/** Without a tier, the picture of the locked badge. */
export const badgeArt = (id: string, tier = 'locked'): string => `media://badges/${id}/${tier}`;
