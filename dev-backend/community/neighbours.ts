import { Hono } from 'hono';

import { refuse } from '../caller';
import type { Comments } from './Comments';
import type { Posts } from './Posts';
import { members } from '../seed/community';

/** Lets the control page speak for a seeded member, so that one browser has somebody to talk to. */
export function neighbourRoutes(posts: Posts, comments: Comments): Hono {
  return new Hono().post('/community/:name/:deed', (c) => {
    const { name, deed } = c.req.param();
    const member = members.find(({ id }) => id === `member-${name}`) ?? refuse(404, 'no such member');
    if (deed === 'post') {
      const post = posts.add(member.id, {
        title: `${member.name} asks: what did you find today?`,
        body: 'Big or small.',
      });
      return c.json({ id: post.id });
    }
    const comment = comments.newestNotBy(member.id) ?? refuse(404, 'nobody else has commented');
    if (deed === 'answer') {
      return c.json(
        comments.add(comment.post_id, member.id, 'Good point, thank you!', comment.parent_id ?? comment.id),
      );
    }
    if (deed !== 'report') return refuse(404, 'a member can post, answer or report');
    comments.report(comment.id, member.id);
    return c.json({ id: comment.id });
  });
}
