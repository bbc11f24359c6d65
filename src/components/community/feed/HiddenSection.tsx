import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronDown, EyeOffIcon } from '@/components/design-system/icons';
import { triggerSelection } from '@/lib/platform/haptics';
import type { CommunityPost } from '@korvanta/api';

interface Props {
  posts: CommunityPost[];
  expanded: boolean;
  onToggle: () => void;
  renderPost: (post: CommunityPost) => ReactNode;
}

/** The posts that reports have taken out of the feed, folded away. */
export function HiddenSection({ posts, expanded, onToggle, renderPost }: Props) {
  const t = useTranslations('components.pages.community.hidden');
  return (
    <View testID="community-hidden-section" style={styles.section}>
      <AppPressable
        accessibilityRole="button"
        accessibilityState={{ expanded }}
        testID="community-hidden-toggle"
        onPress={() => {
          void triggerSelection();
          onToggle();
        }}
        style={styles.toggle}
      >
        <EyeOffIcon size={18} color={greys.muted} />
        <View style={styles.texts}>
          <AppText size="sm" style={styles.title}>
            {t('title', { count: posts.length })}
          </AppText>
          <AppText size="xs" style={styles.hint}>
            {t('hint')}
          </AppText>
        </View>
        <View style={expanded && styles.turned}>
          <ChevronDown size={18} color={greys.muted} />
        </View>
      </AppPressable>
      {expanded &&
        posts.map((post) => (
          <View key={post.id} style={styles.post}>
            {renderPost(post)}
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 16,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: greys.outline,
  },
  texts: { flex: 1 },
  title: { fontWeight: '600', color: greys.label },
  hint: { color: greys.body },
  turned: { transform: [{ rotate: '180deg' }] },
  post: { opacity: 0.85 },
});
