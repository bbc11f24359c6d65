/*
 * Lets an author change the title and body of an existing post in a bottom sheet. The text lives
 * in a draft from `useUnsent`, filed under the author and the post, and `useSendPost` works with
 * the same pair of keys. Saving sends the trimmed text; on success the parent gets the saved post
 * and the sheet closes. The parent's `onDismiss` waits until the sheet has finished closing,
 * whichever way that began.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppText } from '@/components/design-system/AppText';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { triggerSuccessNotification } from '@/lib/platform/haptics';
import { api, type CommunityPost } from '@korvanta/api';
import { COMMUNITY_EVENTS, type CommunitySource, postEventProperties } from '@korvanta/community-analytics';
import {
  asOneLine,
  characterCount,
  COMMUNITY_BODY_MAX_LEN,
  COMMUNITY_TITLE_MAX_LEN,
  isTitleLongEnough,
} from '@korvanta/community-composer/postText';

import { COMMUNITY_MUTED } from '../palette';
import { SheetHeading, sheetStyles, useSheetOpening } from './sheetParts';
import { useSendPost } from './useSendPost';
import { forgetClosed, useUnsent } from './useUnsent';

interface Props {
  post: CommunityPost;
  source: CommunitySource;
  onSaved: (post: CommunityPost) => void;
  onDismiss: () => void;
  /**
   * Stands in for the API call when given, so the sheet can be run without the network.
   */
  updatePost?: typeof api.community.updatePost;
}

/** Opens when it is mounted. */
export function CommunityPostEditSheet({ post, source, onSaved, onDismiss, updatePost }: Props) {
  const t = useTranslations('components.pages.community');
  const insets = useSafeAreaInsets();
  const { track } = useAnalytics();
  const { visible, close, isOpen } = useSheetOpening();
  const authorId = useAuth().user?.id;
  // The draft, the sending and the clean-up in `handleClosed` must use this same string. The post
  // id in it keeps the edits of two posts apart.
  const purpose = `edit ${post.id}`;
  // The stored post supplies the starting text; a null body becomes an empty string because the
  // input needs one.
  const [draft, setDraft] = useUnsent(authorId, purpose, { title: post.title, body: post.body ?? '' });
  const { title, body } = draft;
  const { send, isSending, error } = useSendPost({
    sheet: 'editor',
    authorId,
    purpose,
    draft,
    isOpen,
    // The event describes `post` as it was before the edit, not `saved`. The parent receives the
    // new post before the sheet starts to close, so the updated text can be in place behind it.
    onSent(saved) {
      track(COMMUNITY_EVENTS.postEdited, postEventProperties(post, source));
      void triggerSuccessNotification();
      onSaved(saved);
      close();
    },
  });

  // Runs once the sheet is closed, not when closing is requested, so `onDismiss` may unmount this
  // component without cutting the closing short.
  function handleClosed() {
    forgetClosed(authorId, purpose);
    onDismiss();
  }

  const isFeedback = post.kind === 'feedback';
  // Both sides are trimmed before comparing, so adding a space at the end of "Hello" does not
  // count as a change. A null body equals an empty one, so opening a post without a body leaves
  // the save button disabled.
  const changes = { title: title.trim(), body: body.trim() };
  const hasChanged = changes.title !== post.title.trim() || changes.body !== (post.body ?? '').trim();
  const titleHint = t(isFeedback ? 'composer.feedbackTitlePlaceholder' : 'composer.titlePlaceholder');
  const bodyHint = t(isFeedback ? 'composer.feedbackBodyPlaceholder' : 'composer.bodyPlaceholder');
  // A title that is too short hides an error from sending, as it must be mended before another try
  // is possible.
  const message = isTitleLongEnough(title) ? error : t('composer.titleTooShort');

  // While sending, the sheet cannot be dismissed and both inputs are read-only, so the text on
  // screen stays the text that was sent.
  return (
    <AppBottomSheet visible={visible} dismissible={!isSending} onClose={close} onClosed={handleClosed}>
      <BottomSheetScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[sheetStyles.content, { paddingBottom: insets.bottom + 16 }]}
      >
        <SheetHeading
          title={t(isFeedback ? 'editor.feedbackTitle' : 'editor.title')}
          subtitle={t('editor.subtitle')}
          onClose={close}
          closeTestID="community-editor-close"
        />
        <View>
          <SheetTextInput
            testID="community-editor-title"
            accessibilityLabel={titleHint}
            placeholder={titleHint}
            value={title}
            onChangeText={(text) => setDraft({ ...draft, title: asOneLine(text) })}
            maxLength={COMMUNITY_TITLE_MAX_LEN}
            readOnly={isSending}
            style={sheetStyles.field}
          />
          <AppText
            size="xs"
            style={styles.counter}
          >{`${characterCount(title)}/${COMMUNITY_TITLE_MAX_LEN}`}</AppText>
        </View>
        <SheetTextInput
          testID="community-editor-body"
          accessibilityLabel={bodyHint}
          placeholder={bodyHint}
          value={body}
          onChangeText={(text) => setDraft({ ...draft, body: text })}
          maxLength={COMMUNITY_BODY_MAX_LEN}
          readOnly={isSending}
          multiline
          style={[sheetStyles.field, styles.body]}
        />
        {message && (
          <AlertText size="sm" style={sheetStyles.error}>
            {message}
          </AlertText>
        )}
        <PrimaryAction
          testID="community-editor-save"
          label={t('editor.save')}
          loading={isSending}
          disabled={!hasChanged || !isTitleLongEnough(title)}
          onPress={() => void send(() => (updatePost ?? api.community.updatePost)(post.id, changes))}
        />
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  counter: { alignSelf: 'flex-end', marginTop: 4, color: COMMUNITY_MUTED },
  body: { height: 140, textAlignVertical: 'top' },
});
