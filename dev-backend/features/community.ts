import { type Context, Hono } from 'hono';

import { catalogAnswer, refuse, requireUserId, userIdOf } from '../caller';
import { limitOf } from '../catalog/paging';
import { sortDeals } from '../catalog/sorting';
import { DAY, HOUR, MINUTE } from '../clock';
import { Comments } from '../community/Comments';
import { Members } from '../community/Members';
import { react, wireReactions } from '../community/reactions';
import { defineFeature } from '../feature';
import { dealComments, posts as seeds } from '../seed/community';

interface Post {
  id: string;
  user_id: string;
  title: string;
  body: string | null;
  kind: 'deal' | 'feedback';
  category: string;
  subforum: string | null;
  asin: string | null;
  product_platform: string | null;
  product_id: string | null;
  image_url: string | null;
  created_at: string;
  baseVotes: number;
  votes: Map<string, number>;
  reactions: Map<string, Set<string>>;
}

const KINDS = ['deal', 'feedback'];

/** Posts, votes, reactions, comments, forums and member profiles. */
export default defineFeature((backend) => {
  const { catalog, clock } = backend;
  const members = new Members(backend);
  const comments = new Comments(backend, members);
  const reports = new Set<string>();
  const forums = [
    {
      slug: 'black-friday',
      name: 'Black Friday',
      short_name: 'Black Friday',
      emoji: '🛍️',
      theme: 'midnight-gold',
      description: 'Plans, finds and second thoughts.',
      unlocks_at: null,
    },
    {
      slug: 'holiday-gifts',
      name: 'Holiday Gifts',
      short_name: 'Gifts',
      emoji: '🎁',
      theme: 'festive-red',
      description: 'What to give, and what to keep.',
      unlocks_at: clock.iso(-DAY),
    },
    {
      slug: 'prime-week',
      name: 'Prime Week',
      short_name: 'Prime',
      emoji: '⚡',
      theme: 'electric-blue',
      description: 'Opens when the deals do.',
      unlocks_at: clock.iso(3 * DAY),
    },
  ];

  let posts: Post[] = seeds.map((seed, index) => {
    const deal = seed.product ? catalog.byName(seed.product) : undefined;
    const id = `post-${index + 1}`;
    seed.comments.forEach((text, place) =>
      comments.seed(id, text, place, clock.iso(-seed.hoursAgo * HOUR + (place + 1) * 20 * MINUTE)),
    );
    return {
      id,
      user_id: members.seeded(index).id,
      title: seed.title,
      body: seed.body,
      kind: seed.kind,
      category: seed.category,
      subforum: seed.forum ?? null,
      asin: deal?.productId ?? null,
      product_platform: deal ? 'amazon' : null,
      product_id: deal?.productId ?? null,
      image_url: null,
      created_at: clock.iso(-seed.hoursAgo * HOUR),
      baseVotes: seed.votes,
      votes: new Map(),
      reactions: new Map(),
    };
  });

  const commented = sortDeals(catalog.listed('US'), 'recommended').filter(
    ({ retailer }) => retailer === 'amazon',
  );
  commented.slice(0, 25).forEach(({ productId, wire }, index) => {
    const texts = dealComments.slice(index % 4, (index % 4) + 1 + (index % 3));
    texts.forEach((text, place) =>
      comments.seed(`deal ${productId}`, text, index + place, clock.iso(-(index + place + 1) * 40 * MINUTE)),
    );
    wire.comments_count = texts.length;
  });

  const scoreOf = (post: Post) => [...post.votes.values()].reduce((sum, vote) => sum + vote, post.baseVotes);
  const wire = (post: Post, viewer: string | null) => {
    const { baseVotes, votes, reactions, ...fields } = post;
    const score = scoreOf(post);
    return {
      ...fields,
      ...members.author(post.user_id),
      is_featured: score > 60,
      is_popular: score > 30,
      is_hidden: false,
      vote_score: score,
      my_vote: (viewer && votes.get(viewer)) ?? 0,
      comment_count: comments.count(post.id),
      reactions: wireReactions(reactions, viewer),
    };
  };

  const find = (c: Context) =>
    posts.find(({ id }) => id === c.req.param('id')) ?? refuse(404, 'post not found');
  const own = (c: Context) => {
    const userId = requireUserId(c, backend);
    const post = find(c);
    return post.user_id === userId || members.canModerate(userId) ? post : refuse(403, 'not your post');
  };
  /** What moderation refuses comes back as an answer, not as a failure. */
  const rejection = (text: string) =>
    /\b(spam|viagra)\b/i.test(text) ? { rejected: true, reason: 'spam' } : null;

  /** What shoppers do with their own comments, whether below a post or a deal. */
  const ownComments = new Hono()
    .put('/:id', async (c) => {
      const { comment_text: text = '' } = await c.req.json<{ comment_text?: string }>();
      return c.json(
        rejection(text) ?? { comment: comments.edit(c.req.param('id'), requireUserId(c, backend), text) },
      );
    })
    .delete('/:id', (c) => {
      comments.remove(c.req.param('id'), requireUserId(c, backend));
      return c.json({ success: true });
    });

  const rest = new Hono()
    .get('/community/categories', (c) =>
      c.json({ categories: ['tech', 'home_kitchen', 'beauty_personal_care', 'toys_games'] }),
    )
    .get('/community/subforums', (c) => c.json({ subforums: forums, now: clock.iso() }))
    .get('/community/me', (c) => {
      const userId = requireUserId(c, backend);
      return c.json({ user_id: userId, can_moderate: members.canModerate(userId) });
    })
    .get('/community/resolve-link', (c) => {
      const url = c.req.query('url') ?? '';
      return URL.canParse(url) ? c.json({ url }) : refuse(400, 'not an address');
    })
    .get('/community/posts', (c) => {
      const { sort = 'hot', category, kind = 'all', subforum, q, cursor, store } = c.req.query();
      if (kind !== 'all' && !KINDS.includes(kind)) return refuse(400, 'invalid_kind');
      const viewer = userIdOf(c, backend);
      const found = posts.filter(
        (post) =>
          (kind === 'all' || post.kind === kind) &&
          (!category || post.category === category) &&
          (!subforum || post.subforum === subforum) &&
          (!store || !post.product_platform || post.product_platform === store) &&
          (!q || `${post.title} ${post.body}`.toLowerCase().includes(q.toLowerCase())) &&
          members.relation(viewer, post.user_id) === null,
      );
      const heat = (post: Post) => scoreOf(post) / (2 + (clock.now() - Date.parse(post.created_at)) / HOUR);
      const value =
        sort === 'recent' ? (post: Post) => Date.parse(post.created_at) : sort === 'top' ? scoreOf : heat;
      found.sort((a, b) => value(b) - value(a));

      const limit = limitOf(c.req.query());
      const start = cursor ? found.findIndex(({ id }) => id === cursor) + 1 : 0;
      const page = found.slice(start, start + limit);
      const hasMore = found.length > start + page.length;
      return c.json({
        posts: page.map((post) => wire(post, viewer)),
        page: Math.floor(start / limit) + 1,
        per_page: limit,
        has_more: hasMore,
        next_cursor: hasMore ? page.at(-1)?.id : null,
      });
    })
    .post('/community/posts', async (c) => {
      const userId = requireUserId(c, backend);
      const given = await c.req.json<Partial<Post>>();
      if (!given.title?.trim()) return refuse(400, 'title is missing');
      const forum = forums.find(({ slug }) => slug === given.subforum);
      if (forum?.unlocks_at && Date.parse(forum.unlocks_at) > clock.now())
        return refuse(403, 'the forum is still locked');
      const refused = rejection(`${given.title} ${given.body}`);
      if (refused) return c.json(refused);
      const post: Post = {
        id: `post-new-${backend.nextId()}`,
        user_id: userId,
        title: given.title,
        body: given.body ?? null,
        kind: given.kind === 'feedback' ? 'feedback' : 'deal',
        category: given.category ?? 'other',
        subforum: given.subforum ?? null,
        asin: given.asin ?? null,
        product_platform: given.product_platform ?? null,
        product_id: given.product_id ?? null,
        image_url: given.image_url ?? null,
        created_at: clock.iso(),
        baseVotes: 0,
        votes: new Map([[userId, 1]]),
        reactions: new Map(),
      };
      posts = [post, ...posts];
      return c.json({ post: wire(post, userId) }, 201);
    })
    .get('/community/posts/:id', (c) => c.json({ post: wire(find(c), userIdOf(c, backend)) }))
    .put('/community/posts/:id', async (c) => {
      const post = own(c);
      const { title, body } = await c.req.json<Partial<Post>>();
      const refused = rejection(`${title} ${body}`);
      if (refused) return c.json(refused);
      if (title?.trim()) post.title = title;
      if (body !== undefined) post.body = body;
      return c.json({ post: wire(post, post.user_id) });
    })
    .delete('/community/posts/:id', (c) => {
      const post = own(c);
      posts = posts.filter((other) => other !== post);
      return c.json({ success: true });
    })
    .post('/community/posts/:id/vote', async (c) => {
      const userId = requireUserId(c, backend);
      const post = find(c);
      const { value } = await c.req.json<{ value: number }>();
      if (![-1, 0, 1].includes(value)) return refuse(400, 'value must be -1, 0 or 1');
      post.votes.set(userId, value);
      return c.json({ my_vote: value, vote_score: scoreOf(post) });
    })
    .post('/community/posts/:id/reactions', async (c) => {
      const userId = requireUserId(c, backend);
      const { reactions } = find(c);
      return c.json({ reactions: react(reactions, await c.req.json(), userId) });
    })
    .post('/community/posts/:id/report', async (c) => report(c, `post ${find(c).id}`))
    .get('/community/posts/:id/comments', (c) => {
      const { page = '1' } = c.req.query();
      const limit = limitOf(c.req.query());
      return c.json(comments.page(find(c).id, (Number(page) - 1) * limit, limit, userIdOf(c, backend)));
    })
    .post('/community/posts/:id/comments', async (c) => {
      const userId = requireUserId(c, backend);
      const { comment_text: text = '', parent_id: parent } = await c.req.json<{
        comment_text?: string;
        parent_id?: string;
      }>();
      return c.json(rejection(text) ?? { comment: comments.add(find(c).id, userId, text, parent) });
    })
    .route('/community/comments', ownComments)
    .post('/community/comments/:id/reactions', async (c) => {
      const userId = requireUserId(c, backend);
      return c.json({
        reactions: react(comments.find(c.req.param('id')).reactions, await c.req.json(), userId),
      });
    })
    .post('/community/comments/:id/report', async (c) =>
      report(c, `comment ${comments.find(c.req.param('id')).id}`),
    )
    .get('/community/users/:id', (c) => {
      const id = c.req.param('id');
      const viewer = userIdOf(c, backend);
      const profile = members.profile(id) ?? refuse(404, 'no such member');
      const theirs = posts.filter((post) => post.user_id === id);
      return c.json({
        user: {
          ...profile,
          karma: theirs.reduce((sum, post) => sum + scoreOf(post), 0),
          post_count: theirs.length,
          comment_count: comments.by(id).length,
          viewer_relation: members.relation(viewer, id),
          recent_posts: theirs.slice(0, 10).map((post) => wire(post, viewer)),
          recent_comments: comments.by(id).map((comment) => ({
            ...comment,
            post_title: posts.find((post) => post.id === comment.post_id)?.title ?? '',
          })),
        },
      });
    })
    .put('/community/users/:id/relation', async (c) => {
      const userId = requireUserId(c, backend);
      const { kind } = await c.req.json<{ kind: string }>();
      if (!['mute', 'block', 'none'].includes(kind)) return refuse(400, 'unknown relation');
      members.relate(userId, c.req.param('id'), kind);
      return c.json({ success: true, relation: kind });
    })

    // The threads below deals; outside the US their answers name the market, as all of the catalog's do.
    .get('/deals/:asin/comments', (c) => {
      const limit = limitOf(c.req.query());
      return catalogAnswer(
        c,
        comments.page(
          `deal ${c.req.param('asin')}`,
          Number(c.req.query('cursor') ?? 0),
          limit,
          userIdOf(c, backend),
        ),
      );
    })
    .post('/deals/:asin/comments', async (c) => {
      const userId = requireUserId(c, backend);
      const { comment_text: text = '', parent_id: parent } = await c.req.json<{
        comment_text?: string;
        parent_id?: string;
      }>();
      return catalogAnswer(
        c,
        rejection(text) ?? { comment: comments.add(`deal ${c.req.param('asin')}`, userId, text, parent) },
      );
    })
    .route('/comments', ownComments);

  async function report(c: Context, subject: string) {
    const userId = requireUserId(c, backend);
    const { reason } = await c.req.json<{ reason?: string }>();
    if (!reason) return refuse(400, 'reason is missing');
    const isNew = !reports.has(`${userId} ${subject}`);
    reports.add(`${userId} ${subject}`);
    return c.json({ success: true, already_reported: !isNew });
  }

  return { rest };
});
