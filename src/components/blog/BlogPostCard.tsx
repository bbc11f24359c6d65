import { Pressable, StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { useByTheClock } from '@/hooks/useByTheClock';
import { isBlogDealExpired } from '@korvanta/blog/dates';

import { BlogDateBadge } from './BlogDateBadge';
import { type BlogCardProps, CardAuthor, CardCover, cardStyles } from './cards/cardParts';

export function BlogPostCard({
  post,
  onPress,
  style,
  layout = 'adaptive',
}: BlogCardProps & { layout?: 'adaptive' | 'stacked' }) {
  const isRow = useIsTablet() && layout === 'adaptive';
  const isExpired = useByTheClock(() => isBlogDealExpired(post.deal_end_date));
  return (
    <Pressable
      accessibilityRole="button"
      testID="blog-post-card"
      onPress={() => onPress(post)}
      style={({ pressed }) => [cardStyles.card, isRow && styles.row, pressed && cardStyles.pressed, style]}
    >
      <CardCover post={post} isExpired={isExpired} style={isRow ? styles.rowCover : cardStyles.cover} />
      <View style={[cardStyles.copy, isRow && styles.rowCopy]}>
        <AppText
          testID="blog-post-title"
          numberOfLines={2}
          style={[cardStyles.title, isExpired && cardStyles.over]}
        >
          {post.title}
        </AppText>
        <BlogDateBadge post={post} />
        <CardAuthor post={post} isExpired={isExpired} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 210 },
  rowCover: { width: '42%' },
  rowCopy: { flex: 1, justifyContent: 'center', padding: 20 },
});
