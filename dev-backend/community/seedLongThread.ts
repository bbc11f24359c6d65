import { type Clock, MINUTE } from '../clock';
import type { Comments } from './Comments';
import type { Posts } from './Posts';
import { react } from './reactions';
import { LONG_THREAD_TITLE, longThread } from '../seed/communityThread';

/** A conversation of several pages, with everything that can happen to a comment. */
export function seedLongThread(clock: Clock, posts: Posts, comments: Comments): void {
  const thread = posts.all.find(({ title }) => title === LONG_THREAD_TITLE)!.id;
  let parentId: string | null = null;
  longThread.forEach((line, index) => {
    const isReply = line.startsWith('> ');
    const at = clock.iso((index - longThread.length - 10) * 6 * MINUTE);
    const comment = comments.seed(
      thread,
      line.replace(/^[>!] /, ''),
      index,
      at,
      undefined,
      isReply ? parentId : null,
    );
    if (!isReply) parentId = comment.id;
    if (line.startsWith('! ')) comment.reporters.add('member-jonas').add('member-amelie');
    if (index % 3 === 2) react(comment.reactions, { reaction: 'raised_hands', active: true }, 'member-lena');
    if (index % 4 === 0) react(comment.reactions, { reaction: 'fire', active: true }, 'member-dario');
  });
}
