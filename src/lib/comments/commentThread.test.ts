import { ApiError, type CommentPage, type CommunityComment } from '@korvanta/api';

import { commentFailureMessage } from './commentText';
import { type CommentThreadSource, createThreadStore, threadOperations } from './commentThread';

jest.mock('@/lib/logger', () => ({ ...jest.requireActual('@/lib/logger'), logger: { error: jest.fn() } }));

/** "a:xy" is the comment "a" with the replies "x" and "y". */
function comment(sketch: string): CommunityComment {
  const [id = '', replies = ''] = sketch.split(':');
  return { id, user_id: 'mia', comment_text: id, created_at: '', replies: [...replies].map(comment) };
}

const page = (sketch: string, total: number): CommentPage => ({
  comments: sketch.split(' ').map(comment),
  total,
  has_more: true,
  next_cursor: `after ${sketch}`,
});

type Thread = ReturnType<typeof threadOperations>;

async function openThread() {
  const source = { list: jest.fn(), create: jest.fn(), update: jest.fn(), remove: jest.fn() };
  const store = createThreadStore('post');
  const thread = threadOperations(store, source satisfies CommentThreadSource, 'mia');
  function reload(answer: CommentPage) {
    source.list.mockResolvedValueOnce(answer);
    return thread.refresh();
  }
  const sketchOf = ({ comment_text: text, is_deleted: isDeleted, replies = [] }: CommunityComment): string =>
    [isDeleted ? '-' : text, replies.map(sketchOf).join('')].filter(Boolean).join(':');
  const shown = () => `${store.getState().comments.map(sketchOf).join(' ')} of ${store.getState().total}`;
  await reload(page('a b:xy c', 5));
  return { source, store, thread, reload, shown };
}

test('pages follow each other without repeats, and failures keep what is loaded', async () => {
  const { source, store, thread, shown } = await openThread();
  thread.loadInitial();
  source.list.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(page('c d', 6));
  await thread.loadMore();
  await Promise.all([thread.loadMore(), thread.loadMore()]);
  const second = [{ page: 2, cursor: 'after a b:xy c' }, 20];
  expect(source.list.mock.calls).toEqual([[{ page: 1 }, 20], second, second]);

  source.list.mockRejectedValueOnce(new Error('offline'));
  await thread.refresh();
  expect(shown()).toBe('a b:xy c d of 6');
  expect(store.getState()).toMatchObject({ hasLoaded: true, loadError: true, isLoading: false });
});

test('an odd comment costs neither the others nor the page', async () => {
  const { reload, shown } = await openThread();
  const odd = [
    null,
    { ...comment('d'), comment_text: null, is_deleted: true, replies: [null, comment('x')] },
  ];
  await reload({ comments: [...odd, comment('a')] as CommunityComment[], total: 3 });
  expect(shown()).toBe('-:x a of 3');
});

test('a comment goes first, a reply last, and an edit changes the text alone', async () => {
  const { source, thread, shown } = await openThread();
  source.create.mockImplementation(async (text) => ({ comment: comment(text) }));
  source.update.mockImplementation(async (_, text) => ({ comment: comment(text) }));
  await thread.submit('n');
  await thread.submit('z', 'b');
  await thread.edit('b', 'B');
  await thread.edit('x', 'X');
  expect(shown()).toBe('n a B:Xyz c of 7');
});

test.each([
  [{ rejected: true, reason: 'spam' }, 'rejected.spam'],
  [{ rejected: true, reason: 'too_cheerful' }, 'rejected.other'],
  [{ rejected: true }, 'rejected.other'],
  [{}, 'errorGeneric'],
  [new ApiError('slow down', 429), 'rateLimited'],
  [new ApiError('session ended', 401), 'sessionExpired'],
  [new ApiError('broken', 500), 'errorGeneric'],
])('the answer %j saves nothing and is told as %s', async (answer, message) => {
  const { source, thread, shown } = await openThread();
  source.create.mockImplementation(() => (answer instanceof Error ? Promise.reject(answer) : answer));
  const outcome = await thread.submit('n');
  expect(outcome.status !== 'posted' && commentFailureMessage(outcome, false)).toBe(message);
  expect(shown()).toBe('a b:xy c of 5');
});

test.each([
  ['a tombstone', 'b', 'a -:xy c of 4', null, 'a b:xy c of 5'],
  ['a reply', 'x', 'a b:y c of 4', null, 'a b:xy c of 5'],
  ['before its follower', 'a', 'b:xy c of 4', page('n b', 2), 'n a b of 3'],
  ['after its forerunner', 'c', 'a b:xy of 4', page('b n', 2), 'b c n of 3'],
  ['without its neighbours', 'a', 'b:xy c of 4', page('n', 1), 'n a of 2'],
  ['back already', 'a', 'b:xy c of 4', page('a b', 2), 'a b of 2'],
  ['a reply without its parent', 'x', 'a b:y c of 4', page('a', 1), 'a of 1'],
])('a removal shows at once and is undone when it fails: %s', async (_, id, during, meanwhile, after) => {
  const { source, thread, reload, shown } = await openThread();
  let fail = (_: Error) => {};
  source.remove.mockReturnValue(new Promise((_, reject) => (fail = reject)));
  const removal = thread.remove(id);
  expect(shown()).toBe(during);
  if (meanwhile) await reload(meanwhile);
  fail(new Error('offline'));
  expect([await removal, shown()]).toEqual([false, after]);
});

test.each([
  ['posted', 'n a b:xy c', (thread: Thread) => thread.submit('n')],
  ['edited', 'A b:xy c', (thread: Thread) => thread.edit('a', 'A')],
  ['removed', 'b:xy c', (thread: Thread) => thread.remove('a')],
])('a late answer undoes nothing that was %s meanwhile', async (_, now, change) => {
  const { source, store, thread, shown } = await openThread();
  source.create.mockImplementation(async (text) => ({ comment: comment(text) }));
  source.update.mockImplementation(async (_, text) => ({ comment: comment(text) }));
  let answerLate = (_: CommentPage) => {};
  source.list
    .mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
    .mockResolvedValueOnce(page(now, 9));
  const loading = thread.refresh();
  await change(thread);
  answerLate(page('a b:xy c', 5));
  await loading;
  expect(shown()).toBe(`${now} of 9`);
  expect(store.getState().isLoading).toBe(false);
});

test('a comment that is being removed does not return with a page that still has it', async () => {
  const { source, thread, reload, shown } = await openThread();
  let end = (_?: unknown) => {};
  source.remove.mockReturnValue(new Promise((resolve) => (end = resolve)));
  const removal = thread.remove('a');
  const loading = reload(page('a b:xy c', 5));
  end();
  await Promise.all([removal, loading]);
  expect(shown()).toBe('b:xy c of 4');
});

test('a comment that is gone already counts as removed', async () => {
  const { source, thread, shown } = await openThread();
  source.remove.mockRejectedValue(Object.assign(new Error('Not found'), { statusCode: 404 }));
  expect([await thread.remove('a'), shown()]).toEqual([true, 'b:xy c of 4']);
});

test.each([
  ['a comment that was stored', 'n', undefined, page('n a b:xy c', 6), 1, 'n a b:xy c of 6'],
  ['a reply that was stored', 'o', 'b', page('a b:xyo c', 6), 1, 'a b:xyo c of 6'],
  ['a comment that never arrived', 'p', undefined, page('a b:xy c', 5), 2, 'p a b:xy c of 6'],
])(
  'sent again after a lost answer, %s stands once',
  async (_, text, parentId, stored, sendings, expected) => {
    const { source, thread, shown } = await openThread();
    source.create.mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ comment: comment(text) });
    source.list.mockRejectedValueOnce(new Error('offline')).mockResolvedValue(stored);

    const send = async () => (await thread.submit(text, parentId)).status;
    expect([await send(), await send(), await send()]).toEqual(['error', 'error', 'posted']);
    expect([source.create.mock.calls.length, shown()]).toEqual([sendings, expected]);
  },
);
