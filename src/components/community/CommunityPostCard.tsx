import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { greys } from '@/components/design-system/greys';
import { linkKeyProps } from '@/components/design-system/linkKeyProps';
import { ignoreRelease } from '@/lib/platform/heldFinger';
import { NO_TOUCH_SELECTION } from '@/lib/platform/touchSelection';
import type { CommunityPost } from '@korvanta/api';
import { findCommunityArticleLink, withoutArticleLink } from '@korvanta/community-composer/articleLinks';
import { isProductTitle } from '@korvanta/community-composer/postText';
import { getCommunityPostProduct } from '@korvanta/community-composer/products';

import { CommunityArticleAttachment } from './card/CommunityArticleAttachment';
import { CommunityDealAttachment, CommunityDealCard } from './card/dealAttachments';
import { ForumChip, PostChips } from './card/PostChips';
import { PostFooter } from './card/PostFooter';
import { PostHeader } from './card/PostHeader';
import { LinkifiedText } from './LinkifiedText';
import { MemberText } from './MemberText';
import { COMMUNITY_BODY, COMMUNITY_CARD, COMMUNITY_HAIRLINE, COMMUNITY_INK } from './palette';
import { useCommunityDealPreview } from './usePreviews';
import type { Vote } from './vote/CommunityVoteControl';

type PostAction = (post: CommunityPost) => void;

/** What has no callback cannot be pressed. In a list, all of them should keep their identity. */
export interface CommunityPostCardProps {
  post: CommunityPost;
  variant?: 'feed' | 'detail';
  isVoting?: boolean;
  onVote: (post: CommunityPost, value: Vote) => void;
  onOpenPost?: PostAction;
  onOpenMenu?: PostAction;
  onOpenComments?: PostAction;
  onOpenDeal?: PostAction;
  onOpenAuthor?: PostAction;
  onShare?: PostAction;
  onOpenArticle?: (slug: string) => void;
  onOpenForum?: (slug: string) => void;
}

const LONG_PRESS_MS = 320;

export const CommunityPostCard = memo(function CommunityPostCard({
  post,
  variant = 'feed',
  isVoting = false,
  onVote,
  onOpenPost,
  onOpenMenu,
  onOpenComments,
  onOpenDeal,
  onOpenAuthor,
  onShare,
  onOpenArticle,
  onOpenForum,
}: CommunityPostCardProps) {
  const t = useTranslations('components.pages.community.post');
  const isDetail = variant === 'detail';
  const isFeedback = post.kind === 'feedback';
  const product = isFeedback ? null : getCommunityPostProduct(post);
  const deal = useCommunityDealPreview(product)?.item;
  const article = isFeedback
    ? null
    : (findCommunityArticleLink(post.body) ?? findCommunityArticleLink(post.title));
  const body = article && post.body ? withoutArticleLink(post.body, article.match) : post.body;
  // A title that is missing, or only repeats the deal below it, gives its place to the author's own words.
  const leadsWithBody = Boolean(body) && (!post.title || isProductTitle(post.title, deal));
  const lines = isDetail ? undefined : 3;
  const Deal = isDetail ? CommunityDealCard : CommunityDealAttachment;
  const open = onOpenPost && (() => onOpenPost(post));
  const openMenu = () => {
    ignoreRelease();
    onOpenMenu?.(post);
  };

  return (
    // Screen readers and keyboards open the post by its headline: as one control, the card would hide those in it.
    <Pressable
      accessible={false}
      tabIndex={-1}
      testID="community-post-card"
      onPress={open}
      onLongPress={onOpenMenu && openMenu}
      delayLongPress={LONG_PRESS_MS}
      style={({ pressed }) => [
        styles.card,
        !isDetail && styles.framed,
        open ? pressed && styles.pressed : styles.still,
      ]}
    >
      <PostHeader post={post} isDetail={isDetail} onOpenAuthor={onOpenAuthor} onOpenMenu={onOpenMenu} />
      {(isFeedback || post.is_featured || post.is_popular) && <PostChips post={post} />}
      {!!post.subforum && <ForumChip slug={post.subforum} onPress={onOpenForum} />}
      <View>
        <MemberText
          testID="community-post-title"
          size={isDetail ? 22 : 16}
          numberOfLines={lines}
          style={[styles.headline, isDetail && styles.detailHeadline]}
          {...(open && {
            accessibilityRole: 'link',
            accessibilityHint: t('openPost'),
            accessibilityActions: [{ name: 'activate' }],
            onAccessibilityAction: open,
            ...linkKeyProps(open),
          })}
        >
          {leadsWithBody ? body : post.title}
        </MemberText>
        {!!body && !leadsWithBody && (
          <LinkifiedText
            text={body}
            surface="community_post"
            size={isDetail ? 'base' : 'sm'}
            numberOfLines={lines}
            style={[styles.body, isDetail && styles.detailBody]}
          />
        )}
      </View>
      {!isFeedback && (product || !!post.image_url) && (
        <Deal
          product={product}
          imageUrl={post.image_url}
          onPress={product && onOpenDeal ? () => onOpenDeal(post) : undefined}
        />
      )}
      {article && <CommunityArticleAttachment slug={article.slug} onPress={onOpenArticle} />}
      <PostFooter
        post={post}
        isVoting={isVoting}
        onVote={onVote}
        onOpenComments={onOpenComments}
        onShare={onShare}
      />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: { gap: 10, padding: 16, backgroundColor: COMMUNITY_CARD, ...NO_TOUCH_SELECTION },
  framed: { borderRadius: 22, borderCurve: 'continuous', borderWidth: 1, borderColor: COMMUNITY_HAIRLINE },
  pressed: { backgroundColor: greys.hint },
  still: { cursor: 'auto' },
  headline: { lineHeight: 22, fontWeight: '700', color: COMMUNITY_INK },
  detailHeadline: { lineHeight: 29 },
  body: { marginTop: 4, lineHeight: 21, color: COMMUNITY_BODY },
  detailBody: { marginTop: 8, lineHeight: 24 },
});
