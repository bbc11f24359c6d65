import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { Confetti } from '@/components/badges/Confetti';
import { ContentState } from '@/components/design-system/ContentState';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { useAnalytics } from '@/hooks/useAnalytics';
import { triggerWinCelebration } from '@/lib/platform/haptics';
import { refreshCommunitySubforums, useCommunitySubforumsStore } from '@/stores/community-subforums-store';
import { COMMUNITY_EVENTS, COMMUNITY_SOURCES } from '@korvanta/community-analytics';

import { CommunityFeed } from './CommunityFeed';
import { CommunityForumLock } from './forum/CommunityForumLock';
import { useCommunityForumUnlocks } from './forum/useCommunityForumUnlocks';
import { CommunityPageHeader } from './page/CommunityPageHeader';
import { PageMissing, PageSpinner, pageStyles } from './page/pageParts';
import { leavePage, useSingleParam } from './page/pageRoute';
import { useCommunityCountdown } from './useCommunityCountdown';
import { useCommunitySubforums } from './useCommunitySubforums';

const EDGES = ['top', 'left', 'right'] as const;

export function CommunityForumScreen() {
  const { track } = useAnalytics();
  const slug = useSingleParam('slug');
  const { find, clockOffsetMs } = useCommunitySubforums();
  const forum = find(slug);
  const countdown = useCommunityCountdown(forum?.unlocksAt, clockOffsetMs);
  const locked = countdown !== null && countdown.remainingMs > 0;
  const openSlug = forum && !locked ? slug : null;

  const { markSeen } = useCommunityForumUnlocks(false);
  useEffect(() => {
    if (openSlug) markSeen([openSlug]);
  }, [openSlug, markSeen]);

  const viewedSlug = useRef('');
  useEffect(() => {
    if (!forum || forum.slug === viewedSlug.current) return;
    viewedSlug.current = forum.slug;
    track(COMMUNITY_EVENTS.forumViewed, { forum: forum.slug, locked, source: COMMUNITY_SOURCES.forum });
  }, [forum, locked, track]);

  const [seenLocked, setSeenLocked] = useState<string | null>(null);
  if (locked && seenLocked !== slug) setSeenLocked(slug);

  if (!forum) return <WithoutForum hasSlug={slug !== ''} />;
  if (locked) return <CommunityForumLock forum={forum} countdown={countdown} onBack={leavePage} />;
  return <OpenForum key={slug} slug={slug} name={forum.name} hasJustOpened={seenLocked === slug} />;
}

/** The countdown around it ticks on, and must not draw it again. */
const OpenForum = memo(function OpenForum(props: { slug: string; name: string; hasJustOpened: boolean }) {
  const tCommon = useTranslations('common');
  const { bottom } = useSafeAreaInsets();
  return (
    <SafeAreaView edges={EDGES} style={pageStyles.screen}>
      <CommunityPageHeader title={props.name} backLabel={tCommon('goBack')} onBack={leavePage} />
      <CommunityFeed subforum={props.slug} contentTopOffset={12} headerGap={12} bottomOffset={bottom + 16} />
      {props.hasJustOpened && <Opening />}
    </SafeAreaView>
  );
});

function Opening() {
  const { width, height } = useWindowDimensions();
  useEffect(() => void triggerWinCelebration(), []);
  return (
    <View testID="community-forum-confetti" style={styles.confetti}>
      <Confetti width={width} height={0.7 * height} />
    </View>
  );
}

/** Only a list that has been answered can say that there is no such forum. */
function WithoutForum({ hasSlug }: { hasSlug: boolean }) {
  const t = useTranslations('components.pages.community');
  const tCommon = useTranslations('common');
  const { forums, fetchedAt } = useCommunitySubforumsStore();
  const [isRetrying, setIsRetrying] = useState(false);
  const isMissing = !hasSlug || fetchedAt > 0;

  function retry() {
    setIsRetrying(true);
    void refreshCommunitySubforums().then(() => setIsRetrying(false));
  }

  return (
    <SafeAreaView edges={EDGES} style={pageStyles.screen}>
      <CommunityPageHeader
        title={t(isMissing ? 'forum.missingTitle' : 'page.title')}
        backLabel={tCommon('goBack')}
        onBack={leavePage}
      />
      {isMissing ? (
        <PageMissing
          title={t('forum.missingTitle')}
          body={t('forum.missingBody')}
          testID="community-forum-missing"
        />
      ) : !forums || isRetrying ? (
        <PageSpinner label={t('page.title')} testID="community-forum-loading" />
      ) : (
        <ContentState
          kind="error"
          title={t('feed.networkError')}
          description={t('feed.error')}
          action={{ label: t('feed.tryAgain'), onPress: retry }}
          testID="community-forum-error"
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  confetti: { ...StyleSheet.absoluteFill, zIndex: 30, overflow: 'hidden', pointerEvents: 'none' },
});
