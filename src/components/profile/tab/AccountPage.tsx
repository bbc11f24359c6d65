import { useEffect, useState, type ReactNode } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { useBadgeStanding } from '@/components/badges/profileBadges';
import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { AlertCircle } from '@/components/design-system/icons';
import { ProfileSkeleton } from '@/components/design-system/ProfileSkeleton';
import { tints } from '@/components/design-system/tints';
import { syncSmsPostHogProperties } from '@/components/sms/smsState';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAvatarUpload } from '@/hooks/useAvatarUpload';
import { useDeferredMount } from '@/hooks/useDeferredMount';
import { useHasLasted } from '@/hooks/useHasLasted';
import { useUserPreferences } from '@/hooks/useUserPreferences';
import { useUserProfile } from '@/hooks/useUserProfile';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { pushOnce } from '@/lib/navigation/moves';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import type { UserProfile } from '@/stores/user-profile-store';

import { Highlights } from './Highlights';
import { LegalFooter } from './LegalFooter';
import { PageFrame } from './PageFrame';
import { SettingsSections } from './SettingsSections';
import { shareProfile } from './shareProfile';
import { SignOutButton } from './SignOutButton';
import { AvatarEditor } from '../avatar/AvatarEditor';
import { ProfileHeader } from '../header/ProfileHeader';
import { ProfileToolbar } from '../header/ProfileToolbar';

const LONGEST_PROFILE_WAIT_MS = 8000;
const LONGEST_BADGES_WAIT_MS = 3000;

/** The profile tab of a signed-in shopper. */
export function AccountPage({ userId }: { userId: string }) {
  const t = useTranslations('components.profile');
  const { track } = useAnalytics();
  const isMounted = useDeferredMount();
  const scrollY = useSharedValue(0);
  const { profile: held, error, refetch, refresh } = useUserProfile();
  const profile = held?.id === userId ? held : null;
  const badges = useBadgeStanding(profile);
  const avatar = useAvatarUpload();
  const mails = useUserPreferences({
    initialEmailNotifications: profile?.subscribed_to_emails,
    onPreferenceUpdated: refresh,
  });
  useSmsTraits(profile);
  const identity = { profile, scrollY, badgeProgress: badges.progress, topBadge: badges.topBadge };

  const toolbar = (
    <ProfileToolbar
      {...identity}
      onShare={() => void shareProfile(t('actions.shareMessage'), track)}
      onEdit={() => pushOnce('/edit-name') && void track('profile_clicked_edit')}
    />
  );
  const areBadgesLate = useHasLasted(badges.isLoading, LONGEST_BADGES_WAIT_MS);
  const [hasShown, setHasShown] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const isFailed = isMounted && error !== null;
  // Once the page is there, badges that load again don't take it away.
  const hasBadges = !badges.isLoading || areBadgesLate || hasShown;
  const isShown = isMounted && !isFailed && hasBadges && profile !== null;
  if (isShown && !hasShown) setHasShown(true);

  function retry() {
    setAttempt(attempt + 1);
    void refetch(true);
  }

  const failure = (
    <>
      <AppEmptyState
        title={t('error.title')}
        description={t('error.description')}
        visual={<AlertCircle size={42} color={tints.red} />}
        visualTone="error"
        actionLabel={t('error.retry')}
        onAction={retry}
      />
      {/* Signing out needs no connection. */}
      <SignOutButton variant="white" />
    </>
  );

  return (
    <PageFrame scrollY={scrollY} toolbar={toolbar}>
      {isFailed && failure}
      {!isFailed && !isShown && <Waiting key={attempt} overdue={failure} />}
      {isShown && (
        <>
          <ProfileHeader
            {...identity}
            onEditAvatar={() => runWithNavigationLock(avatar.showAvatarOptions)}
            isAvatarUploading={avatar.isUploading}
          />
          <Highlights profile={profile} />
          <SettingsSections profile={profile} mails={mails} />
          <SignOutButton />
          <LegalFooter />
        </>
      )}
      <AvatarEditor avatar={avatar} />
    </PageFrame>
  );
}

/** Without a connection the account may stay silent for minutes. */
function Waiting({ overdue }: { overdue: ReactNode }) {
  return useHasLasted(true, LONGEST_PROFILE_WAIT_MS) ? overdue : <ProfileSkeleton />;
}

/** Tells product analytics where the shopper stands with text messages. */
function useSmsTraits(profile: UserProfile | null) {
  const posthog = usePostHog();
  useEffect(() => {
    if (!profile) return;
    syncSmsPostHogProperties({
      posthog,
      userId: profile.id,
      consented: profile.sms_marketing_consent === true,
      hasPhoneNumber: Boolean(profile.sms_phone_number),
      subscriptionStatus: profile.sms_subscription_status,
    });
  }, [posthog, profile]);
}
