import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { useByTheClock } from '@/hooks/useByTheClock';
import { isBlogDealExpired } from '@korvanta/blog/dates';

import { BlogDateBadge } from './BlogDateBadge';
import { type BlogCardProps, CardAuthor, CardCover, cardStyles } from './cards/cardParts';
import { BLOG_ACCENT_INK } from './palette';

export function BlogFeaturedCard({
  post,
  onPress,
  style,
  copyInsets,
}: BlogCardProps & { copyInsets?: { left: number; right: number } }) {
  const t = useTranslations('components.pages.blog');
  const isRow = useIsTablet();
  const isExpired = useByTheClock(() => isBlogDealExpired(post.deal_end_date));
  return (
    <Pressable
      accessibilityRole="button"
      testID="blog-featured-card"
      onPress={() => onPress(post)}
      style={({ pressed }) => [
        cardStyles.card,
        styles.card,
        isRow && styles.row,
        pressed && cardStyles.pressed,
        style,
      ]}
    >
      <View
        style={[
          styles.copy,
          isRow && styles.rowCopy,
          { marginLeft: copyInsets?.left, marginRight: copyInsets?.right },
        ]}
      >
        <AppText testID="blog-featured-kicker" size="xs" numberOfLines={1} style={styles.kicker}>
          {t('featured')}
        </AppText>
        <AppText
          testID="blog-featured-title"
          size="2xl"
          numberOfLines={3}
          style={[cardStyles.title, isExpired && cardStyles.over]}
        >
          {post.title}
        </AppText>
        <BlogDateBadge post={post} />
        <CardAuthor post={post} isExpired={isExpired} />
      </View>
      <CardCover
        isFeatured
        post={post}
        isExpired={isExpired}
        style={isRow ? styles.rowCover : cardStyles.cover}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 24, boxShadow: '0 6px 18px rgba(17, 24, 39, 0.08)' },
  row: { flexDirection: 'row', minHeight: 260 },
  copy: { gap: 10, padding: 18 },
  rowCopy: { width: '40%', justifyContent: 'center' },
  rowCover: { flex: 1 },
  kicker: { fontWeight: '700', letterSpacing: 0.8, textTransform: 'uppercase', color: BLOG_ACCENT_INK },
});
