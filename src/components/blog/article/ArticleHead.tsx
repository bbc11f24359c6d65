import { BlurView } from 'expo-blur';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { AlertCircle, CalendarIcon, CheckCircle, ChevronRight } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useByTheClock } from '@/hooks/useByTheClock';
import type { BlogPost } from '@korvanta/api';
import { getBlogAuthorSlug } from '@korvanta/blog/authors';
import { formatDate, isBlogDealExpired, isBlogDealUpcoming } from '@korvanta/blog/dates';
import { getBlogCoverSource } from '@korvanta/blog/posts';

import { BlogAuthorAvatar } from '../authors/BlogAuthorAvatar';
import { BLOG_ACCENT, BLOG_BLUE, BLOG_RED, WHITE } from '../palette';
import { articleStyles } from './articleStyles';

interface Props {
  post: BlogPost;
  onOpenAuthor: (slug: string) => void;
}

/** Cover, the deal's state, and the card with title, author and date. */
export function ArticleHead({ post, onOpenAuthor }: Props) {
  const t = useTranslations('components.pages.blog');
  const locale = useLocale();
  const isExpired = useByTheClock(() => isBlogDealExpired(post.deal_end_date));
  const isUpcoming = useByTheClock(() => isBlogDealUpcoming(post.deal_live_date));
  const cover = getBlogCoverSource(post);
  const date = post.publish_date || post.deal_live_date || post.deal_end_date;
  const StateIcon = isExpired ? AlertCircle : CalendarIcon;
  return (
    <>
      <View style={[articleStyles.cover, !cover && styles.noCover]}>
        {cover && (
          <CachedImage
            source={cover}
            priority="high"
            style={[StyleSheet.absoluteFill, isExpired && styles.dimmed]}
          />
        )}
        <LinearGradient
          colors={['#00000059', '#00000000']}
          locations={[0, 0.45]}
          style={StyleSheet.absoluteFill}
        />
      </View>
      {(isExpired || isUpcoming) && (
        <View style={articleStyles.banner}>
          <BlurView intensity={24} tint="dark" style={StyleSheet.absoluteFill} />
          <View
            style={[StyleSheet.absoluteFill, { backgroundColor: isExpired ? '#7F1D1DB3' : '#11182799' }]}
          />
          <View>
            <StateIcon size={16} color={WHITE} />
          </View>
          <AppText size="sm" style={styles.state}>
            {isExpired
              ? t('dealExpired')
              : t('dealGoesLive', { date: formatDate(post.deal_live_date ?? '', 'short', locale) })}
          </AppText>
        </View>
      )}
      <View style={[articleStyles.titleCard, (isExpired || isUpcoming) && articleStyles.underBanner]}>
        <AppText testID="blog-detail-heading" accessibilityRole="header" size="2xl" style={styles.title}>
          {post.title}
        </AppText>
        {!!post.description && (
          <AppText testID="blog-detail-description" size={15} style={styles.description}>
            {post.description}
          </AppText>
        )}
        <View style={articleStyles.byline}>
          {!!(post.author || post.author_avatar_url) && <Author post={post} onOpenAuthor={onOpenAuthor} />}
          {!!date && (
            <View style={styles.date}>
              <View
                style={[
                  styles.dot,
                  { backgroundColor: isExpired ? BLOG_RED : isUpcoming ? BLOG_BLUE : '#16A34A' },
                ]}
              />
              <AppText size="xs" style={styles.caption}>
                {formatDate(date, 'long', locale)}
              </AppText>
            </View>
          )}
        </View>
      </View>
    </>
  );
}

function Author({ post, onOpenAuthor }: Props) {
  const t = useTranslations('components.pages.blog');
  const slug = getBlogAuthorSlug(post);
  const content = (
    <>
      <View>
        <BlogAuthorAvatar
          author={{ name: post.author ?? '', avatar_url: post.author_avatar_url }}
          size={40}
        />
        <View style={styles.verified}>
          <CheckCircle size={14} color={BLOG_BLUE} />
        </View>
      </View>
      <View style={styles.names}>
        <AppText size="xs" style={styles.caption}>
          {t('content.author')}
        </AppText>
        <AppText testID="blog-detail-author" size="sm" numberOfLines={1} style={styles.name}>
          {post.author || t('author.fallback')}
        </AppText>
      </View>
    </>
  );
  if (!slug) return <View style={articleStyles.author}>{content}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      testID="blog-detail-author-link"
      onPress={() => onOpenAuthor(slug)}
      style={articleStyles.author}
    >
      {content}
      <ChevronRight size={16} color={greys.muted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  noCover: { backgroundColor: BLOG_ACCENT },
  dimmed: { opacity: 0.5 },
  state: { flexShrink: 1, fontWeight: '600', color: WHITE },
  title: { lineHeight: 30, color: greys.title },
  description: { lineHeight: 22, color: greys.body },
  date: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 8,
    backgroundColor: greys.fill,
  },
  dot: { width: 7, height: 7, borderRadius: 4 },
  caption: { color: greys.body },
  verified: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    padding: 1,
    borderRadius: 8,
    backgroundColor: WHITE,
  },
  names: { flexShrink: 1 },
  name: { fontWeight: '700', color: greys.ink },
});
