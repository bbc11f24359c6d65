import { act } from '@testing-library/react-native';

import type { CommentSubmitOutcome } from '@/lib/comments/commentThread';
import { toastPresenters } from '@/lib/platform/toasts';
import { readUnsentComment, writeComment, writtenText } from '@/stores/unsent-comments-store';
import { claimProfile, useUserProfileStore } from '@/stores/user-profile-store';
import { renderScreenHook } from '@/testing/renderScreen';
import type { CommunityComment } from '@korvanta/api';

import { useCommentWriting } from './useCommentWriting';

let mockShopper = 'mia';
jest.mock('./useAuth', () => ({ useAuth: () => ({ user: { id: mockShopper } }) }));

const REFUSAL = "This looks like spam, so it wasn't posted.";
const reply = { id: 'c1', comment_text: 'Nice' } as CommunityComment;
const listeners = {
  onPosted: jest.fn(),
  onEdited: jest.fn(),
  onRejected: jest.fn(),
  onDeleted: jest.fn(),
  onDeleteFailed: jest.fn(),
};

let answer: (outcome: CommentSubmitOutcome) => void;
const awaitAnswer = () => new Promise<CommentSubmitOutcome>((resolve) => (answer = resolve));
const thread = { key: 'post', submit: jest.fn(awaitAnswer), edit: awaitAnswer, remove: async () => true };

/** Opens the thread as this shopper; what its field shows is read anew with each call of `field`. */
function openThread(shopper: string) {
  mockShopper = shopper;
  claimProfile(shopper);
  const page = renderScreenHook(() => useCommentWriting(thread, listeners));
  const writing = () => page.result.current;
  return { ...page, writing, text: () => writtenText(readUnsentComment(writing().draftKey)) };
}
const write = ({ writing }: ReturnType<typeof openThread>, text: string) =>
  act(() => writeComment(writing().draftKey, text));

const tell = jest.spyOn(toastPresenters, 'error').mockImplementation();
beforeEach(() => jest.clearAllMocks());

test.each([
  ['in its place while the field is there', 'mia', false, 0],
  ['in a toast once the page is left', 'mia', true, 1],
  ['to nobody else', 'theo', true, 0],
])('a refusal is told %s, and the answer waits as it was', async (_, shopperThen, isLeft, toasts) => {
  const page = openThread('mia');
  act(() => page.writing().switchTo({ replyingTo: reply }));
  write(page, 'Buy my spam');
  act(() => void page.writing().send('Buy my spam'));
  expect(page.writing().isSubmitting).toBe(true);
  expect(thread.submit).toHaveBeenLastCalledWith('Buy my spam', reply.id);
  if (isLeft) page.unmount();
  claimProfile(shopperThen);
  await act(async () => answer({ status: 'rejected', reason: 'spam' }));
  expect(tell.mock.calls).toEqual(Array(toasts).fill([REFUSAL, {}]));
  expect(listeners.onRejected).toHaveBeenCalledTimes(shopperThen === 'mia' ? 1 : 0);

  expect(openThread('theo').text()).toBe('');
  const again = openThread('mia');
  expect(again.text()).toBe('Buy my spam');
  expect(again.writing()).toMatchObject({ replyingTo: reply, isSubmitting: false, errorMessage: REFUSAL });
});

test.each([
  ['nobody is here', () => useUserProfileStore.getState().clearCache(), 1],
  ['somebody else is', () => claimProfile('theo'), 0],
])('a refusal as the session has ended is told where %s, and the text waits', async (_, leave, toasts) => {
  const page = openThread('mia');
  write(page, 'Runs small');
  act(() => void page.writing().send('Runs small'));
  leave();
  await act(async () => answer({ status: 'signed_out' }));
  expect(tell).toHaveBeenCalledTimes(toasts);
  const again = openThread('mia');
  expect([again.text(), again.writing().errorMessage]).toEqual(['Runs small', null]);
});

test('a published text is gone, unless an edit was begun meanwhile', async () => {
  const page = openThread('mia');
  write(page, 'First');
  act(() => void page.writing().send('First'));
  await act(async () => answer({ status: 'posted', comment: reply }));
  expect([page.text(), page.writing().replyingTo]).toEqual(['', undefined]);

  write(page, 'Second');
  act(() => void page.writing().send('Second'));
  act(() => page.writing().switchTo({ editing: reply }));
  await act(async () => answer({ status: 'posted', comment: reply }));
  expect([page.text(), page.writing().editing]).toEqual(['Nice', reply]);
  act(() => page.writing().switchTo({}));
  expect(page.text()).toBe('');
});

test('a comment that is published once somebody else has the phone is not reported as theirs', async () => {
  const page = openThread('mia');
  act(() => void page.writing().send('First'));
  claimProfile('theo');
  await act(async () => answer({ status: 'posted', comment: reply }));
  expect(listeners.onPosted).not.toHaveBeenCalled();
});

test.each<[string, (page: ReturnType<typeof openThread>) => unknown]>([
  ['given up', async ({ writing }) => act(() => writing().switchTo({}))],
  [
    'saved',
    async ({ writing }) => {
      act(() => void writing().send('Nicer'));
      await act(async () => answer({ status: 'posted', comment: reply }));
    },
  ],
])('an answer that is being written waits until an edit is %s', async (_, endEdit) => {
  const page = openThread('mia');
  act(() => page.writing().switchTo({ replyingTo: reply }));
  write(page, 'Half an answer');
  act(() => page.writing().switchTo({ editing: reply }));
  write(page, 'Nicer');
  expect([page.text(), page.writing().replyingTo]).toEqual(['Nicer', undefined]);
  await endEdit(page);
  expect([page.text(), page.writing().replyingTo]).toEqual(['Half an answer', reply]);
});

test('a comment that is refused after an edit was begun does not become that edit', async () => {
  const page = openThread('ines');
  write(page, 'Buy my spam');
  act(() => void page.writing().send('Buy my spam'));
  act(() => page.writing().switchTo({ editing: reply }));
  await act(async () => answer({ status: 'rejected', reason: 'spam' }));
  expect([page.text(), page.writing().editing]).toEqual(['Buy my spam', undefined]);
});
