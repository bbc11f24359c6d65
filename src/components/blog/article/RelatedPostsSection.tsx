import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { getProductCardPresetWidth } from '@/components/deal-card/productCardPresets';
import {
  PRODUCT_CARD_SHELF_CONTENT_CONTAINER_STYLE,
  PRODUCT_CARD_SHELF_ITEM_GAP,
  PRODUCT_CARD_SHELF_ITEM_INSET,
} from '@/components/deal-card/shelfSpacing';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { pushOnce } from '@/lib/navigation/moves';
import type { BlogPost } from '@korvanta/api';
import { blogPostKey } from '@korvanta/blog/posts';

import { articleHref, articleParams } from '../articleRoutes';
import { BlogPostCard } from '../BlogPostCard';
import { WHITE } from '../palette';

const open = (post: BlogPost) => pushOnce(articleHref(articleParams(post)));

/** Six cards at most, so all are drawn, and the row is as high as the tallest from the start. */
export function RelatedPostsSection({ posts }: { posts: BlogPost[] }) {
  const t = useTranslations('components.pages.blog.content');
  const width = getProductCardPresetWidth('carousel', useWindowDimensions().width);
  if (posts.length === 0) return null;
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" size="xl" style={styles.title}>
        {t('relatedPosts')}
      </AppText>
      <ScrollView
        horizontal
        directionalLockEnabled
        showsHorizontalScrollIndicator={false}
        testID="related-posts-carousel"
        contentContainerStyle={styles.cards}
      >
        {posts.map((post) => (
          <BlogPostCard
            key={blogPostKey(post)}
            post={post}
            layout="stacked"
            style={{ width }}
            onPress={open}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 21, paddingTop: 20, borderRadius: 24, backgroundColor: WHITE },
  title: { marginHorizontal: 16, marginBottom: 6, color: greys.ink },
  cards: {
    ...PRODUCT_CARD_SHELF_CONTENT_CONTAINER_STYLE,
    ...PRODUCT_CARD_SHELF_ITEM_INSET,
    gap: PRODUCT_CARD_SHELF_ITEM_GAP,
  },
});
