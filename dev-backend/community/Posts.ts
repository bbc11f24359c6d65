import type { Backend } from '../backend';
import { refuse } from '../caller';
import { HOUR } from '../clock';
import type { Comments } from './Comments';
import type { Forums } from './Forums';
import type { Members } from './Members';
import { type Reactions, wireReactions } from './reactions';

export interface PostFields {
  title: string;
  body: string | null;
  kind: 'deal' | 'feedback';
  category: string;
  subforum: string | null;
  asin: string | null;
  product_platform: string | null;
  product_id: string | null;
  image_url: string | null;
}

interface Post extends PostFields {
  id: string;
  user_id: string;
  created_at: string;
  baseVotes: number;
  votes: Map<string, number>;
  reactions: Reactions;
  reporters: Set<string>;
}

const REPORTS_THAT_HIDE = 2;
const STORES = ['amazon', 'walmart', 'bestbuy', 'target', 'costco', 'homedepot', 'ebay'];

export const scoreOf = (post: Post) =>
  [...post.votes.values()].reduce((sum, vote) => sum + vote, post.baseVotes);

const isHidden = (post: Post) => post.reporters.size >= REPORTS_THAT_HIDE;
const isFeatured = (post: Post) => scoreOf(post) > 60;

/** The store of the post's product, or else the first store that its text names. */
function storeOf({ asin, product_platform: platform, title, body }: Post): string | null {
  if (asin || platform) return platform ?? 'amazon';
  const words = `${title} ${body}`
    .toLowerCase()
    .replace(/(best|home) (buy|depot)/g, '$1$2')
    .split(/\W+/);
  return STORES.find((store) => words.includes(store)) ?? null;
}

export function checkLengths({ title, body }: Partial<PostFields>): void {
  const titleLength = [...(title?.trim() ?? '')].length;
  if (titleLength < 4 || titleLength > 90) refuse(400, 'invalid_title');
  // An article's link may come on top of what the field takes.
  if ([...(body ?? '').replace(/\n\nhttps?:\/\/\S{1,300}$/, '')].length > 2000) refuse(400, 'invalid_body');
}

/** The community's posts, as each viewer gets to see them. */
export class Posts {
  all: Post[] = [];

  constructor(
    private readonly backend: Backend,
    private readonly members: Members,
    private readonly comments: Comments,
    private readonly forums: Forums,
  ) {}

  add(userId: string, given: Partial<PostFields>, history: Partial<Post> = {}): Post {
    const post: Post = {
      id: history.id ?? `post-new-${this.backend.nextId()}`,
      user_id: userId,
      title: given.title ?? '',
      body: given.body ?? null,
      kind: given.kind === 'feedback' ? 'feedback' : 'deal',
      category: given.category ?? 'other',
      subforum: given.subforum ?? null,
      asin: given.asin ?? null,
      product_platform: given.product_platform ?? null,
      product_id: given.product_id ?? null,
      image_url: given.image_url ?? null,
      created_at: this.backend.clock.iso(),
      baseVotes: 0,
      votes: new Map([[userId, 1]]),
      reactions: new Map(),
      reporters: new Set(),
      ...history,
    };
    this.all.push(post);
    return post;
  }

  find(id: string | undefined): Post {
    return this.all.find((post) => post.id === id) ?? refuse(404, 'post not found');
  }

  remove(post: Post): void {
    this.all = this.all.filter((other) => other !== post);
    this.comments.removeThread(post.id);
  }

  wire(post: Post, viewer: string | null) {
    const { baseVotes, votes, reactions, reporters, ...fields } = post;
    return {
      ...fields,
      ...this.members.author(post.user_id),
      store: storeOf(post),
      is_featured: isFeatured(post),
      is_popular: scoreOf(post) > 30,
      is_hidden: isHidden(post),
      vote_score: scoreOf(post),
      my_vote: (viewer && votes.get(viewer)) ?? 0,
      comment_count: this.comments.count(post.id, viewer),
      reactions: wireReactions(reactions, viewer),
    };
  }

  isListedFor(viewer: string | null, post: Post): boolean {
    return this.members.sees(viewer, post.user_id) && !this.forums.isLocked(post.subforum);
  }

  page(query: Record<string, string>, limit: number, viewer: string | null) {
    const { sort = 'hot', category, kind = 'all', subforum, q, cursor, store } = query;
    const matching = this.all.filter(
      (post) =>
        (kind === 'all' || post.kind === kind) &&
        (!category || post.category === category) &&
        (!subforum || post.subforum === subforum) &&
        (!store || storeOf(post) === store) &&
        (!q || [post.title, post.body, storeOf(post)].join(' ').toLowerCase().includes(q.toLowerCase())) &&
        this.isListedFor(viewer, post),
    );
    const ageOf = (post: Post) => (this.backend.clock.now() - Date.parse(post.created_at)) / HOUR;
    const heat = (post: Post) => (scoreOf(post) + 10) / (1 + ageOf(post));
    const worth = sort === 'recent' ? (post: Post) => -ageOf(post) : sort === 'top' ? scoreOf : heat;
    const found = matching.filter((post) => !isHidden(post)).sort((a, b) => worth(b) - worth(a));

    const start = cursor ? found.findIndex(({ id }) => id === cursor) + 1 : 0;
    const page = found.slice(start, start + limit);
    const hasMore = found.length > start + page.length;
    const wired = (posts: Post[]) => posts.map((post) => this.wire(post, viewer));
    return {
      posts: wired(page),
      page: Math.floor(start / limit) + 1,
      per_page: limit,
      has_more: hasMore,
      next_cursor: hasMore ? page.at(-1)?.id : null,
      ...(!cursor && {
        featured: wired(sort === 'hot' && !q ? found.filter(isFeatured) : []),
        hidden: wired(matching.filter(isHidden)),
        activity: this.activityOf(found),
      }),
    };
  }

  private activityOf(posts: Post[]) {
    const newest = [...posts].sort((a, b) => b.created_at.localeCompare(a.created_at));
    return {
      last_post_at: newest[0]?.created_at ?? null,
      recent_contributors: [...new Set(newest.map((post) => post.user_id))].slice(0, 5).map((id) => {
        const { name, avatar_url, badge_progress } = this.members.profile(id) ?? {};
        return { user_id: id, name, avatar_url, badge_progress };
      }),
    };
  }
}
