import type { Session } from '@supabase/supabase-js';
import { useEffect, useRef, useState, type PropsWithChildren } from 'react';

import { mountAll } from '@/components/app-shell/mountSlots';
import { useAnalytics } from '@/hooks/useAnalytics';
import { AuthContext, useAuth } from '@/hooks/useAuth';
import { useStableHandler } from '@/hooks/useStableHandler';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { endDeviceSession, hasEnded, readDeviceSession, sessionKey } from '@/lib/auth/deviceSession';
import { logAuthError } from '@/lib/auth/failures';
import { mmkv } from '@/lib/storage';
import { supabase } from '@/lib/supabase';
import { STORAGE_KEYS_AUTH } from '@korvanta/constants';

import { ACCOUNT_WATCHERS } from './accountSteps';
import { announceArrival, endSession, forgetShopper, identifyShopper } from './followShopper';

const { LAST_SHOPPER } = STORAGE_KEYS_AUTH;

/** Tells the device's session at once, and from then on every change that the backend client reports. */
function watchSession(tell: (session: Session | null) => void): () => void {
  let latestNews = 0;
  const tellDeviceSession = async () => {
    const news = ++latestNews;
    const session = await readDeviceSession().catch((error) => {
      logAuthError('[Auth] getSession failed', error);
      return null;
    });
    if (news === latestNews) tell(session);
  };
  const { data } = supabase.auth.onAuthStateChange((event, session) => {
    // The client also starts with "nobody" when it merely could not renew a session that it still holds.
    if (event === 'INITIAL_SESSION' && !session) return void tellDeviceSession();
    if (session && hasEnded(session)) return void endDeviceSession();
    latestNews += 1;
    tell(session);
  });
  void tellDeviceSession();
  return () => {
    latestNews += 1;
    data.subscription.unsubscribe();
  };
}

/** The client repeats the session whenever the app comes to the front; that is no reason to draw every screen. */
const isSameSession = (held: Session | null | undefined, next: Session | null) =>
  held?.access_token === next?.access_token && JSON.stringify(held?.user) === JSON.stringify(next?.user);

/**
 * Sessions also end by themselves (revoked, or with a password that was changed elsewhere), often before a start has
 * seen them; or they give way to that of somebody else, who has opened the link of their mail.
 */
function hasLastShopperLeft(held: Session | null, next: Session | null): boolean {
  const lastId = held?.user.id ?? mmkv.getString(LAST_SHOPPER);
  if (!lastId || lastId === next?.user.id) return false;
  // One that merely cannot be read at the moment is there again at the next start.
  return held !== null || next !== null || !mmkv.contains(sessionKey());
}

/** Where nobody was signed in, the first screen need not wait to hear so. */
const isNobodysDevice = () => !mmkv.contains(sessionKey()) && !mmkv.contains(LAST_SHOPPER);

/** Owns the signed-in shopper for the life of the app, and has the services follow them. */
export function AuthProvider({ children }: PropsWithChildren) {
  const analytics = useAnalytics();
  const posthog = usePostHog();
  const [session, setSession] = useState<Session | null | undefined>(() =>
    isNobodysDevice() ? null : undefined,
  );
  const held = useRef<Session | null>(null);
  const newest = useRef<Session | null>(null);
  const forgetting = useRef<Promise<void>>(undefined);
  const loading = session === undefined;
  const user = session?.user ?? null;
  const userId = user?.id ?? null;

  function show(next: Session | null) {
    if (held.current && isSameSession(held.current, next)) return;
    if (next) mmkv.set(LAST_SHOPPER, next.user.id);
    held.current = next;
    setSession(next);
  }

  const hold = useStableHandler((next: Session | null) => {
    newest.current = next;
    if (forgetting.current) return;
    if (!hasLastShopperLeft(held.current, next)) return show(next);
    // The last shopper's data is cleared before the next one is shown. At a start, no screen is drawn until then.
    const showGuest = () => held.current && show(null);
    forgetting.current = forgetShopper(analytics, showGuest).then(() => {
      forgetting.current = undefined;
      show(newest.current);
    });
  });
  useEffect(() => watchSession(hold), [hold]);

  useEffect(() => {
    if (loading) return;
    const stay = new AbortController();
    announceArrival(userId, stay.signal);
    return () => stay.abort();
  }, [loading, userId]);

  useEffect(() => {
    if (!user) return;
    const run = new AbortController();
    void identifyShopper({ user, analytics, posthog, signal: run.signal });
    return () => run.abort();
  }, [user, analytics, posthog]);

  async function signOut() {
    await endSession(analytics);
    // The client tells so too, but not while it is still waiting for a silent backend.
    hold(null);
    await forgetting.current;
  }

  return (
    <AuthContext value={{ user, session: session ?? null, loading, signOut }}>
      {children}
      {mountAll(ACCOUNT_WATCHERS.filter((watcher) => watcher !== undefined))}
    </AuthContext>
  );
}

export const useAuthSettled = (): boolean => !useAuth().loading;
