import type { CommentsSheetApi } from '@/components/deal-comments/CommentsSheet';
import { toCommunitySubforum } from '@/lib/community/forums';
import type { api } from '@korvanta/api';
import type { PromotionalPopup } from '@korvanta/popup-logic';
import type { MyBadge } from '@korvanta/user-badges';
import { normalizeCommunityCategory } from '@korvanta/utils/deals/dealCategories';

/* What the popups are opened with. Nothing here is stored or sent. */

export { productFixture as popupDealFixture } from '@/components/design-system/examples/fixtures';

const CREATED_AT = '2026-01-01T00:00:00.000Z';

export const communityCategoriesFixture = [
  'tech',
  'home_kitchen',
  'clothing_shoes_jewelry',
  'beauty_personal_care',
  'toys_games',
  'other',
] as const;

export const badgeFixture: MyBadge = {
  id: 'lots-of-love',
  name: 'Lots of Love',
  description: 'Like the deals you love. Keep going to reach the next tier.',
  sortOrder: 1,
  count: 12,
  tier: 'bronze',
  tierIndex: 0,
  nextThreshold: 25,
  artUrl: null,
  lockedArtUrl: null,
  tiers: [
    { tier: 'bronze', threshold: 1 },
    { tier: 'silver', threshold: 25 },
    { tier: 'gold', threshold: 100 },
  ].map((tier) => ({ ...tier, art_url: null, locked_art_url: null })),
};

export const untieredBadgeFixture: MyBadge = {
  ...badgeFixture,
  id: 'first-steps',
  name: 'First Steps',
  description: 'No tier yet — exercises the missing TierPill branch.',
  tier: null,
  tierIndex: null,
  count: 0,
  nextThreshold: 1,
};

export const multiBadgeFixture: MyBadge[] = [
  badgeFixture,
  {
    ...badgeFixture,
    id: 'breaking-a-sweat',
    name: 'Breaking a Sweat',
    description: 'Keep your Korvanta streak alive for seven days.',
    tier: 'gold',
    tierIndex: 2,
  },
  untieredBadgeFixture,
];

export const promotionalPopupFixture: PromotionalPopup = {
  id: 'dev-promotional-popup',
  type: 'promotional',
  title: 'Dev promotional popup',
  body: 'Triggered from the dev popup registry. Nothing is persisted.',
  cta_text: 'Got it',
  is_active: true,
  is_mandatory: false,
  display_frequency: 'always',
  audience: 'all',
  platforms: ['native'],
};

export const mandatoryPopupFixture: PromotionalPopup = {
  ...promotionalPopupFixture,
  id: 'dev-mandatory-popup',
  type: 'update',
  title: 'Update required',
  body: 'Mandatory variant — pan-to-close is disabled. Use Force clear.',
  cta_text: 'Update',
  is_mandatory: true,
};

export const giveawayTermsFixture = [
  'Dev fixture terms.',
  'No purchase necessary. Open to US residents 18+.',
  'Winners are drawn at random and notified in-app.',
].join('\n\n');

export const forumFixture = toCommunitySubforum({
  slug: 'black-friday-2026',
  name: 'Black Friday 2026',
  short_name: 'Black Friday',
  emoji: '🛍️',
  theme: 'midnight-gold',
  description: 'Doorbusters, price-match wins and early drops, shared as they happen.',
  unlocks_at: null,
});

export const createCommunityPostStub: typeof api.community.createPost = async (input) => ({
  post: {
    id: 'dev-community-post',
    user_id: 'dev-user',
    author_name: 'Korvanta Dev',
    title: input.title,
    body: input.body ?? '',
    category: normalizeCommunityCategory(input.category) ?? 'other',
    image_url: input.image_url ?? '',
    asin: input.asin,
    vote_score: 0,
    comment_count: 0,
    my_vote: 0,
    created_at: CREATED_AT,
  },
});

const loadNothing = async () => {};

const accept: CommentsSheetApi['submit'] = async (body) => ({
  status: 'posted',
  comment: {
    id: 'dev-comment',
    user_id: 'dev-user',
    author_name: 'Korvanta Dev',
    comment_text: body,
    created_at: CREATED_AT,
  },
});

export const commentsApiStub: CommentsSheetApi = {
  key: 'dev-thread',
  comments: [],
  total: 0,
  hasMore: false,
  isLoading: false,
  isLoadingMore: false,
  loadError: false,
  hasLoaded: true,
  refresh: loadNothing,
  loadMore: loadNothing,
  submit: accept,
  edit: (_, text) => accept(text),
  remove: async () => true,
};
