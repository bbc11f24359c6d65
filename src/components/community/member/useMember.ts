import { useEffect } from 'react';

import {
  applyCommunityPostUpdate,
  type CommunityPostUpdate,
  loadInStep,
  publishCommunityPostUpdate,
  subscribeCommunityPostUpdates,
} from '@/lib/community/postUpdates';
import { api, type CommunityUserProfile, isNotFoundError, statusCodeOf } from '@korvanta/api';
import {
  defaultShowcaseBadges,
  MAX_DISPLAY_BADGES,
  type MyBadge,
  publicBadgeToMyBadge,
} from '@korvanta/user-badges';

import { usePageRecord } from '../page/usePageRecord';

export interface Member extends Omit<CommunityUserProfile, 'badges' | 'showcase_badges'> {
  badges: MyBadge[];
  /** The first is the featured one. */
  showcase: MyBadge[];
}

const isMissingProfileError = (error: unknown) =>
  isNotFoundError(error) || statusCodeOf(error) === 404 || statusCodeOf(error) === 400;

const withUpdate = <Profile extends Pick<Member, 'recent_posts'>>(
  profile: Profile,
  update: CommunityPostUpdate,
): Profile => ({ ...profile, recent_posts: applyCommunityPostUpdate(profile.recent_posts, update) });

async function getMember(id: string): Promise<Member | null> {
  try {
    const load = async () => (await api.community.getUserProfile(id)).user;
    const { showcase_badges: chosen, ...profile } = await loadInStep(load, withUpdate);
    const badges = profile.badges.map(publicBadgeToMyBadge);
    const showcase =
      chosen.length > 0
        ? chosen.slice(0, MAX_DISPLAY_BADGES).map(publicBadgeToMyBadge)
        : defaultShowcaseBadges(badges);
    return { ...profile, badges, showcase };
  } catch (error) {
    if (isMissingProfileError(error)) return null;
    throw error;
  }
}

/** A member's public profile, its posts in step with the other screens. */
export function useMember(id: string) {
  const { change, ...page } = usePageRecord('profile', id, getMember);
  useEffect(
    () => subscribeCommunityPostUpdates((update) => change((member) => withUpdate(member, update))),
    [change],
  );
  function showRelation(relation: Member['viewer_relation']) {
    change((member) => ({ ...member, viewer_relation: relation }));
    publishCommunityPostUpdate({ type: 'related' });
    page.retry();
  }
  return { ...page, showRelation };
}
