import SentGlyph from '@hugeicons/core-free-icons/SentIcon';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, type TextInput, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { Glyph } from '@/components/design-system/Glyph';
import { greys } from '@/components/design-system/greys';
import { GROWING_FIELD } from '@/components/design-system/growingField';
import { X } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { UserAvatar } from '@/components/profile/UserAvatar';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { COMMENT_MAX_LENGTH, hasCommentLength } from '@/lib/comments/commentText';
import { useUnsentComment, writeComment, writtenText } from '@/stores/unsent-comments-store';
import type { CommunityComment } from '@korvanta/api';

import { MemberText } from '../MemberText';
import {
  COMMUNITY_BODY,
  COMMUNITY_CARD,
  COMMUNITY_HAIRLINE,
  COMMUNITY_INK,
  COMMUNITY_PILL,
  COMMUNITY_UPVOTE,
} from '../palette';

export interface CommunityCommentComposerHandle {
  focus: () => void;
}

interface Props {
  ref?: Ref<CommunityCommentComposerHandle>;
  /** The text is kept there, and outlives the page. */
  draftKey: string;
  replyingTo?: CommunityComment;
  editing?: CommunityComment;
  onCancelMode: () => void;
  /** Resolves to true if the field should lose the focus. */
  onSubmit: (text: string) => Promise<boolean>;
  isSubmitting: boolean;
  isAuthed: boolean;
  onRequireAuth: () => void;
  errorMessage: string | null;
  avatarUrl?: string | null;
  name?: string | null;
  bottomInset: number;
}

/** The input bar below a post. Typing draws nothing else. */
export function CommunityCommentComposer({
  ref,
  draftKey,
  replyingTo,
  editing,
  isSubmitting,
  isAuthed,
  ...props
}: Props) {
  const t = useTranslations('components.deals.comments');
  const tCommunity = useTranslations('components.pages.community.comments');
  const field = useRef<TextInput>(null);
  const plane = usePaperPlane();
  const text = useUnsentComment(draftKey, writtenText);
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }));

  const canSend = isAuthed && !isSubmitting && hasCommentLength(text);
  const hint = replyingTo ? t('replyPlaceholder') : tCommunity('addPlaceholder');

  async function send() {
    plane.fly();
    if (await props.onSubmit(text.trim())) field.current?.blur();
    plane.land();
  }

  return (
    <View
      testID="community-comment-composer"
      style={[styles.bar, { paddingBottom: Math.max(props.bottomInset, 10) }]}
    >
      {(editing || replyingTo) && (
        <View style={styles.banner}>
          <MemberText size={13} numberOfLines={1} style={styles.mode}>
            {editing
              ? t('editingComment')
              : t('replyingTo', { name: replyingTo?.author_name || t('anonymous') })}
          </MemberText>
          <AppPressable
            accessibilityRole="button"
            accessibilityLabel={t('cancel')}
            testID="community-comment-composer-cancel"
            hitSlop={8}
            onPress={props.onCancelMode}
          >
            <X size={16} color={COMMUNITY_BODY} />
          </AppPressable>
        </View>
      )}
      <View style={styles.row}>
        <UserAvatar avatarUrl={props.avatarUrl} name={props.name} size={40} style={styles.avatar} />
        {isAuthed ? (
          <AppTextInput
            ref={field}
            testID="community-comment-input"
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
          <Pressable accessibilityRole="button" onPress={props.onRequireAuth} style={styles.field}>
            <AppText size={15} style={styles.invitation}>
              {tCommunity('signInToComment')}
            </AppText>
          </Pressable>
        )}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t(editing ? 'save' : 'send')}
          testID="community-comment-send"
          disabled={!canSend}
          onPress={() => void send()}
          style={({ pressed }) => [
            styles.send,
            (canSend || isSubmitting) && styles.ready,
            pressed && styles.pressed,
          ]}
        >
          <Animated.View style={plane.style}>
            <Glyph shapes={SentGlyph} size={20} color="#FFFFFF" strokeWidth={2.2} />
          </Animated.View>
          {isSubmitting && <ActivityIndicator aria-hidden color="#FFFFFF" style={styles.spinner} />}
        </Pressable>
      </View>
      {props.errorMessage && (
        <AlertText testID="community-comment-error" size={13} style={styles.error}>
          {props.errorMessage}
        </AlertText>
      )}
    </View>
  );
}

function usePaperPlane() {
  const reducedMotion = useReducedMotion();
  const flight = useSharedValue(0);
  const landing = useSharedValue(1);
  const style = useAnimatedStyle(() => ({
    opacity: 1 - flight.get(),
    transform: [
      { translateX: 34 * flight.get() },
      { translateY: -30 * flight.get() },
      { rotate: `${-25 * flight.get()}deg` },
      { scale: landing.get() * (1 + 0.3 * flight.get()) },
    ],
  }));

  function fly() {
    if (!reducedMotion) flight.set(withTiming(1, { duration: 240, easing: Easing.in(Easing.quad) }));
  }
  function land() {
    if (reducedMotion) return;
    flight.set(0);
    landing.set(0);
    landing.set(withSpring(1, { damping: 16, stiffness: 300, mass: 0.6 }));
  }
  return { style, fly, land };
}

const styles = StyleSheet.create({
  bar: {
    gap: 8,
    paddingTop: 10,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: COMMUNITY_HAIRLINE,
    backgroundColor: COMMUNITY_CARD,
  },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    height: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: COMMUNITY_PILL,
  },
  mode: { fontWeight: '600', color: COMMUNITY_BODY },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  avatar: { marginBottom: 2 },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    maxHeight: 120,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 22,
    backgroundColor: COMMUNITY_PILL,
  },
  text: { fontSize: 16, lineHeight: 20, color: COMMUNITY_INK },
  invitation: { lineHeight: 20, color: COMMUNITY_BODY },
  send: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: greys.outline,
  },
  ready: { backgroundColor: COMMUNITY_UPVOTE },
  pressed: { transform: [{ scale: 0.9 }] },
  spinner: { ...StyleSheet.absoluteFill },
  error: { paddingHorizontal: 4, color: tints.red },
});
