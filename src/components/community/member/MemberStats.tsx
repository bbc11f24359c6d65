import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';

import { pageStyles } from '../page/pageParts';
import { COMMUNITY_HAIRLINE, COMMUNITY_INK, COMMUNITY_MUTED } from '../palette';
import type { ActivityTab } from './MemberActivity';
import type { Member } from './useMember';

export function MemberStats({
  member,
  onSelectTab,
}: {
  member: Member;
  onSelectTab: (tab: ActivityTab) => void;
}) {
  const t = useTranslations('components.pages.community.userPage');
  const divider = <View style={styles.divider} />;
  return (
    <View testID="community-profile-stats" style={[pageStyles.card, styles.row]}>
      <StatTile emoji="⚡" value={member.karma} label={t('statKarma')} testID="community-profile-karma" />
      {divider}
      <StatTile
        emoji="📝"
        value={member.post_count}
        label={t('statPosts', { count: member.post_count ?? 0 })}
        onPress={() => onSelectTab('posts')}
      />
      {divider}
      <StatTile
        emoji="💬"
        value={member.comment_count}
        label={t('statComments', { count: member.comment_count ?? 0 })}
        onPress={() => onSelectTab('comments')}
      />
      {divider}
      <StatTile
        emoji="🏅"
        value={member.badges.length}
        label={t('statBadges', { count: member.badges.length })}
      />
    </View>
  );
}

interface TileProps {
  emoji: string;
  value?: number;
  label: string;
  testID?: string;
  onPress?: () => void;
}

function StatTile({ emoji, value, label, testID, onPress }: TileProps) {
  const Tile = onPress ? Pressable : View;
  return (
    <Tile testID={testID} style={styles.tile} {...(onPress && { accessibilityRole: 'button', onPress })}>
      <AppText aria-hidden size="lg">
        {emoji}
      </AppText>
      <AppText size="lg" style={styles.value}>
        {value ?? 0}
      </AppText>
      <AppText size="xs" numberOfLines={1} style={styles.label}>
        {label}
      </AppText>
    </Tile>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 0 },
  // A long label takes room from the short ones.
  tile: { flexGrow: 1, flexShrink: 1, alignItems: 'center', gap: 2, paddingHorizontal: 4 },
  divider: { width: 1, marginVertical: 8, backgroundColor: COMMUNITY_HAIRLINE },
  value: { fontWeight: '700', fontVariant: ['tabular-nums'], color: COMMUNITY_INK },
  label: { minWidth: 48, textAlign: 'center', color: COMMUNITY_MUTED },
});
