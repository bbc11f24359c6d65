import type { CommunityReaction } from '@korvanta/api';

/** In the order in which they are shown everywhere. */
export const COMMUNITY_REACTIONS = [
  { key: 'raised_hands', emoji: '🙌' },
  { key: 'fire', emoji: '🔥' },
  { key: 'joy', emoji: '😂' },
  { key: 'sob', emoji: '😭' },
] as const;

export type ReactionList = readonly CommunityReaction[] | null | undefined;

const positionOf = (key: string) => COMMUNITY_REACTIONS.findIndex((known) => known.key === key);
const entryOf = (list: ReactionList, key: string) => list?.find(({ reaction }) => reaction === key);

export const isCommunityReactionKey = (key: string): boolean => positionOf(key) >= 0;

export const communityReactionEmoji = (key: string): string =>
  (COMMUNITY_REACTIONS[positionOf(key)] ?? COMMUNITY_REACTIONS[0]).emoji;

export const visibleCommunityReactions = (list: ReactionList): CommunityReaction[] =>
  (list ?? [])
    .filter(({ reaction, count }) => count > 0 && isCommunityReactionKey(reaction))
    .sort((a, b) => positionOf(a.reaction) - positionOf(b.reaction));

export const hasCommunityReactionState = (list: ReactionList, key: string, reacted: boolean): boolean =>
  (entryOf(list, key)?.reacted ?? false) === reacted;

/** The list as it will be once the backend has taken the shopper's reaction. */
export function applyCommunityReactionToggle(
  list: ReactionList,
  key: string,
  reacted: boolean,
): CommunityReaction[] {
  if (hasCommunityReactionState(list, key, reacted)) return visibleCommunityReactions(list);
  const count = (entryOf(list, key)?.count ?? 0) + (reacted ? 1 : -1);
  const others = (list ?? []).filter(({ reaction }) => reaction !== key);
  return visibleCommunityReactions([...others, { reaction: key, count, reacted }]);
}
