import { useQuery } from '@tanstack/react-query';
import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import {
  AlertCircle,
  ArrowRight,
  ExternalLink,
  LinkIcon,
  MessageCircle,
} from '@/components/design-system/icons';
import { useByTheClock } from '@/hooks/useByTheClock';
import { pushOnce } from '@/lib/navigation/moves';
import { triggerSelection } from '@/lib/platform/haptics';
import { openUrl } from '@/lib/platform/openUrl';
import { api, type BlogAuthor, type BlogPost } from '@korvanta/api';
import { type BlogAuthorSocialLink, getAuthorSocialLinks } from '@korvanta/blog/authors';
import { isBlogDealExpired } from '@korvanta/blog/dates';
import { excludeResearchAndPressPosts, getBlogCoverSource } from '@korvanta/blog/posts';

import { articleHref, articleParams } from './articleRoutes';
import { AuthorsPage, authorStyles } from './authors/AuthorsPage';
import { BlogAuthorAvatar } from './authors/BlogAuthorAvatar';
import { BlogDateBadge } from './BlogDateBadge';
import { authorProperties, titledPostProperties } from './blogEvents';
import { READ_ONCE, logOpeningFailure, nullIfMissing } from './blogFailure';
import { BLOG_ACCENT, BLOG_RED, WHITE } from './palette';
import { useBlogTracking } from './useBlogTracking';

async function loadProfile(slug: string | undefined) {
  const reply = slug
    ? await api.blog.getAuthorBySlug(slug).catch(nullIfMissing('Blog author fetch failed'))
    : null;
  return reply?.author ? { author: reply.author, posts: excludeResearchAndPressPosts(reply.posts) } : null;
}

export function BlogAuthorDetailScreen() {
  const t = useTranslations('components.pages.blog.authors');
  const { track, place } = useBlogTracking();
  const { slug } = useLocalSearchParams<{ slug?: string }>();
  const query = useQuery({
    queryKey: ['blog-author', slug],
    queryFn: () => loadProfile(slug),
    structuralSharing: false,
    ...READ_ONCE,
  });
  const profile = query.data;

  useEffect(() => {
    if (!profile) return;
    const { author, posts } = profile;
    track('viewed_blog_author_profile', {
      ...authorProperties(author),
      post_count: posts.length,
      ...place(author.slug),
    });
  }, [profile, track, place]);

  function open(post: BlogPost) {
    const way = place(post.slug);
    if (!pushOnce(articleHref(articleParams(post)))) return;
    void triggerSelection();
    track('clicked_blog_post', {
      ...titledPostProperties(post),
      page: 'blog_author_profile',
      ...way,
    });
  }

  return (
    <AuthorsPage
      title={profile?.author.name ?? t('title')}
      fallback="/blog/authors"
      backTestID="blog-author-detail-back-button"
      query={query}
      loadingText={t('loadingProfile')}
      emptyText={t('noPosts')}
      header={profile ? <Profile author={profile.author} count={profile.posts.length} /> : null}
      rows={profile?.posts ?? []}
      renderRow={({ item }) => <PostRow post={item} name={profile?.author.name} onPress={() => open(item)} />}
    />
  );
}

function Profile({ author, count }: { author: BlogAuthor; count: number }) {
  const t = useTranslations('components.pages.blog.authors');
  const links = getAuthorSocialLinks(author.socials);
  return (
    <>
      <View style={[authorStyles.card, authorStyles.padded]}>
        <View style={authorStyles.row}>
          <BlogAuthorAvatar author={author} size={82} />
          <View style={authorStyles.filling}>
            <AppText size="2xl" style={authorStyles.name}>
              {author.name}
            </AppText>
            {!!author.title && (
              <AppText size="sm" style={authorStyles.accent}>
                {author.title}
              </AppText>
            )}
            {!!author.location && (
              <AppText size="sm" style={authorStyles.text}>
                {author.location}
              </AppText>
            )}
          </View>
        </View>
        {!!author.bio && (
          <AppText size="sm" style={authorStyles.text}>
            {author.bio}
          </AppText>
        )}
        {links.length > 0 && (
          <View style={styles.wrapping}>
            {links.map((link) => (
              <SocialChip key={link.key} link={link} />
            ))}
          </View>
        )}
      </View>
      <View style={styles.heading}>
        <AppText accessibilityRole="header" size="xl" style={authorStyles.name}>
          {t('postsBy', { name: author.name })}
        </AppText>
        <AppText size="sm" style={authorStyles.text}>
          {t('postCount', { count })}
        </AppText>
      </View>
    </>
  );
}

function SocialChip({ link }: { link: BlogAuthorSocialLink }) {
  const Icon = link.kind === 'message' ? MessageCircle : LinkIcon;
  const open = () =>
    openUrl(link.href).catch((error) => logOpeningFailure('Failed to open author link', error));
  return (
    <Pressable accessibilityRole="button" onPress={open} style={[styles.pill, styles.chip]}>
      <Icon size={15} color={greys.label} />
      <AppText size="sm" style={authorStyles.name}>
        {link.label}
      </AppText>
      <ExternalLink size={12} color={greys.muted} />
    </Pressable>
  );
}

function PostRow({ post, name, onPress }: { post: BlogPost; name?: string; onPress: () => void }) {
  const t = useTranslations('components.pages.blog.listing');
  const isExpired = useByTheClock(() => isBlogDealExpired(post.deal_end_date));
  const tag = post.tags?.[0];
  return (
    <Pressable
      accessibilityRole="button"
      testID="blog-author-post-card"
      onPress={onPress}
      style={authorStyles.card}
    >
      <View style={styles.cover}>
        <CachedImage
          source={getBlogCoverSource(post)}
          recycleKey={post.slug}
          style={StyleSheet.absoluteFill}
        />
        {isExpired && (
          <View style={[styles.pill, styles.expired]}>
            <AlertCircle size={14} color={WHITE} />
            <AppText size="xs" style={styles.expiredText}>
              {t('expired')}
            </AppText>
          </View>
        )}
      </View>
      <View style={authorStyles.padded}>
        <View style={styles.wrapping}>
          {!!tag && (
            <AppText size="xs" style={authorStyles.accent}>
              {tag}
            </AppText>
          )}
          <BlogDateBadge post={post} />
        </View>
        <AppText numberOfLines={2} style={authorStyles.name}>
          {post.title}
        </AppText>
        {!!post.description && (
          <AppText size="sm" numberOfLines={2} style={authorStyles.text}>
            {post.description}
          </AppText>
        )}
        <View style={authorStyles.row}>
          <AppText size="xs" style={[authorStyles.text, authorStyles.filling]}>
            {name}
          </AppText>
          <ArrowRight size={16} color={BLOG_ACCENT} />
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  heading: { paddingTop: 10, paddingBottom: 14 },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, borderRadius: 20 },
  chip: { minHeight: 40, backgroundColor: greys.fill },
  cover: { aspectRatio: 16 / 9, alignItems: 'flex-start', backgroundColor: greys.fill },
  expired: { margin: 12, paddingVertical: 5, backgroundColor: BLOG_RED },
  expiredText: { fontWeight: '700', color: WHITE },
});
