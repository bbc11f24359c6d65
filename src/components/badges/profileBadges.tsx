import { useIsFocused } from 'expo-router/react-navigation';

import { useAuth } from '@/hooks/useAuth';
import { useProfileBadgesEnabled } from '@/hooks/useCommunityFlags';
import { useMyBadges } from '@/hooks/useMyBadges';
import type { UserProfile } from '@/stores/user-profile-store';
import {
  collectionProgress,
  type MyBadge,
  resolveDisplayBadges,
  topEarnedBadge,
} from '@korvanta/user-badges';

import { BadgeShowcase } from './BadgeShowcase';
import { UnlockCelebration } from './unlock/UnlockCelebration';
import { useBadgeUnlocks } from './unlock/useBadgeUnlocks';

/* What the profile tab shows of the shopper's badges. */

function useProfileBadges() {
  const userId = useAuth().user?.id;
  const enabled = useProfileBadgesEnabled() && userId !== undefined;
  const { badges, loadError } = useMyBadges(enabled);
  return { userId, badges: enabled ? badges : null, isLoading: enabled && !badges && !loadError };
}

interface BadgeStanding {
  /** Badges are on, and neither they nor their failure have come: the tab keeps its skeleton. */
  isLoading: boolean;
  /** The share of the collection that is earned, for the ring around the picture. */
  progress: number;
  /** Pinned to the picture; null while badges are off. */
  topBadge: MyBadge | null;
}

export function useBadgeStanding(profile: UserProfile | null): BadgeStanding {
  const { badges, isLoading } = useProfileBadges();
  const all = badges ?? [];
  return {
    isLoading,
    progress: collectionProgress(all),
    topBadge: resolveDisplayBadges(profile?.display_badges, all)[0] ?? topEarnedBadge(all),
  };
}

export function ProfileBadgeShowcase({ profile, onPress }: { profile: UserProfile; onPress: () => void }) {
  const { badges } = useProfileBadges();
  return <BadgeShowcase displayBadges={profile.display_badges} badges={badges} onPress={onPress} />;
}

export function ProfileBadgeUnlocks({ onShowOff }: { onShowOff: () => void }) {
  const { userId, badges } = useProfileBadges();
  const { newBadges, clearNewBadges } = useBadgeUnlocks(useIsFocused(), userId, badges, 'all');
  return <UnlockCelebration badges={newBadges} onDismissed={clearNewBadges} onShowOff={onShowOff} />;
}
