import { router } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import {
  type CelebrationHandle,
  CelebrationOverlay,
} from '@/components/design-system/popup/celebration-overlay';
import { useAnalytics } from '@/hooks/useAnalytics';
import { usePromptTurn } from '@/hooks/usePromptTurn';
import type { CommunitySubforum } from '@/lib/community/forums';

import { UnlockContent } from './UnlockContent';
import { useCommunityForumUnlocks } from './useCommunityForumUnlocks';

/** Celebrates a forum that has opened, once. Of several at a time only the first. */
export function CommunityForumUnlocks({ active }: { active: boolean }) {
  const { track } = useAnalytics();
  const { pending, markSeen } = useCommunityForumUnlocks(true);
  const [shown, setShown] = useState<CommunitySubforum | null>(null);
  const candidate = active ? pending[0] : undefined;
  const hasTurn = usePromptTurn(candidate !== undefined || shown !== null);
  if (hasTurn && candidate && !shown) setShown(candidate);

  const noteShown = useEffectEvent((forum: string) => {
    markSeen(pending.map(({ slug }) => slug));
    track('community_forum_unlock_shown', { forum });
  });
  useEffect(() => {
    if (shown) noteShown(shown.slug);
  }, [shown]);

  return (
    shown && (
      <CommunityForumUnlockOverlay
        key={shown.slug}
        forum={shown}
        onEnter={(slug) => router.push({ pathname: '/community/forums/[slug]', params: { slug } })}
        onDismissed={() => setShown(null)}
      />
    )
  );
}

/** Opens when it is mounted. "Enter" leads on once it has closed. */
export function CommunityForumUnlockOverlay({
  forum,
  onEnter,
  onDismissed,
}: {
  forum: CommunitySubforum;
  onEnter: (slug: string) => void;
  onDismissed: () => void;
}) {
  const { track } = useAnalytics();
  const overlay = useRef<CelebrationHandle>(null);
  const isEntering = useRef(false);
  const { slug } = forum;
  useEffect(() => overlay.current?.present(), []);

  function enter() {
    isEntering.current = true;
    track('community_forum_unlock_enter', { forum: slug });
    overlay.current?.dismiss();
  }

  function handleDismissed() {
    onDismissed();
    if (isEntering.current) onEnter(slug);
  }

  return (
    <CelebrationOverlay
      ref={overlay}
      haptics={false}
      testID="community-forum-unlock-overlay"
      onDismissed={handleDismissed}
    >
      {(open, active) => (
        <UnlockContent
          open={open}
          active={active}
          forum={forum}
          onEnter={enter}
          onDismiss={() => overlay.current?.dismiss()}
        />
      )}
    </CelebrationOverlay>
  );
}
