import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';

import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useCommunityEnabled, useProfileBadgesEnabled } from '@/hooks/useCommunityFlags';
import { useMyBadges } from '@/hooks/useMyBadges';
import { usePromptTurn } from '@/hooks/usePromptTurn';
import { type DueIntro, readDueIntro, storeIntroSeen } from '@/lib/community/introState';
import { pushOnce } from '@/lib/navigation/moves';
import { COMMUNITY_EVENTS, COMMUNITY_SOURCES } from '@korvanta/community-analytics';

import { CommunityForumUnlocks } from './forum/CommunityForumUnlocks';
import { CommunityIntroSheet } from './intro/CommunityIntroSheet';
import { useCommunitySubforums } from './useCommunitySubforums';

const REPLAY: DueIntro = { showWelcome: true, isExistingUser: false };

/** What greets a shopper on the tab: the introduction, and only after it a forum that has opened. */
export function useCommunityGreetings(showsCommunity: boolean) {
  const isEnabled = useCommunityEnabled();
  const isFocused = useIsFocused();
  const { track } = useAnalytics();
  // Undefined until the phone has said whether one is due.
  const [intro, setIntro] = useState<DueIntro | null>();
  const hasTurn = usePromptTurn(isEnabled && isFocused && !!intro);

  useEffect(() => {
    if (!isEnabled) return;
    let isWanted = true;
    void readDueIntro().then((due) => isWanted && setIntro(due));
    return () => {
      isWanted = false;
    };
  }, [isEnabled]);

  function replayIntro() {
    track('community_tutorial_replayed');
    setIntro(REPLAY);
  }

  function markSeen() {
    setIntro(null);
    storeIntroSeen();
  }

  const greetings = isEnabled && (
    <SectionErrorBoundary name="community greetings">
      {intro && (
        <Intro {...intro} mayShow={isFocused && (hasTurn || intro === REPLAY)} onDismissed={markSeen} />
      )}
      <CommunityForumUnlocks active={isFocused && showsCommunity && intro === null} />
    </SectionErrorBoundary>
  );
  return { replayIntro, greetings };
}

function Intro({
  showWelcome,
  isExistingUser,
  mayShow,
  onDismissed,
}: DueIntro & { mayShow: boolean; onDismissed: () => void }) {
  const { track } = useAnalytics();
  const { forums } = useCommunitySubforums();
  const showBadges = useProfileBadgesEnabled();
  const isSignedIn = useAuth().user !== null;
  const { badges } = useMyBadges(showBadges && isSignedIn);
  const [isLeft, setIsLeft] = useState(false);

  function viewBadges() {
    if (pushOnce('/badges')) track(COMMUNITY_EVENTS.introViewBadges, { source: COMMUNITY_SOURCES.feed });
  }

  return (
    <CommunityIntroSheet
      visible={mayShow && !isLeft}
      showWelcome={showWelcome}
      forums={forums}
      guidesMoved={isExistingUser}
      showBadges={showBadges}
      badges={badges}
      onViewBadges={viewBadges}
      onClose={() => setIsLeft(true)}
      onDismissed={onDismissed}
    />
  );
}
