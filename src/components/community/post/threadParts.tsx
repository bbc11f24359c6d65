import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { EyeOffIcon } from '@/components/design-system/icons';
import type { CommentThread } from '@/hooks/useCommentThread';
import { openWebPage } from '@/lib/navigation/openWebPage';

import { CommentButton } from '../comments/commentParts';
import { MascotEmptyState } from '../page/MascotEmptyState';
import { CountBubble, pageStyles, SectionTitle } from '../page/pageParts';
import { COMMUNITY_BODY, COMMUNITY_MUTED, COMMUNITY_PILL, COMMUNITY_SURFACE } from '../palette';

export function HiddenBanner() {
  const t = useTranslations('components.pages.community.hidden');
  return (
    <View testID="community-post-hidden-banner" style={styles.banner}>
      <EyeOffIcon size={18} color={COMMUNITY_BODY} />
      <AppText size="sm" style={styles.note}>
        {t('banner')}
      </AppText>
    </View>
  );
}

/** "Comments" with their number, which jumps at each new `bump`; below it, why there are none. */
export function CommentsHeading({ thread, bump }: { thread: CommentThread; bump: number }) {
  const t = useTranslations('components.pages.community.comments');
  const tComments = useTranslations('components.deals.comments');
  const scale = useSharedValue(1);
  useEffect(() => {
    if (bump === 0) return;
    scale.set(
      withSequence(
        withTiming(1.4, { duration: 140 }),
        withSpring(1, { damping: 16, stiffness: 260, mass: 1 }),
      ),
    );
  }, [bump, scale]);
  const jump = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  return (
    <>
      <View style={[pageStyles.titleRow, styles.heading]}>
        <SectionTitle>{t('heading')}</SectionTitle>
        <Animated.View testID="community-comments-count" style={jump}>
          <CountBubble count={thread.total} />
        </Animated.View>
      </View>
      {!thread.hasLoaded && thread.isLoading && <Spinner />}
      {!thread.hasLoaded && thread.loadError && (
        <View style={styles.notice}>
          <AlertText size="sm" style={styles.note}>
            {tComments('loadError')}
          </AlertText>
          <CommentButton label={tComments('retry')} onPress={() => void thread.refresh()} />
        </View>
      )}
      {thread.hasLoaded && thread.comments.length === 0 && (
        <MascotEmptyState pose="chat" title={t('emptyTitle')} testID="community-comments-empty" />
      )}
    </>
  );
}

function Spinner() {
  const t = useTranslations('components.pages.community.comments');
  return (
    <ActivityIndicator accessibilityLabel={t('heading')} color={COMMUNITY_MUTED} style={styles.notice} />
  );
}

export function ThreadFooter({ isLoadingMore }: { isLoadingMore: boolean }) {
  const t = useTranslations('components.pages.community.postPage');
  return (
    <>
      {isLoadingMore && <Spinner />}
      <View testID="community-post-affiliate-disclosure" style={styles.disclosure}>
        <AppText size="xs" style={styles.smallPrint}>
          {t('affiliateDisclosure')}
        </AppText>
        <AppPressable
          accessibilityRole="link"
          testID="community-post-affiliate-disclosure-link"
          hitSlop={8}
          onPress={() => openWebPage('/affiliate-disclosure')}
        >
          <AppText size="xs" style={[styles.smallPrint, styles.link]}>
            {t('readFullDisclosure')}
          </AppText>
        </AppPressable>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 12,
    marginHorizontal: 16,
    padding: 12,
    borderRadius: 14,
    backgroundColor: COMMUNITY_PILL,
  },
  note: { flexShrink: 1, color: COMMUNITY_BODY },
  heading: {
    paddingHorizontal: 16,
    paddingTop: 16,
    paddingBottom: 4,
    borderTopWidth: 8,
    borderTopColor: COMMUNITY_SURFACE,
  },
  notice: { alignItems: 'center', paddingVertical: 20 },
  disclosure: { alignItems: 'flex-start', gap: 6, paddingHorizontal: 16, paddingVertical: 24 },
  smallPrint: { lineHeight: 17, color: COMMUNITY_MUTED },
  link: { textDecorationLine: 'underline' },
});
