import Message01Glyph from '@hugeicons/core-free-icons/Message01Icon';
import SmilePlusGlyph from '@hugeicons/core-free-icons/SmilePlusIcon';
import { memo, useEffect, useRef, useState } from 'react';
import { type LayoutRectangle, Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ITALIC } from '@/components/design-system/typography';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { visibleCommunityReactions } from '@/lib/community/reactions';
import { ignoreRelease } from '@/lib/platform/heldFinger';
import { NO_TOUCH_SELECTION } from '@/lib/platform/touchSelection';
import type { CommunityComment } from '@korvanta/api';

import { CommunityAvatar } from '../CommunityAvatar';
import { LinkifiedText } from '../LinkifiedText';
import { COMMUNITY_HAIRLINE, COMMUNITY_MUTED } from '../palette';
import { CommentButton, CommentGlow, CommentMeta } from './commentParts';
import { CommunityCommentConfetti } from './CommunityCommentConfetti';
import { CommunityReactionChips } from '../reactions/CommunityReactionChips';

/** They should keep their identity, or every row is drawn again. */
export interface CommentRowActions {
  onReply?: (comment: CommunityComment) => void;
  onOpenMenu: (comment: CommunityComment) => void;
  onOpenAuthor?: (comment: CommunityComment) => void;
  onReact: (comment: CommunityComment, anchor: LayoutRectangle | null) => void;
  onToggleReaction: (comment: CommunityComment, key: string, reacted: boolean) => void;
}

interface Props extends CommentRowActions {
  comment: CommunityComment;
  isReply?: boolean;
  /** The last reply below its comment. */
  closesThread?: boolean;
  isPostAuthor: boolean;
  reactionsDisabled?: boolean;
  /** Each new value above 0 is celebrated. */
  celebrate?: number;
}

const LONG_PRESS_MS = 280;
const REPLY_INDENT = 52;

export const CommunityCommentRow = memo(function CommunityCommentRow({
  comment,
  isReply = false,
  closesThread = false,
  isPostAuthor,
  reactionsDisabled,
  celebrate = 0,
  onReply,
  onOpenMenu,
  onOpenAuthor,
  onReact,
  onToggleReaction,
}: Props) {
  const t = useTranslations('components.pages.community');
  const tComments = useTranslations('components.deals.comments');
  const body = useRef<View>(null);
  const [isRevealed, setIsRevealed] = useState(false);
  const burst = useReducedMotion() ? 0 : celebrate;
  const pop = usePop(burst);

  const isDeleted = comment.is_deleted === true;
  const isCollapsed = comment.is_hidden === true && !isRevealed && !isDeleted;
  const name = isDeleted ? t('comments.deletedAuthor') : comment.author_name || t('post.anonymousAuthor');
  const indent = isReply ? REPLY_INDENT : 0;

  function react() {
    ignoreRelease();
    if (!body.current) return onReact(comment, null);
    body.current.measureInWindow((x, y, width, height) => onReact(comment, { x, y, width, height }));
  }

  const avatar = (
    <CommunityAvatar
      avatarUrl={isDeleted ? null : comment.author_avatar_url}
      name={isDeleted ? null : name}
      size={isReply ? 32 : 40}
      badgeProgress={isDeleted ? 0 : comment.author_badge_progress}
    />
  );

  return (
    <Animated.View testID={`community-comment-${comment.id}`} style={[{ paddingLeft: 16 + indent }, pop]}>
      {celebrate > 0 && <CommentGlow key={celebrate} left={8 + indent} />}
      {isReply && <View style={[styles.rail, closesThread && styles.railEnd]} />}
      {/* As one control, the row would hide those in it from screen readers. */}
      <Pressable
        ref={body}
        accessible={false}
        tabIndex={-1}
        onLongPress={isDeleted ? undefined : react}
        delayLongPress={LONG_PRESS_MS}
        style={({ pressed }) => [styles.body, pressed && !isDeleted && styles.pressed]}
      >
        <View style={styles.avatar}>
          {onOpenAuthor && !isDeleted ? (
            <AppPressable
              accessibilityRole="link"
              accessibilityLabel={t('userPage.viewProfile', { name })}
              hitSlop={4}
              onPress={() => onOpenAuthor(comment)}
            >
              {avatar}
            </AppPressable>
          ) : (
            avatar
          )}
          {burst > 0 && <CommunityCommentConfetti trigger={burst} />}
        </View>
        <View style={styles.content}>
          <CommentMeta
            comment={comment}
            name={name}
            isPostAuthor={isPostAuthor}
            onOpenMenu={() => onOpenMenu(comment)}
          />
          {isDeleted ? (
            <AppText size={15} style={styles.absent}>
              {tComments('deleted')}
            </AppText>
          ) : isCollapsed ? (
            <View style={styles.actions}>
              <AppText size={15} style={styles.absent}>
                {t('hidden.comment')}
              </AppText>
              <CommentButton
                label={t('hidden.showComment')}
                testID="community-comment-show-hidden"
                onPress={() => setIsRevealed(true)}
              />
            </View>
          ) : (
            <LinkifiedText
              text={comment.comment_text}
              surface="community_comment"
              size={15}
              style={styles.text}
            />
          )}
          {!isCollapsed && (
            <CommunityReactionChips
              reactions={visibleCommunityReactions(comment.reactions)}
              disabled={reactionsDisabled}
              onToggle={(key, reacted) => onToggleReaction(comment, key, reacted)}
            />
          )}
          {!isDeleted && !isCollapsed && (
            <View style={styles.actions}>
              {onReply && (
                <CommentButton
                  icon={Message01Glyph}
                  label={tComments('reply')}
                  testID="community-comment-reply"
                  onPress={() => onReply(comment)}
                />
              )}
              <CommentButton
                icon={SmilePlusGlyph}
                label={t('reactions.react')}
                accessibilityLabel={t('reactions.addA11y')}
                accessibilityHint={t('reactions.longPressHint')}
                testID="community-comment-react"
                onPress={react}
              />
            </View>
          )}
        </View>
      </Pressable>
    </Animated.View>
  );
});

function usePop(trigger: number) {
  const scale = useSharedValue(1);
  useEffect(() => {
    if (trigger === 0) return;
    scale.set(0.82);
    scale.set(withSpring(1, { damping: 16, stiffness: 240, mass: 0.7 }));
  }, [trigger, scale]);
  return useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
}

const styles = StyleSheet.create({
  rail: {
    position: 'absolute',
    top: 0,
    left: 35,
    width: 2,
    height: '100%',
    backgroundColor: COMMUNITY_HAIRLINE,
  },
  railEnd: { height: '40%' },
  body: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingTop: 12,
    paddingBottom: 6,
    paddingRight: 16,
    borderRadius: 16,
    cursor: 'auto',
    ...NO_TOUCH_SELECTION,
  },
  pressed: { backgroundColor: 'rgba(17, 24, 39, 0.04)' },
  avatar: { zIndex: 1 },
  content: { flex: 1, minWidth: 0, gap: 2 },
  text: { lineHeight: 21, color: greys.charcoal },
  absent: { ...ITALIC, color: COMMUNITY_MUTED },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 18 },
});
