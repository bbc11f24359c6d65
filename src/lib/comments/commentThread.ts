import { createStore, type StoreApi } from 'zustand';

import { sendOnce } from '@/lib/community/sendOnce';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { sendDeletion } from '@/lib/lostAnswers';
import { type CommentAnswer, type CommentPage, type CommunityComment, statusCodeOf } from '@korvanta/api';

import {
  type CommentThreadState,
  type CommentUpdater,
  EMPTY_THREAD,
  findLoadedComment,
  getRemovedCommentSnapshot,
  withChanged,
  withoutComments,
  withPage,
  withPosted,
  withRemoved,
  withRestored,
} from './threadState';

const PAGE_SIZE = 20;

/** Where a thread's comments live. It pages by number or by cursor, as it likes. */
export interface CommentThreadSource {
  list: (request: { page: number; cursor?: string }, limit: number) => Promise<CommentPage>;
  create: (text: string, parentId?: string) => Promise<CommentAnswer>;
  update: (id: string, text: string) => Promise<CommentAnswer>;
  remove: (id: string) => Promise<unknown>;
}

export type CommentSubmitOutcome =
  | { status: 'posted'; comment: CommunityComment }
  | { status: 'rejected'; reason: string }
  | { status: 'rate_limited' }
  /** The session has ended elsewhere. */
  | { status: 'signed_out' }
  | { status: 'error' };

interface Thread extends CommentThreadState {
  /** Empty when there is no thread. */
  key: string;
  isLoading: boolean;
  isLoadingMore: boolean;
  /** Comments that the backend has yet to let go of. */
  removing: string[];
  loadError: boolean;
  hasLoaded: boolean;
}

/** Each thread has a store of its own, so that a late answer can never show in another. */
export const createThreadStore = (key: string) =>
  createStore<Thread>(() => ({
    ...EMPTY_THREAD,
    key,
    isLoading: false,
    isLoadingMore: false,
    removing: [],
    loadError: false,
    hasLoaded: false,
  }));

const logFailure = (message: string, error: unknown) =>
  logger.error({ context: LOG_CONTEXTS.DEALS }, message, error);

/** What can be done with a thread. Nothing here rejects. */
export function threadOperations(store: StoreApi<Thread>, source: CommentThreadSource, authorId?: string) {
  const { getState: get, setState: set } = store;

  async function loadPage(page: number, cursor?: string): Promise<void> {
    const { comments, removing } = get();
    const answer = await source.list({ page, cursor }, PAGE_SIZE);
    // It would undo what was posted, edited or removed since it was asked for.
    if (page === 1 && comments !== get().comments) return loadPage(page);
    set(withoutComments(withPage(get(), page, answer), removing));
  }

  async function refresh() {
    if (!get().key) return;
    set({ isLoading: true, loadError: false });
    try {
      await loadPage(1);
      set({ isLoading: false, hasLoaded: true });
    } catch (error) {
      logFailure('Failed to load comments', error);
      set({ isLoading: false, loadError: true });
    }
  }

  async function loadMore() {
    const { isLoading, isLoadingMore, hasMore, page, cursor } = get();
    if (isLoading || isLoadingMore || !hasMore) return;
    set({ isLoadingMore: true });
    await loadPage(page + 1, cursor).catch((error) => logFailure('Failed to load more comments', error));
    set({ isLoadingMore: false });
  }

  async function write(
    failure: string,
    send: () => Promise<CommentAnswer>,
    show: (saved: CommunityComment) => CommentThreadState,
  ): Promise<CommentSubmitOutcome> {
    try {
      const { rejected, reason, comment } = await send();
      if (rejected) return { status: 'rejected', reason: reason || 'other' };
      if (!comment) return { status: 'error' };
      set(show(comment));
      return { status: 'posted', comment };
    } catch (error) {
      if (statusCodeOf(error) === 429) return { status: 'rate_limited' };
      logFailure(failure, error);
      return { status: statusCodeOf(error) === 401 ? 'signed_out' : 'error' };
    }
  }

  /** A new comment stands on the first page; a reply where its parent does, which may have moved on by one. */
  async function findOwn(text: string, parentId?: string): Promise<CommentAnswer | undefined> {
    const lastPage = parentId ? get().page + 1 : 1;
    let cursor: string | undefined;
    for (let page = 1; page <= lastPage; page++) {
      const { comments = [], next_cursor, has_more } = await source.list({ page, cursor }, PAGE_SIZE);
      const siblings = parentId ? findLoadedComment(comments, parentId)?.replies : comments;
      const comment = siblings?.find(
        (other) => other.user_id === authorId && other.comment_text === text.trim(),
      );
      if (comment) return { comment };
      if (siblings || !has_more) return;
      cursor = next_cursor ?? undefined;
    }
  }

  /** The comment goes at once, and comes back when the backend keeps it. */
  async function remove(id: string): Promise<boolean> {
    const removed = getRemovedCommentSnapshot(get(), id);
    if (removed) set(withRemoved(get(), removed));
    set({ removing: [...get().removing, id] });
    try {
      await sendDeletion(() => source.remove(id));
      return true;
    } catch (error) {
      logFailure('Failed to delete comment', error);
      if (removed) set(withRestored(get(), removed));
      return false;
    } finally {
      set({ removing: get().removing.filter((other) => other !== id) });
    }
  }

  return {
    refresh,
    loadMore,
    remove,

    loadInitial() {
      if (!get().hasLoaded) void refresh();
    },

    submit: (text: string, parentId?: string) =>
      write(
        'Failed to post comment',
        () =>
          sendOnce(
            [authorId, get().key, parentId, text],
            () => source.create(text, parentId),
            () => findOwn(text, parentId),
          ),
        (saved) => withPosted(get(), saved, parentId),
      ),

    edit: (id: string, text: string) =>
      write(
        'Failed to edit comment',
        () => source.update(id, text),
        ({ comment_text }) => withChanged(get(), id, (comment) => ({ ...comment, comment_text })),
      ),

    /** Gives the comment as it was before, or null when it is not loaded. */
    patchComment(id: string, update: CommentUpdater): CommunityComment | null {
      const before = findLoadedComment(get().comments, id);
      if (before) set(withChanged(get(), id, update));
      return before;
    },
  };
}
