import { useEffect, useRef } from 'react';
import { ActivityIndicator, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { MemberText } from '@/components/community/MemberText';
import { AlertText } from '@/components/design-system/AlertText';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { X } from '@/components/design-system/firstIcons';
import { greys } from '@/components/design-system/greys';
import { GROWING_FIELD } from '@/components/design-system/growingField';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';
import { tints } from '@/components/design-system/tints';
import { UserAvatar } from '@/components/profile/UserAvatar';
import { COMMENT_MAX_LENGTH, hasCommentLength } from '@/lib/comments/commentText';
import { useUnsentComment, writeComment, writtenText } from '@/stores/unsent-comments-store';
import type { CommunityComment } from '@korvanta/api';

const COUNTER_FROM = 900;

interface Props {
  /** The text is kept there, and outlives the composer. */
  draftKey: string;
  replyingTo?: CommunityComment;
  editing?: CommunityComment;
  onCancelReply: () => void;
  onCancelEdit: () => void;
  onSubmit: (text: string) => unknown;
  isSubmitting: boolean;
  isAuthed: boolean;
  onRequireAuth: () => void;
  errorMessage: string | null;
  currentUserAvatarUrl?: string | null;
  currentUserName?: string | null;
  placeholder?: string;
}

export function CommentComposer(props: Props) {
  const { draftKey, replyingTo, editing, isSubmitting, isAuthed, errorMessage, onRequireAuth } = props;
  const t = useTranslations('components.deals.comments');
  const insets = useSafeAreaInsets();
  const text = useUnsentComment(draftKey, writtenText);

  const canSubmit = !isSubmitting && hasCommentLength(text) && text.trim() !== editing?.comment_text.trim();
  const isEnabled = !isAuthed || canSubmit;
  const label = t(editing ? 'save' : 'send');
  const hint = replyingTo ? t('replyPlaceholder') : (props.placeholder ?? t('addPlaceholder'));

  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (editing || replyingTo) field.current?.focus();
  }, [editing, replyingTo]);

  function submit() {
    if (!isAuthed) onRequireAuth();
    else if (canSubmit) void props.onSubmit(text.trim());
  }

  return (
    <View style={[styles.composer, { paddingBottom: Math.max(insets.bottom, 8) }]}>
      {(editing || replyingTo) && (
        <View style={styles.banner}>
          <MemberText size={13} numberOfLines={1} style={styles.muted}>
            {editing
              ? t('editingComment')
              : t('replyingTo', { name: replyingTo?.author_name?.trim() || t('anonymous') })}
          </MemberText>
          <AppPressable
            accessibilityRole="button"
            accessibilityLabel={t('cancel')}
            testID={`comment-composer-cancel-${editing ? 'edit' : 'reply'}`}
            hitSlop={12}
            onPress={editing ? props.onCancelEdit : props.onCancelReply}
          >
            <X size={16} color={greys.muted} />
          </AppPressable>
        </View>
      )}
      {errorMessage && (
        <AlertText size={13} style={styles.error}>
          {errorMessage}
        </AlertText>
      )}
      <View style={styles.row}>
        {isAuthed && (
          <UserAvatar
            avatarUrl={props.currentUserAvatarUrl}
            name={props.currentUserName}
            size={32}
            style={styles.avatar}
          />
        )}
        {isAuthed ? (
          <SheetTextInput
            ref={field}
            testID="comment-composer-input"
            accessibilityLabel={hint}
            placeholder={hint}
            value={text}
            onChangeText={(text) => writeComment(draftKey, text)}
            maxLength={COMMENT_MAX_LENGTH}
            readOnly={isSubmitting}
            multiline
            style={[styles.field, styles.text, GROWING_FIELD]}
          />
        ) : (
          // A field would ask whoever merely passes it by keyboard to sign in.
          <AppPressable
            accessibilityRole="button"
            testID="comment-composer-input"
            onPress={onRequireAuth}
            style={styles.field}
          >
            <AppText style={[styles.text, styles.muted]}>{hint}</AppText>
          </AppPressable>
        )}
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={label}
          accessibilityState={{ disabled: !isEnabled, busy: isSubmitting }}
          testID="comment-composer-submit"
          disabled={!isEnabled}
          onPress={submit}
          style={[styles.submit, { backgroundColor: isEnabled || isSubmitting ? greys.ink : greys.line }]}
        >
          {isSubmitting ? (
            <ActivityIndicator aria-hidden size="small" color="#FFFFFF" />
          ) : (
            <AppText size="sm" style={[styles.label, { color: isEnabled ? '#FFFFFF' : greys.muted }]}>
              {label}
            </AppText>
          )}
        </AppPressable>
      </View>
      {text.length > COUNTER_FROM && (
        <AppText
          size="xs"
          style={[styles.muted, styles.counter]}
        >{`${text.length}/${COMMENT_MAX_LENGTH}`}</AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  composer: {
    gap: 8,
    paddingTop: 8,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: greys.line,
    backgroundColor: '#FFFFFF',
  },
  banner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  muted: { color: greys.muted },
  error: { color: tints.red },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  avatar: { marginBottom: 4 },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    maxHeight: 110,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 20,
    backgroundColor: greys.fill,
  },
  text: { fontSize: 15, lineHeight: 20, color: greys.ink },
  submit: {
    minWidth: 60,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 20,
  },
  label: { fontWeight: '700' },
  counter: { alignSelf: 'flex-end' },
});
