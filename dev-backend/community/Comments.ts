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
  reporters: Set<string>;
}

const REPORTS_THAT_HIDE = 2;

function checkLength(text: string): void {
  if (!text.trim()) refuse(400, 'comment_text is missing');
  if ([...text].length > 2000) refuse(400, 'comment_text is too long');
}

/** Comment threads below posts and deals, replies one level deep. */
export class Comments {
  private comments: Comment[] = [];

  constructor(
    private readonly backend: Backend,
    private readonly members: Members,
  ) {}

  seed(
    thread: string,
    text: string,
    index: number,
    at: string,
    author: string = this.members.seeded(index + 1).id,
    parentId: string | null = null,
  ): Comment {
    const comment = this.create(thread, author, text, parentId, at);
    this.comments.push(comment);
    this.recount(thread);
    return comment;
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
      reporters: new Set(),
    };
  }

  find(id: string): Comment {
    return this.comments.find((comment) => comment.id === id) ?? refuse(404, 'comment not found');
  }

  newestNotBy(userId: string): Comment | undefined {
    return this.comments
      .filter((comment) => comment.user_id !== userId && comment.comment_text)
      .sort((a, b) => b.created_at.localeCompare(a.created_at))[0];
  }

  /** Whether this member's report is their first. */
  report(id: string, userId: string): boolean {
    const { user_id: author, reporters } = this.find(id);
    if (author === userId) refuse(400, 'own_comment');
    const isFirst = !reporters.has(userId);
    reporters.add(userId);
    return isFirst;
  }

  private visibleTo(viewer: string | null): Comment[] {
    return this.comments.filter((comment) => this.members.sees(viewer, comment.user_id));
  }

  count(thread: string, viewer: string | null): number {
    return this.visibleTo(viewer).filter((comment) => comment.post_id === thread && comment.comment_text)
      .length;
  }

  by(userId: string) {
    return this.comments
      .filter(
        (comment) =>
          comment.user_id === userId && comment.comment_text && !comment.post_id.startsWith('deal '),
      )
      .sort((a, b) => b.created_at.localeCompare(a.created_at))
      .map(({ id, post_id, comment_text, created_at }) => ({ id, post_id, comment_text, created_at }));
  }

  page(thread: string, start: number, limit: number, viewer: string | null) {
    const top = this.visibleTo(viewer)
      .filter((comment) => comment.post_id === thread && !comment.parent_id)
      .filter(({ id, comment_text: text }) => text || this.comments.some((reply) => reply.parent_id === id))
      .reverse();
    const hasMore = top.length > start + limit;
    return {
      comments: top.slice(start, start + limit).map((comment) => this.wire(comment, viewer)),
      total: this.count(thread, viewer),
      has_more: hasMore,
      next_cursor: hasMore ? String(start + limit) : null,
    };
  }

  add(thread: string, userId: string, text: string, parentId: string | null = null) {
    checkLength(text);
    if (parentId && this.find(parentId).parent_id) return refuse(400, 'a reply cannot be replied to');
    const comment = this.create(thread, userId, text.trim(), parentId, this.backend.clock.iso());
    this.comments.push(comment);
    this.recount(thread);
    return this.wire(comment, userId);
  }

  edit(id: string, userId: string, text: string) {
    checkLength(text);
    const comment = this.find(id);
    if (comment.user_id !== userId) refuse(403, 'not your comment');
    comment.comment_text = text.trim();
    return this.wire(comment, userId);
  }

  /** A comment with replies leaves its place empty; any other goes. */
  remove(id: string, userId: string): void {
    const comment = this.find(id);
    if (comment.user_id !== userId && !this.members.canModerate(userId)) refuse(403, 'not your comment');
    const hasReplies = this.comments.some((other) => other.parent_id === id);
    if (hasReplies) comment.comment_text = '';
    else this.comments = this.comments.filter((other) => other !== comment);
    this.recount(comment.post_id);
  }

  /** Lists say how many comments a deal has. */
  private recount(thread: string): void {
    const deal = thread.startsWith('deal ') && this.backend.catalog.byProduct(thread.slice(5), 'US');
    if (deal) deal.wire.comments_count = this.count(thread, null);
  }

  removeThread(thread: string): void {
    this.comments = this.comments.filter((comment) => comment.post_id !== thread);
  }

  private wire({ reporters, ...comment }: Comment, viewer: string | null): object {
    return {
      ...comment,
      ...this.members.author(comment.user_id),
      is_deleted: !comment.comment_text,
      is_hidden: reporters.size >= REPORTS_THAT_HIDE,
      reactions: wireReactions(comment.reactions, viewer),
      replies: this.visibleTo(viewer)
        .filter((other) => other.parent_id === comment.id)
        .map((reply) => this.wire(reply, viewer)),
    };
  }
}
