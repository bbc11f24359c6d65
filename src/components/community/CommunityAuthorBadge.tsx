import { StyleSheet, View } from 'react-native';

import { BadgeMedallion } from '@/components/badges/BadgeMedallion';
import { AppText } from '@/components/design-system/AppText';
import { useProfileBadgesEnabled } from '@/hooks/useCommunityFlags';
import { badgeNameColor, type PublicBadge, publicBadgeToMyBadge, tierColors } from '@korvanta/user-badges';

/** The colour of the badge's tier; nothing where the name keeps its usual ink. */
export function useCommunityAuthorNameColor(badge: PublicBadge | null | undefined): string | null {
  return useProfileBadgesEnabled() ? badgeNameColor(badge) : null;
}

/** The pill beside an author's name. In a row it gives way before the name does. */
export function CommunityAuthorBadge({ badge }: { badge: PublicBadge | null | undefined }) {
  const hasBadges = useProfileBadgesEnabled();
  if (!hasBadges || !badge) return null;
  const { background, text } = tierColors(badge.tier);
  return (
    <View
      accessible
      accessibilityRole="text"
      testID="community-author-badge"
      style={[styles.pill, { backgroundColor: background }]}
    >
      <BadgeMedallion badge={publicBadgeToMyBadge(badge)} size="xs" />
      <AppText size={11} numberOfLines={1} style={[styles.name, { color: text }]}>
        {badge.name}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1000,
    gap: 3,
    height: 20,
    minWidth: 25,
    maxWidth: 140,
    paddingLeft: 2,
    paddingRight: 7,
    borderRadius: 10,
    overflow: 'hidden',
  },
  name: { flexShrink: 1, fontWeight: '700' },
});
