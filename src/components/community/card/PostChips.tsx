import FireGlyph from '@hugeicons/core-free-icons/FireIcon';
import StarGlyph from '@hugeicons/core-free-icons/StarIcon';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Glyph, type GlyphShapes } from '@/components/design-system/Glyph';
import { tints } from '@/components/design-system/tints';
import type { CommunityPost } from '@korvanta/api';

import { CommunityForumGlyph } from '../CommunityForumGlyph';
import { COMMUNITY_INK } from '../palette';
import { useCommunityKindPresentation } from '../presentation';
import { useCommunitySubforums } from '../useCommunitySubforums';

export function PostChips({ post }: { post: CommunityPost }) {
  const t = useTranslations('components.pages.community.post');
  const presentKind = useCommunityKindPresentation();
  return (
    <View style={styles.row}>
      {post.kind === 'feedback' && <Chip {...presentKind(post.kind)} />}
      {post.is_featured ? (
        <Chip
          icon={StarGlyph}
          label={t('featured')}
          ink="#B45309"
          surface={tints.paleAmber}
          testID="community-post-featured"
        />
      ) : (
        post.is_popular && (
          <Chip
            icon={FireGlyph}
            label={t('popular')}
            ink={tints.deepOrange}
            surface={tints.peach}
            testID="community-post-popular"
          />
        )
      )}
    </View>
  );
}

export function Chip({
  icon,
  label,
  ink,
  surface,
  testID,
}: {
  icon: GlyphShapes;
  label: string;
  ink: string;
  surface: string;
  testID?: string;
}) {
  return (
    <View testID={testID} style={[styles.chip, { backgroundColor: surface }]}>
      <Glyph shapes={icon} size={12} color={ink} strokeWidth={2.4} />
      <AppText size="xs" style={[styles.label, { color: ink }]}>
        {label}
      </AppText>
    </View>
  );
}

/** Nothing for a forum that the app doesn't know. */
export function ForumChip({ slug, onPress }: { slug: string; onPress?: (slug: string) => void }) {
  const forum = useCommunitySubforums().find(slug);
  if (!forum) return null;
  return (
    <Pressable
      accessibilityRole={onPress ? 'link' : 'text'}
      testID="community-post-forum"
      disabled={!onPress}
      onPress={() => onPress?.(slug)}
      style={({ pressed }) => [styles.chip, styles.forum, pressed && styles.dimmed]}
    >
      <CommunityForumGlyph forum={forum} size={13} color="#FFFFFF" />
      <AppText size="xs" numberOfLines={1} style={[styles.label, styles.forumName]}>
        {forum.name}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 22,
    paddingHorizontal: 8,
    borderRadius: 13,
  },
  label: { fontWeight: '700' },
  forum: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    height: 26,
    gap: 6,
    paddingHorizontal: 10,
    backgroundColor: COMMUNITY_INK,
  },
  forumName: { flexShrink: 1, color: '#FFFFFF' },
  dimmed: { opacity: 0.7 },
});
