import { useEffect } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { memberTokenOf } from '@/lib/support-chat/memberToken';
import { syncCrispSoon, syncCrispWithPostHog } from '@/lib/support-chat/sessionData';
import { identifyToChat } from '@/lib/support-chat/supportChat';
import { useUserProfileStore } from '@/stores/user-profile-store';

const ANALYTICS_REFRESH_MS = 500;

/** Tells the support chat who is signed in. Draws nothing. */
export function CrispChat() {
  const posthog = usePostHog();
  // By the session, not the profile: a member whose profile is slow to come must not write as the guest.
  const { user } = useAuth();
  const id = user?.id;
  const token = memberTokenOf(user);
  const profile = useUserProfileStore((state) => (state.profile?.id === id ? state.profile : null));
  const isSignupFlow = useUserProfileStore((state) => state.isSignupFlow);
  const email = (profile ?? user)?.email || undefined;
  const nickname = (profile?.full_name ?? email) || undefined;

  useEffect(() => {
    const run = new AbortController();
    void identifyToChat(id ? { id, email, nickname, token } : null, isSignupFlow, run.signal).then(
      // Crash reports go by the member's id: the token is the key to their conversation.
      (applied) => applied && syncCrispSoon(posthog, { id: id ?? applied, email, isGuest: !id }, run.signal),
    );
    return () => run.abort();
  }, [id, email, nickname, token, isSignupFlow, posthog]);

  useEffect(() => {
    const timer = setTimeout(() => syncCrispWithPostHog(posthog), ANALYTICS_REFRESH_MS);
    return () => clearTimeout(timer);
  }, [posthog]);

  return null;
}
