/*
 * Checks what becomes of written text when a post or an edit is refused, published or overtaken by
 * a newer one. The tests hand the sheets a request that stays open until they settle it, so each
 * case chooses the order of closing, sinking and answering. What waits outlives a single sheet,
 * and the outcome is therefore read from the next sheet that opens.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { showToast } from '@/components/design-system/toast';
import { claimProfile, useUserProfileStore } from '@/stores/user-profile-store';
import { communityPost } from '@/testing/communityPost';
import { renderScreen } from '@/testing/renderScreen';
import { ApiError, type PostAnswer } from '@korvanta/api';

import { CommunityComposerSheet } from './CommunityComposerSheet';
import { CommunityPostEditSheet } from './sheets/CommunityPostEditSheet';

jest.mock('@/lib/logger', () => ({ ...jest.requireActual('@/lib/logger'), logger: { error: jest.fn() } }));
// Stays `mia` throughout. A change of account in these tests goes through the profile store alone.
jest.mock('@/hooks/useAuth', () => ({
  useAuth: () => ({ user: { id: 'mia', user_metadata: {}, email: 'mia@korvanta.example' } }),
}));
jest.mock('@/hooks/useAnalytics', () => ({ useAnalytics: () => ({ track: jest.fn() }) }));
jest.mock('@/components/design-system/toast', () => ({ showToast: jest.fn() }));
jest.mock('@gorhom/bottom-sheet', () => ({
  BottomSheetScrollView: jest.requireActual('react-native').ScrollView,
  BottomSheetTextInput: jest.requireActual('react-native').TextInput,
}));
// A plain view does not animate or close by itself. It still carries the sheet's props, so a
// `closed` event fired at the title climbs up to `onClosed`.
jest.mock('@/components/design-system/sheet/AppBottomSheet', () => ({
  AppBottomSheet: jest.requireActual('react-native').View,
}));

const TITLE = 'community-composer-title';
const PRODUCT = 'walmart:12345';
const onCreated = jest.fn();

/**
 * Settles the latest request only, since each new one overwrites it. Resolving with a rejected
 * promise rejects the request, so one function serves both outcomes.
 */
let answer: (post: Promise<PostAnswer>) => void;
const createPost = () => new Promise<PostAnswer>((resolve) => (answer = resolve));
const settle = (post: Promise<PostAnswer>) => act(async () => answer(post));
const refuse = (status = 503) => settle(Promise.reject(new ApiError('refused', status)));

/** The composer as its opener holds it; a sheet that was told to close is gone once it has sunk. */
function openComposer(initialProductLink?: string) {
  // `onClose` reads `composer` when it is called, long after the assignment, so the reference to
  // itself is sound.
  const composer = renderScreen(
    <CommunityComposerSheet
      visible
      categories={[]}
      initialProductLink={initialProductLink}
      onClose={() => composer.unmount()}
      onCreated={onCreated}
      createPost={createPost}
    />,
  );
  // `close` presses the button and `sink` reports the end of the animation; an answer can arrive
  // between the two. `endSession` unmounts at once, without either of them.
  return {
    write: (title: string) => fireEvent.changeText(screen.getByTestId(TITLE), title),
    send: () => act(async () => fireEvent.press(screen.getByTestId('community-composer-submit'))),
    close: () => fireEvent.press(screen.getByTestId('community-composer-close')),
    sink: () => fireEvent(screen.getByTestId(TITLE), 'closed'),
    endSession: composer.unmount,
  };
}

/**
 * Reading has an effect: the composer is closed again without sending, and a text it had taken up
 * is gone afterwards.
 */
function nextTitle(product?: string): string {
  const { close, sink } = openComposer(product);
  const title = screen.getByTestId(TITLE).props.value;
  close();
  sink();
  return title;
}

// Some tests end with another account or a cleared profile, so each one starts by claiming `mia`
// again.
beforeEach(() => {
  jest.clearAllMocks();
  claimProfile('mia');
});

// Each entry leaves the composer in its own way and decides when the refusal arrives. All share
// the expectation below: one toast, and the text still there.
test.each<[string, (composer: ReturnType<typeof openComposer>) => unknown]>([
  [
    'once the sheet is gone',
    async ({ close, sink }) => {
      close();
      sink();
      await refuse();
    },
  ],
  [
    'while the sheet sinks',
    async ({ close, sink }) => {
      close();
      await refuse();
      sink();
    },
  ],
  [
    'while another is written',
    async ({ close, sink }) => {
      close();
      sink();
      // A second composer is open and filled when the first post is refused. Its own text was
      // never sent, so it is dropped on closing and must not take the place of the refused one.
      const next = openComposer();
      next.write('Another');
      await refuse();
      next.close();
      next.sink();
    },
  ],
  [
    'as the session has ended',
    async ({ close, sink }) => {
      close();
      sink();
      // The profile is cleared before the answer arrives, so the refusal finds no current user in
      // the store.
      useUserProfileStore.getState().clearCache();
      await refuse(401);
    },
  ],
  [
    'after the session’s end has taken the sheet along',
    async ({ endSession }) => {
      endSession();
      await refuse(401);
    },
  ],
])('a post that is refused %s waits, but not in one about a product', async (_, leave) => {
  const composer = openComposer();
  composer.write('Half an hour of work');
  await composer.send();
  await leave(composer);
  expect(showToast).toHaveBeenCalledTimes(1);
  // The order matters. The composer for a product starts empty and leaves the waiting text alone,
  // the next one takes it up, and the third is empty because the second was closed unsent.
  expect([nextTitle(PRODUCT), nextTitle(), nextTitle()]).toEqual(['', 'Half an hour of work', '']);
});

test('a post that is refused in its open sheet waits as it was last written, until it is published', async () => {
  const { write, send, close, sink } = openComposer();
  write('Half an hour of work');
  await send();
  await refuse();
  // Written after the refusal, so the text that waits must be this one and not the one that was
  // sent.
  write('An hour of work');
  close();
  sink();

  const again = openComposer();
  expect(screen.getByTestId(TITLE).props.value).toBe('An hour of work');
  await again.send();
  await refuse();
  await again.send();
  await settle(Promise.resolve({ post: communityPost('a') }));
  // The post is published by now, so closing must leave nothing behind for the next composer.
  again.sink();
  expect(nextTitle()).toBe('');
});

test.each<[string, () => unknown, title: string]>([
  ['published', () => settle(Promise.resolve({ post: communityPost('a') })), ''],
  ['refused', refuse, 'Half an hour of work'],
])('nobody else hears that a post was %s', async (_, end, title) => {
  const composer = openComposer();
  composer.write('Half an hour of work');
  await composer.send();
  composer.endSession();
  // The account changes while the request is open, so neither outcome may show a toast or call
  // `onCreated`. A refused text still waits for its author: `useAuth` goes on answering `mia`, and
  // the next composer finds it.
  claimProfile('theo');
  await end();
  expect(showToast).not.toHaveBeenCalled();
  expect(onCreated).not.toHaveBeenCalled();
  expect(nextTitle()).toBe(title);
});

function openEditor() {
  const editor = renderScreen(
    <CommunityPostEditSheet
      post={communityPost('a', { title: 'As it was' })}
      source="community_feed"
      onSaved={() => {}}
      onDismiss={() => editor.unmount()}
      updatePost={createPost}
    />,
  );
  const title = () => screen.getByTestId('community-editor-title');
  const close = () => {
    fireEvent.press(screen.getByTestId('community-editor-close'));
    fireEvent(title(), 'closed');
  };
  // `title` is the text at the moment of opening; later changes do not reach it.
  return {
    title: title().props.value,
    close,
    /** Closes the sheet before the answer, which the returned function gives. */
    async save(changed: string) {
      fireEvent.changeText(title(), changed);
      await act(async () => fireEvent.press(screen.getByTestId('community-editor-save')));
      close();
      // Kept for this save, because the next one overwrites `answer` and the older request could
      // no longer be settled.
      const settleThis = answer;
      return (isSaved: boolean) =>
        act(async () =>
          settleThis(isSaved ? Promise.resolve({ post: communityPost('a') }) : Promise.reject(new Error())),
        );
    },
  };
}

// The columns are when the older edit is answered, whether it is saved, whether the newer one is,
// the title the next editor shows, and the number of toasts. In the second row nobody is told,
// since a newer edit has already replaced the refused one.
test.each([
  ['refused while a newer one is written', 'early', false, true, 'As it was', 1],
  ['refused after a newer one was saved', 'late', false, true, 'As it was', 0],
  ['saved after a newer one was refused', 'late', true, false, 'Newer', 1],
])(
  'an edit goes on from the one that is being saved; after that was %s, the newer one counts',
  async (_, time, isSaved, isNewerSaved, title, told) => {
    const settleOlder = await openEditor().save('Older');
    const editor = openEditor();
    // The post handed in still says `As it was`; the title comes from the edit whose save is under
    // way.
    expect(editor.title).toBe('Older');
    if (time === 'early') await settleOlder(isSaved);
    const settleNewer = await editor.save('Newer');
    await settleNewer(isNewerSaved);
    if (time === 'late') await settleOlder(isSaved);
    expect(showToast).toHaveBeenCalledTimes(told);

    const next = openEditor();
    expect(next.title).toBe(title);
    // Closed unsaved, so that no title waits for the next case.
    next.close();
  },
);
