import { useQuery } from '@tanstack/react-query';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { getMarkdownContent } from '@/lib/blog/getMarkdownContent';
import { api } from '@korvanta/api';
import { selectRelatedPosts } from '@korvanta/blog/posts';

import { blogFailureTitle, READ_ONCE, nullIfMissing } from '../blogFailure';

const loadPost = async (slug: string) =>
  (slug && (await api.blog.getBySlugWithContent(slug).catch(nullIfMissing('Blog post fetch failed')))) ||
  null;

/** The post is there before its text; `isLoading` lasts until both are. Related posts come when they come. */
export function useArticle(slug: string) {
  const market = useSelectedMarket();
  const record = useQuery({
    queryKey: ['blog-article', market, slug],
    queryFn: () => loadPost(slug),
    ...READ_ONCE,
  });
  const post = record.data ?? undefined;
  const text = useQuery({
    queryKey: ['blog-article', market, slug, 'text'],
    queryFn: () => (post ? getMarkdownContent(post, { bundle: post.blocks }) : ''),
    enabled: !!post,
    ...READ_ONCE,
  });
  const others = useQuery({
    queryKey: ['blog-related', market],
    queryFn: () => api.blog.list({ page: 1, limit: 30 }),
    enabled: !!post,
    ...READ_ONCE,
  });
  return {
    post,
    markdown: text.data ?? '',
    related: post ? selectRelatedPosts(post, others.data?.posts ?? []) : [],
    isLoading: post ? text.isPending : record.isPending || record.isFetching,
    failureTitle: record.error
      ? blogFailureTitle(record.error, 'Failed to load blog post')
      : 'Post not found',
    retry: () => void record.refetch(),
  };
}
