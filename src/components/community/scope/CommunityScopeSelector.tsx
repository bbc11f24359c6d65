/*
 * Renders the pill that names the current scope of the feed and reports presses to its parent. The
 * scope and the forum come in as props, and `describe` reduces them to one name and one round
 * mark. The same name feeds the visible text and the accessibility label, so the two cannot drift
 * apart.
 */
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { ChevronDown, Grid } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import type { CommunitySubforum } from '@/lib/community/forums';
import { type CommunityScope, communityStoreLabel } from '@/lib/community/scope';
import { COMMUNITY_CATEGORIES } from '@korvanta/constants';

import { CommunityForumGlyph } from '../CommunityForumGlyph';
import { COMMUNITY_INK, COMMUNITY_MUTED, DIAGONAL } from '../palette';
import { useCommunityCategoryPresentation } from '../presentation';
import { CategoryMark, CommunityStoreMark } from './scopeMarks';

const MARK_SIZE = 26;
const ALL_POSTS_COLORS = ['#FF8A3D', '#FF5E24', '#E2470F'];

interface Props {
  scope: CommunityScope;
  /**
   * Passed in beside the scope because the scope's own `subforum` is not read here; with null, the
   * pill falls back to category, store or all posts.
   */
  forum: CommunitySubforum | null;
  onPress: () => void;
}

/** Names what the feed shows. */
export function CommunityScopeSelector({ scope, forum, onPress }: Props) {
  const t = useTranslations('components.pages.community.forumPicker');
  const presentCategory = useCommunityCategoryPresentation();
  // Looking the id up in the constant list narrows it to a known category. A missing or unknown
  // one gives undefined and falls through to the next case in `describe`.
  const categoryId = COMMUNITY_CATEGORIES.find((id) => id === scope.category);

  // The order decides when several limits are set: forum, then category, then store, then all
  // posts. A scope with both a category and a store is named after the category.
  function describe() {
    if (!forum && categoryId) {
      const category = presentCategory(categoryId);
      return {
        name: category.label,
        mark: <CategoryMark category={category} size={MARK_SIZE} iconSize={16} />,
      };
    }
    if (!forum && scope.store) {
      return {
        name: communityStoreLabel(scope.store),
        mark: <CommunityStoreMark store={scope.store} size={MARK_SIZE} />,
      };
    }
    // Shared by the two remaining cases: a forum brings its medal colours and glyph, all posts the
    // orange gradient and a grid.
    const mark = (
      <LinearGradient colors={forum?.theme.medal ?? ALL_POSTS_COLORS} {...DIAGONAL} style={styles.mark}>
        {forum ? (
          <CommunityForumGlyph forum={forum} size={15} color={forum.theme.background[0]} />
        ) : (
          <Grid size={14} color="#FFFFFF" />
        )}
      </LinearGradient>
    );
    return { name: forum?.name ?? t('allPosts'), mark };
  }
  const { name, mark } = describe();

  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={t('a11y', { name })}
      testID="community-scope-button"
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    >
      {mark}
      <AppText numberOfLines={2} style={styles.name}>
        {name}
      </AppText>
      <ChevronDown size={16} color={COMMUNITY_MUTED} />
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  pill: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 7, minHeight: 32 },
  pressed: { opacity: 0.6 },
  mark: {
    width: MARK_SIZE,
    height: MARK_SIZE,
    borderRadius: MARK_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { flexShrink: 1, fontWeight: '700', color: COMMUNITY_INK },
});
