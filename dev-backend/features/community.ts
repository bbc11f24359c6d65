import { type Context, Hono } from 'hono';

import { WEB_HOST } from '@korvanta/constants';

import { catalogAnswer, refuse, requireUserId, userIdOf } from '../caller';
import { limitOf } from '../catalog/paging';
import { hashOf } from '../catalog/random';
import { sortDeals } from '../catalog/sorting';
import { MINUTE } from '../clock';
import { Comments } from '../community/Comments';
import { Forums } from '../community/Forums';
import { Members } from '../community/Members';
import { neighbourRoutes } from '../community/neighbours';
import { checkLengths, type PostFields, Posts, scoreOf } from '../community/Posts';
import { react } from '../community/reactions';
import { seedLongThread } from '../community/seedLongThread';
import { seedPosts } from '../community/seedPosts';
import { defineFeature } from '../feature';
import { dealComments } from '../seed/community';

const KINDS = ['deal', 'feedback'];

/** Posts, votes, reactions, comments, forums and member profiles. */
export default defineFeature((backend) => {
  const { catalog, clock } = backend;
  const members = new Members(backend);
  const comments = new Comments(backend, members);
  const forums = new Forums(clock);
  const posts = new Posts(backend, members, comments, forums);

  seedPosts(backend, members, posts, comments);
  seedLongThread(clock, posts, comments);

  const commented = sortDeals(catalog.listed('US'), 'recommended').filter(
    ({ retailer }) => retailer === 'amazon',
  );
  commented.slice(0, 25).forEach(({ productId }, index) => {
    const texts = dealComments.slice(index % 4, (index % 4) + 1 + (index % 3));
    texts.forEach((text, place) =>
      comments.seed(
        `deal ${productId}`,
        text,
        index + place,
        clock.iso(-(index + texts.length - place) * 40 * MINUTE),
      ),
    );
  });

  const find = (c: Context) => posts.find(c.req.param('id'));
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
    .get('/community/subforums', (c) => c.json({ subforums: forums.all, now: clock.iso() }))
    .get('/community/me', (c) => {
      const userId = requireUserId(c, backend);
      return c.json({ user_id: userId, can_moderate: members.canModerate(userId) });
    })
    .get('/community/resolve-link', (c) => {
      const url = c.req.query('url') ?? '';
      if (!URL.canParse(url)) return refuse(400, 'not an address');
      // Every short link leads to a deal that does not end, and always to the same.
      const lasting = catalog
        .listed('US')
        .filter(({ retailer, endsAt }) => retailer === 'amazon' && endsAt === null);
      const { productId } = lasting[hashOf(url) % lasting.length] ?? refuse(404, 'no such link');
      return c.json({ url: `https://${WEB_HOST}/dp/${productId}` });
    })
    .get('/community/posts', (c) => {
      const { kind = 'all' } = c.req.query();
      if (kind !== 'all' && !KINDS.includes(kind)) return refuse(400, 'invalid_kind');
      return c.json(posts.page(c.req.query(), limitOf(c.req.query()), userIdOf(c, backend)));
    })
    .post('/community/posts', async (c) => {
      const userId = requireUserId(c, backend);
      const given = await c.req.json<Partial<PostFields>>();
      checkLengths(given);
      if (forums.isLocked(given.subforum)) return refuse(403, 'the forum is still locked');
      const refused = rejection(`${given.title} ${given.body}`);
      if (refused) return c.json(refused);
      backend.postAuthors.push(userId);
      return c.json({ post: posts.wire(posts.add(userId, given), userId) }, 201);
    })
    .get('/community/posts/:id', (c) => c.json({ post: posts.wire(find(c), userIdOf(c, backend)) }))
    .put('/community/posts/:id', async (c) => {
      const userId = requireUserId(c, backend);
      const post = find(c);
      if (post.user_id !== userId) return refuse(403, 'not your post');
      const { title = post.title, body = post.body } = await c.req.json<Partial<PostFields>>();
      checkLengths({ title, body });
      const refused = rejection(`${title} ${body}`);
      if (refused) return c.json(refused);
      Object.assign(post, { title, body });
      return c.json({ post: posts.wire(post, post.user_id) });
    })
    .delete('/community/posts/:id', (c) => {
      const userId = requireUserId(c, backend);
      const post = find(c);
      if (post.user_id !== userId && !members.canModerate(userId)) return refuse(403, 'not your post');
      posts.remove(post);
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
    .post('/community/posts/:id/report', async (c) => {
      const userId = await reporter(c);
      const { user_id: author, reporters } = find(c);
      if (author === userId) return refuse(400, 'own_post');
      const isRepeated = reporters.has(userId);
      reporters.add(userId);
      return c.json({ success: true, already_reported: isRepeated });
    })
    .get('/community/posts/:id/comments', (c) => {
      const { page = '1' } = c.req.query();
      const limit = limitOf(c.req.query());
      return c.json(comments.page(find(c).id, (Number(page) - 1) * limit, limit, userIdOf(c, backend)));
    })
    .post('/community/posts/:id/comments', async (c) => c.json(await addComment(c, () => find(c).id)))
    .route('/community/comments', ownComments)
    .post('/community/comments/:id/reactions', async (c) => {
      const userId = requireUserId(c, backend);
      return c.json({
        reactions: react(comments.find(c.req.param('id')).reactions, await c.req.json(), userId),
      });
    })
    .post('/community/comments/:id/report', async (c) =>
      c.json({ success: true, already_reported: !comments.report(c.req.param('id'), await reporter(c)) }),
    )
    .get('/community/users/:id', (c) => {
      const id = c.req.param('id');
      const viewer = userIdOf(c, backend);
      const profile = members.profile(id) ?? refuse(404, 'no such member');
      const theirs = posts.all.filter((post) => post.user_id === id);
      return c.json({
        user: {
          ...profile,
          karma: theirs.reduce((sum, post) => sum + scoreOf(post), 0),
          post_count: theirs.length,
          comment_count: comments.by(id).length,
          viewer_relation: members.relation(viewer, id),
          recent_posts: theirs
            .filter((post) => posts.isListedFor(viewer, post))
            .sort((a, b) => b.created_at.localeCompare(a.created_at))
            .slice(0, 10)
            .map((post) => posts.wire(post, viewer)),
          recent_comments: comments
            .by(id)
            .slice(0, members.sees(viewer, id) ? 10 : 0)
            .map((comment) => ({
              ...comment,
              post_title: posts.all.find((post) => post.id === comment.post_id)?.title ?? '',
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
    .post('/deals/:asin/comments', async (c) =>
      catalogAnswer(c, await addComment(c, () => `deal ${c.req.param('asin')}`)),
    )
    .route('/comments', ownComments);

  /** The thread is looked for only once the writer and the text have passed. */
  async function addComment(c: Context, thread: () => string) {
    const userId = requireUserId(c, backend);
    const { comment_text: text = '', parent_id: parent } = await c.req.json<{
      comment_text?: string;
      parent_id?: string;
    }>();
    return rejection(text) ?? { comment: comments.add(thread(), userId, text, parent) };
  }

  async function reporter(c: Context): Promise<string> {
    const userId = requireUserId(c, backend);
    const { reason } = await c.req.json<{ reason?: string }>();
    return reason ? userId : refuse(400, 'reason is missing');
  }

  const control = neighbourRoutes(posts, comments).put('/forums/:slug', async (c) => {
    const { opensInSeconds } = await c.req.json<{ opensInSeconds: number }>();
    return c.json(forums.openIn(c.req.param('slug'), opensInSeconds));
  });

  return { rest, control };
});
