/*
 * Shows how long ago the last post was written, beside the avatars of recent contributors. It
 * draws nothing without an activity or a time to tell, and leaves out the avatars when nobody
 * contributed.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import type { CommunityFeedActivity } from '@korvanta/api';
import { hasCommunityFeedActivity } from '@korvanta/community-activity';
import { sentences } from '@korvanta/utils/sentences';

import { CommunityAvatar } from '../CommunityAvatar';
import { COMMUNITY_BODY, COMMUNITY_CARD } from '../palette';
import { useTimeAgo } from '../useTimeAgo';

/** When the last post was written, and who wrote lately. */
export function CommunityActivityStrip({ activity }: { activity: CommunityFeedActivity | null }) {
  const t = useTranslations('components.pages.community');
  // Hooks have to run on every render, so this stands before the early return and is called even
  // when there is no date.
  const time = useTimeAgo(hasCommunityFeedActivity(activity) ? activity.last_post_at : '');
  if (!activity || !time) return null;
  const text = t('activity.lastPost', { time });
  const people = activity.recent_contributors;
  // The row is read as one element and its avatars are hidden from screen readers, so the number
  // of contributors has to be part of this label.
  const label =
    people.length > 0 ? sentences(text, t('activity.contributors', { count: people.length })) : text;

  // zIndex falls from left to right, 3, 2, 1 for three people, so each avatar lies over the one
  // after it.
  return (
    <View accessible role="group" accessibilityLabel={label} testID="community-activity" style={styles.row}>
      {people.length > 0 && (
        <View aria-hidden style={styles.people}>
          {people.map((person, index) => (
            <View key={person.user_id} style={[styles.bubble, { zIndex: people.length - index }]}>
              <CommunityAvatar
                avatarUrl={person.avatar_url}
                name={person.name}
                size={24}
                badgeProgress={person.badge_progress}
              />
            </View>
          ))}
        </View>
      )}
      <AppText size={13} numberOfLines={2} style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

/**
 * Each bubble moves 8 to the left to overlap the one before, and the padding of 8 makes up for the
 * first. An avatar of 24 with a border of 2 all round is 28 wide, so a radius of 14 makes it a
 * circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 4 },
  people: { flexDirection: 'row', paddingLeft: 8 },
  bubble: { marginLeft: -8, borderRadius: 14, borderWidth: 2, borderColor: COMMUNITY_CARD },
  text: { flexShrink: 1, fontWeight: '600', color: COMMUNITY_BODY },
});
