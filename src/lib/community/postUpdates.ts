import type { CommunityPost } from '@korvanta/api';

export type CommunityPostUpdate =
  | { type: 'patch'; postId: string; patch: Partial<CommunityPost> }
  | { type: 'deleted'; postId: string }
  /** The shopper has muted or blocked a member, or taken that back: other posts and comments are theirs to see. */
  | { type: 'related' };

type Listener = (update: CommunityPostUpdate) => void;

const listeners = new Set<Listener>();

/** Tells every screen that holds posts, before it returns. */
export function publishCommunityPostUpdate(update: CommunityPostUpdate): void {
  listeners.forEach((listener) => listener(update));
}

export function subscribeCommunityPostUpdates(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The very same list when the update is about none of its posts. */
export function applyCommunityPostUpdate(
  posts: CommunityPost[],
  update: CommunityPostUpdate,
): CommunityPost[] {
  if (update.type === 'related' || !posts.some(({ id }) => id === update.postId)) return posts;
  if (update.type === 'deleted') return posts.filter(({ id }) => id !== update.postId);
  return posts.map((post) => (post.id === update.postId ? { ...post, ...update.patch } : post));
}

/** What `load` gives, with all that was published while it was on its way: the answer may not tell of it yet. */
export async function loadInStep<Item>(
  load: () => Promise<Item>,
  apply: (item: Item, update: CommunityPostUpdate) => Item,
): Promise<Item> {
  const updates: CommunityPostUpdate[] = [];
  const leave = subscribeCommunityPostUpdates((update) => updates.push(update));
  try {
    const item = await load();
    return updates.reduce(apply, item);
  } finally {
    leave();
  }
}
