import { createStore } from 'zustand';

import { api, type BlogCategory, type BlogPost } from '@korvanta/api';
import {
  getBlogCategoriesFromPosts,
  offeredBlogCategories,
  postMatchesTag,
  sortBlogCategories,
} from '@korvanta/blog/categories';
import { blogPostKey, excludeResearchAndPressPosts } from '@korvanta/blog/posts';
import { deduplicateByKey } from '@korvanta/utils/general';

import { blogFailureTitle, logBlogFailure } from '../blogFailure';

const PAGE_SIZE = 20;

interface NewsFeedState {
  posts: BlogPost[];
  categories: BlogCategory[];
  /** The empty text means all. */
  selectedTag: string;
  firstPage: 'loading' | 'refreshing' | null;
  isLoadingMore: boolean;
  errorTitle: string | null;
  /** How many posts the first successful load brought. */
  firstCount: number | null;
}

/** The list below the featured post, which is the first of all whatever the category. */
export const listedPosts = ({
  posts,
  selectedTag,
}: Pick<NewsFeedState, 'posts' | 'selectedTag'>): BlogPost[] =>
  posts.slice(1).filter((post) => !selectedTag || postMatchesTag(post, selectedTag));

export function createNewsFeed() {
  const store = createStore<NewsFeedState>()(() => ({
    posts: [],
    categories: [],
    selectedTag: '',
    firstPage: 'loading',
    isLoadingMore: false,
    errorTitle: null,
    firstCount: null,
  }));
  const { getState, setState } = store;
  let nextPage: number | null = null;
  /** Counts the first pages that have come: a later page continues only the list that it was asked for. */
  let edition = 0;

  async function loadFirstPage(firstPage: 'loading' | 'refreshing' = 'loading'): Promise<void> {
    setState({ firstPage, errorTitle: null });
    try {
      const [list, known] = await Promise.all([
        api.blog.list({ page: 1, limit: PAGE_SIZE }),
        api.blog.categories().catch(() => null),
      ]);
      const posts = deduplicateByKey(excludeResearchAndPressPosts(list.posts), blogPostKey);
      // One without its slug must not take the articles along.
      const named = [known?.categories, list.categories]
        .map((choice) => choice?.filter(({ slug }) => slug))
        .find((choice) => choice?.length);
      const categories = named ? sortBlogCategories(named) : getBlogCategoriesFromPosts(posts);
      const { selectedTag, firstCount } = getState();
      const offered = offeredBlogCategories(categories, posts);
      const keepsTag = offered.length === 0 || offered.some(({ slug }) => slug === selectedTag);
      edition += 1;
      nextPage = list.has_next ? (list.page ?? 1) + 1 : null;
      setState({
        posts,
        categories,
        selectedTag: keepsTag ? selectedTag : '',
        isLoadingMore: false,
        firstCount: firstCount ?? posts.length,
      });
      if (listedPosts(getState()).length === 0) await loadNextPage();
    } catch (error) {
      logBlogFailure('Blog list fetch failed', error);
      setState({ errorTitle: blogFailureTitle(error, 'Failed to load blog posts') });
    }
    setState({ firstPage: null });
  }

  async function loadNextPage(): Promise<void> {
    if (nextPage === null || getState().isLoadingMore) return;
    const [page, askedFor] = [nextPage, edition];
    setState({ isLoadingMore: true });
    const list = await api.blog
      .list({ page, limit: PAGE_SIZE })
      .catch((error) => logBlogFailure('Blog pagination fetch failed', error));
    if (askedFor !== edition) return;
    if (!list) return setState({ isLoadingMore: false });
    const before = getState();
    nextPage = list.has_next ? page + 1 : null;
    const posts = deduplicateByKey(
      [...before.posts, ...excludeResearchAndPressPosts(list.posts)],
      blogPostKey,
    );
    setState({ posts, isLoadingMore: false });
    // If the list has not grown, no scrolling reaches its end again, so the next page is asked for here.
    if (list.posts?.length && listedPosts(getState()).length === listedPosts(before).length)
      await loadNextPage();
  }

  function selectTag(selectedTag: string) {
    setState({ selectedTag });
    if (listedPosts(getState()).length === 0) void loadNextPage();
  }

  return { store, loadFirstPage, loadNextPage, selectTag };
}
