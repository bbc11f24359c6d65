import type { User } from '@supabase/supabase-js';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';

import { watchMoment } from '@/hooks/useHasPassed';
import { useShoppingPreferences } from '@/hooks/useShoppingPreferences';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { guarded } from '@/lib/guarded';
import { openUrl } from '@/lib/platform/openUrl';
import { subscribeReachability } from '@/lib/platform/reachability';
import { shoppingPreferencesStorage } from '@/lib/preferences/preferencesStorage';
import {
  mergeShoppingPreferences,
  parseShoppingPreferences,
  SHOPPING_PREFERENCES_KEY,
} from '@/lib/preferences/shoppingPreferences';
import { supabase } from '@/lib/supabase';
import { parsePopups, type PromotionalPopup, trackPopupEvent } from '@korvanta/popup-logic';

import { dismissedOffers, dismissOffer } from './dismissals';
import { isMembershipOfferEligible, type MembershipOffer, membershipOfferAttribution } from './offerRules';

const REFRESH_MS = 60_000;

export async function fetchMembershipOffers(): Promise<PromotionalPopup[]> {
  const { data, error } = await supabase
    .from('promotional_popups')
    .select('*')
    .eq('is_active', true)
    .contains('platforms', ['native_profile'])
    .order('priority', { ascending: false });
  if (error) throw error;
  return parsePopups(data);
}

function useIsOnline(): boolean {
  const [isOnline, setIsOnline] = useState(true);
  useEffect(
    () =>
      subscribeReachability(({ isConnected, isInternetReachable }) =>
        setIsOnline(isConnected !== false && isInternetReachable !== false),
      ),
    [],
  );
  return isOnline;
}

/** The time, taken anew whenever one of the rows starts or ends. */
function useTimeOf(rows: PromotionalPopup[] | undefined): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const moments = (rows ?? [])
      .flatMap((row) => [row.start_date, row.end_date])
      .map((date) => Date.parse(date ?? ''));
    const next = Math.min(now + REFRESH_MS, ...moments.filter((moment) => moment > now));
    return watchMoment(next, () => setNow(Date.now()));
  }, [rows, now]);
  return now;
}

/** The best offer of each membership for this shopper, and what can be done with one. */
export function useMembershipOffers(user: User, onOpenFailed: () => void) {
  const posthog = usePostHog();
  const preferences = useShoppingPreferences(user);
  const isOnline = useIsOnline();
  const { data: rows, isSuccess } = useQuery({
    queryKey: ['membership-profile-offers'],
    queryFn: fetchMembershipOffers,
    enabled: isOnline,
    staleTime: 0,
    refetchOnMount: 'always',
    refetchInterval: REFRESH_MS,
  });
  const now = useTimeOf(rows);
  const [dismissed, setDismissed] = useState(() => dismissedOffers(user.id));
  const [openingId, setOpeningId] = useState<string | null>(null);
  const press = useRef({ isRunning: false, isMounted: true });
  useEffect(() => {
    const state = press.current;
    state.isMounted = true;
    return () => void (state.isMounted = false);
  }, []);

  const isFlagOn = (key: string) => posthog?.getFeatureFlag(key) === true;
  const flagsOn = useSyncExternalStore(
    (notify) => posthog?.onFeatureFlags(notify) ?? (() => {}),
    () =>
      JSON.stringify(
        rows?.map((row) => row.posthog_feature_flag).filter((key) => key && isFlagOn(key)) ?? [],
      ),
  );
  const wasFlagOn = (key: string) => (JSON.parse(flagsOn) as string[]).includes(key);

  const offers = (isOnline && isSuccess ? rows : [])
    .filter((row) => isMembershipOfferEligible(row, preferences, user, wasFlagOn, dismissed, now))
    .filter(
      (offer, place, all) =>
        all.findIndex((other) => other.membership_offer === offer.membership_offer) === place,
    );

  /** Account and answers may have changed since the card was drawn. */
  async function openIfStillOffered(offer: MembershipOffer) {
    const account = (await supabase.auth.getSession()).data.session?.user;
    if (!press.current.isMounted || account?.id !== user.id) return;
    const answers = mergeShoppingPreferences(
      parseShoppingPreferences(account.user_metadata?.[SHOPPING_PREFERENCES_KEY]),
      shoppingPreferencesStorage.read(user.id),
    );
    if (!isMembershipOfferEligible(offer, answers, account, isFlagOn, dismissedOffers(user.id))) return;
    const device_id = posthog?.getDistinctId();
    if (device_id === user.id)
      posthog?.capture('membership_offer_clicked', membershipOfferAttribution(offer));
    void trackPopupEvent(supabase, offer.id, 'cta_clicked', {
      user_id: user.id,
      device_id,
      platform: 'native',
    });
    await openUrl(offer.cta_url);
  }

  async function openOffer(offer: MembershipOffer) {
    if (press.current.isRunning) return;
    press.current.isRunning = true;
    setOpeningId(offer.id);
    await openIfStillOffered(offer).catch(onOpenFailed);
    press.current.isRunning = false;
    setOpeningId(null);
  }

  function dismiss(offer: MembershipOffer) {
    guarded('Failed to store a dismissed offer', () => dismissOffer(user.id, offer));
    setDismissed(dismissedOffers(user.id));
  }

  return { offers, openingId, openOffer, dismiss };
}
