import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ArrowRight } from '@/components/design-system/icons';
import { pushOnce } from '@/lib/navigation/moves';
import { triggerSelection } from '@/lib/platform/haptics';
import { api, type BlogAuthor } from '@korvanta/api';

import { authorHref } from './articleRoutes';
import { AuthorsPage, authorStyles } from './authors/AuthorsPage';
import { BlogAuthorAvatar } from './authors/BlogAuthorAvatar';
import { authorProperties } from './blogEvents';
import { READ_ONCE, logBlogFailure } from './blogFailure';
import { BLOG_ACCENT_TINT } from './palette';
import { useBlogTracking } from './useBlogTracking';

const loadAuthors = () =>
  api.blog.listAuthors().then(
    (reply) => reply?.authors ?? [],
    (error) => {
      logBlogFailure('Blog authors fetch failed', error);
      throw error;
    },
  );

export function BlogAuthorsScreen() {
  const t = useTranslations('components.pages.blog.authors');
  const { track, place } = useBlogTracking();
  const query = useQuery({ queryKey: ['blog-authors'], queryFn: loadAuthors, ...READ_ONCE });
  const count = query.isSuccess ? query.data.length : undefined;

  useEffect(() => {
    if (count !== undefined) track('viewed_blog_authors', { author_count: count, ...place('authors') });
  }, [count, track, place]);

  function open(author: BlogAuthor) {
    const way = place(author.slug);
    if (!pushOnce(authorHref(author.slug))) return;
    void triggerSelection();
    track('clicked_blog_author', {
      ...authorProperties(author),
      page: 'blog_authors',
      ...way,
    });
  }

  return (
    <AuthorsPage
      title={t('title')}
      fallback="/blog"
      backTestID="blog-authors-back-button"
      query={query}
      loadingText={t('loading')}
      emptyText={t('empty')}
      header={
        <View style={styles.header}>
          <AppText size="sm" style={authorStyles.text}>
            {t('subtitle')}
          </AppText>
          <AppText size="xs" style={[authorStyles.accent, styles.count]}>
            {t('authorCount', { count: count ?? 0 })}
          </AppText>
        </View>
      }
      rows={query.data ?? []}
      renderRow={({ item }) => <AuthorRow author={item} onPress={() => open(item)} />}
    />
  );
}

function AuthorRow({ author, onPress }: { author: BlogAuthor; onPress: () => void }) {
  const t = useTranslations('components.pages.blog.authors');
  return (
    <Pressable
      accessibilityRole="button"
      testID="blog-author-card"
      onPress={onPress}
      style={[authorStyles.card, authorStyles.padded]}
    >
      <View style={authorStyles.row}>
        <BlogAuthorAvatar author={author} />
        <View style={authorStyles.filling}>
          <AppText size="lg" numberOfLines={1} style={authorStyles.name}>
            {author.name}
          </AppText>
          {!!author.title && (
            <AppText size="sm" numberOfLines={1} style={authorStyles.accent}>
              {author.title}
            </AppText>
          )}
        </View>
        <View style={styles.arrow}>
          <ArrowRight size={16} color={greys.body} />
        </View>
      </View>
      {!!author.bio && (
        <AppText size="sm" numberOfLines={2} style={authorStyles.text}>
          {author.bio}
        </AppText>
      )}
      <AppText size="xs" style={authorStyles.text}>
        {t('postCount', { count: author.post_count })}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'flex-start', gap: 10, paddingBottom: 16 },
  count: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 12, backgroundColor: BLOG_ACCENT_TINT },
  arrow: { alignSelf: 'flex-start', padding: 7, borderRadius: 15, backgroundColor: greys.fill },
});
