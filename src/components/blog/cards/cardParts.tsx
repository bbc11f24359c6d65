import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { AlertCircle } from '@/components/design-system/icons';
import type { BlogPost } from '@korvanta/api';
import { getBlogCoverSource } from '@korvanta/blog/posts';

import { BLOG_RED, WHITE } from '../palette';

export interface BlogCardProps {
  post: BlogPost;
  onPress: (post: BlogPost) => void;
  style?: StyleProp<ViewStyle>;
}

interface PartProps {
  post: BlogPost;
  isExpired: boolean;
}

export function CardCover({
  post,
  isExpired,
  isFeatured,
  style,
}: PartProps & { isFeatured?: boolean; style: StyleProp<ViewStyle> }) {
  const t = useTranslations('components.pages.blog');
  return (
    <View style={[styles.cover, style]}>
      <CachedImage
        source={getBlogCoverSource(post)}
        recycleKey={post.slug}
        priority={isFeatured ? 'high' : 'normal'}
        style={[StyleSheet.absoluteFill, isExpired && styles.dimmed]}
      />
      {isExpired && (
        <View style={[styles.expired, isFeatured && styles.featuredExpired]}>
          {isFeatured && <AlertCircle size={16} color={WHITE} />}
          <AppText size="xs" style={styles.expiredText}>
            {t('dealExpired')}
          </AppText>
        </View>
      )}
    </View>
  );
}

export function CardAuthor({ post, isExpired }: PartProps) {
  const t = useTranslations('components.pages.blog');
  return (
    <View style={styles.author}>
      {!!post.author_avatar_url && (
        <CachedImage
          source={post.author_avatar_url}
          recycleKey={post.author_avatar_url}
          contentFit="cover"
          style={styles.avatar}
        />
      )}
      <AppText size="sm" numberOfLines={1} style={[styles.name, isExpired && cardStyles.over]}>
        {post.author || t('author.fallback')}
      </AppText>
    </View>
  );
}

export const cardStyles = StyleSheet.create({
  card: {
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: WHITE,
    boxShadow: '0 2px 10px rgba(17, 24, 39, 0.06)',
  },
  cover: { width: '100%', aspectRatio: 1200 / 630, backgroundColor: greys.fill },
  copy: { gap: 8, padding: 14 },
  title: { fontWeight: '700', color: greys.ink },
  over: { color: greys.muted },
  pressed: { opacity: 0.85 },
});

const styles = StyleSheet.create({
  cover: { justifyContent: 'flex-end', backgroundColor: greys.fill },
  dimmed: { opacity: 0.5 },
  expired: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: 6,
    backgroundColor: BLOG_RED,
  },
  featuredExpired: { padding: 9, backgroundColor: `${BLOG_RED}EB` },
  expiredText: { fontWeight: '700', color: WHITE },
  author: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { width: 22, height: 22, borderRadius: 11, overflow: 'hidden' },
  name: { flexShrink: 1, fontWeight: '500', color: greys.label },
});
