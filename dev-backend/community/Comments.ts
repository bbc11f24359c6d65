import type { Backend } from '../backend';
import { refuse } from '../caller';
import type { Members } from './Members';
import { type Reactions, wireReactions } from './reactions';

interface Comment {
  id: string;
  post_id: string;
  user_id: string;
  parent_id: string | null;
  comment_text: string;
  created_at: string;
  reactions: Reactions;
}

/** Comment threads below posts and deals, replies one level deep. */
export class Comments {
  private comments: Comment[] = [];

  constructor(
    private readonly backend: Backend,
    private readonly members: Members,
  ) {}

  seed(thread: string, text: string, index: number, at: string): void {
    this.comments.push(this.create(thread, this.members.seeded(index + 1).id, text, null, at));
  }

  private create(thread: string, userId: string, text: string, parentId: string | null, at: string): Comment {
    return {
      id: `comment-${this.backend.nextId()}`,
      post_id: thread,
      user_id: userId,
      parent_id: parentId,
      comment_text: text,
      created_at: at,
      reactions: new Map(),
    };
  }

  find(id: string): Comment {
    return this.comments.find((comment) => comment.id === id) ?? refuse(404, 'comment not found');
  }

  private own(id: string, userId: string): Comment {
    const comment = this.find(id);
    return comment.user_id === userId || this.members.canModerate(userId)
      ? comment
      : refuse(403, 'not your comment');
  }

  count(thread: string): number {
    return this.comments.filter((comment) => comment.post_id === thread && comment.comment_text).length;
  }

  by(userId: string) {
    return this.comments
      .filter((comment) => comment.user_id === userId && !comment.post_id.startsWith('deal '))
      .map(({ id, post_id, comment_text, created_at }) => ({ id, post_id, comment_text, created_at }));
  }

  page(thread: string, start: number, limit: number, viewer: string | null) {
    const top = this.comments.filter((comment) => comment.post_id === thread && !comment.parent_id).reverse();
    const hasMore = top.length > start + limit;
    return {
      comments: top.slice(start, start + limit).map((comment) => this.wire(comment, viewer)),
      total: this.count(thread),
      has_more: hasMore,
      next_cursor: hasMore ? String(start + limit) : null,
    };
  }

  add(thread: string, userId: string, text: string, parentId: string | null = null) {
    if (!text.trim()) return refuse(400, 'comment_text is missing');
    if (parentId && this.find(parentId).parent_id) return refuse(400, 'a reply cannot be replied to');
    const comment = this.create(thread, userId, text.trim(), parentId, this.backend.clock.iso());
    this.comments.push(comment);
    return this.wire(comment, userId);
  }

  edit(id: string, userId: string, text: string) {
    if (!text.trim()) return refuse(400, 'comment_text is missing');
    const comment = this.own(id, userId);
    comment.comment_text = text.trim();
    return this.wire(comment, userId);
  }

  /** A comment with replies leaves its place empty; any other goes. */
  remove(id: string, userId: string): void {
    const comment = this.own(id, userId);
    const hasReplies = this.comments.some((other) => other.parent_id === id);
    if (hasReplies) comment.comment_text = '';
    else this.comments = this.comments.filter((other) => other !== comment);
  }

  private wire(comment: Comment, viewer: string | null): object {
    return {
      ...comment,
      ...this.members.author(comment.user_id),
      is_deleted: !comment.comment_text,
      is_hidden: false,
      reactions: wireReactions(comment.reactions, viewer),
      replies: this.comments
        .filter((other) => other.parent_id === comment.id)
        .map((reply) => this.wire(reply, viewer)),
    };
  }
}
